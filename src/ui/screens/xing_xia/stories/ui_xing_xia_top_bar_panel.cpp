/*
 * Fits the shared top bar to stories: it marks the days of the current ten that have a story, and
 * passes speed and pauses on. The marks are set at opening and again at each change of the day
 * line. The speed is kept in XingXiaSystem, not in the bar.
 */
#include "ui/screens/xing_xia/stories/ui_xing_xia_top_bar_panel.h"

#include "adventure/stories/story_calendar.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "world/calendar.h"

namespace Vellmoor {

void UIXingXiaTopBarPanel::OnOpen() {
    AdventureTopBar::OnOpen();
    WhileInUse(&UIXingXiaTopBarPanel::OnStoryDayLineChange);
    OnStoryDayLineChange({});
}

void UIXingXiaTopBarPanel::OnStoryDayLineChange(const XingXiaStoryDayLineChange& /*told*/) {
    // Whole division finds the first of the ten days: day 10 gives 9 / 10 * 10 + 1 = 1, day 11
    // gives 11.
    int first = (GameDay() - 1) / 10 * 10 + 1;
    for (size_t day = 0; day < points_.size(); ++day)
        points_[day]->ShowStoryTag(StoryCalendar::HasStoryOn(first + static_cast<int>(day)));
}

float UIXingXiaTopBarPanel::TimePassScale() const {
    return System<XingXiaSystem>().xingxiaTimePassScale;
}
void UIXingXiaTopBarPanel::SetTimePassScale(float scale) {
    System<XingXiaSystem>().xingxiaTimePassScale = scale;
}

std::shared_ptr<void> UIXingXiaTopBarPanel::HoldTime() {
    Tell(XingXiaTimeProgressPause());
    // The deleter frees nothing; it sends the go message once the last copy of the pointer is
    // dropped, so a holder keeps time standing by keeping a copy.
    return {this, [](void*) { Tell(XingXiaTimeProgressGo()); }};
}

}  // namespace Vellmoor
