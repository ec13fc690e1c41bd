/*
 * Adds real seconds, scaled by the player's pace, to the day's progress in the runtime data and
 * tells the map about it. It stands still while somebody keeps a pointer from Hold or a pause
 * message hasn't been matched by a go message.
 */
#include "adventure/map/map_clock.h"

#include <algorithm>

#include "app/core/events/messages.h"
#include "game/records/game_runtime_data.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "world/calendar.h"

namespace Vellmoor {

void MapClock::OnCreate() {
    Listen<XingXiaTimeProgressPause>(Life(), [this](auto&) { ++pauses_; });
    // Kept from going below 0, or a surplus go would swallow the next pause.
    Listen<XingXiaTimeProgressGo>(Life(), [this](auto&) { pauses_ = std::max(0, pauses_ - 1); });
}

void MapClock::OnInit() {
    xingxiaTimePassScale = normal;
    pauses_ = 0;
}

std::shared_ptr<void> MapClock::Hold() {
    auto hold = held_.lock();
    // All holders share one token that the clock itself only watches, so it runs again when the
    // last copy is gone.
    if (!hold) held_ = hold = std::make_shared<char>();
    return hold;
}

void MapClock::Pass(float seconds) {
    if (IsHeld()) return;
    GameRuntimeData::Instance()->XingXiaDayProgress += seconds * xingxiaTimePassScale;
    Tell(XingXiaTimeProgressPass{DayProgress()});
}

bool MapClock::IsDayOver() const {
    return GameRuntimeData::Instance()->XingXiaDayProgress >= GetOneDaySecond;
}

// The last day of ten isn't played: once it is lived, all of it is over.
float MapClock::DayProgress() const {
    constexpr float lived = 1;
    float passed = GameRuntimeData::Instance()->XingXiaDayProgress;
    bool isLastDay = GameDay() % 10 == 0;
    // One second shows as 0.25 on most days, but as 1 on days 10, 20 and 30. IsDayOver still
    // counts the full four.
    return isLastDay && passed >= lived ? 1 : std::min(1.0f, passed / GetOneDaySecond);
}

float MapClock::DayProgressBefore(float seconds) const {
    // At the present pace: from 0.75, one second at fast goes back to 0.25.
    return std::max(0.0f, DayProgress() - seconds * xingxiaTimePassScale / GetOneDaySecond);
}

}  // namespace Vellmoor
