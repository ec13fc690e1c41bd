// A text, with tags for colour and size ("<color=#C23B22>朱</color>"). It wraps at its width and, where
// nothing else decides, is as high as its lines.
#pragma once

#include "engine/text/text_block.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class Label final : public Widget {
  public:
    COMPONENT_FIELDS(Label);

    const std::string& GetText() const { return text_; }
    void SetText(std::string_view text);
    const Color& GetColor() const { return color_; }
    void SetColor(const Color& color);
    float FontSize() const { return size_; }
    void SetFontSize(float size);
    void SetAlign(TextAlign align);

    // The height that the text needs at its present width.
    float PreferredHeight();
    size_t CharacterCount() const;  // without the tags

    // Only so many characters are shown, for a text that is typed out; the lines break as if all were there.
    void ShowCharacters(size_t count);
    void ShowAll() { ShowCharacters(everything); }
    size_t ShownCharacters() const { return std::min(shown_, CharacterCount()); }

    // The text as it lies in that room: for carets.
    TextBlock Block(Vector2 room, float scale = 1) const;

    void Draw(const Brush& brush) override;
    std::optional<float> WantedWidth() override;
    std::optional<float> WantedHeight(float width) override;
    bool CatchesPointer(Vector2 /*local*/) const override { return catchesPointer_; }

  private:
    static constexpr size_t everything = static_cast<size_t>(-1);
    TextStyle Style() const;
    TextStyle StyleIn(const Vector2& room) const;
    void DrawRim(const Brush& brush, const Vector2& room, const Color& tint) const;
    float LineWidth() const;

    FIELD_AS("text", Text, text_);
    FIELD_AS("size", float, size_, 36.f);
    FIELD_AS("color", Color, color_, Color{0, 0, 0, 1});
    FIELD_AS("rim", Color, rim_, Color().WithAlpha(0));  // around the letters, to be read on a picture
    FIELD_AS("align", TextAlign, align_);
    FIELD_AS("place", TextPlace, place_);
    FIELD_AS("lineSpacing", float, lineSpacing_, 1.f);
    FIELD_AS("wraps", bool, wraps_, true);
    FIELD_AS("shrinks", bool, shrinks_);  // where its line is too long for its place
    FIELD_AS("tags", bool, tags_, true);
    FIELD_AS("bold", bool, bold_);
    FIELD_AS("wholeClauses", bool, wholeClauses_);  // a line ends at a comma where that takes no more lines
    FIELD_AS("catchesPointer", bool, catchesPointer_);

    size_t shown_ = everything;
};

}  // namespace Vellmoor::engine
