// What changes the sect as a whole: its means, its standing, its states and its arts.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "arts/martial_arts.h"
#include "arts/tables/wu_xue_table.h"
#include "base/numbers.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/schools.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/stability.h"
#include "sect/tables/hallvar_state_table.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

// The third value told is the wen, always 0 here, so that the message has the same three places as
// the one from ChangeMoneyByText.
void ChangeMoney(ScriptCall& call, Sign sign, int32_t liang) {
    Sect().ChangeHallvarMoney(sign, liang);
    call.Tell({TextOf(sign), liang, 0});
}

// "12.50" are 12 liang and 50 wen.
void ChangeMoneyByText(ScriptCall& call, Sign sign, MoneyText money) {
    // Without wen the whole number is enough, and both kinds of line end in the same code.
    if (!money.hasWen) return ChangeMoney(call, sign, money.liang);
    // The sect gets the text itself and reads the wen from it. The cut below serves only the
    // message, where "12" and "50" are told as two values.
    Sect().ChangeHallvarMoney(sign, money.text);
    auto [liang, wen] = CutAt(money.text, '.');
    call.Tell({TextOf(sign), liang, wen});
}

void SellArticle(ScriptCall& call, Sign sign, Something article, float share) {
    // The worth is worked out once, so the sum booked and the sum told cannot differ. The sign
    // comes from the line: the same command can charge for an article or pay for it.
    int32_t liang = WorthOf(article, share);
    Sect().ChangeHallvarMoney(sign, liang);
    call.Tell({TextOf(sign), liang});
}

void TakeMoneyOf(ScriptCall& call, Somebody somebody) {
    // An empty role is both logged and failed. The code below dereferences it and depends on the
    // line ending here.
    if (!somebody) {
        GameDebug::LogError("调用的角色为空：" + somebody.key);
        FailLine("调用的角色为空：" + somebody.key);
    }
    // The sum is read once, before anything is changed, and the same number is taken from the role
    // and given to the sect. Reading it again after the withdrawal would give the sect a different
    // sum.
    int32_t liang = XiaKeExtension::GetPersonalMoneyLiang(*somebody.role);
    XiaKeExtension::ChangePersonalMoney(*somebody.role, Sign::Minus, liang);
    Sect().ChangeHallvarMoney(Sign::Plus, liang);
    call.Tell({liang});
}

// Goes through the members one by one, and each gives a share of his own money. Nothing is told,
// as there is no call to tell it to.
void TakeMoneyOfAll(float share) {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        int32_t own = XiaKeExtension::GetPersonalMoneyLiang(*member);
        // Whoever has less than one liang is passed over.
        if (own < 1) continue;
        // Rounded down for each member, not for the total: at a share of 0.3 a member with 7 liang
        // gives 2 and keeps 5, and one with 3 liang gives nothing.
        int32_t liang = TruncateToInt(share * static_cast<float>(own));
        XiaKeExtension::ChangePersonalMoney(*member, Sign::Minus, liang);
        Sect().ChangeHallvarMoney(Sign::Plus, liang);
    }
}

// Both forms of ChangeHallvarShengWang end here, whether the line names the number or it is worked
// out from executions. What is told is the amount asked for, not read back from the sect.
void ChangeFame(ScriptCall& call, Sign sign, int32_t fame) {
    Sect().ChangeShengWang(sign, fame, true);
    call.Tell({TextOf(sign), fame});
}

// What is spent may be told as the hours that it took.
void ChangeInteractionPoints(ScriptCall& call, const std::string& scene, Sign sign, int32_t points) {
    // The points change in every case; all that follows only decides how it is told.
    Sect().ChangeLocationInteracionCount(scene, sign, points);
    // Both conditions are needed: a gain is told as a number even while the flag is active.
    bool tellsHours = sign == Sign::Minus && System<GameRecordSystem>().SystemFlagActive(
                                                 GameSystemFlag::SYS_INTERACTION_POINT_TO_DESCTIMES);
    if (!tellsHours) return call.Tell({TextOf(sign), points});
    // The finished sentence is set directly, in place of the values that Tell would fill in.
    call.result.SetEffectDesc(GSText::GetText(GSTextKey::TerritoryInteractionTimeDescPass,
                                              {VellmoorGameUtility::AncientTimePaseChinese(points)}));
}

void GainArt(ScriptCall& call, RowKey<WuXueTable> art) {
    // Told only if the sect reports the art as gained; otherwise the line stays silent. The art
    // needs a row in its table, since its name is read from there.
    if (Sect().GainHallvarWuXue(art)) call.Tell({WuXueTable::GetTable(art)->showName});
}

void SetArtOfSchool(int32_t school, RowKey<WuXueTable> art) {
    // A school without a template is left alone, without an error.
    auto arts = GetHallvarLiuPaiTemplate(school);
    if (!arts) return;
    // The type of the art itself picks the slot, so the line need not name it. The art replaces
    // what stood in that slot, and the other two stay as they are.
    switch (TypeOf(*WuXueTable::GetTable(art))) {
        case WuXueType::WaiGong:
            arts->WaiGongKey = Text(art);
            break;
        case WuXueType::NeiGong:
            arts->NeiGongKey = Text(art);
            break;
        case WuXueType::QingGong:
            arts->QingGongKey = Text(art);
            break;
        // Arts of other types have no slot in a school and change nothing.
        default:
            break;
    }
}

// The key must have a row in the table, because the result is used without a test.
std::string NameOfState(const std::string& key) {
    return HallvarStateTable::GetTable(key)->name;
}

}  // namespace

// Where a command has two forms, one takes the amount or place as written and the other works it
// out or names it more closely. Both hand over to the same helper, so a change to how something is
// booked or told belongs in the helper.
std::vector<Command> SectCommands() {
    return {
        Command("ChangeRenCaiPoint",
                [](ScriptCall& call, Sign sign, Amount points) {
                    // The argument is handed over as an Amount, while the message gets its plain
                    // number.
                    Sect().ChangeRenCaiPoint(sign, points);
                    call.Tell({TextOf(sign), points.number});
                }),
        Command("ChangeHallvarMoney", ChangeMoneyByText,
                [](ScriptCall& call, Sign sign, Executions executions, float factor) {
                    // Executions and factor are first turned into whole liang, so this form never
                    // has wen to tell.
                    ChangeMoney(call, sign, RewardMoney(executions, factor));
                }),
        Command("ChangeHallvarMoneyFromArticle", SellArticle),
        Command("ChangeHallvarMoneyFromRole", TakeMoneyOf),
        Command("ChangeHallvarMoneyFromAllRole", TakeMoneyOfAll),
        Command(
            "ChangeHallvarShengWang",
            [](ScriptCall& call, Sign sign, Amount fame) { ChangeFame(call, sign, fame); },
            [](ScriptCall& call, Sign sign, Executions executions, float factor) {
                ChangeFame(call, sign, RewardShengWang(executions, factor));
            }),
        Command(
            "ChangeLocationInteractionPoint",
            [](ScriptCall& call, Sign sign, Amount points) {
                // The short form, without a scene, means the main scene of the sect.
                ChangeInteractionPoints(call, HallvarSystem::mainScene, sign, points);
            },
            [](ScriptCall& call, std::string scene, Sign sign, Amount points) {
                ChangeInteractionPoints(call, scene, sign, points);
            }),
        Command("ChangeWenDingNumber",
                [](ScriptCall& call, Sign sign, Amount number) {
                    ChangeHallvarWenDing(sign, number);
                    // Here the text is made from the line as a whole, not from single values.
                    call.result.SetEffectDesc(call.Line().ToDescText());
                }),
        Command("GainHallvarState",
                [](ScriptCall& call, RowKey<HallvarStateTable> state) {
                    GainHallvarState(state);
                    call.Tell({NameOfState(state)});
                }),
        Command("RemoveHallvarState",
                [](ScriptCall& call, RowKey<HallvarStateTable> state) {
                    RemoveHallvarState(state);
                    // The name comes from the table and not from the sect's own states, so it can
                    // still be told after the state has been removed.
                    call.Tell({NameOfState(state)});
                }),
        Command("UpgreatHallvarState",
                [](ScriptCall& call, std::string stem, std::string series, int32_t levels, int32_t highest) {
                    UpgreatHallvarState(stem, series, levels, highest);
                    // The levels told are those written in the line, not the steps really taken;
                    // the highest level is handed on but not mentioned.
                    call.Tell({stem, levels});
                }),
        Command("DemoteHallvarState",
                [](ScriptCall& call, std::string stem, std::string series, int32_t levels) {
                    DemoteHallvarState(stem, series, levels);
                    // As with the upgrade, the number told is the one from the line.
                    call.Tell({stem, levels});
                }),
        Command("GainHallvarWuXue", GainArt),
        Command("ForceSetLiuPaiWuXue", SetArtOfSchool),
    };
}

}  // namespace Vellmoor
