// A line that the player writes: with a caret, a limit, hidden characters for a password, and room for the
// system's input method, so that Chinese names can be typed.
#pragma once

#include "base/signal.h"
#include "engine/widgets/control.h"
#include "engine/widgets/label.h"

namespace Vellmoor::engine {

class TextInput final : public Control {
  public:
    COMPONENT_FIELDS(TextInput);

    Signal<const std::string&> changed;  // at every change, by the player or by code
    Signal<const std::string&>
        ended;  // the player has finished: Return was pressed, or something else touched

    const std::string& GetText() const { return value_; }
    void SetText(std::string_view text);
    void SetLimit(int characters) { limit_ = characters; }

    void OnClick(PointerEvent& event) override;
    void OnFocus(bool hasFocus) override;
    void OnKeyboard(const InputEvent& event) override;
    void DrawOver(const Brush& brush) override;
    bool Clips() const override { return true; }

  protected:
    void OnCreate() override;
    void OnDisable() override;
    void OnFrame() override;

  private:
    void Insert(std::string_view typed);
    void Erase(size_t first, size_t count);
    void PressKey(std::string_view key);
    void PutCaret(size_t character);
    void Show();
    void KeepCaretInView() const;
    Area CaretAt(size_t character) const;

    FIELD_AS("value", Text, value_);
    FIELD_AS("limit", int32_t, limit_);  // characters; 0 for any number
    FIELD_AS("password", bool, password_);
    FIELD_AS("line", Handle<Label>, line_);
    FIELD_AS("hint", Maybe<Node>, hint_);  // shown while nothing is written

    size_t caret_ = 0;       // characters before it
    std::string composing_;  // what the input method has not settled yet
    bool hasFocus_ = false, isCaretShown_ = false;
    float blink_ = 0;
};

}  // namespace Vellmoor::engine
