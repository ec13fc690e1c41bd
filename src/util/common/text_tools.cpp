/*
 * Cuts, colours, masks and rounds texts for display. Both length-based splitters go through
 * Pieces, and both line functions through ReadLine, which keeps its place in a position the caller
 * owns. The masking of an address is built on the general masking, and the text form of a number
 * on its rounding. No function here keeps state between calls.
 */
#include "util/common/text_tools.h"

#include "base/errors.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

// Cuts from the front, so only the last piece can be shorter: "abcde" by 2 gives "ab", "cd" and
// "e". An empty text gives no piece. The check for a length below 1 also keeps the loop finite,
// since pieces of no characters would never shorten the text.
std::vector<std::string> Pieces(std::string_view text, int length) {
    if (length < 1) throw IndexError("a line cannot hold " + std::to_string(length) + " characters");
    std::vector<std::string> pieces;
    while (!text.empty()) {
        pieces.emplace_back(Characters(text, 0, static_cast<size_t>(length)));
        // The piece was cut by characters, but the view moves on by bytes, so the size of the copy
        // is what counts.
        text.remove_prefix(pieces.back().size());
    }
    return pieces;
}

// ASCII letters only. The bytes of a longer UTF-8 character lie outside both ranges, so they count
// as neither small nor capital.
bool IsSmall(char letter) {
    return letter >= 'a' && letter <= 'z';
}

bool IsCapital(char letter) {
    return letter >= 'A' && letter <= 'Z';
}

}  // namespace

std::string TextTools::StringToMultiLine(std::string_view content, int lineLength) {
    return Join(Pieces(content, lineLength), "\n");
}

std::vector<std::string> TextTools::SplitLength(std::string_view text, int length) {
    return Pieces(Vellmoor::Trim(text), length);
}

std::string TextTools::ToVertical(std::string_view text) {
    std::string vertical;
    for (auto character : EachCharacter(text)) vertical.append(character) += '\n';
    return vertical;
}

std::optional<std::string_view> TextTools::ReadLine(std::string_view text, size_t& position) {
    if (position >= text.size()) return std::nullopt;
    size_t end = std::min(text.find_first_of("\r\n", position), text.size());
    auto line = text.substr(position, end - position);
    // In "a\r\nb" the break is found at 1 and the position becomes 3. A lone "\r" or "\n" moves it
    // by one, and at the end of the text there is nothing to skip.
    position = end + (text.substr(end, 2) == "\r\n" ? 2 : end < text.size() ? 1 : 0);
    return line;
}

// An empty line between two breaks is kept, but a break at the very end opens no further line:
// "a\n\nb\n" gives "a", "" and "b".
std::vector<std::string> TextTools::SplitToLines(std::string_view text) {
    std::vector<std::string> lines;
    size_t position = 0;
    while (auto line = ReadLine(text, position)) lines.emplace_back(*line);
    return lines;
}

std::string TextTools::ColorText(std::string_view text, std::string_view color, bool enable) {
    if (!enable) return std::string(text);
    // The tag below brings its own "#", so a colour may be given with or without one.
    if (color.starts_with('#')) color.remove_prefix(1);
    return Format("<color=#{0}>{1}</color>", {color, text});
}

std::string TextTools::StringWithColorTag(std::string_view text) {
    auto red = Replaced(text, "[[red:", "<color='red'>");
    auto yellow = Replaced(red, "[[yellow:", "<color=#DF6A00FF>");
    // Both colours share this closing mark, and each "]]" is turned into a closing tag, whether or
    // not an opening mark came before it.
    return Replaced(yellow, "]]", "</color>");
}

std::string TextTools::ReplaceWithSpecialChar(std::string_view text, int startLength, int endLength,
                                              std::string_view mark) {
    // For 11 characters with 3 and 4 kept, 4 are hidden. Each of them becomes one whole mark, so a
    // mark of several characters makes the text longer.
    int length = static_cast<int>(CharacterCount(text)) - startLength - endLength;
    if (startLength < 0 || endLength < 0 || length < 1) throw IndexError("there is no middle to hide");
    auto middle = Characters(text, static_cast<size_t>(startLength), static_cast<size_t>(length));
    std::string marks;
    for (int i = 0; i < length; ++i) marks += mark;
    return Replaced(text, middle, marks);
}

std::string TextTools::ReplaceEmailWithSpecialChar(std::string_view address, std::string_view mark) {
    auto at = address.find('@');
    auto name = address.substr(0, at);
    if (at == std::string_view::npos || CharacterCount(name) == 0) return "";
    // A name of one or two characters is hidden entirely, because keeping two would leave no
    // middle and raise the IndexError. Thus "al@x" becomes "**@x", and "alice@x" becomes
    // "al***@x".
    return ReplaceWithSpecialChar(name, CharacterCount(name) < 3 ? 0 : 2, 0, mark).append(address.substr(at));
}

std::string TextTools::Trim(std::string_view text) {
    return Replaced(text, " ", "");
}

std::string TextTools::FieldNameForDisplay(std::string_view fieldName) {
    if (fieldName.starts_with("m_")) fieldName.remove_prefix(2);
    std::string shown;
    for (size_t i = 0; i < fieldName.size(); ++i) {
        bool afterSmall = i > 0 && IsSmall(fieldName[i - 1]);
        bool beforeSmall = i + 1 < fieldName.size() && IsSmall(fieldName[i + 1]);
        // A blank goes before a capital that follows a small letter or precedes one, so a run of
        // capitals stays together: "maxHP" gives "max HP", and "HTTPServer" gives "HTTP Server".
        if (IsCapital(fieldName[i]) && (afterSmall || beforeSmall)) shown += ' ';
        shown += fieldName[i];
    }
    // A name like "Name" got a blank before its first letter, which is cut here. The minimum keeps
    // the start valid when nothing but blanks, or nothing at all, was found.
    return shown.substr(std::min(shown.find_first_not_of(' '), shown.size()));
}

// A plain sum of UTF-16 units, so the order of letters does not matter: "ab" and "ba" both give
// 195. The sum is unsigned so that an overflow wraps around.
int32_t TextTools::StringHashtoInt(std::string_view text) {
    uint32_t sum = 0;
    for (char16_t unit : ToUtf16(text)) sum += unit;
    return static_cast<int32_t>(sum);
}

float TextTools::FloatKeepOnePointFloat(float number) {
    return static_cast<float>(TruncateToInt(std::floor(RoundHalfToEven(number, 1) * 10))) / 10;
}

std::string TextTools::FloatKeepOnePointToString(float number, bool plusSign) {
    float rounded = FloatKeepOnePointFloat(number);
    // The sign follows the rounded number: 0.04 becomes 0 and is shown without a plus.
    return (plusSign && rounded > 0 ? "+" : "") + FormatOne(rounded, "0.0");
}

int32_t TextTools::ToCeilingInt(double number) {
    return TruncateToInt(std::ceil(number));
}

}  // namespace Vellmoor
