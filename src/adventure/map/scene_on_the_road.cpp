/*
 * Follows a scene through its messages and enters it among the leader's reports when it is over.
 * SceneBegins supplies the outcome, and the story if none was given; SceneFeedback gathers the
 * effects; ExitAVG calls End, which marks the story done, starts its rest and writes the report.
 * The listeners are registered with life_, and its being null is what IsOver reports.
 */
#include "adventure/map/scene_on_the_road.h"

#include "adventure/map/map_period.h"
#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/events/messages.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "script/script_values.h"
#include "story/scenes/scene_messages.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

std::string TitleOf(const std::string& story) {
    auto row = StoryEventConstruction::GetStoryEvent(story);
    return row ? std::string(CutAt(row->bookName, '-').second) : "";
}

// Each encounter is among the great days of his life once: the last time. Else they would soon be all that
// he remembers.
void AddToGreatDays(RoleSP& leader, const XiaKeExtension::ToldBehavior& told) {
    // Has to run before the new report is added, or that one would lose its mark as well.
    for (const auto& report : leader.BehaviorReportList) {
        if (report->Event.Get() == told.event) report->IsImportant = false;
    }
    XiaKeExtension::AddBehaviorReport(leader, told);
}

}  // namespace

SceneOnTheRoad::SceneOnTheRoad(std::string story, std::function<void()> whenOver)
    : whenOver_(std::move(whenOver)), story_(std::move(story)) {
    Listen<SceneBegins>(life_, [this](const auto& scene) {
        // The story stays the first one, while the outcome is overwritten by each scene that
        // begins, so the last title tells how it ended.
        if (story_.empty()) story_ = scene.key;
        outcome_ = TitleOf(scene.key);
    });
    Listen<SceneFeedback>(life_, [this](const auto& feedback) { AddEffect(feedback.effect); });
    Listen<ExitAVG>(life_, [this](const auto&) { End(); });
}

void SceneOnTheRoad::End() {
    // Clearing life_ first makes a second call do nothing, whether it comes from the owner or from
    // ExitAVG, and IsOver is already true when whenOver_ runs.
    if (!std::exchange(life_, nullptr)) return;
    if (!story_.empty()) {
        StoryMarks::MarkDone(story_);
        RememberMeeting(story_);
        Remember();
    }
    // Called even where no story was told, and after the marks, so it finds the story done.
    if (whenOver_) whenOver_();
}

// In his own diary he needs no name, and what a contest and its scene have taught him is one gain.
void SceneOnTheRoad::AddEffect(std::string effect) {
    auto leader = Leader();
    if (leader && effect.starts_with(leader->Name())) {
        constexpr std::string_view his = "的";
        // The name goes first, then 的 if it follows directly: the leader's name with 的内力+3 becomes
        // 内力+3.
        effect.erase(0, leader->Name().size());
        if (effect.starts_with(his)) effect.erase(0, his.size());
    }
    auto [what, gain] = CutAt(effect, '+');
    for (auto& known : effects_) {
        auto [same, before] = CutAt(known, '+');
        // Only gains that are numbers on both sides are added up: 内力+3 and then 内力+2 become 内力+5.
        // Anything else gets a line of its own, even if the same text is there already.
        if (same != what || !ParseInt(before) || !ParseInt(gain)) continue;
        known = Format("{0}+{1}", {std::string(what), *ParseInt(before) + *ParseInt(gain)});
        return;
    }
    effects_.push_back(std::move(effect));
}

void SceneOnTheRoad::Remember() const {
    auto leader = Leader();
    auto title = TitleOf(story_);
    if (!leader) return;
    // The outcome is written after the title only where it differs, so a story that ends in its
    // own scene doesn't name itself twice.
    AddToGreatDays(*leader, {.type = XiaKeBehavior::XingXia,
                             .event = story_,
                             .date = DateOfToday(),
                             .text = "【" + title + "】" + (outcome_ == title ? "" : outcome_),
                             .effects = Join(effects_, "\n"),
                             .isImportant = true});
}

}  // namespace Vellmoor
