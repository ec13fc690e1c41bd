// The text of one attribute in an archive: numbers in decimal, lists as JSON, children as their ids.
#pragma once

#include <string>

#include "persist/save/saved.h"

namespace Vellmoor {


class RecordSource;


inline const SavedAccess& SavedAccessOf(const Field& field) {
    return *static_cast<const SavedAccess*>(field.type.extra);
}
inline bool HoldsChildren(const Field& field) { return SavedAccessOf(field).childClass != nullptr; }

std::string AttributeText(const Field& field, const void* place);
// What cannot be read is reported to the source and left out; the attribute then keeps its default.
void ReadAttributeText(const Field& field, void* place, std::string_view text, const std::string& saveName,
                       RecordSource& records);

}  // namespace Vellmoor
