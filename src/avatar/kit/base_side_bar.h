// A bar of toggles, of which one is on, and of buttons. It makes them itself, once, from the layouts that fit
// the way in which its window is shown.
#pragma once

#include "avatar/kit/base_ui.h"

namespace Vellmoor {

NAMED_ENUM(UIWindowShowMode, FullScreen_Black, Window_White);

class BaseSideBar final : public BaseUI {
  public:
    COMPONENT_FIELDS(BaseSideBar);

    using BaseUI::Init;
    void Init(int toggleLength, int buttonLength, UIWindowShowMode mode);
    void SetToggles(int count);
    void SetButtons(int count);
    void ResetToggles();  // the first one is on

    std::vector<Handle<Toggle>> Toggles;
    std::vector<Handle<Button>> Buttons;
    std::vector<Handle<Label>> ToggleTexts, ButtonTexts;
    std::vector<std::string> ToggleNames, ButtonNames;  // what stands on them, where they are given

  private:
    template <class Control>
    void Add(const Handle<Node>& original, int count, const std::vector<std::string>& names,
             std::vector<Handle<Control>>& controls, std::vector<Handle<Label>>& texts);

    Handle<Node> toggle_, button_;  // the originals
    bool isInit_ = false;
};

}  // namespace Vellmoor
