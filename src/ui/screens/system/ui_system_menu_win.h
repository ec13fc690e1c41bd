// The pause in every game: save, load, copy the saves to the server, how loud the music is, and the way back
// to the main menu.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UISystemMenuWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UISystemMenuWin);

    // Runs when the player leaves by the return button, before the menu closes. Holds until it has closed.
    void AddCallback(std::function<void()> returnCallback) { returnCallback_ = std::move(returnCallback); }

    // Whoever opens the menu may forbid saving for this time.
    FIELD(Handle<Button>, saveBtn);

  private:
    void OnOpen() override;
    void OnClose() override { returnCallback_ = nullptr; }

    void SaveViewClick();
    void LoadViewClick();
    void MainMenuClick();
    void ReturnClick();
    void BackUpClick();
    void AdjustMusic(float volume);

    FIELD(Handle<Button>, loadBtn);
    FIELD(Handle<Button>, mainMenuBtn);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Button>, backupBtn);
    FIELD(Handle<Slider>, musicAdjust);

    std::function<void()> returnCallback_;
};

}  // namespace Vellmoor
