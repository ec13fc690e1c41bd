// The one reader of JSON text. It hands what it reads to a receiver: the builder of a tree, or a caller that
// needs no tree. The receiver is a template's argument because a saved game has a million texts to hand over.
#pragma once

#include <charconv>
#include <locale>
#include <sstream>

#include "base/utf8.h"
#include "util/json/byte_block.h"
#include "util/json/json_reader.h"

namespace Vellmoor::detail {

template <class Receiver>
class JsonParser {
  public:
    JsonParser(std::string_view text, const JsonStringRules& rules, Receiver& receiver)
        : begin_(text.data()),
          at_(begin_),
          end_(begin_ + text.size()),
          quotesEnd_(rules.refusesQuoteAtEnd && !text.empty() ? end_ - 1 : end_),
          rules_(rules),
          receiver_(receiver) {}

    // Reads the first value of the text and gives the place behind it.
    size_t Parse() {
        parseValue(0);
        return Place(at_);
    }

  private:
    void parseValue(int depth) {
        const char* lookedFor = at_;
        eatWhitespace();
        if (at_ == end_) Fail("a value is missing", lookedFor);
        if (*at_ == '"') {
            ++at_;
            receiver_.Text(parseString());
        } else if (*at_ == '{') {
            parseObject(depth + 1);
        } else if (*at_ == '[') {
            parseArray(depth + 1);
        } else if (IsDigit(*at_) || (*at_ == '-' && !StartsWith("-Infinity"))) {
            parseNumber();
        } else if (!parseWord()) {
            Fail("no value begins like this", lookedFor);
        }
    }

    bool parseWord() {
        if (Consume("true")) {
            receiver_.Bool(true);
        } else if (Consume("false")) {
            receiver_.Bool(false);
        } else if (Consume("null")) {
            receiver_.Missing();
        } else if (Consume("NaN") || Consume("Infinity") || Consume("-Infinity")) {
            receiver_.Number(0);  // earlier builds wrote numbers that are none by these names
        } else {
            return false;
        }
        return true;
    }

    void parseObject(int depth) {
        if (depth > deepestJson) Fail("the nesting is too deep", at_);
        ++at_;
        receiver_.BeginTable();
        while (!CloseOrSkipComma('}')) {
            if (*at_ != '"' && !StartsLikeAToken()) Fail("no key begins like this", at_);
            ++at_;
            receiver_.Key(parseString());
            if (at_ != end_ && *at_ != ':') eatWhitespace();
            if (at_ == end_ || *at_ != ':') Fail("a key has no value", at_);
            ++at_;
            parseValue(depth);
        }
        receiver_.EndTable();
    }

    void parseArray(int depth) {
        if (depth > deepestJson) Fail("the nesting is too deep", at_);
        ++at_;
        receiver_.BeginList();
        while (!CloseOrSkipComma(']')) parseValue(depth);
        receiver_.EndList();
    }

    // Moves over blanks and any number of commas. True when it has then consumed the closing bracket.
    bool CloseOrSkipComma(char bracket) {
        while (at_ != end_ && (*at_ == ',' || IsBlank(*at_))) ++at_;
        if (at_ == end_) Fail("a list or table isn't closed", at_);
        bool closes = *at_ == bracket;
        at_ += closes;
        return closes;
    }

    // A key's first character counts as its quote, whatever it is, as long as it could open anything at all.
    bool StartsLikeAToken() const {
        return *at_ == '-' || IsDigit(*at_) ||
               std::string_view("{[]:").find(*at_) != std::string_view::npos || StartsWith("true") ||
               StartsWith("false") || StartsWith("null");
    }

    void parseNumber() {
        const char* first = at_;
        constexpr std::string_view signs = "+-.eE";
        while (at_ != end_ && (IsDigit(*at_) || signs.find(*at_) != std::string_view::npos)) ++at_;
        std::string_view digits(first, at_);
        double number = 0;
        auto read = std::from_chars(first, at_, number);
        if (read.ec == std::errc::invalid_argument || read.ptr != at_) {
            throw FormatError("\"" + std::string(digits) + "\" is no number");
        }
        receiver_.Number(read.ec == std::errc() ? number : NearestTo(digits));
    }

    // The largest number of all is written with rounded digits, and these lie beyond it.
    static double NearestTo(std::string_view outOfRange) {
        std::istringstream stream{std::string(outOfRange)};
        stream.imbue(std::locale::classic());
        double nearest = 0;
        stream >> nearest;
        return nearest;
    }

    // The text behind an opening quote. Without escapes it is a part of the text that is read.
    std::string_view parseString() {
        const char* first = at_;
        SkipPlainText();
        if (at_ == end_ || *at_ != '"') return parseEscapedString(first);
        CloseString();
        return {first, at_ - 1};
    }

    std::string_view parseEscapedString(const char* first) {
        unescaped_.assign(first, at_);
        while (at_ != end_ && *at_ != '"') {
            ++at_;
            parseEscape();
            first = at_;
            SkipPlainText();
            unescaped_.append(first, at_);
        }
        CloseString();
        return unescaped_;
    }

    // Moves to the next quote or backslash, or to the end of the text.
    void SkipPlainText() {
        while (static_cast<size_t>(end_ - at_) >= ByteBlock::size) {
            auto bytes = ByteBlock::Load(at_).bytes;
            auto found = ByteBlock::Bits((bytes == '"') | (bytes == '\\'));
            at_ += std::countr_zero(found);
            if (found != 0) return;
        }
        while (at_ != end_ && *at_ != '"' && *at_ != '\\') ++at_;
    }

    void CloseString() {
        if (at_ >= quotesEnd_) FailCut(rules_.cutText);
        ++at_;
    }

    void parseEscape() {
        if (at_ == end_) return;  // the missing quote is noticed next
        constexpr std::string_view letters = "\"\\/bfnrt", meanings = "\"\\/\b\f\n\r\t";
        auto known = letters.find(*at_);
        if (known != std::string_view::npos) {
            unescaped_ += meanings[known];
            ++at_;
        } else if (*at_ == 'u') {
            ++at_;
            parseUnicode();
        } else {
            if (rules_.refusesUnknownEscapes) Fail("an unknown escape", at_);
            at_ += Characters(Rest(), 0, 1).size();
        }
    }

    // One escape, or the two that stand for one character beyond the 65,536 first.
    void parseUnicode() {
        char16_t units[2];
        if (!parseHex(units[0])) return;
        size_t count = 1;
        const char* second = at_;
        if (IsHalf(units[0], 0xD800) && Consume("\\u") && parseHex(units[1]) && IsHalf(units[1], 0xDC00)) {
            ++count;
        } else {
            at_ = second;
        }
        if (rules_.refusesSurrogates && units[0] >= 0xD800 && units[0] < 0xE000) {
            throw IndexError("an escape for half a character");
        }
        unescaped_ += FromUtf16({units, count});
    }

    static bool IsHalf(char16_t unit, char16_t first) { return (unit & 0xFC00) == first; }

    bool parseHex(char16_t& unit) {
        auto digits = Characters(Rest(), 0, 4);
        if (CharacterCount(digits) < 4) {
            if (rules_.dropsCutUnicode) return false;
            FailCut(rules_.cutUnicode);
        }
        auto trimmed = Trim(digits);
        uint16_t number = 0;
        auto read = std::from_chars(trimmed.begin(), trimmed.end(), number, 16);
        if (read.ec != std::errc() || read.ptr != trimmed.end()) {
            throw FormatError("\"" + std::string(digits) + "\" is no character's number");
        }
        unit = number;
        at_ += digits.size();
        return true;
    }

    void eatWhitespace() {
        while (at_ != end_ && IsBlank(*at_)) ++at_;
    }
    static bool IsBlank(char character) {
        return character == ' ' || character == '\n' || character == '\r' || character == '\t';
    }
    static bool IsDigit(char character) { return character >= '0' && character <= '9'; }
    std::string_view Rest() const { return {at_, end_}; }
    bool StartsWith(std::string_view word) const { return Rest().starts_with(word); }
    bool Consume(std::string_view word) {
        bool found = StartsWith(word);
        if (found) at_ += word.size();
        return found;
    }

    size_t Place(const char* at) const { return static_cast<size_t>(at - begin_); }
    [[noreturn]] void FailCut(const char* what) const { throw JsonStructureError(what, Place(at_)); }
    [[noreturn]] void Fail(const std::string& what, const char* at) const {
        auto place = Place(at);
        throw JsonStructureError(what + " at " + std::to_string(place), place);
    }

    const char* begin_;
    const char* at_;
    const char* end_;
    const char* quotesEnd_;  // no quote from here on closes a text
    const JsonStringRules& rules_;
    Receiver& receiver_;
    std::string unescaped_;
};

}  // namespace Vellmoor::detail
