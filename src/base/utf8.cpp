/*
 * Walks UTF-8 byte by byte to count, cut, split and trim texts, and converts them to and from code
 * points and UTF-16. Counting and cutting look only at which bytes continue a character and do not
 * check the sequences; decoding goes through ReadCodePoint, which does. The functions that return
 * string_view hand out parts of the caller's bytes, so their results live only as long as those
 * bytes do.
 */
#include "base/utf8.h"

namespace Vellmoor {

namespace {

// The top two bits decide: 0xA9 & 0xC0 is 0x80, so it continues a character; 0x41 & 0xC0 is 0x40,
// so it begins one.
bool ContinuesCharacter(char byte) {
    return (static_cast<unsigned char>(byte) & 0xC0) == 0x80;
}

// The byte at which the character after the one at `at` begins.
size_t NextCharacter(std::string_view text, size_t at) {
    ++at;
    while (at < text.size() && ContinuesCharacter(text[at])) ++at;
    return at;
}

// Reads one code point and moves on; a broken sequence gives U+FFFD and moves one byte.
char32_t ReadCodePoint(std::string_view text, size_t& at) {
    auto first = static_cast<unsigned char>(text[at++]);
    if (first < 0x80) return first;
    int more = first >= 0xF0 ? 3 : first >= 0xE0 ? 2 : 1;
    // 80 to BF are continuation bytes, C0 and C1 could only begin overlong forms, and F5 and above
    // would pass U+10FFFF. Since `at` already stands behind the first byte, at + more is the end
    // of the whole sequence.
    if (first < 0xC2 || first > 0xF4 || at + more > text.size()) return 0xFFFD;
    // Keeps the payload bits of the first byte: the mask is 0x1F, 0x0F or 0x07 for one, two or
    // three more bytes. C3 A9 gives 3, then 3 << 6 | 0x29, which is 0xE9.
    char32_t codePoint = first & (0x3F >> more);
    for (int i = 0; i < more; ++i) {
        if (!ContinuesCharacter(text[at + i])) return 0xFFFD;
        codePoint = (codePoint << 6) | (static_cast<unsigned char>(text[at + i]) & 0x3F);
    }
    // The smallest value that needs each length; a lower one was written too long. E0 80 80
    // decodes to 0, which is below 0x800, and is refused.
    constexpr char32_t smallest[] = {0x80, 0x800, 0x10000};
    bool surrogate = codePoint >= 0xD800 && codePoint <= 0xDFFF;
    if (codePoint < smallest[more - 1] || codePoint > 0x10FFFF || surrogate) return 0xFFFD;
    // Moves only after all tests, so that a broken sequence is read again from the byte right
    // behind its first.
    at += more;
    return codePoint;
}

// How many bytes of blank the text begins with, or ends with; 0 for none.
size_t LengthOfBlank(std::string_view text, bool atEnd) {
    if (text.empty()) return 0;
    auto byte = static_cast<unsigned char>(atEnd ? text.back() : text.front());
    // The truth value becomes the length, 1 or 0. Wide blanks also end in a byte of 0x80 or above,
    // so they pass this line from either side.
    if (byte < 0x80) return byte == ' ' || (byte >= '\t' && byte <= '\r');
    constexpr std::string_view wide[] = {"\u3000", "\u00A0", "\u0085", "\u1680", "\u2000", "\u2001", "\u2002",
                                         "\u2003", "\u2004", "\u2005", "\u2006", "\u2007", "\u2008", "\u2009",
                                         "\u200A", "\u2028", "\u2029", "\u202F", "\u205F"};
    for (auto blank : wide) {
        if (atEnd ? text.ends_with(blank) : text.starts_with(blank)) return blank.size();
    }
    return 0;
}

}  // namespace

size_t CharacterCount(std::string_view text) {
    size_t count = 0;
    for (char byte : text) count += !ContinuesCharacter(byte);
    return count;
}

std::string_view Characters(std::string_view text, size_t first, size_t count) {
    size_t begin = 0;
    // With fewer than `first` characters, begin stops at text.size(), where substr is still valid
    // and gives an empty view.
    while (first > 0 && begin < text.size()) {
        begin = NextCharacter(text, begin);
        --first;
    }
    size_t end = begin;
    while (count > 0 && end < text.size()) {
        end = NextCharacter(text, end);
        --count;
    }
    return text.substr(begin, end - begin);
}

std::vector<std::string_view> EachCharacter(std::string_view text) {
    std::vector<std::string_view> characters;
    for (size_t begin = 0; begin < text.size();) {
        size_t end = NextCharacter(text, begin);
        characters.push_back(text.substr(begin, end - begin));
        begin = end;
    }
    return characters;
}

std::vector<std::string> Split(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    size_t begin = 0;
    // An empty separator is found at every position without moving begin, which would never end;
    // the text then stays one piece.
    while (!separator.empty()) {
        size_t end = text.find(separator, begin);
        if (end == std::string_view::npos) break;
        pieces.emplace_back(text.substr(begin, end - begin));
        begin = end + separator.size();
    }
    // After a separator at the very end, begin equals text.size() and the last piece is empty.
    pieces.emplace_back(text.substr(begin));
    return pieces;
}

std::string Join(const std::vector<std::string>& pieces, std::string_view separator) {
    std::string text;
    for (size_t i = 0; i < pieces.size(); ++i) {
        if (i > 0) text += separator;
        text += pieces[i];
    }
    return text;
}

// What `by` brings in is not searched again, so it may contain `old`. An empty `old` changes
// nothing.
std::string Replaced(std::string_view text, std::string_view old, std::string_view by) {
    return Join(Split(text, old), by);
}

std::string_view Trim(std::string_view text) {
    while (size_t blank = LengthOfBlank(text, false)) text.remove_prefix(blank);
    while (size_t blank = LengthOfBlank(text, true)) text.remove_suffix(blank);
    return text;
}

std::string ToLower(std::string_view text) {
    std::string lower(text);
    for (char& sign : lower) {
        // Bytes of longer characters lie outside A to Z and stay as they are.
        if (sign >= 'A' && sign <= 'Z') sign = static_cast<char>(sign - 'A' + 'a');
    }
    return lower;
}

std::string_view TrimUnicodeBOM(std::string_view text) {
    constexpr std::string_view mark = "\uFEFF";
    while (text.starts_with(mark)) text.remove_prefix(mark.size());
    while (text.ends_with(mark)) text.remove_suffix(mark.size());
    return text;
}

std::u32string ToCodePoints(std::string_view text) {
    std::u32string codePoints;
    // Each code point takes at least one byte, so this is enough for the whole text.
    codePoints.reserve(text.size());
    for (size_t at = 0; at < text.size();) codePoints += ReadCodePoint(text, at);
    return codePoints;
}

void AppendCodePoint(std::string& text, char32_t codePoint) {
    auto add = [&text](char32_t byte) { text += static_cast<char>(byte); };
    if (codePoint < 0x80) {
        add(codePoint);
    } else if (codePoint < 0x800) {
        add(0xC0 | (codePoint >> 6));
        add(0x80 | (codePoint & 0x3F));
    } else if (codePoint < 0x10000) {
        // U+20AC gives 0xE0 | 2, 0x80 | 2 and 0x80 | 0x2C, the bytes E2 82 AC.
        add(0xE0 | (codePoint >> 12));
        add(0x80 | ((codePoint >> 6) & 0x3F));
        add(0x80 | (codePoint & 0x3F));
    } else {
        add(0xF0 | (codePoint >> 18));
        add(0x80 | ((codePoint >> 12) & 0x3F));
        add(0x80 | ((codePoint >> 6) & 0x3F));
        add(0x80 | (codePoint & 0x3F));
    }
}

std::u16string ToUtf16(std::string_view text) {
    std::u16string units;
    units.reserve(text.size());
    for (size_t at = 0; at < text.size();) {
        char32_t codePoint = ReadCodePoint(text, at);
        if (codePoint < 0x10000) {
            units += static_cast<char16_t>(codePoint);
        } else {
            // 0xD7C0 is 0xD800 less 0x40, which takes off the 0x10000 already shifted by ten bits.
            // U+1F600 gives 0xD7C0 + 0x7D = 0xD83D, and then 0xDE00.
            units += static_cast<char16_t>(0xD7C0 + (codePoint >> 10));
            units += static_cast<char16_t>(0xDC00 + (codePoint & 0x3FF));
        }
    }
    return units;
}

std::string FromUtf16(std::u16string_view units) {
    std::string text;
    for (size_t i = 0; i < units.size(); ++i) {
        char32_t unit = units[i];
        bool high = unit >= 0xD800 && unit < 0xDC00;
        if (high && i + 1 < units.size() && units[i + 1] >= 0xDC00 && units[i + 1] < 0xE000) {
            // The ++i consumes the low half too. D83D DE00 gives 0x10000 + 0xF400 + 0x200 =
            // 0x1F600.
            AppendCodePoint(text, 0x10000 + ((unit - 0xD800) << 10) + (units[++i] - 0xDC00));
        } else {
            // A half without its partner has no UTF-8 form and becomes U+FFFD.
            AppendCodePoint(text, unit >= 0xD800 && unit < 0xE000 ? 0xFFFD : unit);
        }
    }
    return text;
}

}  // namespace Vellmoor
