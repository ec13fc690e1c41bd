// Single screens of the real game, played by touches: without the way that leads to them, and with a note of
// all that they tell the game.
#pragma once

#include "app/flow/played_game.h"
#include "driver/controls.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/text_input.h"
#include "game/saves/vellmoor_game_save_mgr.h"

namespace Vellmoor {

class PlayedScreens : public PlayedGame {
  protected:
    PlayedScreens() { Windows().Init(std::make_unique<KTUIProvider>()); }

    static VellmoorGameSaveMgr& Saves() { return VellmoorGameSaveMgr::Instance(); }
    void SaveGame(int id) {
        EXPECT_EQ(ResultOf([=](auto callback) { Saves().SaveGameDataLocal(id, callback); }), 0);
    }

    static engine::Node& On(const std::string& window, std::string_view control) {
        for (const auto& ui : Windows().uiLayerManager->ShownWindows()) {
            if (ui->UIName() == window) return FindControl(ui->GetNode(), control);
        }
        throw IndexError(window + " is not open");
    }
    static std::string Shows(const std::string& window, std::string_view control) {
        return ShownText(On(window, control));
    }
    void Press(const std::string& window, std::string_view control) {
        engine::Player(GetEngine()).Click(*On(window, control).Get<engine::Button>());
        Pass(0.1f);
    }
    // The text of the tip that is open, which is then answered. Empty when there is none.
    std::string Answer(std::string_view button = "button1") {
        static constexpr char tip[] = "UISystemPopUpTipsPanel";
        if (!Play([] { return IsOpen(tip); }, 1)) return "";
        auto text = Shows(tip, "textInfo");
        Press(tip, button);
        return text;
    }
    static bool IsCovered() { return Windows().uiOcclusionManager->IsOpen(); }

    // What was told since the last time.
    template <class... Messages>
    void ListenTo() {
        (Listen<Messages>(ear_.Life(), [this](auto&) { heard_.push_back(PlainClassName(typeid(Messages))); }),
         ...);
    }
    std::vector<std::string> Heard() { return std::exchange(heard_, {}); }

  private:
    struct Ear : Listener {};
    Ear ear_;
    std::vector<std::string> heard_;
};

}  // namespace Vellmoor
