/*
 * Checks each change of the text in OnInPut, which shows the fault and locks the confirm button
 * while there is one. Confirming hands over str_, not what the field holds.
 */
#include "ui/framework/popups/ui_text_input_pop_up_win.h"

namespace Vellmoor {

void UITextInputPopUpWin::OnOpen() {
    WhileInUse(inputField->changed, &UITextInputPopUpWin::OnInPut);
    WhileInUse(confirmBtn->clicked, &UITextInputPopUpWin::ConfirmClick);
    WhileInUse(cancelBtn->clicked, &UITextInputPopUpWin::CancelClick);
}

void UITextInputPopUpWin::OnClose() {
    EndUse();
    str_.clear();
    confirmCallback_ = nullptr;
    cancelCallback_ = nullptr;
    inputField->SetText("");
}

void UITextInputPopUpWin::Bind(std::string_view title, std::string_view defStr,
                               std::function<void(const std::string&)> confirmCallback,
                               std::function<void()> cancleCallback) {
    BeginBinding();
    str_ = defStr;
    titleText->SetText(title);
    confirmCallback_ = std::move(confirmCallback);
    cancelCallback_ = std::move(cancleCallback);
    inputField->SetText(str_);
    // Called directly, so that a default text is checked and the button set even if SetText
    // reports no change.
    OnInPut(str_);
    if (str_.empty()) tipsText->SetText("");  // the player has done nothing wrong yet
}

void UITextInputPopUpWin::OnInPut(const std::string& str) {
    std::string fault;
    if (str.empty())
        fault = "请输入有效字符！";
    else
        fault = AskNow(FindSensitiveText{str, "名称中含有敏感词汇：{0}"}).value_or("");
    // A refused text leaves the last accepted one in place.
    if (fault.empty()) str_ = str;
    tipsText->SetText(fault);
    confirmBtn->SetInteractable(fault.empty());
}

void UITextInputPopUpWin::ConfirmClick() {
    // Callback and text are moved into the answer itself, because OnClose clears both members. The
    // callback that wasn't chosen is dropped there uncalled.
    AnswerAndClose([callback = std::exchange(confirmCallback_, nullptr), str = str_] {
        if (callback) callback(str);
    });
}

void UITextInputPopUpWin::CancelClick() {
    AnswerAndClose([callback = std::exchange(cancelCallback_, nullptr)] {
        if (callback) callback();
    });
}

}  // namespace Vellmoor
