// The lines of a text, broken and placed once in scene units; TextBlocks of the same text share them at every
// scale.
#pragma once

#include "engine/pictures/pictures.h"
#include "engine/text/fonts.h"
#include "engine/text/text_block.h"

namespace Vellmoor::engine {

struct TextLine {
    PictureRef picture;    // null for an empty line
    PixelArea area;        // of the picture, from the room's upper left corner
    float x, top, height;  // of the line itself
    size_t firstCharacter, endCharacter;
};

class TextLayout {
  public:
    TextLayout(std::string_view text, const TextStyle& style, Vector2 room);

    // The newest few thousand are kept.
    static std::shared_ptr<const TextLayout> Find(std::string_view text, const TextStyle& style,
                                                  Vector2 room);

    const std::vector<TextLine>& Lines() const { return lines_; }
    Vector2 Size() const { return size_; }
    size_t CharacterCount() const { return starts_.size() - 1; }
    size_t LineOf(size_t character) const;
    float CaretX(size_t line, size_t character) const;  // from the room's left edge
    size_t CharacterAt(size_t line, float x) const;

  private:
    void PlaceLines(const TextStyle& style, Vector2 room);

    std::shared_ptr<PangoLayout> layout_;
    std::vector<size_t> starts_;  // the byte at which each character begins, and the end
    std::vector<TextLine> lines_;
    Vector2 size_;
};

}  // namespace Vellmoor::engine
