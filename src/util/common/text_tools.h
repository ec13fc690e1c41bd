// How texts are cut into lines, coloured, masked and rounded before a player sees them. All of them count
// characters, not bytes.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor::TextTools {

// Pieces of `lineLength` characters with a line break between them. A length below 1 raises an error.
std::string StringToMultiLine(std::string_view content, int lineLength);
// The same pieces as a list, of the text without the blanks at its ends.
std::vector<std::string> SplitLength(std::string_view text, int length);
std::string ToVertical(std::string_view text);  // one character a line, each line with its break

// The line that begins at `position`, which then moves behind its break: "\r\n", "\r" or "\n". Nothing at the
// end.
std::optional<std::string_view> ReadLine(std::string_view text, size_t& position);
std::vector<std::string> SplitToLines(std::string_view text);

std::string ColorText(std::string_view text, std::string_view color, bool enable);
// "[[red:朱]]" and "[[yellow:金]]" become the tags that labels understand.
std::string StringWithColorTag(std::string_view text);

// Hides the middle: "138****5678". What stands there is hidden wherever else the text repeats it.
std::string ReplaceWithSpecialChar(std::string_view text, int startLength, int endLength,
                                   std::string_view mark);
// Hides the name before the "@" but for its first two characters. What is no address gives nothing.
std::string ReplaceEmailWithSpecialChar(std::string_view address, std::string_view mark);

std::string Trim(std::string_view text);                      // without any blank, also inside
std::string FieldNameForDisplay(std::string_view fieldName);  // "m_maxHP" is "max HP"
int32_t StringHashtoInt(std::string_view text);

// A number as players see it: with one decimal. The rules go on with what was shown.
float FloatKeepOnePointFloat(float number);
std::string FloatKeepOnePointToString(float number, bool plusSign);
int32_t ToCeilingInt(double number);

}  // namespace Vellmoor::TextTools
