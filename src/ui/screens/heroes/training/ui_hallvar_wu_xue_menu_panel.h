// The martial arts of the sect: what there is of each type, and who practises it.
#pragma once

#include <vector>

#include "ui/framework/windows/window.h"
#include "ui/screens/heroes/training/ui_wu_xue_xiu_lian_panel.h"

namespace Vellmoor {

class UIHallvarWuXueMenuPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIHallvarWuXueMenuPanel);

  private:
    void OnOpen() override;
    void OnClose() override;
    void ShowPage();
    void ShowArts();

    FIELD(Handle<Button>, returnButton);
    FIELD(Handle<Toggle>, artsToggle);
    FIELD(Handle<Toggle>, trainingToggle);
    FIELD(Handle<Node>, artsPage);
    FIELD(std::vector<Handle<Toggle>>, artTypeToggles);
    FIELD(Handle<ScrollArea>, artList);
    FIELD(Handle<Node>, artContent);
    FIELD(Handle<Label>, nothing);  // instead, while there is none
    FIELD(Handle<UIWuXueXiuLianPanel>, trainingPage);
};

}  // namespace Vellmoor
