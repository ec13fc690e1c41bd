#include "programs/road_reader.h"

#include <algorithm>
#include <array>

#include "adventure/map/map_places.h"
#include "base/errors.h"
#include "base/utf8.h"
#include "driver/driver.h"
#include "programs/attempt.h"

namespace Vellmoor {

namespace {

class Reader {
  public:
    Reader(Driver& driver, int answer) : driver_(driver), answer_(answer) {}

    bool Can(const std::string& command) { return Attempt(driver_, command).has_value(); }
    std::string ReadUntil(const std::function<bool()>& isDone) {
        constexpr int patience = 2000;
        for (int i = 0; i < patience; ++i) {
            if (isDone()) return read_;
            Remember();
            GoOn();
            driver_.Do("step 0.3");
        }
        throw Error("it never came to an end");
    }

    // Whatever waits there: he meets everybody, and reads what became of the rest.
    bool TouchesTheMap() {
        for (const char* next :
             {"XingXiaMgr.meetBtn", "UIXXMapInteractionSelectionWin.itemPrefab.selectBtn",
              "UIXXMapInteractionEventWin.DispatchBtn", "UIXXMapInteractionEventWin.CancelBtn",
              "UIXXMapXiJiEventWin.battleBtn", "UIXXMapXiJiEventWin.giveUpBtn",
              "UIReporListPopUpWinA.closeBtn", "UIXingXiaGoOverFeedbackView.itemPrefab"})
            if (Can(std::string("press ") + next)) return true;
        if (Can("show UIAVGPanel") || Can("show CarManager")) return true;
        for (const auto& tag : XXMapCfg().locations) Can("touch " + std::string(tag.key));
        return false;
    }

  private:
    void GoOn() {
        if (Can("show UIShengWangUpgradePopupWin") && Can("tap 50 85")) return;
        if (AnswersCard()) return;
        for (const char* control :
             {"UIRunCompetitionWin.overBtn", "UIRunCompetitionWin.rollBtn", "UIAVGPanel.startBtn"})
            if (Can(std::string("press ") + control)) return;
        if (SendsSomebody()) return;
        for (int answer : {hasSent_ ? 0 : answer_, 0, 1, 2}) {
            if (!Chooses(answer)) continue;
            hasSent_ = false;
            read_ += "> " + std::to_string(answer) + "\n";
            return;
        }
        Can("press UIAVGPanel.nextClickCheack");
    }

    // It is leaned to the side of his answer. One that is still there after some time was refused, and is
    // leaned to the other.
    bool AnswersCard() {
        constexpr int patience = 5;
        auto seen = Attempt(driver_, "show CarManager");
        if (!seen) return false;
        tries_ = std::exchange(card_, *seen) == *seen ? tries_ + 1 : 0;
        auto way = "CarManager.ways[" + std::to_string(answer_) + "].wayBtn";
        if (Can("press CarManager.rollBtn") || Can("press " + way) || Can("press CarManager.ways[0].wayBtn"))
            return true;
        bool isLeft = (answer_ == 0) == (tries_ / patience % 2 == 0);
        return Can(std::string("drag CarManager.dragCarPanel ") + (isLeft ? "-300 0" : "300 0"));
    }

    // The same question comes again then, whether he is the right one. He is.
    bool SendsSomebody() {
        if (!Can("press UISelectRoleToDoPopUpWin.roleList[0].multiSelectToggle")) return false;
        return hasSent_ = Can("press UISelectRoleToDoPopUpWin.confirmBtn");
    }

    // An answer, a contest, or whoever goes there.
    bool Chooses(int answer) {
        if (!Can("show UIAVGPanel")) return false;
        auto place = "[" + std::to_string(answer) + "]";
        return std::ranges::any_of(
            std::array{"itemTemplate" + place, "projectTemplate" + place,
                       "playerTemplate" + place + ".selectBtn"},
            [this](const auto& choice) { return !IsRefused(choice) && Can("press UIAVGPanel." + choice); });
    }

    // He hasn't got the money, or whatever else it takes.
    bool IsRefused(const std::string& control) {
        for (const auto& line : Split(driver_.Do("show UIAVGPanel"), "\n"))
            if (line.starts_with(control) && line.find(" off") != std::string::npos) return true;
        return false;
    }

    // What stands on the paper now, and didn't a moment ago.
    void Remember() {
        auto seen = Attempt(driver_, "show CarManager");
        if (!seen) seen = Attempt(driver_, "show UIAVGPanel");
        if (!seen) seen = "";
        for (const auto& line : Split(*seen, "\n")) {
            bool isText =
                line.find("Text") != std::string::npos || line.find("Template") != std::string::npos;
            if (isText && last_.find(line) == std::string::npos) read_ += line + "\n";
        }
        last_ = *seen;
    }

    Driver& driver_;
    int answer_;
    bool hasSent_ = false;
    int tries_ = 0;  // with the card that lies there
    std::string read_, last_, card_;
};

}  // namespace

std::string ReadScene(Driver& driver, int answer) {
    Reader reader(driver, answer);
    auto told = reader.ReadUntil([&] { return !reader.Can("show UIAVGPanel"); });
    reader.Can("step 0.2");  // the screen is free a moment after the window has gone
    return told;
}

std::string DealCards(Driver& driver, int answer) {
    Reader reader(driver, answer);
    auto told =
        reader.ReadUntil([&] { return !reader.Can("show CarManager") && !reader.Can("show UIAVGPanel"); });
    reader.Can("step 0.2");
    return told;
}

std::string RoamTheMap(Driver& driver, int answer) {
    Reader reader(driver, answer);
    reader.Can("press UIXingXiaGoTopBarPanel.timeSpeedToggles[2]");
    return reader.ReadUntil([&] {
        if (!reader.Can("show UIXingXiaGoOverFeedbackView")) return true;  // he is on his way home
        if (!reader.TouchesTheMap()) reader.Can("press UIXingXiaGoOverFeedbackView.overBtn");
        return false;
    });
}

}  // namespace Vellmoor
