/*
 * Joins a shared TextLayout with one room and scale, and converts between the layout's coordinates
 * and the caller's. The layout measures downwards from the room's upper edge, but carets and
 * points measure upwards from its lower left corner, so CaretAt() and CharacterAt() flip the
 * height. The scale comes in only when Draw() paints.
 */
#include "engine/text/text_block.h"

#include "engine/text/text_layout.h"
#include "engine/text/text_tags.h"

namespace Vellmoor::engine {

TextBlock::TextBlock(std::string_view text, const TextStyle& style, Vector2 room, float scale)
    : layout_(TextLayout::Find(text, style, room)), room_(room), scale_(scale) {}

Vector2 TextBlock::PreferredSize() const {
    return layout_->Size();
}

size_t TextBlock::CharacterCount() const {
    return layout_->CharacterCount();
}

Area TextBlock::CaretAt(size_t character) const {
    character = std::min(character, CharacterCount());
    size_t number = layout_->LineOf(character);
    const auto& line = layout_->Lines()[number];
    constexpr float width = 2;
    return {layout_->CaretX(number, character), room_.y - line.top - line.height, width, line.height};
}

size_t TextBlock::CharacterAt(Vector2 point) const {
    float down = room_.y - point.y;
    const auto& lines = layout_->Lines();
    // The search begins at the second line, so a point above the text falls into the first line
    // and one below it into the last.
    auto below =
        std::find_if(lines.begin() + 1, lines.end(), [&](const TextLine& line) { return line.top > down; });
    return layout_->CharacterAt(static_cast<size_t>(below - lines.begin()) - 1, point.x);
}

void TextBlock::Draw(Painter& painter, Vector2 place, const Color& tint, size_t characters) const {
    const auto& lines = layout_->Lines();
    for (size_t i = 0; i < lines.size(); ++i) {
        const auto& line = lines[i];
        if (line.firstCharacter >= characters) return;
        if (!line.picture) continue;
        float width = line.area.width;
        // A line shown in part is cut where the caret of the first hidden character stands.
        if (characters < line.endCharacter)
            width = std::min(width, layout_->CaretX(i, characters) - line.area.x);
        PixelArea to{place.x + line.area.x * scale_, place.y + line.area.y * scale_, width * scale_,
                     line.area.height * scale_};
        painter.DrawPicture(line.picture, {0, 0, width, line.area.height}, to, {.tint = tint});
    }
}

std::string WithoutTags(std::string_view text) {
    return ReadTags(text).plain;
}

}  // namespace Vellmoor::engine
