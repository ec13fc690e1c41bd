// The text of one plain field, the same in every file that a person may read or edit: XML, layouts, settings.
// Whatever TextOf writes, ReadText reads back as exactly the same value.
#pragma once

#include <string>
#include <string_view>

#include "base/errors.h"
#include "base/fields.h"

namespace Vellmoor {

// Records, lists and links have no text of their own.
bool HasText(const FieldType& type);
// An enumeration is written by its member's name, a truth value as "true" or "false".
std::string TextOf(const FieldType& type, const void* place);
// False, with the place left as it was, when the text is no value of that type.
bool ReadText(std::string_view text, const FieldType& type, void* place);

// What a text of content stands for: FromText<FactionType>("Virtual"). Any other text raises a FormatError.
template <class T>
T FromText(std::string_view text) {
    T value{};
    const auto& type = FieldTypeOf<T>();
    if (ReadText(text, type, &value)) return value;
    throw FormatError("\"" + std::string(text) + "\" is no " + PlainClassName(type.type));
}

}  // namespace Vellmoor
