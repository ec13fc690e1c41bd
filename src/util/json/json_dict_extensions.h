// Turns the nested maps of texts that the network speaks into JSON tables and back.
#pragma once

#include <map>
#include <string>
#include <string_view>

#include "util/json/json_value.h"

namespace Vellmoor {

class JsonDictExtensions {
  public:
    using StrDict = std::map<std::string, std::string>;
    using StrDictDict = std::map<std::string, StrDict>;

    // Reads a flat table of texts. Damaged text, or something else than a table, raises an error.
    static StrDict ToStrDict(std::string_view json);
    // The same content in the order of its keys, whatever kind of map it was in.
    template <class NestedMap>
    static StrDictDict ToSorted(const NestedMap& nested) {
        StrDictDict sorted;
        for (const auto& [key, texts] : nested) sorted[key] = StrDict(texts.begin(), texts.end());
        return sorted;
    }
    template <detail::JsonMap Map>
    static JsonTable ToHashtable(const Map& map) {
        return JsonTable(map);
    }
    // Every value must be a table, and none of theirs may be missing.
    static StrDictDict ToStrDictDict(const JsonTable& table);
    // A copy in which this table and all tables right below it, at any depth, are in the order of their keys.
    static JsonTable ToSortedStrDict(const JsonTable& table);
};

}  // namespace Vellmoor
