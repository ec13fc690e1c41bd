// JSON of any record with fields, and of lists and plain values of the same kinds: KTSmartToJson(weapon).
#pragma once

#include <string_view>

#include "base/fields.h"
#include "util/json/json_value.h"

namespace Vellmoor {

// An enumeration is written by its member's name. A record or list with links can't be written and raises a
// CastError.
JsonValue RecordToJson(const FieldType& type, const void* place);
// Fields that the JSON lacks keep their values; one of a wrong kind raises a FormatError or CastError.
void RecordFromJson(const JsonValue& json, const FieldType& type, void* place);

class KTSmartJsonExtensions {
  public:
    template <class T>
    static Text KTSmartToJson(const T& value) {
        return Write(RecordToJson(FieldTypeOf<T>(), &value));
    }
    template <class T>
    static T KTSmartFromJson(std::string_view json) {
        T value{};
        RecordFromJson(Read(json), FieldTypeOf<T>(), &value);
        return value;
    }

  private:
    static Text Write(const JsonValue& tree);
    static JsonValue Read(std::string_view json);
};

}  // namespace Vellmoor
