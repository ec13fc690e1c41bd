// What a story has earned is paid out, and some of it sticks to the fingers of whoever brings it.
#include "adventure/cards/building_cars.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "log/game_debug.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "sect/hallvar_system.h"
#include "sect/money/embezzlement.h"
#include "sect/standing/stability.h"
#include "travel/travel_system.h"

namespace Vellmoor {

namespace {

constexpr int32_t wenOfLiang = 100;

// The less settled the sect, the more its people keep.
float ShareKept(RoleSP& worker) {
    // Grows with the square of the distance from 200: a value of 100 gives 10, then 100 / 50 *
    // 0.01 = 0.02, and a value of 0 gives 0.08. The worker's own rate is added, and the clamp
    // keeps him from taking more than there is.
    float unrest = static_cast<float>(200 - GetHallvarWenDing()) * 0.1f;
    return std::clamp(unrest * unrest / 50 * 0.01f + XiaKeExtension::GetTanWuLv(worker), 0.0f, 1.0f);
}

// What is left for the sect.
int32_t LetWorkerKeepHis(RoleSP& worker, int32_t liang) {
    float share = ShareKept(worker);
    // Reckoned in wen so that small shares count. Of 5 liang at a share of 0.25 he keeps 125 of
    // 500 wen, and the 375 left are handed on as 3 whole liang.
    int32_t wen = liang * wenOfLiang, kept = TruncateToInt(share * static_cast<float>(wen));
    GameDebug::Log("行侠收益角色最终贪污率:" + ToText(share));
    GameDebug::Log("行侠收益角色最终贪污银两（文）:" + std::to_string(kept));
    ChangePersonalMoneyWenTanWu(worker, Sign::Plus, kept);
    return (wen - kept) / wenOfLiang;
}

void PayOut(ScriptCall& call, std::optional<std::string> receiver) {
    auto& story = System<XingXiaSystem>();
    auto to = receiver.value_or("Hallvar");
    // Read and emptied in one step, so that a second such line does not pay the same earnings
    // again.
    int32_t liang = std::exchange(story.EarnMoneyFinal, 0);
    bool isForAll = to == "Hallvar" || to == "CarryMoney";
    // The exchange stands first so that the flag is cleared in every case, whoever receives the
    // money and even if nobody is at work.
    if (std::exchange(story.hasEarnMoney, false) && isForAll && story.currentWorker)
        liang = LetWorkerKeepHis(*story.currentWorker, liang);

    if (to == "Hallvar") {
        System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, liang);
    } else if (to == "CarryMoney") {
        System<TravelSystem>().ChangeCarryMoney(Sign::Plus, liang);
    } else if (story.currentWorker) {
        // Any other receiver means the worker himself. He gets the full sum, with no share taken
        // off beforehand.
        XiaKeExtension::ChangePersonalMoney(*story.currentWorker, Sign::Plus, liang);
    }
    if (call.mode == GameScriptExcuteMode::Story2BuildCar)
        CurrentCar().feedback.push_back("获取预期银两收益：" + std::to_string(liang));
}

}  // namespace

std::vector<Command> StoryMoneyCommands() {
    return {Command("StoryEarnMoneyFinal", PayOut)};
}

}  // namespace Vellmoor
