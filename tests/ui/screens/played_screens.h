// The screens of the real game, played by real touches.
#pragma once

#include "engine/player.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"
#include "game/running_game.h"
#include "ui/framework/manager/zr_ui_manager.h"

#include "ui/screens/screens.h"

namespace Vellmoor {

class PlayedScreens : public RunningGame {
  protected:
    PlayedScreens() {
        AddScreens();
        Manager().Init(std::make_unique<KTUIProvider>());
    }
    ~PlayedScreens() override {
        // To look at what the tests saw last: VELLMOOR_PICTURES=/tmp/pictures build/check/ui_screens_test
        std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
        TakePicture(test);
    }

    static ZRUIManager& Manager() { return ZRUIManager::Instance(); }
    void TakePicture(const std::string& name) {
        const char* folder = std::getenv("VELLMOOR_PICTURES");
        if (folder != nullptr) GetEngine().GetScreen().SavePicture(folder + ("/" + name) + ".png");
    }

    engine::Node& On(const std::string& window, std::string_view control) {
        auto ui = Manager().GetUI(window);
        if (!ui) throw Error(window + " is not open");
        auto node = ui->GetNode().Find(control);
        if (!node) throw Error(window + " has no " + std::string(control));
        return *node;
    }
    void Press(const std::string& window, std::string_view control) {
        engine::Player(GetEngine()).Click(*On(window, control).Get<engine::Button>());
    }
    std::string TextOn(const std::string& window, std::string_view control) {
        return On(window, control).GetBelow<engine::Label>()->GetText();
    }
};

}  // namespace Vellmoor
