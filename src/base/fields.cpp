/*
 * Fills the field tables that FieldsOf hands out and makes class names readable. While FieldsOf
 * constructs a sample object, the field initializers call Declare, which turns a field's address
 * into an offset and adds it to the table. A thread-local pointer says which table that is;
 * outside such a construction it is null and fields only take their defaults.
 */
#include "base/fields.h"

#include <cxxabi.h>

#include <cstdlib>

namespace Vellmoor {

constinit thread_local detail::Declaration* detail::declaration = nullptr;

void detail::Declare(const char* key, const void* place, const FieldType& type, const char* form) {
    auto offset = static_cast<const std::byte*>(place) - static_cast<const std::byte*>(declaration->object);
    // An object that a constructor makes elsewhere while the table is being built is none of the record's
    // parts.
    if (offset < 0 || static_cast<size_t>(offset) >= declaration->size) return;
    declaration->fields.Add({key, type, static_cast<size_t>(offset), form});
}

void Fields::Add(Field field) {
    // A field of a derived class clashes with one of its base too, since both enter one table.
    if (Find(field.key) != nullptr) throw Error(owner_ + " declares the field " + field.key + " twice");
    fields_.push_back(std::move(field));
}

const Field* Fields::Find(std::string_view key) const {
    for (const auto& field : fields_) {
        if (field.key == key) return &field;
    }
    return nullptr;
}

static std::string ReadableName(const std::type_info& type) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> readable(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), &std::free);
    return status == 0 ? readable.get() : type.name();
}

std::string PlainClassName(const std::type_info& type) {
    auto name = ReadableName(type);
    // In a template's name the last colon may belong to an argument, so
    // "std::vector<Vellmoor::Weapon>" stays whole instead of becoming "Weapon>".
    auto colon = name.find('<') == std::string::npos ? name.rfind(':') : std::string::npos;
    return colon == std::string::npos ? name : name.substr(colon + 1);
}

std::string FullClassName(const std::type_info& type) {
    auto name = ReadableName(type);
    for (auto at = name.find("::"); at != std::string::npos; at = name.find("::", at))
        name.replace(at, 2, ".");
    return name;
}

}  // namespace Vellmoor
