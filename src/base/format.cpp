/*
 * Fills the placeholders of a pattern with values. Format copies plain text and hands what stands
 * between braces to Placeholder, which picks the argument, lets FormatOne turn it into text and
 * pads the result. FormatOne sends numbers with a pattern either to ByLetter, for forms such as
 * "N2", or to ByDigits, for pictures such as "#,##0.0". Rounding and the shift for percent are
 * done on Digits, a decimal copy of the number, rather than on binary fractions. A bad placeholder
 * or an unknown letter raises a FormatError.
 */
#include "base/format.h"

#include <charconv>
#include <cmath>

#include "base/date_time.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

// A number as its decimal digits: 0.`digits` times ten to the power of `point`.
struct Digits {
    bool negative = false;
    // Kept without zeros at either end, so zero is the empty string; 1500 is "15" with point 4,
    // and 0.05 is "5" with point -1.
    std::string digits;
    int point = 0;

    static Digits Of(const Value& value) {
        if (value.IsInteger()) {
            auto number = value.As<int64_t>();
            auto text = std::to_string(number);
            // Cutting the sign off the text rather than negating the number also serves the lowest
            // int64_t, which has no positive counterpart.
            Digits result{number < 0, text.substr(number < 0 ? 1 : 0), 0};
            result.point = static_cast<int>(result.digits.size());
            result.DropZeros();
            return result;
        }
        auto number = value.As<double>();
        char text[32];
        // Fewer digits than would tell all values apart, which hides binary noise: 0.1 + 0.2 as a
        // double comes out as 0.3.
        int significant = value.IsFloat() ? 7 : 15;
        constexpr auto form = std::chars_format::scientific;
        char* end = std::to_chars(text, text + sizeof text, std::abs(number), form, significant - 1).ptr;
        std::string_view read(text, end - text);
        auto e = read.find('e');
        Digits result{std::signbit(number),
                      std::string(read.substr(0, 1)) + std::string(read.substr(2, e - 2)), 0};
        // from_chars reads a minus but no plus, so the plus of "1.5e+03" is skipped.
        const char* exponent = read.data() + e + (read[e + 1] == '+' ? 2 : 1);
        std::from_chars(exponent, end, result.point);
        // The scientific form has one digit before its point, Digits has none: 1.5e+03 is 0.15
        // times ten to the power of 4.
        ++result.point;
        result.DropZeros();
        return result;
    }

    bool IsZero() const { return digits.empty(); }

    void DropZeros() {
        size_t zeros = std::min(digits.find_first_not_of('0'), digits.size());
        digits.erase(0, zeros);
        // Without a leading zero the rest counts ten times as much, and point makes up for it:
        // "05" with point 2 becomes "5" with point 1.
        point -= static_cast<int>(zeros);
        while (digits.ends_with('0')) digits.pop_back();
        if (digits.empty()) point = 0;
    }

    // Halves are rounded away from zero, as readers of a shown number expect.
    void RoundTo(int decimals) {
        // How many digits stay. It is negative when the number begins more than one place beyond
        // the last decimal, as 0.004 does at one decimal; then no digit stays and nothing is
        // rounded up.
        int kept = point + decimals;
        if (kept >= static_cast<int>(digits.size())) return;
        bool up = kept >= 0 && digits[static_cast<size_t>(kept)] >= '5';
        digits.resize(static_cast<size_t>(std::max(kept, 0)));
        if (up) {
            size_t i = digits.size();
            while (i > 0 && digits[i - 1] == '9') digits[--i] = '0';
            if (i > 0) {
                ++digits[i - 1];
            } else {
                // All kept digits were nines, or none were kept: 0.996 at two decimals becomes
                // "100" with point 1, which is 1.00.
                digits.insert(0, "1");
                ++point;
            }
        }
        DropZeros();
    }

    std::string Whole() const {
        if (point <= 0) return "";
        auto whole = digits.substr(0, static_cast<size_t>(point));
        // Zeros that DropZeros took off the end come back here: "15" with point 4 gives "1500".
        whole.resize(static_cast<size_t>(point), '0');
        return whole;
    }

    std::string Fraction() const {
        if (digits.empty()) return "";
        if (point < 0) return std::string(static_cast<size_t>(-point), '0') + digits;
        return static_cast<size_t>(point) < digits.size() ? digits.substr(static_cast<size_t>(point)) : "";
    }
};

std::string Grouped(std::string whole) {
    for (int at = static_cast<int>(whole.size()) - 3; at > 0; at -= 3)
        whole.insert(static_cast<size_t>(at), ",");
    return whole;
}

std::string Fixed(Digits number, int decimals, bool grouped) {
    number.RoundTo(decimals);
    auto whole = number.Whole();
    if (whole.empty()) whole = "0";
    auto fraction = number.Fraction();
    fraction.resize(static_cast<size_t>(decimals), '0');
    // The sign is decided after rounding, so -0.004 at two decimals shows as 0.00 without a minus.
    auto text = (number.negative && !number.IsZero() ? "-" : "") + (grouped ? Grouped(whole) : whole);
    return decimals > 0 ? text + "." + fraction : text;
}

// "D3" and "X2". A negative number has the hexadecimal digits of its 32 bits, or of 64 where it needs them.
std::string Integer(const Value& value, char letter, int width) {
    if (!value.IsInteger())
        throw FormatError("the pattern " + std::string(1, letter) + " takes whole numbers only");
    auto number = value.As<int64_t>();
    bool isDecimal = letter == 'D';
    auto size = static_cast<uint64_t>(number);
    // Unsigned negation wraps, so it gives the right size for the lowest int64_t too.
    if (number < 0 && isDecimal) size = -size;
    if (number < 0 && !isDecimal && number >= INT32_MIN) size = static_cast<uint32_t>(number);

    char text[24];
    std::string digits(text, std::to_chars(text, text + sizeof text, size, isDecimal ? 10 : 16).ptr);
    if (letter == 'X') {
        for (char& digit : digits) digit = static_cast<char>(std::toupper(digit));
    }
    // The width counts digits only and the minus comes on top: -5 with D3 is "-005".
    if (static_cast<int>(digits.size()) < width)
        digits.insert(0, static_cast<size_t>(width) - digits.size(), '0');
    return isDecimal && number < 0 ? "-" + digits : digits;
}

std::string Exponential(Digits number, int decimals, char letter) {
    int exponent = number.IsZero() ? 0 : number.point - 1;
    number.point = number.IsZero() ? 0 : 1;
    number.RoundTo(decimals);
    // Rounding can carry into a new digit: 9.996 at two decimals becomes 10, which is written as
    // 1.00 with the exponent one higher.
    if (number.point > 1) {
        number.point = 1;
        ++exponent;
    }
    auto size = std::to_string(std::abs(exponent));
    return Fixed(number, decimals, false) + letter + (exponent < 0 ? "-" : "+") +
           std::string(3 - std::min<size_t>(3, size.size()), '0') + size;
}

// "N2", "d3", "X": one letter and at most two digits.
bool IsLetterForm(std::string_view pattern) {
    if (pattern.empty() || pattern.size() > 3 || !std::isalpha(static_cast<unsigned char>(pattern[0])))
        return false;
    return pattern.find_first_not_of("0123456789", 1) == std::string_view::npos;
}

std::string ByLetter(const Value& value, std::string_view pattern) {
    char letter = static_cast<char>(std::toupper(pattern[0]));
    // -1 means that no count was read: two decimals then, six for E, and no padding for D and X.
    int count = ParseInt(pattern.substr(1)).value_or(-1);
    int decimals = count < 0 ? 2 : count;
    switch (letter) {
        case 'D':
            return Integer(value, 'D', count);
        case 'X':
            // The letter goes on as written, since its case decides the case of the digits.
            return Integer(value, pattern[0], count);
        case 'F':
            return Fixed(Digits::Of(value), decimals, false);
        case 'N':
            return Fixed(Digits::Of(value), decimals, true);
        case 'E':
            return Exponential(Digits::Of(value), count < 0 ? 6 : count, pattern[0]);
        case 'P': {
            auto number = Digits::Of(value);
            // Two places further is a hundredfold: 0.256 shows as "25.60 %". Zero keeps its point
            // at 0, or Whole would give it two zeros.
            if (!number.IsZero()) number.point += 2;
            return Fixed(number, decimals, true) + " %";
        }
        case 'G':
        case 'R':
            return value.ToText();
        default:
            throw FormatError("unknown number pattern: " + std::string(pattern));
    }
}

// One section of a digit pattern, such as "#,##0.0#%", and what its placeholders ask for.
struct Section {
    std::string_view pattern;
    // For "#,##0.0#%" these come to 4, 1, 2 and 1; the least counts are digits that are shown even
    // when they are zeros.
    int whole = 0, leastWhole = 0, decimals = 0, leastDecimals = 0;
    bool grouped = false, percent = false;

    explicit Section(std::string_view text) : pattern(text) {
        bool afterPoint = false;
        ForEach([&](char sign, bool literal) {
            if (literal) return;
            if (sign == '.') afterPoint = true;
            if (sign == '%') percent = true;
            if (sign == ',' && whole > 0 && !afterPoint) grouped = true;
            if (sign != '0' && sign != '#') return;
            if (afterPoint) {
                ++decimals;
                if (sign == '0') leastDecimals = decimals;
            } else {
                ++whole;
                // From the first 0 on, each place counts, # as well: "0##" asks for at least three
                // digits.
                if (sign == '0' || leastWhole > 0) ++leastWhole;
            }
        });
    }

    // Walks the signs; quoted and escaped ones are literal.
    template <class Visit>
    void ForEach(Visit visit) const {
        char quote = 0;
        for (size_t i = 0; i < pattern.size(); ++i) {
            char sign = pattern[i];
            if (quote != 0) {
                if (sign == quote)
                    quote = 0;
                else
                    visit(sign, true);
            } else if (sign == '\'' || sign == '"') {
                quote = sign;
            } else if (sign == '\\' && i + 1 < pattern.size()) {
                visit(pattern[++i], true);
            } else {
                // Signs without a meaning of their own pass as literal, so "0 kg" needs no quotes.
                visit(sign, std::string_view("0#.,%").find(sign) == std::string_view::npos);
            }
        }
    }

    std::string Fill(const Digits& number) const {
        auto wholeDigits = number.Whole();
        if (static_cast<int>(wholeDigits.size()) < leastWhole) {
            wholeDigits.insert(0, static_cast<size_t>(leastWhole) - wholeDigits.size(), '0');
        }
        auto fraction = number.Fraction();
        if (static_cast<int>(fraction.size()) < leastDecimals)
            fraction.resize(static_cast<size_t>(leastDecimals), '0');

        std::string text;
        // Places not yet filled, the current one included. 1234567 in "#,##0" has 7 digits for 4
        // places, so the first # writes 1234 and the other three places one digit each. Commas go
        // by the digits still to come, not by where the pattern has its own.
        int placesLeft = whole;
        size_t wholeAt = 0, fractionAt = 0;
        bool afterPoint = false;
        ForEach([&](char sign, bool literal) {
            if (literal) {
                text += sign;
            } else if (sign == '%') {
                text += '%';
            } else if (sign == '.') {
                afterPoint = true;
                // A point with no digits after it is left out: 5 in "0.##" is "5".
                if (!fraction.empty()) text += '.';
            } else if (sign == ',') {
                return;
            } else if (afterPoint) {
                if (fractionAt < fraction.size()) text += fraction[fractionAt++];
            } else {
                // The first placeholder takes all digits for which the pattern has no place.
                while (static_cast<int>(wholeDigits.size() - wholeAt) >= placesLeft &&
                       wholeAt < wholeDigits.size()) {
                    text += wholeDigits[wholeAt++];
                    size_t left = wholeDigits.size() - wholeAt;
                    if (grouped && left > 0 && left % 3 == 0) text += ',';
                }
                --placesLeft;
            }
        });
        return text;
    }
};

std::vector<std::string_view> Sections(std::string_view pattern) {
    std::vector<std::string_view> sections;
    size_t begin = 0;
    char quote = 0;
    for (size_t i = 0; i < pattern.size(); ++i) {
        if (quote != 0) {
            if (pattern[i] == quote) quote = 0;
        } else if (pattern[i] == '\'' || pattern[i] == '"') {
            quote = pattern[i];
        } else if (pattern[i] == '\\') {
            // Steps over the escaped sign, so that an escaped semicolon or quote neither ends a
            // section nor opens a quotation.
            ++i;
        } else if (pattern[i] == ';') {
            sections.push_back(pattern.substr(begin, i - begin));
            begin = i + 1;
        }
    }
    sections.push_back(pattern.substr(begin));
    return sections;
}

std::string ByDigits(const Value& value, std::string_view pattern) {
    auto sections = Sections(pattern);
    // The first section serves for those that are left out.
    auto place = [&](size_t wanted) {
        // An empty section counts as left out: "0;;-" shows negative numbers by the first section
        // and zero as "-".
        return wanted < sections.size() && !sections[wanted].empty() ? wanted : 0;
    };
    auto number = Digits::Of(value);
    size_t chosen = place(number.IsZero() ? 2 : number.negative ? 1 : 0);

    Section section(sections[chosen]);
    if (section.percent && !number.IsZero()) number.point += 2;
    number.RoundTo(section.decimals);
    // A number may become zero only by the rounding above; -0.001 in "0.0;(0.0)" then shows as
    // "0.0", not "(0.0)".
    if (number.IsZero()) return Section(sections[place(2)]).Fill(number);
    // A section for negative numbers brings its own sign: -5 in "0;(0)" is "(5)".
    return (number.negative && chosen == 0 ? "-" : "") + section.Fill(number);
}

void Pad(std::string& text, int alignment) {
    auto width = static_cast<size_t>(std::abs(alignment));
    size_t length = CharacterCount(text);
    if (length >= width) return;
    // A positive width puts the spaces in front, a negative one behind; text that is already wide
    // enough is never cut.
    text.insert(alignment > 0 ? 0 : text.size(), width - length, ' ');
}

// Patterns also come from files and servers, and a width of a billion would take all memory.
constexpr int widest = 1000;

// What stands between the braces: "0", "1,8" or "2,-6:0.0".
std::string Placeholder(std::string_view inside, std::span<const Value> arguments) {
    // The colon is looked for first, since a pattern may hold commas: "1:#,##0" has no width.
    auto colon = inside.find(':');
    auto pattern = colon == std::string_view::npos ? std::string_view() : inside.substr(colon + 1);
    auto head = inside.substr(0, colon);
    auto comma = head.find(',');
    auto index = ParseInt(head.substr(0, comma));
    auto alignment = comma == std::string_view::npos ? std::optional(0) : ParseInt(head.substr(comma + 1));
    if (!index || *index < 0 || !alignment || std::abs(*alignment) > widest)
        throw FormatError("not a placeholder: {" + std::string(inside) + "}");
    if (static_cast<size_t>(*index) >= arguments.size()) {
        throw FormatError("no argument for {" + std::string(inside) + "}");
    }
    auto text = FormatOne(arguments[static_cast<size_t>(*index)], pattern);
    Pad(text, *alignment);
    return text;
}

}  // namespace

std::string FormatOne(const Value& value, std::string_view pattern) {
    if (value.Is<DateTime>()) {
        return pattern.empty() ? value.As<DateTime>().ToText() : value.As<DateTime>().ToText(pattern);
    }
    if (pattern.empty() || !value.IsNumber()) return value.ToText();
    // Infinity and NaN have no decimal digits for Digits::Of to take apart.
    if (value.IsReal() && !std::isfinite(value.As<double>())) return value.ToText();
    return IsLetterForm(pattern) ? ByLetter(value, pattern) : ByDigits(value, pattern);
}

std::string Format(std::string_view pattern, std::span<const Value> arguments) {
    std::string text;
    for (size_t i = 0; i < pattern.size(); ++i) {
        char sign = pattern[i];
        if (sign != '{' && sign != '}') {
            text += sign;
        } else if (i + 1 < pattern.size() && pattern[i + 1] == sign) {
            // A doubled brace stands for one, and the loop steps over the second: "{{0}}" gives
            // "{0}".
            text += pattern[i++];
        } else {
            // The first closing brace ends the placeholder, so its pattern cannot contain one,
            // even in quotes.
            auto end = sign == '{' ? pattern.find('}', i) : std::string_view::npos;
            if (end == std::string_view::npos)
                throw FormatError("a single brace in: " + std::string(pattern));
            text += Placeholder(pattern.substr(i + 1, end - i - 1), arguments);
            i = end;
        }
    }
    return text;
}

std::string Format(std::string_view pattern, std::initializer_list<Value> arguments) {
    // The list lives until the call returns, which is as long as the span is used.
    return Format(pattern, std::span(arguments.begin(), arguments.size()));
}

}  // namespace Vellmoor
