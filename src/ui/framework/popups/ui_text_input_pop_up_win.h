// Asks the player for one line of text, and takes only what may be written.
#pragma once

#include "app/core/requests/request.h"
#include "ui/framework/windows/answering_window.h"

namespace Vellmoor {

// Whether a word in the text may not be written. The answer is then the format with that word in it.
struct FindSensitiveText {
    using Answer = std::string;
    std::string text, tipsFormat;
};

class UITextInputPopUpWin final : public AnsweringWindow {
  public:
    COMPONENT_FIELDS(UITextInputPopUpWin);

    // Either callback may be missing.
    void Bind(std::string_view title, std::string_view defStr,
              std::function<void(const std::string&)> confirmCallback, std::function<void()> cancleCallback);

  private:
    void OnOpen() override;
    void OnClose() override;
    void OnInPut(const std::string& str);
    void ConfirmClick();
    void CancelClick();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<TextInput>, inputField);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, cancelBtn);

    std::string str_;  // the last text that was accepted
    std::function<void(const std::string&)> confirmCallback_;
    std::function<void()> cancelCallback_;
};

}  // namespace Vellmoor
