// Reads and writes any record with fields as XML: maps, portraits, settings, model sets, server lists.
//     <Map><key>north</key><tags><Tag><x>3</x></Tag></tags></Map>
// A field is a child element, and a list an element that holds its items, each named after its class. A
// record with `XmlForm{.attributes = true}` has attributes instead, and its lists repeat their items directly
// inside it:
//     <patches v="3"><patch name="a"/><patch name="b"/></patches>
// A missing text is left out, and what a document leaves out keeps its default.
#pragma once

#include <string>
#include <string_view>

#include "base/fields.h"
#include "base/shared.h"

namespace Vellmoor {

enum class XmlLayout {
    Compact,
    File  // with its declaration, and two blanks for each level
};

std::string WriteXml(const Fields& fields, const void* record, XmlLayout layout = XmlLayout::Compact);
// Raises a FormatError, with the record half filled, where the text is no such record.
void ReadXml(std::string_view xml, const Fields& fields, void* record);

template <class T>
std::string WriteXml(const T& record, XmlLayout layout = XmlLayout::Compact) {
    return WriteXml(FieldsOf<T>(), &record, layout);
}
template <class T>
Shared<T> ReadXml(std::string_view xml) {
    auto record = MakeShared<T>();
    ReadXml(xml, FieldsOf<T>(), record.Get());
    return record;
}

// Where the text is no such record, `report` hears why, and the result is empty.
template <class T>
Shared<T> ReadXmlOrReport(std::string_view xml,
                          void (*report)(std::string_view xml, const std::exception& error)) {
    try {
        return ReadXml<T>(xml);
    } catch (const std::exception& error) {
        report(xml, error);
        return {};
    }
}

}  // namespace Vellmoor
