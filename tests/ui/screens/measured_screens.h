// Tells the longest frame of what a player does:
//     Measure("opening the land", 2, [] { Ask(LookAtBuild{.sceneKey = "HallvarScene"}); });
#pragma once

#include <chrono>
#include <iostream>

#include "ui/screens/played_screens.h"

namespace Vellmoor {

class MeasuredScreens : public PlayedScreens {
  protected:
    void Measure(const std::string& what, float seconds, const std::function<void()>& begin) {
        double longest = 0, sum = 0, opening = 0;
        auto frame = [&](const std::function<void()>& first) {
            auto start = std::chrono::steady_clock::now();
            if (first) first();
            Pass(1.f / 60);
            std::chrono::duration<double, std::milli> took = std::chrono::steady_clock::now() - start;
            longest = std::max(longest, took.count());
            sum += took.count();
        };
        frame(begin);
        opening = longest;
        for (float passed = 0; passed < seconds; passed += 1.f / 60) frame({});
        std::cout << what << ": " << longest << " ms, the first " << opening << " ms, "
                  << sum / (seconds * 10) << " % of a core\n";
    }

  private:
    void TestBody() override {}
};

}  // namespace Vellmoor
