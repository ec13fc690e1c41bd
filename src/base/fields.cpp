#include "base/fields.h"

#include <cxxabi.h>

#include <cstdlib>

namespace Vellmoor {

constinit thread_local detail::Declaration* detail::declaration = nullptr;

void detail::Declare(const char* key, const void* place, const FieldType& type, const char* refersTo) {
    auto offset = static_cast<const std::byte*>(place) - static_cast<const std::byte*>(declaration->object);
    // An object that a constructor makes elsewhere while the table is being built is none of the record's parts.
    if (offset < 0 || static_cast<size_t>(offset) >= declaration->size) return;
    declaration->fields.Add({key, type, static_cast<size_t>(offset), refersTo});
}

void Fields::Add(Field field) {
    if (Find(field.key) != nullptr) throw Error(owner_ + " declares the field " + field.key + " twice");
    fields_.push_back(std::move(field));
}

const Field* Fields::Find(std::string_view key) const {
    for (const auto& field : fields_) {
        if (field.key == key) return &field;
    }
    return nullptr;
}

std::string PlainClassName(const std::type_info& type) {
    int status = 0;
    std::unique_ptr<char, decltype(&std::free)> readable(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, &status), &std::free);
    std::string name = status == 0 ? readable.get() : type.name();
    auto colon = name.find('<') == std::string::npos ? name.rfind(':') : std::string::npos;
    return colon == std::string::npos ? name : name.substr(colon + 1);
}

}  // namespace Vellmoor
