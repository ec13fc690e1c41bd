// Saves and servers speak JSON in the dialects of three versions of the game. Each is only a choice of
// options for the one writer and the one reader; what a dialect writes, all of them read.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "base/text.h"
#include "util/json/json_reader.h"
#include "util/json/json_value.h"
#include "util/json/json_writer.h"

namespace Vellmoor {

// Set at the start and only read afterwards.
struct KTMiniJsonConfig {
    static inline bool EscapeAllUnicode = false;  // for MiniJSONV1 and MiniJSONV2; the older one always does
    static inline bool SpaceBetweenItems = true;  // for MiniJSONV2; the older ones always do
};

// Where a thread's last reading in one dialect failed, counted in characters, or -1.
struct JsonReadingResult {
    int errorIndex = -1;
    std::string snippet;
};

// A missing text when the tree holds a value that JSON has no form for.
template <class Tree>  // a value, a table or a list
Text EncodeJson(const Tree& tree, bool sort, const JsonStyle& style) {
    JsonWriter writer(style);
    return writer.Tree(tree, sort) ? Text(writer.Take()) : Text();
}
// A missing value when the text is damaged, which is logged. A number or an escape that can't be read raises
// a FormatError.
JsonValue DecodeJson(std::string_view text, const JsonStringRules& rules, JsonReadingResult& result);

template <class Dialect>
class MiniJSON {
  public:
    static Text jsonEncode(const JsonValue& tree, bool sort = false) {
        return EncodeJson(tree, sort, Dialect::Style());
    }
    static Text jsonEncode(const JsonTable& tree, bool sort = false) {
        return EncodeJson(tree, sort, Dialect::Style());
    }
    static Text jsonEncode(const JsonList& tree, bool sort = false) {
        return EncodeJson(tree, sort, Dialect::Style());
    }
    static JsonValue jsonDecode(std::string_view text) { return DecodeJson(text, Dialect::Rules(), result_); }

    // Empty also when the text holds something else.
    static std::optional<JsonList> arrayListFromJson(std::string_view text) {
        auto tree = jsonDecode(text);
        return tree.IsList() ? std::optional(std::move(tree).AsList()) : std::nullopt;
    }
    static std::optional<JsonTable> hashtableFromJson(std::string_view text) {
        auto tree = jsonDecode(text);
        return tree.IsTable() ? std::optional(std::move(tree).AsTable()) : std::nullopt;
    }

    static bool lastDecodeSuccessful() { return result_.errorIndex == -1; }
    static int getLastErrorIndex() { return result_.errorIndex; }
    static std::string getLastErrorSnippet() { return result_.snippet; }

  private:
    static inline thread_local JsonReadingResult result_;
};

struct MiniJSONV0 : MiniJSON<MiniJSONV0> {
    static JsonStyle Style() { return {.escapesBeyondAscii = true}; }
    static JsonStringRules Rules() { return {.refusesSurrogates = true, .refusesQuoteAtEnd = true}; }
};

struct MiniJSONV1 : MiniJSON<MiniJSONV1> {
    static JsonStyle Style() { return {.escapesBeyondAscii = KTMiniJsonConfig::EscapeAllUnicode}; }
    static JsonStringRules Rules() { return {.refusesQuoteAtEnd = true}; }
};

struct MiniJSONV2 : MiniJSON<MiniJSONV2> {
    static JsonStyle Style() {
        return {.spaceBetweenItems = KTMiniJsonConfig::SpaceBetweenItems,
                .escapesBeyondAscii = KTMiniJsonConfig::EscapeAllUnicode};
    }
    static JsonStringRules Rules();
    // Selects one of three readers of texts, 0 to 2; another number changes nothing.
    static void SetParseStringVersion(int version);
};

using KTMiniJSON = MiniJSONV2;

}  // namespace Vellmoor
