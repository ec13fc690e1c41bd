// A record names its fields once, each in one line that gives type, name and default:
//     struct Weapon {
//         FIELD(Text, name);
//         FIELD(int32_t, sharpness, 10);
//         FIELD_AS("Users", std::vector<Text>, owners);
//     };
// FieldsOf<Weapon>() is then a plain table of key, type and place. Saves, table rows, XML, JSON, settings and
// layouts all walk that table with ordinary functions; nothing is instantiated for each format.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"
#include "base/text.h"

namespace Vellmoor {

class Fields;
struct FieldType;

enum class FieldKind : uint8_t {
    Bool,
    Int32,
    Int64,
    Float,
    Double,
    Text,
    Enum,
    Word,    // a small value with a text form of its own: a colour, a vector, a date
    Record,  // a struct with fields, held inside or through Shared
    List,
    Link,  // a reference to something that lives elsewhere and is found by its name
};

// A Word's class has `std::string ToText() const` and `static bool Read(std::string_view, T&)`.
struct WordAccess {
    std::string (*print)(const void* place);
    bool (*read)(std::string_view text, void* place);
    void (*copy)(const void* from, void* to);  // exactly, where the text form rounds
};

struct ListAccess {
    const FieldType& (*item)();
    size_t (*count)(const void* list);
    void* (*at)(void* list, size_t index);
    void* (*append)(void* list);
    void (*removeLast)(void* list);
    void (*clear)(void* list);
};

struct RecordAccess {
    const Fields& (*fields)();
    void* (*find)(void* place);  // the record, or null where a Shared one is empty
    void* (*make)(void* place);  // the record, created where it was empty
};

struct FieldType {
    FieldKind kind;
    const std::type_info& type;
    const EnumNames* names = nullptr;
    const WordAccess* word = nullptr;
    const ListAccess* list = nullptr;
    const RecordAccess* record = nullptr;
    const void* link = nullptr;   // what the owner of the linked classes needs to set the reference
    const void* extra = nullptr;  // what a higher floor needs for this type, such as a save's marks
};

struct Field {
    std::string key;
    const FieldType& type;
    size_t place;  // bytes from the start of the record
    // How its text is put together, and which tables' keys stand in it: "{RoleTrait}#{int}\n...". Empty where
    // any text will do. content/cell_form.h reads it.
    std::string form;

    void* In(void* record) const { return static_cast<std::byte*>(record) + place; }
    const void* In(const void* record) const { return static_cast<const std::byte*>(record) + place; }
};

// How a record stands in XML when it wants more than one child element for each field. It says so in a member
// `static constexpr XmlForm xmlForm{...}`, which the classes derived from it share.
struct XmlForm {
    // Plain fields are attributes, and lists repeat their items with nothing around them.
    bool attributes = false;
    const char* root = "";  // the outermost element's name; empty is the name of the class
};

// The fields of one class, base classes first, in the order of their declaration.
class Fields {
  public:
    explicit Fields(std::string owner, XmlForm xmlForm = {}) : owner_(std::move(owner)), xmlForm_(xmlForm) {}

    const std::string& Owner() const { return owner_; }
    const XmlForm& GetXmlForm() const { return xmlForm_; }
    auto begin() const { return fields_.begin(); }
    auto end() const { return fields_.end(); }
    size_t Count() const { return fields_.size(); }
    const Field* Find(std::string_view key) const;

    // Two fields of one key are a mistake in the declaration and raise an error.
    void Add(Field field);

  private:
    std::string owner_;
    XmlForm xmlForm_;
    std::vector<Field> fields_;
};

template <class T>
const FieldType& FieldTypeOf();
template <class T>
const Fields& FieldsOf();

namespace detail {

// While a class's table is made, one object of it is constructed, and its fields enter themselves here.
struct Declaration {
    Fields& fields;
    const void* object;
    size_t size;
};
extern constinit thread_local Declaration* declaration;

class PausedDeclaration {
  public:
    PausedDeclaration() : paused_(declaration) { declaration = nullptr; }
    ~PausedDeclaration() { declaration = paused_; }
    PausedDeclaration(const PausedDeclaration&) = delete;

  private:
    Declaration* paused_;
};

void Declare(const char* key, const void* place, const FieldType& type, const char* form);

template <class T, class... Default>
[[gnu::noinline]] T DeclareField(const char* key, T& place, const char* form, Default&&... value) {
    if (declaration != nullptr) {
        Declare(key, &place, FieldTypeOf<T>(), form);
        PausedDeclaration inner;  // the fields of a record inside belong to that record's own table
        return T(std::forward<Default>(value)...);
    }
    return T(std::forward<Default>(value)...);
}

template <class T>
inline constexpr bool isList = false;
template <class Item>
inline constexpr bool isList<std::vector<Item>> = true;

template <class T>
struct SharedTarget {
    static constexpr bool exists = false;
};
template <class T>
struct SharedTarget<Shared<T>> {
    static constexpr bool exists = true;
    using Type = T;
};

template <class T>
concept Word = requires(const T value, T& place) {
    { value.ToText() } -> std::convertible_to<std::string>;
    { T::Read(std::string_view(), place) } -> std::same_as<bool>;
};

template <class T>
constexpr WordAccess wordAccess = {
    [](const void* place) -> std::string { return static_cast<const T*>(place)->ToText(); },
    [](std::string_view text, void* place) { return T::Read(text, *static_cast<T*>(place)); },
    [](const void* from, void* to) { *static_cast<T*>(to) = *static_cast<const T*>(from); },
};

template <class T>
constexpr ListAccess listAccess = {
    &FieldTypeOf<typename T::value_type>,
    [](const void* list) { return static_cast<const T*>(list)->size(); },
    [](void* list, size_t index) -> void* { return &static_cast<T*>(list)->at(index); },
    [](void* list) -> void* { return &static_cast<T*>(list)->emplace_back(); },
    [](void* list) { static_cast<T*>(list)->pop_back(); },
    [](void* list) { static_cast<T*>(list)->clear(); },
};

template <class T>
constexpr RecordAccess recordAccess = {
    &FieldsOf<T>,
    [](void* place) { return place; },
    [](void* place) { return place; },
};

template <class T>
constexpr RecordAccess sharedRecordAccess = {
    &FieldsOf<T>,
    [](void* place) -> void* { return static_cast<Shared<T>*>(place)->Get(); },
    [](void* place) -> void* {
        auto& record = *static_cast<Shared<T>*>(place);
        if (!record) record = MakeShared<T>();
        return record.Get();
    },
};

}  // namespace detail

// Describes how a field of C++ type T is read and written. Specialise it for a type with rules of its own.
template <class T>
struct FieldTypeFor {
    static FieldType Make() {
        const auto& type = typeid(T);
        if constexpr (std::same_as<T, bool>)
            return {FieldKind::Bool, type};
        else if constexpr (std::same_as<T, int32_t>)
            return {FieldKind::Int32, type};
        else if constexpr (std::same_as<T, int64_t>)
            return {FieldKind::Int64, type};
        else if constexpr (std::same_as<T, float>)
            return {FieldKind::Float, type};
        else if constexpr (std::same_as<T, double>)
            return {FieldKind::Double, type};
        else if constexpr (std::same_as<T, Text>)
            return {FieldKind::Text, type};
        else if constexpr (NamedEnum<T>)
            return {.kind = FieldKind::Enum, .type = type, .names = &NamesOf(T{})};
        else if constexpr (detail::Word<T>)
            return {.kind = FieldKind::Word, .type = type, .word = &detail::wordAccess<T>};
        else if constexpr (detail::isList<T>)
            return {.kind = FieldKind::List, .type = type, .list = &detail::listAccess<T>};
        else if constexpr (detail::SharedTarget<T>::exists)
            return {.kind = FieldKind::Record,
                    .type = type,
                    .record = &detail::sharedRecordAccess<typename detail::SharedTarget<T>::Type>};
        else
            return {.kind = FieldKind::Record, .type = type, .record = &detail::recordAccess<T>};
    }
};

template <class T>
const FieldType& FieldTypeOf() {
    static const FieldType type = FieldTypeFor<T>::Make();
    return type;
}

std::string PlainClassName(const std::type_info& type);  // "Weapon" for Vellmoor::Weapon
std::string FullClassName(const std::type_info& type);   // "Vellmoor.Weapon", as classes are registered

template <class T>
const Fields& FieldsOf() {
    static const Fields fields = [] {
        XmlForm xmlForm;
        if constexpr (requires { T::xmlForm; }) xmlForm = T::xmlForm;
        Fields made(PlainClassName(typeid(T)), xmlForm);
        alignas(T) std::byte storage[sizeof(T)];
        detail::Declaration own{made, storage, sizeof(T)};
        detail::PausedDeclaration outer;
        detail::declaration = &own;
        std::destroy_at(new (storage) T);
        return made;
    }();
    return fields;
}

}  // namespace Vellmoor

#define FIELD(Type, name, ...) \
    Type name = ::Vellmoor::detail::DeclareField<Type>(#name, name, "" __VA_OPT__(, ) __VA_ARGS__)
#define FIELD_AS(key, Type, name, ...) \
    Type name = ::Vellmoor::detail::DeclareField<Type>(key, name, "" __VA_OPT__(, ) __VA_ARGS__)
// A field whose text has a form of its own.
#define FORM_FIELD(form, Type, name, ...) \
    Type name = ::Vellmoor::detail::DeclareField<Type>(#name, name, form __VA_OPT__(, ) __VA_ARGS__)
// A field that holds the key of a row of another table.
#define KEY_FIELD(Table, Type, name, ...) FORM_FIELD("{" #Table "}", Type, name __VA_OPT__(, ) __VA_ARGS__)
