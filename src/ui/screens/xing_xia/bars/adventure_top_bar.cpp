/*
 * Keeps the bar over the journey up to date: date, money, fame, a line of ten points for the days,
 * and the toggles for the pace of time. OnOpen builds the points and hooks up the events, and
 * OnRefreshData writes all the values anew. The clock is reached through a few small methods,
 * which UIXingXiaGoTopBarPanel answers from MapClock; the pace is kept there and not in the bar.
 */
#include "ui/screens/xing_xia/bars/adventure_top_bar.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "sect/hallvar_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/guan_li/hall/fame_pictures.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

void AdventureTopBar::OnOpen() {
    constexpr int days = 10;
    DestroyAllWidget<UIXingXiaTimeLinePoint>();
    // The list holds bare pointers to the widgets that were just destroyed, so it has to be
    // emptied together with them.
    points_.clear();
    for (int day = 0; day < days; ++day)
        points_.push_back(&AddWidget<UIXingXiaTimeLinePoint>(timelinePointPrefab, TimeLineContent));
    auto scales = Scales();
    for (size_t i = 0; i < timeSpeedToggles.size(); ++i) {
        // Toggles and scales are matched by index, so there must be a scale for every toggle. The
        // state is set before the handler is hooked up, so that opening the bar doesn't set the
        // pace.
        timeSpeedToggles[i]->SetOn(scales[i] == TimePassScale());  // the player's pace outlives the bar
        WhileInUse(timeSpeedToggles[i]->changed, [this, scale = scales[i]](bool isOn) {
            // A toggle that goes off reports a change too; only the one that goes on may set the
            // pace.
            if (isOn) SetTimePassScale(scale);
        });
    }
    WhileInUse(menuButton->clicked, [this] { engine::StartRoutine(*this, OpenMenu()); });
    WhileInUse(&AdventureTopBar::OnMoneyChange);
    WhileInUse(&AdventureTopBar::OnFameChange);
    WhileInUse(&AdventureTopBar::OnTimeChange);
    WhileInUse(&AdventureTopBar::OnTimeProgressPass);
    OnRefreshData();
}

engine::Routine AdventureTopBar::OpenMenu() {
    // Time is held as long as this pointer lives, which is until the routine ends. It needs a
    // name: as a temporary it would be let go at once, before the menu is even open.
    auto hold = HoldTime();
    UIUtility::OpenSysemMenuWin();
    co_await engine::Until([] { return !ZRUIManager::Instance().GetUI("UISystemMenuWin"); });
}

void AdventureTopBar::OnRefreshData() {
    auto& sect = System<HallvarSystem>();
    dayTimeText->SetText(System<GameWorldSystem>().CurrentTimeChineseString());
    moneyText->SetText(std::to_string(sect.GetHallvarMoney().liang));
    shengwangText->SetText(std::to_string(sect.GetShengWang()));
    shengwangIcon->SetSprite(FameSeal(sect.GetShengWangLv()));
    ShowDays(DayProgress());
}

void AdventureTopBar::OnTimeChange(const GameWorldTimeChange& /*told*/) {
    told_ = 0;
    OnRefreshData();
}

void AdventureTopBar::ShowDays(float progress) {
    // Days count from 1 and the line starts over every ten: day 10 is index 9, day 11 is index 0
    // again. On day 13 the index is 2, so the first two points are full, the third shows the
    // progress of the day, and the rest are empty.
    auto today = static_cast<size_t>((GameDay() - 1) % 10);
    for (size_t day = 0; day < points_.size(); ++day)
        points_[day]->SetFade(day < today ? 1 : day == today ? std::min(1.0f, progress) : 0);
}

float UIXingXiaGoTopBarPanel::TimePassScale() const {
    return System<MapClock>().xingxiaTimePassScale;
}
void UIXingXiaGoTopBarPanel::SetTimePassScale(float scale) {
    System<MapClock>().xingxiaTimePassScale = scale;
}
float UIXingXiaGoTopBarPanel::DayProgress() const {
    return System<MapClock>().DayProgress();
}

std::shared_ptr<void> UIXingXiaGoTopBarPanel::HoldTime() {
    return System<MapClock>().Hold();
}

}  // namespace Vellmoor
