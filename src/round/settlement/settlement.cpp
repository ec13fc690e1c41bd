/*
 * Settles accounts at the two turning points of a round. ConfigGuanLi() works through a fixed list
 * of steps when the time at home begins and marks the scores afterwards; ConfigXingXiaRoundLogic()
 * marks them when that time is over and then pays the wages. The steps hand nothing to each other
 * directly: each reads and changes the sect, its members and the world, so their order decides
 * what a later one finds. Because a step that throws is logged and passed over, none may rely on
 * an earlier one having succeeded.
 */
#include "round/settlement/settlement.h"

#include <functional>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"
#include "log/game_debug.h"
#include "role/condition/execution_points.h"
#include "role/condition/mood.h"
#include "role/identity/identity.h"
#include "role/members.h"
#include "role/purse/personal_money.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/soldiers/soldier_groups.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "script/flags/recent_news.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/stability.h"
#include "territory/happenings/interaction_placement.h"
#include "territory/settlement/location_settlement.h"
#include "territory/settlement/restocking.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

void ComputeRoundHallvarWending() {
    // Base and change are read once, before anything moves, while the log asks for the stability
    // anew each time. With a stability of 50 and a change of -3, the first line tells 50, the
    // second is written after it was set to 47, and both show the same base and change.
    int base = GetBaseHallvarWenDing(), change = GetHallvarWenDingChangeValue();
    auto log = [&](const char* when) {
        GameDebug::Log(Format("【{0}】- 稳定：{1},基础稳定：{2},稳定变化：{3}",
                              {when, GetHallvarWenDing(), base, change}));
    };
    log("当前数值");
    ChangeHallvarWenDing(Sign::Becomes, GetHallvarWenDing() + change);
    log("变化后数值");
}

// The sect is as chivalrous as its members are on average. They are at home again, all of them.
void ComputeHallvarXiaYi() {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    int sum = 0;
    for (const auto& member : members) {
        sum += XiaKeExtension::GetXiaYiFinal(*member);
        XiaKeExtension::SetRoleDriveState(*member, RoleDriveState::UserXiaKe);
    }
    // Without members there is no average, and the division below would be by zero. The old value
    // stays.
    if (members.empty()) return;
    // The casts keep the fraction until it is rounded: 10, 11 and 11 make 32, and 32 / 3 is 10.67,
    // which becomes 11. Whole numbers would have cut it to 10.
    SetHallvarXiaYi(Round(static_cast<float>(sum) / static_cast<float>(members.size())));
    GameDebug::Log(Format("结算【平均侠义】：{0}", {GetHallvarXiaYi()}));
}

// The families of the dead are paid, and others take their places.
void ComputeSoldierDeadState() {
    auto& sect = System<HallvarSystem>();
    bool hasSchools = System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_LIUPAI_ENTER);
    int total = 0;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // The dead must be counted before RestoreSoldierGroup() below fills the groups again.
        int dead = XiaKeExtension::GetSoliderGroupDeadCount(*member);
        int pension = GameConfigSystem::Instance().ComputeBloodMoney(sect.GetShengWangLv(), dead);
        total += dead;
        sect.ChangeHallvarMoney(Sign::Minus, pension);
        AddHallvarOutlay(HallvarBook::WAIMEN_DEAD_OUTLAY, pension);
        GameDebug::Log(
            Format("【抚恤金计算】{0},死亡随从数：{1},消耗抚恤金：{2}", {member->Name(), dead, pension}));
        XiaKeExtension::RestoreSoldierGroup(*member);
        // Whoever still has no group after the restoring gets one, but only once the schools are
        // open.
        if (hasSchools && member->SoldierGroupList.empty())
            System<XiaKeSystem>().XiaKeGainLiuPaiSoldier(member);
    }
    // Written once for the whole sect, and also when nobody has died, so that a zero replaces the
    // last round's number.
    SetHallvarOtherScore(HallvarBook::WAIMEN_DEAD_COUNT, total);
}

void RefreshFactionShop() {
    for (const auto& faction : System<GameWorldSystem>().GetFactionList())
        RestockShops(faction->TransactionTableList.Get());
}

// Also of those who belong to a faction.
void RefreshShopsOfPeople() {
    // The step runs with each ConfigGuanLi() but acts only on the first day of a month; when a xun
    // begins on the 11th or 21st it does nothing.
    if (GameDay() != 1) return;
    for (const auto& person : System<XiaKeSystem>().GetAlllRoleNPCs())
        RestockShops(person->TransactionTableList.Get());
}

struct Step {
    const char* error;  // what the log calls it when it fails
    const char* name;
    std::function<void()> run;
};

// Built at the first call and kept. Those who leave go first, so that they count neither for the
// average nor for the pensions. States that begin by themselves are looked for last, when the
// numbers of the round are settled.
const std::vector<Step>& Steps() {
    static const std::vector<Step> steps{
        {"1", "离开的人",
         [] {
             CheackWaitRemoveRole();
             System<HallvarSystem>().SetAfterRewardShengWang(0);
         }},
        {"2", "执行门派动旬态效果", RunHallvarStateXunFeedback},
        {"3", "计算稳定", ComputeRoundHallvarWending},
        {"4", "结算平均侠义", ComputeHallvarXiaYi},
        {"5", "地域相关结算", ComputeLocationRoundLogic},
        {"6", "配置地域交互", [] { ConfigLocationInteraction(); }},
        {"7", "刷新NPC状态", RefreshAllNPCStateLine},
        {"8", "恢复交互点数",
         [] { System<HallvarSystem>().RestoreLocationInteraction(HallvarSystem::mainScene); }},
        {"9", "随从抚恤金结算", ComputeSoldierDeadState},
        {"10", "势力商店旬刷新", RefreshFactionShop},
        {"NPC", "NPC月度刷新", RefreshShopsOfPeople},
        {"11", "检测自动生效的门派状态", CheackHallvarStateAutoHappen},
    };
    return steps;
}

}  // namespace

void ConfigGuanLi() {
    for (const auto& step : Steps()) {
        GameDebug::Log(step.name);
        // A failure costs only the step it happens in. What that step had changed before it threw
        // stays changed, and the next one runs on top of it.
        try {
            step.run();
        } catch (const std::exception& fault) {
            GameDebug::LogError(std::string("ConfigGuanLi error") + step.error + "\n" + fault.what());
        }
    }
    // Comes after the steps, so that the mark holds their results.
    MarkNowScore();
}

void ConfigXingXiaRoundLogic() {
    // Marked before the first wage is paid, so the mark doesn't contain the wages.
    MarkPreScore();
    GameDebug::Log("-------管理结束后（行侠前）结算--------");
    // The sect's bill comes from a sum of its own, while the loop pays the members one by one.
    // Both must follow the same rule for a wage, or the sect pays something other than what its
    // people get.
    int total = XiaKeExtension::GetWagesOfMembers();
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        auto wage = XiaKeExtension::GetWage(*member);
        XiaKeExtension::ChangePersonalMoney(*member, Sign::Plus,
                                            std::to_string(wage.liang) + "." + std::to_string(wage.wen));
        GameDebug::Log(
            Format("侠客工资结算：{0} - 工资：{1}两{2}文 - 个人资金：{3}",
                   {member->Name(), wage.liang, wage.wen, XiaKeExtension::GetPersonalMoneyChinese(*member)}));
        XiaKeExtension::SetCanDoInteraction(*member, true);
    }
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Minus, total);
    AddHallvarOutlay(HallvarBook::XIAKE_WAGE_OUTLAY, total);
    // Looked at after the payment. A purse of 30 with wages of 40 ends at -10, and that is news; a
    // purse of exactly 40 ends at 0 and is not. Debts without any wages to pay don't count.
    bool isOwed = total > 0 && System<HallvarSystem>().GetHallvarMoney().liang < 0;
    // The news is also taken back here, so it lasts only until a round in which the wages could be
    // paid.
    isOwed ? BecomeNews("欠俸") : BeNewsNoMore("欠俸");
    GameDebug::Log("门派发工资消耗：" + std::to_string(total));
}

}  // namespace Vellmoor
