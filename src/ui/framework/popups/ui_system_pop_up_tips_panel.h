// Tells the player something and waits for an answer: a text, one or two buttons, and where he may want
// neither, one more that only closes it.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class TipsPopUp : public ZRUIBase {
  public:
    using Callback = std::function<void()>;

    // A button whose caption is empty isn't shown; one without a callback only closes the pop-up.
    void InitPopupUp(std::string_view txt, const Text& btnText1, const Text& btnText2, Callback callback1,
                     Callback callback2);
    void LetLeave(const std::string& caption);

  private:
    void OnOpen() override;
    void OnClose() override;
    void OnSelectOne() { Select(callback1_); }
    void OnSelectTwo() { Select(callback2_); }
    void Select(Callback& chosen);
    void ShowText(std::string_view txt);

    FIELD(Handle<ScrollArea>, infoArea);
    FIELD(Handle<Label>, textInfo);
    FIELD(Handle<Button>, button1);
    FIELD(Handle<Label>, buttonText1);
    FIELD(Handle<Button>, button2);
    FIELD(Handle<Label>, buttonText2);
    FIELD(Handle<Node>, leaveRow);
    FIELD(Handle<Button>, leaveBtn);
    FIELD(Handle<Label>, leaveText);

    Callback callback1_, callback2_;
    int fillings_ = 0;
};

class UISystemPopUpTipsPanel final : public TipsPopUp {
  public:
    COMPONENT_FIELDS(UISystemPopUpTipsPanel);
};

// The same from the built-in resources, for the time before the packed ones can be read.
class UISystemPopUpTipsPanelLocalRes final : public TipsPopUp {
  public:
    COMPONENT_FIELDS(UISystemPopUpTipsPanelLocalRes);
};

}  // namespace Vellmoor
