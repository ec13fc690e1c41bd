// An enumeration and the names of its members from one declaration, both ways:
//     NAMED_ENUM(ApplicationMode, Developing, QA, Release);
//     NameOf(ApplicationMode::QA) == "QA"; EnumFrom<ApplicationMode>("QA") == ApplicationMode::QA
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/errors.h"

namespace Vellmoor {

class EnumNames {
  public:
    struct Member {
        int32_t number;
        std::string name;
    };

    // Takes the text between the braces of the declaration: "None, Local = 4, Story".
    EnumNames(std::string_view enumeration, std::string_view declaration);

    const std::string& Enumeration() const { return enumeration_; }
    const std::vector<Member>& Members() const { return members_; }
    std::optional<int32_t> NumberOf(std::string_view name) const;
    // A number without a name is shown as the number.
    std::string NameOf(int32_t number) const;

  private:
    std::string enumeration_;
    std::vector<Member> members_;
};

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E e) {
    { NamesOf(e) } -> std::same_as<const EnumNames&>;
};

template <NamedEnum E>
std::string NameOf(E value) {
    return NamesOf(value).NameOf(static_cast<int32_t>(value));
}

template <NamedEnum E>
std::optional<E> EnumFrom(std::string_view name) {
    auto number = NamesOf(E{}).NumberOf(name);
    return number ? std::optional(static_cast<E>(*number)) : std::nullopt;
}

}  // namespace Vellmoor

#define NAMED_ENUM(Name, ...)                                          \
    enum class Name : int32_t { __VA_ARGS__ };                         \
    inline const ::Vellmoor::EnumNames& NamesOf(Name) {                \
        static const ::Vellmoor::EnumNames names(#Name, #__VA_ARGS__); \
        return names;                                                  \
    }                                                                  \
    static_assert(true)
