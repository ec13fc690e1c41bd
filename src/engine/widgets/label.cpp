/*
 * Measures and draws a text. The setters store a value and ask for a new layout, except where only
 * the look changes. Style() gathers the fields, StyleIn() shrinks the size to the room, and
 * Block() breaks the lines, also for WantedHeight(), so that the measured height fits what Draw()
 * paints. Where MeasureLine() gives a result it stands in for building a whole TextBlock.
 */
#include "engine/widgets/label.h"

#include <array>

#include "base/utf8.h"
#include "engine/text/line_measures.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

// Without a limit to the room.
float LineWidthOf(const std::string& text, const TextStyle& style) {
    auto line = MeasureLine(text, style);
    return line ? line->x : std::ceil(TextBlock(text, style, {}, 1).PreferredSize().x);
}

// 0 where none ends in it.
size_t EndOfLastSentence(const std::string& line) {
    // Counted in bytes. A mark with its closing quote reaches further than the bare mark: in
    // "好。”他" the bare one ends at 6, the quoted one at 9, and the larger wins, so that no line
    // begins with the quote.
    size_t end = 0;
    for (std::string_view mark : {"。", "？", "！", "。”", "？”", "！”"}) {
        if (auto at = line.rfind(mark); at != line.npos) end = std::max(end, at + mark.size());
    }
    return end;
}

// "他把碗舔干净，" may have a line of its own, "喝完，" may not. What is too long for a line ends it with the
// sentence before; where that doesn't help, the text stays as it is.
std::string WithLinesAtCommas(std::string_view text, const TextStyle& style, float width) {
    constexpr size_t shortestLine = 5;
    auto fits = [&](const std::string& line) { return width <= 0 || LineWidthOf(line, style) <= width; };
    std::string lines, line;
    auto clauses = Split(text, "，");
    for (size_t i = 0; i + 1 < clauses.size(); ++i) {
        line += clauses[i] + "，";
        // A short clause stays in `line` and is joined by the next: "喝完，" has 3 characters and
        // waits, "喝完，他把碗舔干净，" has 10 and becomes a line. Only what follows the last break is
        // counted; without a break, npos + 1 is 0 and all of it counts.
        if (CharacterCount(line.substr(line.rfind('\n') + 1)) <= shortestLine) continue;
        if (!fits(line)) line.insert(EndOfLastSentence(line), "\n");
        if (!fits(line)) return std::string(text);
        lines += line + "\n";
        line.clear();
    }
    // What is left over and the last clause are not measured here; Block() compares the heights
    // afterwards.
    return lines + line + clauses.back();
}

}  // namespace

void Label::SetText(std::string_view text) {
    if (text == std::string_view(text_)) return;
    text_ = text;
    NeedsLayout();
}

void Label::SetColor(const Color& color) {
    if (color == color_) return;
    color_ = color;
    // Colour changes no measure, so drawing again is enough.
    LooksDifferent();
}

void Label::SetFontSize(float size) {
    size_ = size;
    NeedsLayout();
}

void Label::SetAlign(TextAlign align) {
    align_ = align;
    NeedsLayout();
}

TextStyle Label::Style() const {
    // The alpha is left out here and goes into the tint in Draw(), which reaches the rim as well.
    return {.size = size_,
            .color = color_.WithAlpha(1),
            .align = align_,
            .place = place_,
            .lineSpacing = lineSpacing_,
            .wraps = wraps_,
            .tags = tags_,
            .bold = bold_};
}

TextStyle Label::StyleIn(const Vector2& room) const {
    TextStyle style = Style();
    // Only ever smaller: a line of 200 in a room of 150 turns size 36 into 27. The inner max keeps
    // an empty text from dividing by zero.
    if (shrinks_ && room.x > 0) style.size *= std::min(1.f, room.x / std::max(1.f, LineWidth()));
    return style;
}

TextBlock Label::Block(Vector2 room, float scale) const {
    TextStyle style = StyleIn(room);
    if (!wholeClauses_) return {text_, style, room, scale};
    TextBlock plain(text_, style, room, scale);
    TextBlock byClauses(WithLinesAtCommas(text_, style, room.x), style, room, scale);
    // With equal heights the breaks at commas win; one line more and the plain text is taken.
    return byClauses.PreferredSize().y > plain.PreferredSize().y ? std::move(plain) : std::move(byClauses);
}

std::optional<float> Label::WantedWidth() {
    return LineWidth();
}

float Label::LineWidth() const {
    return LineWidthOf(text_, Style());
}

std::optional<float> Label::WantedHeight(float width) {
    auto line = MeasureLine(text_, Style());
    bool isOneLine = line && (!wraps_ || width <= 0 || line->x <= width);
    return isOneLine ? line->y : std::ceil(Block({width, 0}).PreferredSize().y);
}

float Label::PreferredHeight() {
    return *WantedHeight(GetRect().Width());
}

size_t Label::CharacterCount() const {
    return Block({}).CharacterCount();
}

void Label::ShowCharacters(size_t count) {
    if (count == shown_) return;
    shown_ = count;
    // No layout: Block() gets the whole text and only the drawing stops at the count, so lines
    // don't jump while typing.
    LooksDifferent();
}

void Label::Draw(const Brush& brush) {
    if (text_.empty()) return;
    // The room is counted in the units of the font size: an area 300 wide at scale 2 is a room of
    // 150.
    Vector2 room{brush.area.width / brush.scale, brush.area.height / brush.scale};
    Color tint = brush.tint * Color().WithAlpha(color_.a);
    if (rim_.a > 0) DrawRim(brush, room, tint);
    Block(room, brush.scale).Draw(brush.painter, {brush.area.x, brush.area.y}, tint, shown_);
}

// The same letters on all sides of where they will stand.
void Label::DrawRim(const Brush& brush, const Vector2& room, const Color& tint) const {
    // The diagonal sides lie at 0.7 each way, about 0.99 from the middle, so the rim is equally
    // wide all round. At size 36 and scale 1 it is 2.7 wide, and never less than 1.
    constexpr float partOfSize = 0.075f, half = 0.7f;
    constexpr std::array<Vector2, 8> sides{
        {{1, 0}, {half, half}, {0, 1}, {-half, half}, {-1, 0}, {-half, -half}, {0, -1}, {half, -half}}};
    TextStyle style = StyleIn(room);
    style.color = rim_;
    float width = std::max(1.f, style.size * partOfSize * brush.scale);
    TextBlock letters(text_, style, room, brush.scale);
    for (const auto& side : sides) {
        Vector2 place{brush.area.x + side.x * width, brush.area.y + side.y * width};
        letters.Draw(brush.painter, place, tint, shown_);
    }
}

}  // namespace Vellmoor::engine
