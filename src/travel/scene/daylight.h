// The light of the hour. He sets out in the morning, and twelve units of his time are a day and a night.
#pragma once

#include <algorithm>
#include <cstdint>

#include "engine/geometry.h"

namespace Vellmoor {

constexpr int32_t unitsOfDay = 12, evening = 6, morning = 11;  // since he set out

constexpr bool IsNight(int32_t timeSpend) {
    int32_t hour = timeSpend % unitsOfDay;
    return hour >= evening && hour < morning;
}

// How dark it is passes from 0 to 1 and back within some seconds.
class Daylight {
  public:
    explicit Daylight(float darkness = 0) : darkness_(darkness) {}
    // False where nothing has changed.
    bool Pass(bool isNight, float seconds) {
        float before = darkness_;
        darkness_ = std::clamp(darkness_ + (isNight ? seconds : -seconds) / secondsOfDusk, 0.f, 1.f);
        return darkness_ != before;
    }
    float Darkness() const { return darkness_; }
    engine::Color Upon(const engine::Color& byNight) const {
        auto mixed = [this](float night) { return 1 + (night - 1) * darkness_; };
        return {mixed(byNight.r), mixed(byNight.g), mixed(byNight.b)};
    }

  private:
    static constexpr float secondsOfDusk = 2.5f;
    float darkness_;
};

}  // namespace Vellmoor
