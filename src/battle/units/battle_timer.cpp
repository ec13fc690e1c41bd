#include "battle/units/battle_timer.h"

#include "engine/platform/log.h"

namespace Vellmoor {

BattleTimer::Event BattleTimer::DelayCallBack(float seconds, std::function<void()> call) {
    events_.push_back(
        std::make_shared<BattleTimerEvent>(BattleTimerEvent{.interval = seconds, .call = std::move(call)}));
    return events_.back();
}

BattleTimer::Event BattleTimer::CallBackOfIntervalTimer(float seconds, std::function<void()> call) {
    auto event = DelayCallBack(seconds, std::move(call));
    event->repeats = true;
    return event;
}

void BattleTimer::DestroyTimer(Event& event) {
    if (event) event->isDone = true;
    event = nullptr;
}

void BattleTimer::DestroyAllTimer() {
    for (auto& event : events_) event->isDone = true;
}

// Each once. What a call adds waits for the next time, so nothing can renew itself for ever.
void BattleTimer::Update(float seconds) {
    constexpr float sameTime = 0.0001f;  // fifty steps are a second, whatever their sum says
    for (size_t i = 0, count = events_.size(); i < count; ++i) {
        auto& event = *events_[i];
        if (event.isDone) continue;
        event.elapsed += seconds;
        if (event.elapsed + sameTime < event.interval) continue;
        event.elapsed = 0;
        event.isDone = !event.repeats;
        auto kept = events_[i];  // the call may add others, which moves the list
        engine::Guarded("BattleTimer", kept->call);
    }
    std::erase_if(events_, [](const Event& event) { return event->isDone; });
}

}  // namespace Vellmoor
