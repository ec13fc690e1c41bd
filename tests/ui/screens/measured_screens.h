// Tells the longest frame of what a player does, on the screen of a player:
//     Measure("the land", 2, [] { Ask(LookAtBuild{.sceneKey = "HallvarScene"}); });
#pragma once

#include <ctime>
#include <iomanip>
#include <iostream>

#include "engine/loop/main_thread.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {

class MeasuredScreens : public PlayedScreens {
  protected:
    // In milliseconds, as far as this thread had a core: other programs don't count.
    static double WorkedFor() {
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
    }

    void Measure(const std::string& what, float seconds, const std::function<void()>& begin) {
        constexpr float frame = 1.f / 60;
        double longest = 0, sum = 0;
        int frames = 0, longestFrame = 0;
        for (float passed = 0; passed < seconds; passed += frame, ++frames) {
            double start = WorkedFor();
            if (frames == 0 && begin) engine::RunOnMainThread(begin);  // inside the frame, like a touch
            Pass(frame);
            double took = WorkedFor() - start;
            sum += took;
            if (took > longest) longest = took, longestFrame = frames + 1;
        }
        std::cout << std::fixed << std::setprecision(1) << std::setw(6) << longest << " ms  " << what
                  << "  (frame " << longestFrame << " of " << frames << "; " << sum / (seconds * 10)
                  << " % of a core)" << std::endl;
    }

  private:
    void TestBody() override {}
};

}  // namespace Vellmoor
