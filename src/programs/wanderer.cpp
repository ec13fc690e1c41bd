#include "programs/wanderer.h"

#include "base/errors.h"
#include "base/random.h"
#include "base/utf8.h"
#include "driver/driver.h"
#include "programs/attempt.h"

namespace Vellmoor {

namespace {

class Wanderer {
  public:
    Wanderer(Driver& driver, uint64_t seed) : driver_(driver) { random_.Seed(seed); }

    void Touch() {
        if (random_.Chance(0.7))
            TouchAControl();
        else if (random_.Chance(0.7))
            Try("tap " + Percent() + " " + Percent());
        else
            Try("push " + Way() + " " + Way());
        driver_.Do("step " + std::to_string(secondsATouch));
    }

    void LookWhetherItLeadsOn() {
        std::string sight;
        for (const auto& window : driver_.listWindows()) sight += window.name + "\n" + Sight(window.name);
        idle_ = sight == lastSight_ ? idle_ + secondsATouch : 0;
        lastSight_ = std::move(sight);
        if (idle_ > longestIdle) throw Error("nothing leads on:\n" + lastSight_);
    }

    std::string Seen() const {
        std::string lines;
        for (const auto& [name, count] : seen_) lines += name + " " + std::to_string(count) + "\n";
        return lines;
    }

  private:
    static constexpr double secondsATouch = 0.25;
    static constexpr double longestIdle = 60;

    std::string Percent() { return std::to_string(random_.Integer(1, 99)); }
    std::string Way() { return std::to_string(random_.Integer(-300, 300)); }

    // Nothing of one that has just closed.
    std::string Sight(const std::string& window) { return Attempt(driver_, "show " + window).value_or(""); }

    // Mostly in the window that lies in front; what can be seen behind it is touched now and then, too.
    void TouchAControl() {
        auto windows = driver_.listWindows();
        std::ranges::reverse(windows);
        for (const auto& [name, root, isMoving, hidesOthers, passing] : windows) {
            auto controls = ControlsOf(name);
            if (controls.empty() || random_.Chance(0.2)) continue;
            ++seen_[name];
            return Try("press " +
                       Newer(name + "." + random_.Element(controls), name + "." + random_.Element(controls)));
        }
    }

    // Of two, the one that he has touched less often: a window with many buttons would hold him for long.
    std::string Newer(std::string one, std::string other) {
        auto& chosen = touched_[other] < touched_[one] ? other : one;
        ++touched_[chosen];
        return std::move(chosen);
    }

    std::vector<std::string> ControlsOf(const std::string& window) {
        std::vector<std::string> controls;
        for (const auto& line : Split(Sight(window), "\n")) {
            auto words = Split(line, "  ");
            if (words.size() > 1 && (words[1].starts_with("button") || words[1].starts_with("toggle")))
                controls.push_back(words[0]);
        }
        return controls;
    }

    // Much of what is touched at random is covered, or no longer there.
    void Try(const std::string& command) { Attempt(driver_, command); }

    Driver& driver_;
    Random random_;
    std::map<std::string, int> seen_, touched_;
    std::string lastSight_;
    double idle_ = 0;
};

}  // namespace

std::string Wander(Driver& driver, uint64_t seed, int touches) {
    Wanderer wanderer(driver, seed);
    for (int i = 0; i < touches; ++i) {
        wanderer.Touch();
        wanderer.LookWhetherItLeadsOn();
    }
    return wanderer.Seen();
}

}  // namespace Vellmoor
