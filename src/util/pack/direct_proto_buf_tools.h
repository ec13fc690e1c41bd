// Records as Protocol Buffers messages: what the client and its server exchange, and the rows of the table
// file. The members have the numbers 1, 2, 3 and so on, in the order in which the record declares its fields.
#pragma once

#include <span>
#include <string>
#include <string_view>

#include "base/fields.h"

namespace Vellmoor::DirectProtoBufTools {

// For records whose class is known only at run time.
std::string Serialize(const Fields& fields, const void* record);
// Members that the message lacks keep their value; unknown ones are skipped. Raises a FormatError for bytes
// that are no such message.
void Deserialize(std::string_view bytes, const Fields& fields, void* record);

template <class T>
std::string Serialize(const T& record) {
    return Serialize(FieldsOf<T>(), &record);
}

template <class T>
T Deserialize(std::string_view bytes) {
    T record;
    Deserialize(bytes, FieldsOf<T>(), &record);
    return record;
}

}  // namespace Vellmoor::DirectProtoBufTools
