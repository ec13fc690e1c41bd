/*
 * Lays a text out with Pango and makes a picture of each line that has ink. TextLayout::Find()
 * looks for a kept layout first and builds one only for a new combination of text, style and room.
 * The constructor gives Pango the plain text and its spans, notes the byte at which each character
 * begins, and then has PlaceLines() position the lines. Callers count in characters and Pango in
 * bytes; `starts_` translates for line starts, carets and hits.
 */
#include "engine/text/text_layout.h"

#include "base/process_wide.h"
#include "base/recently_used.h"
#include "base/utf8.h"
#include "engine/text/text_tags.h"

namespace Vellmoor::engine {

namespace {

float Units(int pangoUnits) {
    return static_cast<float>(pangoUnits) / PANGO_SCALE;
}

// Shares the ownership of the Pango layout, so a picture that is still held can be painted after
// its TextLayout is gone. The line is looked up by its number at each painting.
class LinePicture : public Picture {
  public:
    LinePicture(std::shared_ptr<PangoLayout> layout, int line, Vector2 start, Vector2 size,
                const Color& color)
        : Picture(size), layout_(std::move(layout)), line_(line), start_(start), color_(color) {}

    void Paint(cairo_t* canvas) const override {
        cairo_move_to(canvas, start_.x, start_.y);
        // This colour holds for text without a colour of its own; the foreground attributes of the
        // spans take precedence.
        cairo_set_source_rgba(canvas, color_.r, color_.g, color_.b, color_.a);
        pango_cairo_show_layout_line(canvas, pango_layout_get_line_readonly(layout_.get(), line_));
    }

  private:
    std::shared_ptr<PangoLayout> layout_;
    int line_;
    Vector2 start_;  // of the baseline
    Color color_;
};

// The list takes over the attribute. Changing rather than inserting replaces an attribute of the
// same kind where the two overlap, so later spans win: red over bytes 0 to 9 and then blue over 3
// to 6 leaves red on both sides of the blue.
void AddAttribute(PangoAttrList* list, const TaggedText::Span& span, PangoAttribute* attribute) {
    attribute->start_index = static_cast<guint>(span.from);
    attribute->end_index = static_cast<guint>(span.to);
    pango_attr_list_change(list, attribute);
}

void SetAttributes(PangoLayout* layout, const std::vector<TaggedText::Span>& spans) {
    Owned<PangoAttrList, pango_attr_list_unref> list(pango_attr_list_new());
    for (const auto& span : spans) {
        if (span.bold) AddAttribute(list.get(), span, pango_attr_weight_new(PANGO_WEIGHT_BOLD));
        if (span.size) {
            int size = static_cast<int>(*span.size * PANGO_SCALE);
            AddAttribute(list.get(), span, pango_attr_size_new_absolute(size));
        }
        if (!span.color) continue;
        auto part = [](float value) { return static_cast<guint16>(std::clamp(value, 0.f, 1.f) * 65535); };
        const auto& color = *span.color;
        AddAttribute(list.get(), span,
                     pango_attr_foreground_new(part(color.r), part(color.g), part(color.b)));
        // Pango reads an alpha of 0 as not set, which would show the text instead of hiding it, so
        // the least is 1 of 65535.
        AddAttribute(list.get(), span, pango_attr_foreground_alpha_new(std::max<guint16>(1, part(color.a))));
    }
    pango_layout_set_attributes(layout, list.get());
}

void Repair(std::string& text) {
    if (g_utf8_validate(text.data(), static_cast<gssize>(text.size()), nullptr)) return;
    Owned<char, g_free> repaired(g_utf8_make_valid(text.data(), static_cast<gssize>(text.size())));
    text = repaired.get();
}

struct LayoutShelf {
    LayoutShelf() { ProcessWide<Fonts>(); }  // made first, so that it ends after the layouts
    RecentlyUsed<std::shared_ptr<const TextLayout>> layouts{2000};
};

// The share of a line's spare width that goes to its left.
float AlignmentOf(TextAlign align) {
    return align == TextAlign::Left ? 0 : align == TextAlign::Center ? 0.5f : 1;
}

}  // namespace

std::shared_ptr<const TextLayout> TextLayout::Find(std::string_view text, const TextStyle& style,
                                                   Vector2 room) {
    std::string key(text);
    // Whatever changes the layout must be part of the key, or texts that differ only in that would
    // share their lines; a new field of TextStyle belongs here too. The appended part has a fixed
    // length, ten floats and one byte of flags, so the end of one text can't pass for the measures
    // of another.
    const std::array<float, 10> measures{style.size,
                                         style.lineSpacing,
                                         room.x,
                                         room.y,
                                         style.color.r,
                                         style.color.g,
                                         style.color.b,
                                         style.color.a,
                                         static_cast<float>(style.align),
                                         static_cast<float>(style.place)};
    key.append(reinterpret_cast<const char*>(measures.data()), sizeof measures);
    // One bit for each switch: wrapping and tags without bold give 1 + 2 = 3.
    key += static_cast<char>(style.wraps | style.tags << 1 | style.bold << 2);

    auto& layouts = ProcessWide<LayoutShelf>().layouts;
    if (auto* found = layouts.Find(key)) return *found;
    return layouts.Keep(key, std::make_shared<TextLayout>(text, style, room));
}

TextLayout::TextLayout(std::string_view text, const TextStyle& style, Vector2 room)
    : layout_(ProcessWide<Fonts>().NewLayout(style.size, style.bold)) {
    auto tagged = style.tags ? ReadTags(text) : TaggedText{std::string(text), {}};
    Repair(tagged.plain);
    auto* layout = layout_.get();
    pango_layout_set_text(layout, tagged.plain.data(), static_cast<int>(tagged.plain.size()));
    SetAttributes(layout, tagged.spans);
    pango_layout_set_line_spacing(layout, style.lineSpacing);
    pango_layout_set_wrap(layout, PANGO_WRAP_WORD_CHAR);
    // Without a width, Pango breaks only where the text itself does. The width is rounded up,
    // because losing a fraction could break a line that just fits.
    if (style.wraps && room.x > 0)
        pango_layout_set_width(layout, static_cast<int>(std::ceil(room.x * PANGO_SCALE)));

    for (auto character : EachCharacter(tagged.plain)) {
        starts_.push_back(static_cast<size_t>(character.data() - tagged.plain.data()));
    }
    // The end is kept as one more start, so a caret can stand behind the last character: "一a"
    // gives 0, 3 and 4, and a CharacterCount() of 2. PlaceLines() needs the complete list.
    starts_.push_back(tagged.plain.size());
    PlaceLines(style, room);
}

void TextLayout::PlaceLines(const TextStyle& style, Vector2 room) {
    auto* layout = layout_.get();
    PangoRectangle whole;
    pango_layout_get_extents(layout, nullptr, &whole);
    size_ = {std::ceil(Units(whole.width)), std::ceil(Units(whole.height))};
    // In a room 100 high, a text of 40 moves down by 30 in the middle and by 60 at the bottom. A
    // text higher than its room gets a negative shift and begins above the upper edge.
    float down = style.place == TextPlace::Top
                     ? 0
                     : (room.y - size_.y) * (style.place == TextPlace::Middle ? 0.5f : 1);

    Owned<PangoLayoutIter, pango_layout_iter_free> at(pango_layout_get_iter(layout));
    do {
        PangoRectangle ink, line;
        pango_layout_iter_get_line_extents(at.get(), &ink, &line);
        // Each line is aligned here, not by Pango. In a room 0 wide, a centred line of 200 begins
        // at -100, so it is centred on the left edge.
        float x = (room.x - Units(line.width)) * AlignmentOf(style.align);
        float top = Units(line.y) + down, baseline = Units(pango_layout_iter_get_baseline(at.get())) + down;
        auto start = static_cast<size_t>(pango_layout_iter_get_line_readonly(at.get())->start_index);
        size_t first = std::lower_bound(starts_.begin(), starts_.end(), start) - starts_.begin();

        // Strokes may reach a little beyond the measures of their line.
        float end = std::max(Units(ink.x) + Units(ink.width), Units(line.x) + Units(line.width));
        // Counted from the line's start, with a margin of at least one unit. For a line from 0 to
        // 51 with its ink inside, left is -1 and right is 52; the picture is 53 wide and its
        // baseline begins at 1.
        float left = std::floor(Units(std::min(ink.x, line.x)) - 1), right = std::ceil(end + 1);
        PixelArea area{x + left, std::floor(Units(ink.y)) - 1 + down, right - left,
                       std::ceil(Units(ink.height)) + 3};
        PictureRef picture;
        // A line of spaces has no ink either. It stays in the list without a picture, so that
        // carets can still be placed in it.
        if (ink.width > 0 && ink.height > 0) {
            picture = std::make_shared<LinePicture>(layout_, static_cast<int>(lines_.size()),
                                                    Vector2{-left, baseline - area.y},
                                                    Vector2{area.width, area.height}, style.color);
        }
        // A line is first taken to reach the end of the text, and is shortened once the next one
        // is known. A line break counts to the line that it ends: "一\n二" gives 0 to 2 and 2 to 3.
        if (!lines_.empty()) lines_.back().endCharacter = first;
        lines_.push_back({std::move(picture), area, x, top, Units(line.height), first, CharacterCount()});
    } while (pango_layout_iter_next_line(at.get()));
}

size_t TextLayout::LineOf(size_t character) const {
    // A character at a break belongs to the line that it begins. Starting at the second line keeps
    // the result from falling below 0.
    auto after = std::find_if(lines_.begin() + 1, lines_.end(),
                              [&](const TextLine& line) { return line.firstCharacter > character; });
    return static_cast<size_t>(after - lines_.begin()) - 1;
}

float TextLayout::CaretX(size_t line, size_t character) const {
    auto* pangoLine = pango_layout_get_line_readonly(layout_.get(), static_cast<int>(line));
    int x = 0;
    // FALSE asks for the leading edge of the character, which is where the caret before it stands.
    pango_layout_line_index_to_x(pangoLine, static_cast<int>(starts_[character]), FALSE, &x);
    return lines_[line].x + Units(x);
}

size_t TextLayout::CharacterAt(size_t line, float x) const {
    auto* pangoLine = pango_layout_get_line_readonly(layout_.get(), static_cast<int>(line));
    int byte = 0, isBehind = 0;
    // `isBehind` is a number of characters: 0 on the leading half of a letter, and on the other
    // half as many as the letter consists of. Adding it leads to the nearer caret.
    pango_layout_line_x_to_index(pangoLine, static_cast<int>((x - lines_[line].x) * PANGO_SCALE), &byte,
                                 &isBehind);
    size_t character =
        std::lower_bound(starts_.begin(), starts_.end(), static_cast<size_t>(byte)) - starts_.begin();
    return std::min(character + static_cast<size_t>(isBehind), CharacterCount());
}

}  // namespace Vellmoor::engine
