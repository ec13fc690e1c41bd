#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"

#include "engine/platform/log.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void TipsPopUp::OnOpen() {
    OnClose();
    WhileInUse(button1->clicked, &TipsPopUp::OnSelectOne);
    WhileInUse(button2->clicked, &TipsPopUp::OnSelectTwo);
    WhileInUse(leaveBtn->clicked, [this] { Close(); });
}

// Whoever waits for an answer hears by this that none will come.
void TipsPopUp::OnClose() {
    callback1_ = callback2_ = nullptr;
}

void TipsPopUp::InitPopupUp(std::string_view txt, const Text& btnText1, const Text& btnText2,
                            Callback callback1, Callback callback2) {
    ++fillings_;
    ShowText(txt);
    buttonText1->SetText(btnText1);
    buttonText2->SetText(btnText2);
    button1->GetNode().SetActive(!btnText1.empty() || btnText1.IsMissing());
    button2->GetNode().SetActive(!btnText2.empty() || btnText2.IsMissing());
    callback1_ = std::move(callback1);
    callback2_ = std::move(callback2);
    LetLeave("");
}

void TipsPopUp::LetLeave(const std::string& caption) {
    leaveText->SetText(caption);
    leaveRow->SetActive(!caption.empty());
}

// A few words stand in the middle; more are read like a page, which scrolls where the screen is too low.
void TipsPopUp::ShowText(std::string_view txt) {
    constexpr float fewLines = 180, highest = 1260;
    textInfo->SetText(txt);
    float height = textInfo->PreferredHeight();
    textInfo->SetAlign(height > fewLines ? engine::TextAlign::Left : engine::TextAlign::Center);
    infoArea->GetRect().SetHeight(std::min(height, highest));
    infoArea->SetScrolled({});
}

// What the callback shows here, or has closed, is left alone.
void TipsPopUp::Select(Callback& chosen) {
    int filling = fillings_;
    if (auto callback = std::exchange(chosen, nullptr)) engine::Guarded("the answer to a pop-up", callback);
    if (filling == fillings_ && ZRUIManager::Instance().GetIsExits(*this)) Close();
}

}  // namespace Vellmoor
