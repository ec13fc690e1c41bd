// What changes a journey: its supplies, its road, and what stands in its way.
#include "adventure/cards/building_cars.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"
#include "sect/hallvar_system.h"
#include "travel/records/travel_global_sp.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_explore_rate_table.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_task_table.h"
#include "travel/tables/travel_terrain_element.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/travel_messages.h"
#include "travel/travel_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

TravelSystem& Travel() {
    return System<TravelSystem>();
}

// The panel takes its value as text, so flags travel as "0" or "1". Controls that need no value
// leave it empty.
void TellPanel(TravelPanelControl control, std::string value = "") {
    Tell(UITravelPanelCtr{control, std::move(value)});
}

// The button that lets the journey go on is hidden while it has to stand still.
void TellPause(bool isPaused) {
    // The flag is turned round on the way: the control says whether the button is active, so a
    // pause of true is sent as "0".
    TellPanel(TravelPanelControl::GoOrPauseSetActive, isPaused ? "0" : "1");
}

// Shared by every command below that changes the carried money and reports it. The script is told
// the sign and amount that were asked for; the purse is not read again afterwards.
void ChangeMoney(ScriptCall& call, Sign sign, int32_t liang) {
    Travel().ChangeCarryMoney(sign, liang);
    call.Tell({TextOf(sign), liang});
}

void BringMoneyHome(float share) {
    int32_t carried = Travel().CarryMoney();
    // With nothing carried, neither purse is touched.
    if (carried <= 0) return;
    // The fraction is cut off and stays with the journey: a share of 0.5 of 75 gives 37.5, so 37
    // go home and 38 remain. The same whole number is used for both purses, which keeps the sum of
    // the two unchanged.
    int32_t liang = TruncateToInt(share * static_cast<float>(carried));
    Travel().ChangeCarryMoney(Sign::Minus, liang);
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, liang);
}

// What can be done with a thing goes with it.
void RemoveThing(RowKey<TravelTerrainElement> element) {
    // The element has to go first. The second call deals with interactions that lack their
    // element, and before the despawn those of this one would still have theirs.
    Travel().DespawnElementObj(element);
    Travel().DisableInteractionsWithoutElement();
}

// Lifts the stop in the travel system and then tells the panel, so that the two do not disagree.
// RemoveBarrier and RemoveForceStop both end here.
void ClearTheWay() {
    Travel().RemoveBarrierStop();
    TellPanel(TravelPanelControl::OverInteractionTag);
}

void Move(Axis axis, Sign sign, int32_t number) {
    auto place = Travel().TravelSpaceCoords();
    // Both coordinates are cut to whole numbers, also the one that does not move. From (3.7, 5.2),
    // adding 2 on the x axis gives 3 + 2 and 5, so the place becomes (5, 5).
    int32_t x = TruncateToInt(place.x), y = TruncateToInt(place.y);
    // This has to be a reference: the assignment below must reach x or y itself, since those two
    // are what is written back.
    int32_t& moved = axis.isX ? x : y;
    moved = VellmoorGameUtility::ChangeNumber(moved, sign, number);
    Travel().SetTravelSpaceCoords({static_cast<float>(x), static_cast<float>(y)});
}

// Walks the list until the key matches and gives null if none does. Adding uses it to refuse
// duplicates, removing uses it to find the record to take out.
Shared<TravelGlobalSP> UnlockedTravel(const std::string& key) {
    for (const auto& travel : GameRuntimeData::Instance()->UnlockedTravelInfo) {
        if (travel->Key.Get() == key) return travel;
    }
    return nullptr;
}

// Only builds the record. It counts as unlocked once the caller has put it into the runtime list.
Shared<TravelGlobalSP> CreateTravelSP(const std::string& key, int32_t xun, bool canExecute) {
    auto travel = MakeShared<TravelGlobalSP>();
    travel->Key = Text(key);
    travel->LeftXun = xun;
    travel->CanExecuteCurrentXun = canExecute;
    return travel;
}

void AddTravel(ScriptCall& call, RowKey<TravelGlobalConfig> key, int32_t xun) {
    // A second request for the same key leaves the existing record as it is, with the time it has
    // left; the new xun is dropped. This is only logged, and the script is told nothing.
    if (UnlockedTravel(key)) return GameDebug::Log(Format("将要添加的Travel:{0}已存在！", {key}));
    // The smallest time accepted is 1. Zero and negative values are logged as an error, and no
    // record is made.
    if (xun < 1) return GameDebug::LogError("远行开启时间不可小于等于0！");
    GameRuntimeData::Instance()->UnlockedTravelInfo.push_back(CreateTravelSP(key, xun, true));
    call.Tell({key});
}

void RemoveTravel(RowKey<TravelGlobalConfig> key) {
    // The shared pointer found here is the very one in the list, so it can be handed to Remove to
    // take out that entry.
    auto travel = UnlockedTravel(key);
    if (!travel) return GameDebug::Log(Format("未找到Travel:{0}", {key}));
    GameRuntimeData::Instance()->UnlockedTravelInfo.Remove(travel);
    GameDebug::Log(Format("已移除Travel:{0}", {key}));
}

// The callers hand the row straight to the travel system without testing it, so an unknown key has
// to end the script line here.
Row<TravelConfig> RoadOf(const RowKey<TravelConfig>& key) {
    auto journey = TravelConfig::GetTravailConfig(key);
    if (!journey) FailLine("旅途配置为空：" + key);
    return journey;
}

}  // namespace

std::vector<Command> TravelCommands() {
    return {
        Command("TravelConfig", [](RowKey<TravelConfig> key) { Travel().ConfigTravail(RoadOf(key)); }),
        Command("CustomTravelConfig",
                [](RowKey<TravelConfig> key, int32_t supply, int32_t money, bool hasCooldown, bool isPersonal,
                   bool packsFirst) {
                    Travel().CustomTravelConfig(RoadOf(key), supply, money, hasCooldown, isPersonal,
                                                packsFirst);
                }),
        Command("TravelStoryMonologue", [](std::string text) { Travel().DisplyTravelDialogue(text); }),
        Command("AddHorsePower",
                [](int32_t power) {
                    GameDebug::Log("获取马力：" + std::to_string(power));
                    // Adds to the total kept in the runtime data; it does not replace it.
                    GameRuntimeData::Instance()->CurrentHorsePower += power;
                }),
        Command("ChangeSupply",
                [](ScriptCall& call, Sign sign, int32_t count) {
                    // Outside a journey the command does nothing and reports nothing, so no supply
                    // change is shown that did not take place.
                    if (Travel().CurrentTravailState() == TravelRunningState::None) return;
                    Travel().ChangeSupply(sign, count);
                    call.Tell({TextOf(sign), count});
                }),
        Command(
            "ChangeCarryMoney",
            [](ScriptCall& call, Sign sign, Amount liang) { ChangeMoney(call, sign, liang); },
            // Here "x" stands for a single action point.
            [](ScriptCall& call, Sign sign, Written<"{number}|x"> executions, float factor) {
                // "x" must be caught before the text is read as a number. It gives 1 point; any
                // other text goes through the script number reader.
                int32_t points = executions == "x" ? 1 : GetScriptNumberVlueInt(executions);
                ChangeMoney(call, sign, RewardMoney({points}, factor));
            }),
        Command("ChangeCarryMoneyPer",
                [](ScriptCall& call, Sign sign, Amount percent) {
                    // Multiplies by the percentage first and scales afterwards. With 250 carried
                    // and 15 percent this is 3750 * 0.01, or 37.5.
                    float liang = static_cast<float>(percent * Travel().CarryMoney()) * 0.01f;
                    // Halves go to the even neighbour: 37.5 becomes 38, while 36.5 becomes 36. The
                    // value is already whole when it is truncated, so that step only changes the
                    // type.
                    ChangeMoney(call, sign, TruncateToInt(RoundHalfToEven(liang)));
                }),
        Command("CarryMoneyToHallvarMoney", BringMoneyHome),
        Command("SetElementInteractionState",
                [](RowKey<TravelTerrainElementInteraction> key, bool active) {
                    // The state is set before the panel is told to check its button, so that the
                    // check meets the new state.
                    Travel().SetElementInteractionState(key, active);
                    TellPanel(TravelPanelControl::CheackInteractionBtnEnable);
                }),
        Command("RemoveBarrier",
                [](ScriptCall& call, RowKey<TravelTerrainElement> element) {
                    // Taking the element away is not enough by itself: the stop it caused is
                    // lifted separately, and the panel hears of it in the same step.
                    Travel().DespawnElementObj(element);
                    ClearTheWay();
                    // The effect text is made from the script line itself, where other commands
                    // here pass values to Tell.
                    call.result.SetEffectDesc(call.Line().ToDescText());
                }),
        Command("RemoveElementObj", RemoveThing),
        Command("RemoveForceStop",
                [](bool remove) {
                    // The argument is a switch: with false the command leaves the stop in place.
                    if (remove) ClearTheWay();
                }),
        Command("StopTravelMove",
                [](bool hides) {
                    // The pause happens in either case; the argument decides only about the
                    // button. With false the journey stands still and the button stays active.
                    Travel().TravelPause();
                    TellPause(hides);
                }),
        Command("RestoreTravelMove",
                [](bool hides) {
                    // Again the argument governs the button alone, so the journey can go on while
                    // the button is hidden.
                    Travel().TravelGoOn();
                    TellPause(hides);
                }),
        Command("SetTerrainForceStop",
                [](bool stops) {
                    // Here one flag drives both: a forced stop hides the button, and lifting the
                    // stop shows it again.
                    Travel().SetTerrainForceStop(stops);
                    TellPause(stops);
                }),
        Command("SetTravelBadOver",
                [](bool isOver, bool doubleCd) { Travel().SetTravelBadOver(isOver, doubleCd); }),
        Command("SetTravelOver", [] { Travel().SetCurrentTravailState(TravelRunningState::Over); }),
        Command("ChangeTravelSpaceCoords", Move),
        Command("AddExploreRate",
                [](RowKey<TravelExploreRateTable> key, int32_t rate) { Travel().AddExploreRate(key, rate); }),
        Command("ChangeToExtraRoad",
                [](RowKey<TravelConfig> road) { Travel().ChangeToExtraRoad(RoadOf(road)); }),
        Command("ChangeTimeSpend",
                [](ScriptCall& call, int32_t time) {
                    Travel().ChangeTimeSpend(time);
                    call.Tell({time});
                }),
        Command("BackToMainRoad", [] { Travel().BackToMainRoad(); }),
        Command("AddExplorePoint", [](int32_t points) { Travel().AddTravelPoint(points); }),
        Command("AddTravelTask",
                [](RowKey<TravelTaskTable> task) {
                    // The script gives a key, but the travel system wants the table row, so it is
                    // looked up first.
                    Travel().AddTravelTask(TravelTaskTable::GetTravelTask(task));
                }),
        Command("CheckTravelTask", [] { Travel().CheckTravelTask(); }),
        Command("TravelShopConfig",
                [](ScriptCall& call, std::vector<std::string> keys) {
                    // While a story is building a car, the shop cards are drawn now and kept on
                    // the current car. In every other mode the keys go to the travel system, which
                    // sets up the shop itself.
                    if (call.mode == GameScriptExcuteMode::Story2BuildCar)
                        CurrentCar().travelShop = Travel().DrawShopCards(keys);
                    else
                        Travel().TravelShopConfig(keys);
                }),
        Command("AddTravel", AddTravel),
        Command("RemoveTravel", RemoveTravel),
    };
}

}  // namespace Vellmoor
