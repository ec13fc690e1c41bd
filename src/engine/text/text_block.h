// A text laid out for drawing: lines broken to a width, aligned, with colour and size tags
// ("<color=#C23B22>朱</color>", "<size=48>大</size>", "<b>粗</b>"). Each line is rendered once for each size
// and kept.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/enum_names.h"
#include "engine/draw/painter.h"

namespace Vellmoor::engine {

NAMED_ENUM(TextAlign, Left, Center, Right);
NAMED_ENUM(TextPlace, Top, Middle, Bottom);

struct TextStyle {
    float size = 36;  // in scene units
    Color color{0, 0, 0, 1};
    TextAlign align = TextAlign::Left;
    TextPlace place = TextPlace::Top;
    float lineSpacing = 1;
    bool wraps = true;
    bool tags = true;  // false shows "<...>" as it stands
    bool bold = false;
};

class TextLayout;

// Cheap to make anew: blocks with the same text, style and room share their lines, also at different scales.
class TextBlock {
  public:
    // The room is in scene units, without limit where it is 0 wide; `scale` is pixels for each unit.
    TextBlock(std::string_view text, const TextStyle& style, Vector2 room, float scale);

    Vector2 PreferredSize() const;  // in scene units: what the text needs within the room's width
    size_t CharacterCount() const;  // that are shown; tags are none
    // Where a caret stands before that character, from the room's lower left corner; and back.
    Area CaretAt(size_t character) const;
    size_t CharacterAt(Vector2 point) const;

    // Only the first `characters` are drawn, for a text that is typed out. The place is the room's upper left
    // corner.
    void Draw(Painter& painter, Vector2 place, const Color& tint,
              size_t characters = static_cast<size_t>(-1)) const;

  private:
    std::shared_ptr<const TextLayout> layout_;
    Vector2 room_;
    float scale_;
};

// "一<size=40>二</size>" without its tags.
std::string WithoutTags(std::string_view text);

}  // namespace Vellmoor::engine
