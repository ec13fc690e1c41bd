/*
 * Plays a journey by looking at which window is open and pressing what it offers. Walk runs one
 * round after another: the summary ends the journey, scenes and cards go to the road reader, other
 * windows are answered with a fixed button, and what is left is a stop with choices. Everything
 * read gathers in one text, which is the result.
 */
#include "programs/journey_walker.h"

#include <algorithm>
#include <set>
#include <vector>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/errors.h"
#include "base/utf8.h"
#include "driver/driver.h"
#include "programs/attempt.h"
#include "programs/road_reader.h"
#include "travel/travel_system.h"

namespace Vellmoor {

namespace {

class Walker {
  public:
    Walker(Driver& driver, int answer, int lastCell)
        : driver_(driver), answer_(answer), lastCell_(lastCell) {}

    std::string Walk() {
        constexpr int patience = 3000;
        if (!System<TravelSystem>().Configed()) throw Error("nobody is on a journey");
        // Bounds the wait: 3000 rounds of step 0.3 make 900, beside what the steps within a round
        // add. After that a journey that hangs ends in an error.
        for (int i = 0; i < patience; ++i) {
            if (!See("UIXingXiaTravelSummary").empty()) return ComeHome();
            if (!See("UIAVGPanel").empty()) {
                read_ += ReadScene(driver_, answer_);
            } else if (!See("CarManager").empty()) {
                read_ += DealCards(driver_, answer_);
            } else if (!AnswersWindow() && !ReadStop().empty()) {
                // Checked before choosing, so the menu of that cell stays untouched.
                if (lastCell_ > 0 && Cell() >= lastCell_) return read_;
                ChooseAtStop();
            }
            driver_.Do("step 0.3");
        }
        throw Error("he never came home");
    }

  private:
    struct Choice {
        std::string control, title;
    };

    // Empty where that window isn't open.
    std::string See(const std::string& window) { return Attempt(driver_, "show " + window).value_or(""); }
    bool Press(const std::string& control) { return Attempt(driver_, "press " + control).has_value(); }
    std::string ComeHome() {
        read_ += See("UIXingXiaTravelSummary");
        Press("UIXingXiaTravelSummary.closeBtn");
        driver_.Do("step 2");
        return read_;
    }

    bool AnswersWindow() {
        // Stops at the first button that can be pressed, so one round presses one at most, and the
        // order of the list decides which.
        return std::ranges::any_of(
            std::vector{"UIXingXiaTravelReadyPanel.finishBtn", "UIXingxiaExploreShopPopUpPanel.closeBtn",
                        "UITravelOverPopUpWin.jiesuanBtn", "UIRunCompetitionWin.overBtn",
                        "UIRunCompetitionWin.rollBtn", "UISystemPopUpTipsPanel.button1"},
            [this](const char* control) { return Press(control); });
    }

    // One thing at each stop, and more only while the way is barred.
    void ChooseAtStop() {
        driver_.Do("step 1");  // until all is written
        // Reading the stop also refreshes told_, which is compared next, so this has to come
        // first.
        auto choices = ReadStop();
        if (choices.empty()) return;
        if (told_ != last_) read_ += (last_ = told_) + "\n";
        auto isWay = [](const Choice& choice) {
            return choice.title == "前进" || choice.title == "绕路" || choice.title.starts_with("走");
        };
        std::vector<Choice> things;
        std::ranges::remove_copy_if(choices, std::back_inserter(things), isWay);
        // A last choice of 绕路 is a way, but doesn't count as open. With A, B and 前进 he does one
        // thing and goes on; with A, B and 绕路 he does both before he takes it.
        bool isOpen = isWay(choices.back()) && choices.back().title != "绕路";
        std::erase_if(things, [this](const Choice& thing) { return tried_.contains(thing.title); });
        bool isDone = things.empty() || (isOpen && !tried_.empty());
        // The answer wraps around: 4 among 3 things takes the one at index 1.
        const auto& chosen = isDone ? choices.back() : things[static_cast<size_t>(answer_) % things.size()];
        // Noted even if the press fails, so that a refused thing isn't chosen again at this stop.
        tried_.insert(chosen.title);
        if (Press("UIXingXiaTravelPanel." + chosen.control)) read_ += "> " + chosen.title + "\n";
        if (isDone) tried_.clear();
    }

    static int Cell() { return System<TravelSystem>().CurrentTerrainTID(); }

    std::vector<Choice> ReadStop() {
        std::vector<Choice> choices;
        for (const auto& line : Split(See("UIXingXiaTravelPanel"), "\n")) {
            // Fields are parted by two spaces: the control first, the text third. The title ends
            // at the first single space.
            auto words = Split(line, "  ");
            if (words.size() < 3) continue;
            if (words[0].starts_with("choice")) choices.push_back({words[0], Split(words[2], " ")[0]});
            if (words[0] == "descText") told_ = words[2];
        }
        return choices;
    }

    Driver& driver_;
    int answer_, lastCell_;
    std::set<std::string> tried_;  // here
    std::string read_, told_, last_;
};

}  // namespace

std::string WalkTheJourney(Driver& driver, int answer, int lastCell) {
    return Walker(driver, answer, lastCell).Walk();
}

}  // namespace Vellmoor
