/*
 * Leads the leader through his time on the road: it plans encounters when he sets out, plays those
 * that are due one after another, and writes each into his diary. MeetWhoWaits starts a scene and
 * then waits, while the listeners gather in met_ what the scene tells. The end of the scene
 * empties met_, and this is what lets the routine go on. Scenes outside an encounter send the same
 * messages, so the listeners do nothing as long as met_ has no event.
 */
#include "adventure/road/road_system.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/road/encounters.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/traits/traits.h"
#include "script/script_values.h"
#include "sect/money/hallvar_books.h"
#include "story/auto_save.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_messages.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

constexpr char onTheRoad[] = "在路上";

// Takes what stands behind the '-' of the book name: "Road-Lantern" gives "Lantern". A story
// without a row has an empty title.
std::string TitleOf(const std::string& story) {
    auto row = StoryEventConstruction::GetStoryEvent(story);
    return row ? std::string(CutAt(row->bookName, '-').second) : "";
}

// In his own diary he needs no name, and what a contest and its scene have taught him is one gain.
void AddEffect(std::vector<std::string>& effects, std::string effect) {
    // Two gains of the same thing are added up: "Strength+2" and then "Strength+3" leave one line
    // "Strength+5", in the place of the first. If either has no number behind the '+', both stay
    // as they are.
    auto leader = Leader();
    if (leader && effect.starts_with(leader->Name())) effect.erase(0, leader->Name().size());
    auto [what, gain] = CutAt(effect, '+');
    for (auto& known : effects) {
        auto [same, before] = CutAt(known, '+');
        if (same != what || !ParseInt(before) || !ParseInt(gain)) continue;
        known = Format("{0}+{1}", {std::string(what), *ParseInt(before) + *ParseInt(gain)});
        return;
    }
    effects.push_back(std::move(effect));
}

// Each encounter is among the great days of his life once: the last time. Else they would soon be all that
// he remembers.
void AddToGreatDays(RoleSP& leader, const XiaKeExtension::ToldBehavior& told) {
    // The older reports stay in the list and only lose their mark. This has to happen before the
    // new one is added, or it would lose its own as well.
    for (const auto& report : leader.BehaviorReportList) {
        if (report->Event.Get() == told.event) report->IsImportant = false;
    }
    XiaKeExtension::AddBehaviorReport(leader, told);
}

}  // namespace

void RoadSystem::OnCreate() {
    Listen(this, &RoadSystem::OnSceneBegins);
    Listen(this, &RoadSystem::OnSceneFeedback);
    Listen(this, &RoadSystem::OnExitAVG);
}

void RoadSystem::SetOut() {
    auto leader = Leader();
    if (!leader) return;
    XiaKeExtension::GainTrait(*leader, onTheRoad, RoleTraitPermission::Private);
    // Cleared before the planning, which passes over days that already have a story; old entries
    // would take up days.
    StoryCalendar::Clear();
    PlanEncountersOfXun(leader);
    BeginRoadBook();
}

void RoadSystem::ComeHome() {
    if (auto leader = Leader()) XiaKeExtension::RemoveTrait(*leader, onTheRoad);
    StoryCalendar::Clear();
    EndRoadBook();
}

bool RoadSystem::IsAwaited() const {
    return static_cast<bool>(StoryCalendar::DueFor(Leader()));
}

// The loop ends because OnExitAVG takes each event off the calendar; otherwise DueFor would bring
// the same one again.
engine::Routine RoadSystem::MeetWhoWaits() {
    while (auto event = StoryCalendar::DueFor(Leader())) {
        // Set before the scene is started, so that nothing it sends while starting is missed.
        met_ = {.event = event, .title = TitleOf(event->Key.Get())};
        System<GameAVGSystem>().RunAVGStory(event->Key.Get(), nullptr);
        bool hasBegun = System<GameAVGSystem>().CurrentState() != AVGSystemState::OFF;
        // Without a scene no ExitAVG would come, and the wait below would never end. Called by
        // hand, it also takes the event off the calendar.
        if (!hasBegun) OnExitAVG({});  // its row is broken, which is in the log
        co_await engine::Until([this] { return !met_.event; });
        AutoSave();
    }
}

// When one scene leads into another, the title of the last that began remains as the outcome.
void RoadSystem::OnSceneBegins(const SceneBegins& scene) {
    if (met_.event) met_.outcome = TitleOf(scene.key);
}

void RoadSystem::OnSceneFeedback(const SceneFeedback& feedback) {
    if (met_.event) AddEffect(met_.effects, feedback.effect);
}

// Before anything else saves the game: what has been lived doesn't come again.
void RoadSystem::OnExitAVG(const ExitAVG& /*over*/) {
    // Emptied at once, so that a further ExitAVG doesn't enter the same encounter twice.
    // Everything below works on the copy.
    auto met = std::exchange(met_, {});
    if (!met.event) return;
    StoryCalendar::Remove(met.event);
    StoryMarks::MarkDone(met.event->Key.Get());
    // An encounter "Lantern" that ended in the scene "Thanks" reads "【Lantern】Thanks"; if it
    // stayed in its own scene, the title isn't repeated.
    auto text = "【" + met.title + "】" + (met.outcome == met.title ? "" : met.outcome);
    if (auto leader = Leader())
        AddToGreatDays(*leader, {.type = XiaKeBehavior::XingXia,
                                 .event = met.event->Key.Get(),
                                 .date = DateOfToday(),
                                 .text = text,
                                 .effects = Join(met.effects, "\n"),
                                 .isImportant = true});
}

}  // namespace Vellmoor
