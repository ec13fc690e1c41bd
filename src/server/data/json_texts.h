// The plain JSON that clients send and get: texts by name, and no more. They are told one by one, so that no
// tree is built from what may be a gigabyte of brackets.
#pragma once

#include <functional>
#include <string_view>

namespace Vellmoor {
class JsonWriter;
}

namespace Vellmoor::server::JsonTexts {

using HearText = std::function<void(std::string_view name, std::string_view text)>;
// The text is missing where the JSON has null.
using HearPart =
    std::function<void(std::string_view table, std::string_view name, const std::string_view* text)>;

// All raise a FormatError for other content.

// {"GameSave_1": "..."}
void ReadTable(std::string_view json, const HearText& hear);
// {"Vellmoor.RuntimeData:1": {"_id": "1", "Log": null}}
void ReadTables(std::string_view json, const HearPart& hear);
// ["GameSave_1", "UserSave"]
void ReadList(std::string_view json, const std::function<void(std::string_view text)>& hear);

// Adds a text to an open table. Raises an error when the table has become larger than a client would take.
void Add(JsonWriter& table, std::string_view name, std::string_view text);

}  // namespace Vellmoor::server::JsonTexts
