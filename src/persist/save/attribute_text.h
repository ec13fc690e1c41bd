// The text of one attribute in an archive: numbers in decimal, lists as JSON, children as their ids.
#pragma once

#include "persist/save/saved.h"

namespace Vellmoor {

class RecordSource;

inline const SavedAccess& SavedAccessOf(const Field& field) {
    return *static_cast<const SavedAccess*>(field.type.extra);
}
// Reading an attribute marks it, even in a record that is otherwise only read.
inline SavedMark& MarkOf(const Field& field, const void* record) {
    return SavedAccessOf(field).mark(const_cast<void*>(field.In(record)));
}

// False, and nothing is added, when the attribute is no part of the save. Empty lists and children never are.
bool AddAttributeText(const Field& field, const void* place, std::string& text);
// What cannot be read is reported and left out; the attribute then keeps its default.
void ReadAttributeText(const Field& field, Saveable& owner, std::string_view text, RecordSource& records);

}  // namespace Vellmoor
