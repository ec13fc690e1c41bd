/*
 * Measures a line without laying it out as a whole: the widths of its characters are added and the
 * greatest height counts. A character is laid out alone once and then kept process-wide, in a
 * table for its size, line spacing and weight. One character that StandsAlone() refuses is enough
 * for no answer.
 */
#include "engine/text/line_measures.h"

#include <map>
#include <tuple>
#include <unordered_map>

#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/text/fonts.h"

namespace Vellmoor::engine {

namespace {

struct Extent {
    int width, height;  // in units of Pango
};
// Of one size, line spacing and weight.
using Characters = std::unordered_map<char32_t, Extent>;
struct Measured : std::map<std::tuple<float, float, bool>, Characters> {};

bool StandsAlone(char32_t character) {
    // These are the digits and signs of ASCII before the letters. '<' is left out since it may
    // open a tag, and a line break lies below ' '.
    bool isFigure = character >= ' ' && character <= '?' && character != '<';
    bool isChinese = character >= 0x3000 && character <= 0x9FFF;
    bool isWideSign = character >= 0xFF00 && character <= 0xFF60;
    return isFigure || isChinese || isWideSign;
}

Extent Measure(char32_t character, const TextStyle& style) {
    std::string text;
    AppendCodePoint(text, character);
    auto layout = ProcessWide<Fonts>().NewLayout(style.size, style.bold);
    pango_layout_set_text(layout.get(), text.data(), static_cast<int>(text.size()));
    pango_layout_set_line_spacing(layout.get(), style.lineSpacing);
    PangoRectangle whole;
    pango_layout_get_extents(layout.get(), nullptr, &whole);
    return {whole.width, whole.height};
}

}  // namespace

std::optional<Vector2> MeasureLine(std::string_view text, const TextStyle& style) {
    auto characters = ToCodePoints(text);
    if (characters.empty() || !std::all_of(characters.begin(), characters.end(), StandsAlone)) return {};
    auto& known = ProcessWide<Measured>()[{style.size, style.lineSpacing, style.bold}];
    int width = 0, height = 0;
    for (char32_t character : characters) {
        auto found = known.find(character);
        if (found == known.end()) found = known.emplace(character, Measure(character, style)).first;
        width += found->second.width;
        height = std::max(height, found->second.height);
    }
    // Only the sum is rounded up, as in TextLayout::PlaceLines(): three characters of 10.4 units
    // give 32, not 33.
    return Vector2{std::ceil(static_cast<float>(width) / PANGO_SCALE),
                   std::ceil(static_cast<float>(height) / PANGO_SCALE)};
}

}  // namespace Vellmoor::engine
