#include "engine/widgets/label.h"

#include "base/utf8.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

constexpr float endless = 100'000;

}  // namespace

void Label::Changed() {
    block_.reset();
    NeedsLayout();
}

void Label::SetText(std::string_view text) {
    if (text == std::string_view(text_)) return;
    text_ = text;
    Changed();
}

void Label::SetColor(const Color& color) {
    if (color == color_) return;
    if (color.WithAlpha(1) != color_.WithAlpha(1)) block_.reset();
    color_ = color;
    LooksDifferent();
}

void Label::SetFontSize(float size) {
    size_ = size;
    Changed();
}

void Label::SetAlign(TextAlign align) {
    align_ = align;
    Changed();
}

TextStyle Label::Style() const {
    return {.size = size_, .color = color_.WithAlpha(1), .align = align_, .place = place_,
            .lineSpacing = lineSpacing_, .wraps = wraps_, .tags = tags_, .bold = bold_};
}

const TextBlock& Label::Block(Vector2 room, float scale) const {
    if (!block_ || room != room_ || scale != scale_) {
        block_ = std::make_unique<TextBlock>(text_, Style(), room, scale);
        room_ = room;
        scale_ = scale;
    }
    return *block_;
}

std::optional<float> Label::WantedWidth() {
    TextStyle style = Style();
    style.wraps = false;
    return std::ceil(TextBlock(text_, style, {endless, 0}, 1).PreferredSize().x);
}

std::optional<float> Label::WantedHeight(float width) {
    return std::ceil(TextBlock(text_, Style(), {width, 0}, 1).PreferredSize().y);
}

float Label::PreferredHeight() { return *WantedHeight(GetRect().Width()); }

size_t Label::CharacterCount() const { 
    return Vellmoor::CharacterCount(tags_ ? WithoutTags(text_) : std::string(text_));
}

void Label::ShowCharacters(size_t count) {
    if (count == shown_) return;
    shown_ = count;
    LooksDifferent();
}

void Label::Draw(const Brush& brush) {
    if (text_.empty()) return;
    Vector2 room{brush.area.width / brush.scale, brush.area.height / brush.scale};
    Color tint = brush.tint * Color().WithAlpha(color_.a);
    Block(room, brush.scale).Draw(brush.painter, {brush.area.x, brush.area.y}, tint, shown_);
}

}  // namespace Vellmoor::engine
