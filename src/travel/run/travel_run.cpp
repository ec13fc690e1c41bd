/*
 * Drives a journey from the first step to its end. Walk moves the party by seconds, and at a cell
 * VisitCell runs as a routine: it charges the step, tells the story, runs the cell's feedback, and
 * leaves him at the menu, in a fight or at the road's end. doing_ holds the cell or interaction in
 * progress, ending_ the summing-up, and now_ is the state they share. Steps can starve or defeat
 * him, so EndsHere is asked after them. StandAtMenu is the point where the journey is saved.
 */
#include "travel/run/travel_run.h"

#include "adventure/stories/live_story.h"
#include "adventure/stories/story_events.h"
#include "adventure/stories/story_marks.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "story/game_avg_system.h"
#include "travel/road/road_building.h"
#include "travel/run/costs.h"
#include "travel/run/hardship.h"
#include "travel/run/saved_journey.h"
#include "travel/run/script_lines.h"
#include "travel/run/setting_out.h"
#include "travel/run/sum_up.h"
#include "travel/tasks/travel_tasks.h"
#include "travel/travel_messages.h"
#include "travel/travel_requests.h"
#include "travel/traveller.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

constexpr int32_t fewSupplies = 4;

void TellPanel(TravelPanelControl control, std::string value = "") {
    Tell(UITravelPanelCtr{control, std::move(value)});
}

}  // namespace

// --- From the first step ---

void TravelRun::Start() {
    now_.record = HowThingsStand(now_);
    TravelTasks::InitTravelTask(now_);
    try {
        // Broken content throws here, before ShowTravel, so the payment can go back and the
        // journey is left again.
        now_.mainRoad = MakeShared<Road>(BuildRoad(now_.road, elements_));
    } catch (const Error& error) {
        GameDebug::LogError(std::string("旅途配置失败：") + error.what());
        GiveBackPayment(now_);
        UIUtility::OpenSystemPopUpPanelTips("这条路眼下走不通，只好作罢。备下的东西都已退回。");
        return Tell(TravelExit());
    }
    now_.party.StandAt({});
    now_.cellsToWalk = now_.mainRoad->TravelCellCount();
    Ask(ShowTravel());
    BeginRoad();
}

void TravelRun::BeginRoad() {
    // In Ready the party doesn't move yet; it waits for GoOn. Detours begin here as well.
    now_.party.ChangeState(TravelRunningState::Ready);
    const auto& road = now_.CurrentConfig();
    TellPanel(TravelPanelControl::OnSelectRoad);
    TellPanel(TravelPanelControl::Desc,
              road.desc.empty() ? GSText::GetText(GSTextKey::StartTravel) : std::string(road.desc));
    if (!road.descPic.empty()) TellPanel(TravelPanelControl::Pic, road.descPic);
}

void TravelRun::Stop() {
    doing_.Stop();
    ending_.Stop();
}

// --- The player's choices ---

bool TravelRun::AcceptsInteraction() const {
    // States like Action or Battle refuse a choice, and so does a running routine, even while the
    // party stands in Pause.
    auto state = now_.party.State();
    return now_.IsUnderWay() && !doing_.IsRunning() &&
           (state == TravelRunningState::Ready || state == TravelRunningState::Pause ||
            state == TravelRunningState::GoOn);
}

bool TravelRun::CanGoOn() const {
    auto cell = now_.CurrentCell();
    return cell && !cell->barrierStop && !cell->terrainForceStop;
}

void TravelRun::GoOn() {
    if (!now_.IsUnderWay()) return;
    now_.isAtMenu = false;
    now_.pre = now_.CurrentCell();
    now_.party.OnGoOn();
    Tell(TravelDialogueText());
    Tell(TravelExitTerrain());
    TellPanel(TravelPanelControl::GoOrPause);
}

void TravelRun::Pause() {
    if (!now_.IsUnderWay()) return;
    now_.party.OnPause();
    TellPanel(TravelPanelControl::GoOrPause);
}

bool TravelRun::ChangeRoad(bool spend) {
    if (!AcceptsInteraction()) return false;
    now_.isAtMenu = false;
    if (spend) {
        auto cost = CostOfChangingRoad(now_);
        ChangeSupply(Sign::Minus, cost.supply);
        if (cost.supply > 0) Tell(TravelHUDText{Format("补给-{0}", {cost.supply})});
        Tell(TravelHUDText{Format("消耗时间+{0}", {cost.time})});
        ChangeTimeSpend(cost.time);
        // The cost may have starved him. The choice still counts as taken, but the row doesn't
        // change.
        if (!now_.IsUnderWay()) return true;
    }
    Tell(TravelDialogueText());
    Tell(TravelExitTerrain());
    // This just starts the timer. The row changes in Party::Walk once it has run down, and Walk
    // then visits the cell opposite.
    now_.party.OnChangeRoad();
    return true;
}

// --- A cell is reached ---

void TravelRun::Walk(float seconds) {
    if (!now_.IsUnderWay() || !now_.party.Walk(seconds)) return;
    auto cell = now_.CurrentCell();
    // A cell without terrain is passed at once: no cost, no point, no menu.
    if (cell->terrainID == 0) return GoOn();
    doing_ = engine::StartRoutine(VisitCell(cell));
}

// The order matters: cost before the story, story before the feedback, and the end of the road
// before the menu. After a step that can end the journey, EndsHere stops the rest.
engine::Routine TravelRun::VisitCell(Cell cell) {
    // Counted first, since TellCell takes more than 1 as a return.
    ++cell->enterCount;
    Pause();
    Tell(TravelEnterTerrain());
    TravelGoahead(cell);
    if (EndsHere()) co_return;
    TellCell(*cell);
    if (cell->HasStoryToTell()) co_await TellStory(cell);
    if (EndsHere()) co_return;
    RunElementFeedback(*cell);
    if (EndsHere()) co_return;
    if (cell->terrainID == now_.CurrentRoad()->OverID()) co_return ReachEnd();
    RunTerrainElement(cell);
}

// Whoever changes to the other row has paid for that already.
void TravelRun::TravelGoahead(const Cell& cell) {
    now_.AddTravelPoint(1);
    // Detours and changes of row count down as well, so without the floor the number could fall
    // below 0.
    now_.cellsToWalk = std::max(0, now_.cellsToWalk - 1);
    if (!now_.party.HasJustChangedRoad()) {
        auto cost = CostOfStep(now_);
        // The time is spent first: the last of his supplies still feeds him on this step.
        ChangeTimeSpend(cost.time);
        ChangeSupply(Sign::Minus, cost.supply);
    }
    now_.pre = cell;
}

void TravelRun::TellCell(const TravelTerrainData& cell) {
    const auto& element = cell.elementData;
    bool isKnown = element && cell.enterCount > 1;
    TellPanel(TravelPanelControl::Desc, isKnown   ? GSText::GetText(GSTextKey::TravelComeBackToPreCellDesc)
                                        : element ? std::string(element->desc)
                                                  : "");
    TellPanel(TravelPanelControl::Pic, element ? std::string(element->descPic) : "");
}

engine::Routine TravelRun::TellStory(Cell cell) {
    auto story = StoryEventConstruction::GetStoryEvent(cell->xxStoryEventKey);
    if (!story) {
        GameDebug::LogWarning("行侠事件配置为空，触发失败，继续旅途！！！");
        co_return;
    }
    cell->xxStoryHappened = true;
    if (!StoryMarks::MayHappenAgain(*story)) co_return;
    TellPanel(TravelPanelControl::XXStory);
    now_.party.ChangeState(TravelRunningState::AVGStory);
    if (StoryEvents::IsScene(*story)) {
        auto& scenes = System<GameAVGSystem>();
        scenes.RunAVGStory(cell->xxStoryEventKey, TravelRole());
        co_await engine::Until([&scenes] { return scenes.IsAllOver(); });
    } else if (co_await Ask(LiveStory{StoryEvents::Make(story->key), TravelRole()}) == StoryEnd::IsOver) {
        // VisitCell sees this state through EndsHere and ends the journey.
        now_.party.ChangeState(TravelRunningState::Over);
    }
    TravelTasks::CheckTravelTask(now_);
    // Over must not be turned into Pause, or the journey would go on.
    if (now_.party.State() == TravelRunningState::AVGStory) now_.party.OnPause();
    TellPanel(TravelPanelControl::OverInteractionTag);
}

void TravelRun::RunElementFeedback(const TravelTerrainData& cell) {
    if (!cell.elementData) return;
    for (const auto& line : Lines(cell.elementData->feedbacks)) {
        if (auto effect = RunLineForTraveller(line); effect && !effect->empty())
            TellPanel(TravelPanelControl::Feedback, *effect);
    }
}

// A detour leads back to where he left the main road.
void TravelRun::ReachEnd() {
    if (now_.extraRoad) return BackToMainRoad();
    now_.party.ChangeState(TravelRunningState::ArrayEnd);
    TellPanel(TravelPanelControl::ArriveEnd);
    End(false);
}

void TravelRun::RunTerrainElement(const Cell& cell) {
    if (cell->cellType == TravelCellType::TargetPoint) TellPanel(TravelPanelControl::ArriveTarget);
    if (cell->elementType == ElementType::Battle && cell->barrierStop) return BeginForcedBattle(cell);
    StandAtMenu();
}

void TravelRun::BeginForcedBattle(const Cell& cell) {
    // Without an interaction there is no fight to win, so the barrier is lifted, or it would keep
    // him here.
    if (cell->interationItemList.empty()) {
        GameDebug::LogError("战斗元素没有交互：" + cell->ID());
        cell->barrierStop = false;
        return StandAtMenu();
    }
    Tell(TravelRefreshInteractionMenu{cell});
    TellPanel(TravelPanelControl::Battle);
    // The first interaction is taken as the fight, without asking whether it is offered.
    doing_ = engine::StartRoutine(DoInteraction(cell, 0));
}

// All that happened until now is done, and nothing else has begun: here he can be found again.
void TravelRun::StandAtMenu() {
    auto cell = now_.CurrentCell();
    Tell(TravelRefreshInteractionMenu{cell});
    TellPanel(cell->barrierStop ? TravelPanelControl::Barrier : TravelPanelControl::OverInteractionTag);
    if (cell->terrainForceStop) TellPanel(TravelPanelControl::GoOrPauseSetActive, "0");
    now_.isAtMenu = true;
    // Comes last, so that isAtMenu is already set in the journey that is handed over.
    SaveJourney(now_);
}

// --- Detours ---

void TravelRun::ChangeToExtraRoad(const Row<TravelConfig>& road) {
    if (!now_.IsUnderWay()) return;
    // Built before now_ is touched: if it throws, he stays on his old road.
    auto detour = BuildRoad(road, elements_);
    // A detour from a detour keeps the first place, so he returns straight to the main road.
    if (!now_.extraRoad) now_.leftMainRoadAt = now_.party.GetPlace();
    now_.extraRoad = MakeShared<Road>(std::move(detour));
    now_.party.StandAt({});
    Tell(TravelChangeExtraRoad());
    BeginRoad();
}

void TravelRun::BackToMainRoad() {
    if (!now_.extraRoad) return;
    // Dropped first, so that CurrentCell below means the main road again. The cell isn't visited
    // anew: no cost, no point, no story.
    now_.extraRoad = nullptr;
    now_.party.StandAt(now_.leftMainRoadAt);
    now_.party.OnPause();
    now_.pre = now_.CurrentCell();
    GameDebug::Log("返回主路线");
    Tell(TravelChangeExtraRoad());
    TellCell(*now_.pre);
    StandAtMenu();
}

// --- What he has ---

void TravelRun::ChangeSupply(Sign sign, int32_t count) {
    if (!now_.IsConfiged() || now_.isOver) return;
    // Taking 5 from 3 leaves 0, not -2. The warning below comes at 1 to 4, but not at 0.
    now_.supplyCount = std::max(0, VellmoorGameUtility::ChangeNumber(now_.supplyCount, sign, count));
    bool isLow = now_.supplyCount > 0 && now_.supplyCount <= fewSupplies;
    if (isLow && now_.IsUnderWay()) Tell(TravelHUDText{Format("补给剩余：{0}", {now_.supplyCount})});
    Tell(TravelResChange());
}

void TravelRun::ChangeTimeSpend(int32_t time) {
    auto traveller = TravelRole();
    if (!now_.IsUnderWay() || !traveller) return;
    now_.timeSpend += time;
    now_.horsePowerSpend += time;
    // One answer for the whole stretch: with 1 supply left, 3 units of time all count as fed.
    bool hasSupply = now_.supplyCount > 0;
    Hardship::TravelXiaKeRestore(*traveller, time, hasSupply);
    Hardship::TravelXiaKePunishment(*traveller, time, hasSupply);
    Tell(TravelResChange());
    if (!Hardship::HasStarved(*traveller, hasSupply)) return;
    now_.isBadOver = now_.badDoubleCD = true;
    // Starving ends the journey from inside the cost, which is why callers ask EndsHere or
    // IsUnderWay afterwards.
    End(true);
}

// --- The end ---

bool TravelRun::EndsHere() {
    // More than a question: it also ends a journey that was lost or that a story has finished.
    if (!now_.IsUnderWay()) return true;
    if (now_.isBadOver || now_.party.State() == TravelRunningState::Over) End(false);
    return !now_.IsUnderWay();
}

void TravelRun::End(bool isDeadOfStarving) {
    // The first end counts. After starving, a later End(false) can't change the reason.
    if (now_.isOver) return;
    now_.isOver = true;
    TellPanel(TravelPanelControl::OverInteractionTag);
    TellPanel(TravelPanelControl::HideInteractionMenu);
    // The routine holds now_ by reference, so now_ must stay in place until it is done.
    ending_ = engine::StartRoutine(SumUpTravel(now_, isDeadOfStarving));
}

}  // namespace Vellmoor
