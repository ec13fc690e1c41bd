/*
 * Edits one line of text with a caret that is counted in characters, not bytes. Settled text goes
 * to Insert and keys go to PressKey, while text that is still being composed is kept beside the
 * value and only shown. Edits end in PutCaret, which calls Show: it joins value and composed text
 * at the caret, gives the result to the label and shifts the label so that the caret stays inside.
 * DrawOver then paints the caret and the underline.
 */
#include "engine/widgets/text_input.h"

#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/widgets/input.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

constexpr float blinkSeconds = 0.53f;
constexpr float caretWidth = 3;

}  // namespace

void TextInput::OnCreate() {
    Show();
}

void TextInput::OnDisable() {
    if (hasFocus_) TheInput().SetFocus({});
    Control::OnDisable();
}

void TextInput::SetText(std::string_view text) {
    if (text == std::string_view(value_)) return;
    value_ = limit_ > 0 ? Characters(text, 0, static_cast<size_t>(limit_)) : text;
    composing_.clear();
    PutCaret(CharacterCount(value_));
    changed.Send(value_);
}

// --- What the player does ---

void TextInput::OnClick(PointerEvent& event) {
    if (!IsInteractable()) return;
    TheInput().SetFocus(this);
    // The block counts from the lower left corner of the line's room, so that corner is subtracted
    // here and added again in CaretAt. The caret is put after the focus is set, because OnFocus
    // moves it to the end.
    const Rect& rect = line_->GetRect();
    Area room = rect.Local();
    auto block = line_->Block({room.width, room.height});
    PutCaret(block.CharacterAt(rect.FromScreen(event.place) - Vector2{room.x, room.y}));
}

void TextInput::OnFocus(bool hasFocus) {
    hasFocus_ = hasFocus;
    composing_.clear();
    PutCaret(CharacterCount(value_));
    Screen* screen = TheInput().GetScreen();
    if (hasFocus) {
        Area area = GetRect().Local();
        // Upper left and lower right in the node become the same corners in pixels, where y runs
        // downwards, so the width and height below come out positive.
        Vector2 corner = GetRect().ToScreen({area.x, area.Top()}),
                far = GetRect().ToScreen({area.Right(), area.y});
        if (screen != nullptr)
            screen->StartTextInput({corner.x, corner.y, far.x - corner.x, far.y - corner.y});
    } else {
        if (screen != nullptr) screen->StopTextInput();
        ended.Send(value_);
    }
}

void TextInput::OnKeyboard(const InputEvent& event) {
    if (!IsInteractable()) return;
    if (event.kind == InputEvent::Kind::Composing) {
        composing_ = event.text;
        Show();
    } else if (event.kind == InputEvent::Kind::Text) {
        // The settled text takes the place of the composed one, which would otherwise be shown
        // beside it.
        composing_.clear();
        Insert(event.text);
    } else if (composing_.empty()) {  // else the key belongs to the input method
        PressKey(event.text);
    }
}

void TextInput::PressKey(std::string_view key) {
    size_t length = CharacterCount(value_);
    if (key == "Return")
        TheInput().SetFocus({});
    else if (key == "Backspace" && caret_ > 0)
        Erase(caret_ - 1, 1);
    else if (key == "Delete" && caret_ < length)
        Erase(caret_, 1);
    else if (key == "Left" && caret_ > 0)
        PutCaret(caret_ - 1);
    else if (key == "Right" && caret_ < length)
        PutCaret(caret_ + 1);
    else if (key == "Home")
        PutCaret(0);
    else if (key == "End")
        PutCaret(length);
}

void TextInput::Insert(std::string_view typed) {
    size_t length = CharacterCount(value_);
    // With a limit of 10 and 8 characters written, 2 more fit. The std::min keeps the unsigned
    // subtraction from wrapping when the value is already longer than the limit. Without a limit
    // the byte count serves as room, as no text has more characters than bytes.
    size_t room = limit_ > 0 ? static_cast<size_t>(limit_) - std::min(length, static_cast<size_t>(limit_))
                             : length + typed.size();
    std::string_view fitting = Characters(typed, 0, room);
    // Even when nothing fits, the composed text that OnKeyboard has just cleared must vanish from
    // the line.
    if (fitting.empty()) return Show();
    value_ = std::string(Characters(value_, 0, caret_)) + std::string(fitting) +
             std::string(Characters(value_, caret_));
    PutCaret(caret_ + CharacterCount(fitting));
    changed.Send(value_);
}

void TextInput::Erase(size_t first, size_t count) {
    value_ = std::string(Characters(value_, 0, first)) + std::string(Characters(value_, first + count));
    PutCaret(first);
    changed.Send(value_);
}

// --- What the player sees ---

void TextInput::PutCaret(size_t character) {
    caret_ = std::min(character, CharacterCount(value_));
    // The blinking starts anew, so the caret is visible right after each move.
    blink_ = 0;
    isCaretShown_ = hasFocus_;
    Show();
}

void TextInput::Show() {
    std::string shown = value_;
    if (password_) {
        // One dot for each character, so that caret_ means the same place in the dots as in the
        // value.
        shown.clear();
        for (size_t i = CharacterCount(value_); i > 0; --i) shown += "•";
    }
    shown = std::string(Characters(shown, 0, caret_)) + composing_ + std::string(Characters(shown, caret_));
    line_->SetText(shown);
    // Composed text counts as written here, so the hint goes before anything has entered the
    // value.
    if (hint_) hint_->SetActive(shown.empty());
    KeepCaretInView();
    LooksDifferent();
}

// A text that is longer than the field moves along under it.
void TextInput::KeepCaretInView() const {
    Rect& rect = line_->GetRect();
    float caret = CaretAt(caret_ + CharacterCount(composing_)).x - rect.Local().x,
          width = rect.Width() - caretWidth;
    // Moves the line only as far as needed. With a width of 200 and the caret at 250, a line at 0
    // goes to -50, which puts the caret at the right edge; with the caret back at 30, a line at
    // -50 goes to -30. Without focus it returns to its beginning.
    float shift = hasFocus_ ? std::clamp(rect.Position().x, -caret, width - caret) : 0;
    rect.SetPosition({std::min(shift, 0.f), 0});
}

// Where the caret stands before that character, in the line's own coordinates.
Area TextInput::CaretAt(size_t character) const {
    Area room = line_->GetRect().Local();
    Area caret = line_->Block({room.width, room.height}).CaretAt(character);
    return {room.x + caret.x, room.y + caret.y, caretWidth, caret.height};
}

void TextInput::OnFrame() {
    if (!hasFocus_) return;
    blink_ += TheClock().RealFrameTime();
    // Even spans show the caret and odd ones hide it: 0.6 seconds fall into span 1, 1.1 seconds
    // into span 2. A redraw is asked for only when this flips.
    bool isShown = static_cast<int>(blink_ / blinkSeconds) % 2 == 0;
    if (std::exchange(isCaretShown_, isShown) != isShown) LooksDifferent();
}

void TextInput::DrawOver(const Brush& brush) {
    Area own = GetRect().Local();
    // Takes an area in the line's coordinates, carries its upper left corner through the world
    // into this node, and turns y over for the painter. This way the shift from KeepCaretInView is
    // included.
    auto fill = [&](const Area& inLine) {
        Vector2 corner = GetNode().ToLocal(line_->GetNode().ToWorld(Vector2{inLine.x, inLine.Top()})).Flat();
        brush.painter.FillArea({brush.area.x + (corner.x - own.x) * brush.scale,
                                brush.area.y + (own.Top() - corner.y) * brush.scale,
                                inLine.width * brush.scale, inLine.height * brush.scale},
                               brush.tint * line_->GetColor());
    };
    size_t composed = CharacterCount(composing_);
    Area end = CaretAt(caret_ + composed);
    if (isCaretShown_) fill(end);
    if (composed == 0) return;
    Area start = CaretAt(caret_);
    fill({start.x, start.y, end.x - start.x, 2});  // not settled yet
}

}  // namespace Vellmoor::engine
