// Texts are UTF-8; the player counts characters. These functions count them, and never cut inside of one.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

size_t CharacterCount(std::string_view text);
// From character `first`, at most `count` characters. Beyond the end there is nothing.
std::string_view Characters(std::string_view text, size_t first, size_t count = std::string_view::npos);
std::vector<std::string_view> EachCharacter(std::string_view text);

// Splits at each separator and keeps empty pieces: "a,,b" gives "a", "", "b"; "" gives one empty piece.
std::vector<std::string> Split(std::string_view text, std::string_view separator);
std::string Join(const std::vector<std::string>& pieces, std::string_view separator);
std::string Replaced(std::string_view text, std::string_view old, std::string_view by);  // wherever it stands
// Without the blanks at both ends, also the wide ones of Chinese texts.
std::string_view Trim(std::string_view text);
std::string_view TrimUnicodeBOM(std::string_view text);  // without the byte-order marks at both ends

std::string ToLower(std::string_view text);  // its English letters; file names are compared by them

std::u32string ToCodePoints(std::string_view text);  // a broken byte becomes U+FFFD
void AppendCodePoint(std::string& text, char32_t codePoint);
// Code units as UTF-16 counts them; some stored lengths and hashes are defined by them.
std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view text);

}  // namespace Vellmoor
