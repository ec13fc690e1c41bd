/*
 * Turns records into JSON trees and back by walking descriptions of their fields instead of
 * knowing their C++ types. RecordToJson and RecordFromJson handle one place in memory each and
 * call themselves again, through the helpers above them, for the members of records and the items
 * of lists. Places are untyped pointers, so the description has to match what really lies there.
 */
#include "util/json/kt_smart_json_extensions.h"

#include "base/field_text.h"
#include "util/json/json_reader.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

// Every number is read as a 64-bit float, which holds whole numbers up to here.
constexpr int64_t largestExact = int64_t{1} << 53;

JsonValue TableOf(const Fields& fields, const void* record) {
    JsonTable table;
    for (const auto& field : fields) table.Set(field.key, RecordToJson(field.type, field.In(record)));
    return table;
}

JsonValue ListOf(const ListAccess& access, const void* list) {
    JsonList items;
    for (size_t i = 0; i < access.count(list); ++i) {
        items.Add(RecordToJson(access.item(), access.at(const_cast<void*>(list), i)));
    }
    return items;
}

JsonValue LongNumber(int64_t number) {
    // 9007199254740992, which is 2^53, still goes out as a number; 9007199254740993 would lose its
    // last digit as a 64-bit float and goes out as text.
    if (number > largestExact || number < -largestExact) return std::to_string(number);
    return number;
}

// A whole number is read as a real one, whose own text would show only fifteen digits of it.
std::string AllDigitsOf(const JsonValue& json) {
    // 3.0 equals its whole form and gives 3, while 2.5 equals no whole number and keeps its own
    // text. Big numbers that LongNumber wrote as text aren't numbers here and skip the comparison.
    bool isWhole = json.IsNumber() && json.As<double>() == static_cast<double>(json.As<int64_t>());
    return isWhole ? std::to_string(json.As<int64_t>()) : json.ToText();
}

void ReadFields(const JsonTable& table, const Fields& fields, void* record) {
    // The record's fields lead the search, so keys in the table that no field has are passed over.
    for (const auto& field : fields) {
        if (const auto* value = table.Find(field.key)) RecordFromJson(*value, field.type, field.In(record));
    }
}

void ReadItems(const JsonList& items, const ListAccess& access, void* list) {
    // The old items go first, so the list is replaced and not extended. A null item still gets its
    // place from append, which keeps the count: [1,null,3] gives three items.
    access.clear(list);
    for (const auto& item : items) RecordFromJson(item, access.item(), access.append(list));
}

}  // namespace

JsonValue RecordToJson(const FieldType& type, const void* place) {
    switch (type.kind) {
        case FieldKind::Bool:
            return *static_cast<const bool*>(place);
        case FieldKind::Int32:
            return *static_cast<const int32_t*>(place);
        case FieldKind::Int64:
            return LongNumber(*static_cast<const int64_t*>(place));
        case FieldKind::Float:
            return *static_cast<const float*>(place);
        case FieldKind::Double:
            return *static_cast<const double*>(place);
        case FieldKind::Text:
            return *static_cast<const Text*>(place);
        case FieldKind::List:
            return ListOf(*type.list, place);
        case FieldKind::Record: {
            const void* record = type.record->find(const_cast<void*>(place));
            // A record that isn't there becomes null, and RecordFromJson leaves its place
            // untouched on null.
            return record == nullptr ? JsonValue() : TableOf(type.record->fields(), record);
        }
        default:
            return TextOf(type, place);
    }
}

void RecordFromJson(const JsonValue& json, const FieldType& type, void* place) {
    // Comes before the switch, so that null neither empties a list nor calls make for a record.
    if (json.IsMissing()) return;
    switch (type.kind) {
        case FieldKind::Bool:
            *static_cast<bool*>(place) = json.As<bool>();
            return;
        case FieldKind::Float:
            *static_cast<float*>(place) = json.As<float>();
            return;
        case FieldKind::Double:
            *static_cast<double*>(place) = json.As<double>();
            return;
        case FieldKind::List:
            return ReadItems(json.AsList(), *type.list, place);
        case FieldKind::Record:
            return ReadFields(json.AsTable(), type.record->fields(), type.record->make(place));
        default:
            // Whole numbers, texts and the kinds without a case of their own are read from text,
            // so 12 and "12" are taken alike, and so is what LongNumber put in quotes.
            if (!ReadText(AllDigitsOf(json), type, place)) {
                throw FormatError(json.ToText() + " is no " + PlainClassName(type.type));
            }
    }
}

Text KTSmartJsonExtensions::Write(const JsonValue& tree) {
    return MiniJSONV2::jsonEncode(tree);
}
JsonValue KTSmartJsonExtensions::Read(std::string_view json) {
    // Calls the reader directly and not jsonDecode, so damaged text raises its error to the caller
    // and leaves the thread's last reading result as it was.
    return ReadJson(json, MiniJSONV2::Rules());
}

}  // namespace Vellmoor
