#include "util/json/json_dict_extensions.h"

#include "util/json/json_reader.h"

namespace Vellmoor {

namespace {

JsonDictExtensions::StrDict TextsOf(const JsonTable& table) {
    JsonDictExtensions::StrDict texts;
    for (auto [key, value] : table) {
        if (value.IsMissing()) throw EmptyReferenceError("the text under " + std::string(key));
        texts.emplace(key, value.ToText());
    }
    return texts;
}

}  // namespace

JsonDictExtensions::StrDict JsonDictExtensions::ToStrDict(std::string_view json) {
    return TextsOf(ReadJson(json).AsTable());
}

JsonDictExtensions::StrDictDict JsonDictExtensions::ToStrDictDict(const JsonTable& table) {
    StrDictDict nested;
    for (auto [key, value] : table) nested.emplace(key, TextsOf(value.AsTable()));
    return nested;
}

JsonTable JsonDictExtensions::ToSortedStrDict(const JsonTable& table) {
    std::map<std::string_view, const JsonValue*> members;
    for (auto [key, value] : table) members.emplace(key, &value);

    JsonTable sorted;
    for (auto [key, value] : members) {
        sorted.Set(key, value->IsTable() ? JsonValue(ToSortedStrDict(value->AsTable())) : *value);
    }
    return sorted;
}

}  // namespace Vellmoor
