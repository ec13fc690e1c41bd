// JSON for people: a writer whose texts have neither quotes nor escapes, and a printer that spreads what the
// other writers made over indented lines. The log of a running game's data is written with them.
#pragma once

#include <optional>

#include "util/common/clocks.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

struct MiniJSONG : MiniJSON<MiniJSONG> {
    static JsonStyle Style() { return {.isReadable = true}; }
    static JsonStringRules Rules() { return MiniJSONV0::Rules(); }
};

class MiniJSONGExtensions {
  public:
    // Everything below the top is sorted, whatever `sort` says of the top.
    static Text toJsonG(const JsonTable& table, bool sort) { return MiniJSONG::jsonEncode(table, sort); }
    static Text toJsonG(const JsonList& list) { return MiniJSONG::jsonEncode(list, true); }

    static std::optional<JsonTable> hashtableFromJsonG(std::string_view json) {
        return MiniJSONG::hashtableFromJson(json);
    }
    static std::optional<JsonList> arrayListFromJsonG(std::string_view json);
    // What a thread's readings of lists took together.
    static inline thread_local Stopwatch ArrayListFromJsonExeTimer;

    // The text with each quoted text in it replaced by what it says, however often it was escaped.
    static std::string DecodeFromNiniJsonOutPutOneLine(std::string_view json);
    // The same, from 150 characters on with lines and indents; `includeOrg` puts the text as it was above it.
    static std::string DecodeFromMiniJsonOutput(std::string_view json, bool includeOrg);
};

}  // namespace Vellmoor
