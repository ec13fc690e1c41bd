// What he does with somebody or something on the way, and how it comes out.
#include "adventure/stories/story_progress.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/random.h"
#include "battle/fight.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "story/com_competition_system.h"
#include "story/game_avg_system.h"
#include "travel/run/script_lines.h"
#include "travel/run/travel_run.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/tasks/travel_tasks.h"
#include "travel/travel_messages.h"
#include "travel/traveller.h"

namespace Vellmoor {

namespace {

void TellPanel(TravelPanelControl control, std::string value = "") {
    Tell(UITravelPanelCtr{control, std::move(value)});
}

void ShowText(const std::string& text) {
    if (!text.empty()) TellPanel(TravelPanelControl::Desc, text);
}

bool Has(const std::string& script, std::string_view word) {
    return script.find(word) != std::string::npos;
}

// "Random:0.6" gives "0.6", and "Branch*ChangeToExtraRoad:小路" the line behind the star.
std::string Behind(const std::string& script, char sign) {
    // The first sign counts, and a script without it gives an empty text.
    auto place = script.find(sign);
    return place == std::string::npos ? "" : script.substr(place + 1);
}

}  // namespace

bool TravelRun::Interact(size_t number) {
    auto cell = now_.CurrentCell();
    if (!AcceptsInteraction() || !cell || number >= cell->interationItemList.size()) return false;
    if (!cell->interationItemList[number].IsOffered()) return false;
    // He leaves the resting point that StandAtMenu has set; the flag comes back once he stands at
    // a menu again.
    now_.isAtMenu = false;
    // While doing_ runs, AcceptsInteraction refuses a second choice.
    doing_ = engine::StartRoutine(DoInteraction(cell, number));
    return true;
}

// Pays, plays the action, carries out the script, then tidies up. BeginForcedBattle starts it too,
// without the checks of Interact, so number must already fit the list.
engine::Routine TravelRun::DoInteraction(Cell cell, size_t number) {
    auto row = cell->interationItemList[number].data;
    ++cell->interationItemList[number].currentInteractionCount;
    Pay(*row);
    // The time just paid for can starve him; then he gets nothing for it.
    if (EndsHere()) co_return;
    TellPanel(TravelPanelControl::CheackInteractionBtnEnable);
    ShowText(row->desc);
    if (!row->descPic.empty()) TellPanel(TravelPanelControl::Pic, row->descPic);
    Tell(TravelDialogueText());
    if (row->InteractionAnimation() != TravelAnimationType::None) {
        TellPanel(TravelPanelControl::HideInteractionMenu);
        now_.party.OnAction();
        // Party::Walk counts the action's seconds down and then sets GoOn or Pause, so this needs
        // Walk to be called meanwhile.
        co_await engine::Until([this] { return now_.party.State() != TravelRunningState::Action; });
        TellPanel(TravelPanelControl::DisplyInteractionMenu);
    }
    co_await DoAfterAction(row);
    FinishInteraction();
    // A branch may have put him on a detour, which shows its own beginning. The menu belongs to
    // the cell where the interaction started.
    if (now_.IsUnderWay() && now_.CurrentCell() == cell) StandAtMenu();
}

void TravelRun::Pay(const TravelTerrainElementInteraction& row) {
    int32_t supply = row.SupplySpend(), time = row.TimeSpend();
    // Supplies go before the time, so with 2 left and a price of 2 the time already counts as
    // hungry.
    ChangeSupply(Sign::Minus, supply);
    ChangeTimeSpend(time);
    if (supply > 0) Tell(TravelHUDText{Format("补给-{0}", {supply})});
    if (time > 0) Tell(TravelHUDText{Format("消耗时间+{0}", {time})});
}

// Picks the kind of interaction by words in the script. The first match wins, so the order of the
// tests matters: "Random:0.6" is tried by chance, "Branch*..." runs the line behind the star. A
// script that matches nothing is logged and has no outcome.
engine::Routine TravelRun::DoAfterAction(Interaction row) {
    const std::string script = row->configScript;
    if (script == "Normal") {
        ShowOutcome(*row, true);
    } else if (script.starts_with("Random") || Has(script, "Competition") || Has(script, "TravelBattle")) {
        bool isWon = co_await TryIt(row);
        // A lost fight sets isBadOver, yet the journey is ended by FinishInteraction, so the text
        // and feedback for losing still come.
        if (now_.IsUnderWay()) ShowOutcome(*row, isWon);
    } else if (Has(script, "RunTravelTransaction") || Has(script, "TravelShopConfig")) {
        co_await Trade(row);
    } else if (Has(script, "Branch")) {
        RunLineForTraveller(Behind(script, '*'));
        auto& scenes = System<GameAVGSystem>();
        // The line may have started scenes; the interaction isn't over before they are.
        co_await engine::Until([&scenes] { return scenes.IsAllOver(); });
    } else if (Has(script, "End")) {
        // The feedback comes first: once End has run, ChangeSupply does nothing.
        ExecuInteractionFeedback(row->feedbackScript0);
        End(false);
    } else {
        GameDebug::LogError("无法执行的交互：" + row->key);
    }
}

engine::RoutineOf<bool> TravelRun::TryIt(Interaction row) {
    const std::string terms = Behind(row->configScript, ':');
    if (Has(row->configScript, "Competition")) co_return co_await Compete(terms);
    if (Has(row->configScript, "TravelBattle")) co_return co_await Fight(terms);
    // For "Random:0.6" the terms are "0.6", the chance of success.
    co_return SharedRandom().Chance(FromText<double>(terms));
}

// The goods are paid for in a window, and he stays until that is closed.
engine::Routine TravelRun::Trade(Interaction row) {
    ShowText(row->feedBackDesc0);
    TellPanel(TravelPanelControl::Transaction);
    now_.party.ChangeState(TravelRunningState::Transaction);
    // Reset before the line runs, so that an earlier trade's end doesn't count for this one, and
    // this one's isn't lost.
    tradeOver_ = {};
    // After a failed line nobody would finish the trade, and the wait below would not end.
    if (!RunLineForTraveller(row->configScript)) tradeOver_.Finish();
    ExecuInteractionFeedback(row->feedbackScript0);
    co_await tradeOver_;
    // Another state that was set in the meantime must stay.
    if (now_.party.State() == TravelRunningState::Transaction) now_.party.OnPause();
    TellPanel(TravelPanelControl::OverInteractionTag);
    ExecuInteractionFeedback(row->feedbackScript1);
}

// The key of the contest and its level.
engine::RoutineOf<bool> TravelRun::Compete(std::string terms) {
    // "name,2" gives the key "name" and level 2; without a comma the level is 0.
    auto parts = Split(terms, ",");
    auto& contests = System<ComCompetitionSystem>();
    engine::CompletionOf<std::string> result;
    contests.ConfigSimpleCompetition(parts[0], TravelRole(),
                                     parts.size() > 1 ? FromText<int32_t>(parts[1]) : 0, result);
    if (contests.CurrentRound() == nullptr) co_return false;  // it has no row, and nobody will answer
    // The contest answers with a text: "1" is a win, anything else a loss.
    co_return (co_await result) == "1";
}

// Whoever loses is carried home.
engine::RoutineOf<bool> TravelRun::Fight(std::string field) {
    now_.party.ChangeState(TravelRunningState::Battle);
    int32_t level = StoryProgress::Level();
    auto report = co_await Ask(Vellmoor::Fight{
        .field = field, .level = level, .ours = {TravelRole()}, .theirs = OpponentsOn(field, level)});
    // Without a report the fight counts as lost.
    bool isWon = report && report->isWon;
    if (now_.party.State() == TravelRunningState::Battle) now_.party.OnPause();
    if (isWon) {
        now_.AddTravelPoint(1);
        // The won fight opens the way: CanGoOn and RunTerrainElement both look at barrierStop.
        if (auto cell = now_.CurrentCell(); cell->elementType == ElementType::Battle)
            cell->barrierStop = false;
    } else {
        // The journey isn't ended here but by the next EndsHere. Where there is a cooldown,
        // badDoubleCD makes TireHorses charge double.
        now_.isBadOver = now_.badDoubleCD = true;
    }
    co_return isWon;
}

void TravelRun::ShowOutcome(const TravelTerrainElementInteraction& row, bool isWon) {
    // For "Normal" an empty text keeps the old one on the panel; after a trial it is sent all the
    // same.
    if (row.configScript == "Normal")
        ShowText(row.feedBackDesc0);
    else
        TellPanel(TravelPanelControl::Desc, isWon ? row.feedBackDesc0 : row.feedBackDesc1);
    ExecuInteractionFeedback(isWon ? row.feedbackScript0 : row.feedbackScript1);
}

void TravelRun::ExecuInteractionFeedback(std::string_view lines) {
    for (const auto& line : Lines(lines)) {
        // A failed line and one without effect both give an empty text and are passed over; the
        // next line still runs.
        auto effect = RunLineForTraveller(line, GameScriptExcuteMode::XingXiaFeedBack).value_or("");
        if (effect.empty()) continue;
        TellPanel(TravelPanelControl::Feedback, effect);
        Tell(TravelHUDText{effect});
    }
}

void TravelRun::FinishInteraction() {
    // Ends a lost journey before the cell or the tasks are touched.
    if (EndsHere()) return;
    if (auto cell = now_.CurrentCell()) cell->TakeAwayWhatIsUsedUp();
    TravelTasks::CheckTravelTask(now_);
    TellPanel(TravelPanelControl::CheackInteractionBtnEnable);
}

}  // namespace Vellmoor
