// One argument of an event, a window or a script: nothing, a truth value, a number, a text, or any object.
// As<T>() gives it back as what the receiver expects and raises a CastError when it is something else.
#pragma once

#include <any>
#include <cstdint>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <variant>
#include <vector>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/text.h"

namespace Vellmoor {

class Value {
  public:
    Value() = default;
    Value(std::nullptr_t) {}
    Value(bool truth) : content_(truth) {}
    template <class Number>
        requires std::integral<Number> || std::is_enum_v<Number>
    Value(Number number) : content_(static_cast<int64_t>(number)) {}
    template <std::floating_point Number>
    Value(Number number) : content_(static_cast<double>(number)), isFloat_(sizeof(Number) == sizeof(float)) {}
    Value(const char* text) : content_(std::string(text)) {}
    Value(std::string_view text) : content_(std::string(text)) {}
    Value(std::string text) : content_(std::move(text)) {}
    Value(const Text& text) {
        if (!text.IsMissing()) content_ = std::string(text);
    }
    // What only holds a value, such as an attribute of a saved record, passes it on.
    template <class Holder>
        requires requires { typename Holder::HeldValue; }
    Value(const Holder& holder) : Value(holder.Get()) {}
    template <class Object>
        requires(!std::is_arithmetic_v<std::decay_t<Object>> && !std::is_enum_v<std::decay_t<Object>> &&
                 !std::is_convertible_v<Object, std::string_view> &&
                 !std::same_as<std::decay_t<Object>, Value> &&
                 !requires { typename std::decay_t<Object>::HeldValue; })
    Value(Object&& object) : content_(std::any(std::forward<Object>(object))) {}

    bool IsMissing() const { return std::holds_alternative<std::monostate>(content_); }
    bool IsBool() const { return std::holds_alternative<bool>(content_); }
    bool IsInteger() const { return std::holds_alternative<int64_t>(content_); }
    bool IsReal() const { return std::holds_alternative<double>(content_); }
    bool IsNumber() const { return IsInteger() || IsReal(); }
    bool IsText() const { return std::holds_alternative<std::string>(content_); }
    // True for a 32-bit float, which is shown with fewer digits than a 64-bit one.
    bool IsFloat() const { return IsReal() && isFloat_; }

    template <class T>
    bool Is() const {
        auto* object = std::get_if<std::any>(&content_);
        return object != nullptr && object->type() == typeid(T);
    }

    template <class T>
    T As() const {
        if constexpr (std::same_as<T, bool>) {
            return Bool();
        } else if constexpr (std::is_enum_v<T>) {
            return static_cast<T>(As<std::underlying_type_t<T>>());
        } else if constexpr (std::integral<T>) {
            return Narrowed<T>(Integer());
        } else if constexpr (std::floating_point<T>) {
            return static_cast<T>(Real());
        } else if constexpr (std::same_as<T, std::string> || std::same_as<T, Text>) {
            return TextOrMissing<T>();
        } else {
            return Object<T>();
        }
    }

    // The text form that logs and formatted texts show.
    std::string ToText() const;

  private:
    bool Bool() const;
    int64_t Integer() const;
    double Real() const;
    [[noreturn]] void Refuse(const char* wanted) const;

    template <class T>
    T TextOrMissing() const {
        if (auto* text = std::get_if<std::string>(&content_)) return T(*text);
        if (IsMissing()) return T();
        Refuse("text");
    }

    template <class T>
    T Object() const {
        if (IsMissing() && std::is_default_constructible_v<T>) return T();
        auto* object = std::get_if<std::any>(&content_);
        auto* found = object == nullptr ? nullptr : std::any_cast<T>(object);
        if (found == nullptr) Refuse(typeid(T).name());
        return *found;
    }

    std::variant<std::monostate, bool, int64_t, double, std::string, std::any> content_;
    bool isFloat_ = false;
};

// Arguments in their order. One that was not given raises an IndexError.
class Values : public std::vector<Value> {
  public:
    using std::vector<Value>::vector;

    const Value& operator[](size_t index) const {
        if (index < size()) return data()[index];
        throw IndexError("argument " + std::to_string(index) + " of " + std::to_string(size()) +
                         " is missing");
    }
    Value& operator[](size_t index) { return const_cast<Value&>(std::as_const(*this)[index]); }
};

}  // namespace Vellmoor
