// The first step to a new game: how hard the world shall be.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UINewGameLevelSelectPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UINewGameLevelSelectPanel);

  private:
    void OnOpen() override;
    void ShowLevel(int level);
    void SelectNextClick();
    void SelectPreClick();
    void ConfirmNext();

    FIELD(Handle<Button>, returnButton);
    FIELD(Handle<Button>, nextButton);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Image>, titleImage);
    FIELD(Handle<Button>, nextSelectBtn);
    FIELD(Handle<Button>, preSelectBtn);

    int curLevel_ = 0;
};

}  // namespace Vellmoor
