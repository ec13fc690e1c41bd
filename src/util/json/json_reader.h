// Reads JSON text of any age: into a tree, or as events for a caller that needs no tree. Missing and spare
// commas, unknown escapes and whatever follows the first value are forgiven; a text that is cut short or
// doesn't close what it opens is not, for half a saved game would soon be saved over the whole one.
#pragma once

#include <string_view>

#include "base/errors.h"
#include "util/json/json_value.h"

namespace Vellmoor {

// Lists, tables or texts that don't fit together. `Place` is the byte at which reading gave up.
class JsonStructureError : public FormatError {
  public:
    JsonStructureError(const std::string& what, size_t place) : FormatError(what), place_(place) {}
    size_t Place() const { return place_; }

  private:
    size_t place_;
};

// What the readers of texts disagreed on over the years.
struct JsonStringRules {
    bool refusesSurrogates = false;      // an escape for half a character raises an IndexError
    bool refusesUnknownEscapes = false;  // otherwise they are dropped
    bool refusesQuoteAtEnd = false;  // a text whose closing quote is the last character of all counts as cut
    // "\u" with fewer than four characters behind it is dropped; otherwise the text counts as cut.
    bool dropsCutUnicode = false;
    const char* cutText = "a text isn't closed";
    const char* cutUnicode = "an escape is cut short";
};

// Hears what a text holds, in its order. A text or key lasts only until the call returns.
class JsonReceiver {
  public:
    virtual ~JsonReceiver() = default;
    virtual void BeginTable() = 0;
    virtual void Key(std::string_view key) = 0;
    virtual void EndTable() = 0;
    virtual void BeginList() = 0;
    virtual void EndList() = 0;
    virtual void Text(std::string_view text) = 0;
    virtual void Number(double number) = 0;
    virtual void Bool(bool truth) = 0;
    virtual void Missing() = 0;
};

// Both raise a JsonStructureError, or a FormatError for a number or an escape that can't be read. `end` gets
// the place behind the first value; what follows there isn't looked at.
JsonValue ReadJson(std::string_view text, const JsonStringRules& rules = {}, size_t* end = nullptr);
void ReadJson(std::string_view text, JsonReceiver& receiver, const JsonStringRules& rules = {});

}  // namespace Vellmoor
