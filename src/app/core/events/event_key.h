// What an event is known by: a member of any enumeration, or a text. Members of two enumerations are never
// the same event, whatever their numbers.
#pragma once

#include <compare>
#include <string>
#include <typeindex>

#include "base/enum_names.h"

namespace Vellmoor {

class EventKey {
  public:
    template <class Enumeration>
        requires std::is_enum_v<Enumeration>
    EventKey(Enumeration member) : kind_(typeid(Enumeration)), number_(static_cast<int64_t>(member)) {
        if constexpr (NamedEnum<Enumeration>) names_ = &NamesOf(member);
    }
    EventKey(std::string text) : kind_(typeid(std::string)), text_(std::move(text)) {}
    EventKey(const char* text) : EventKey(std::string(text)) {}

    bool IsText() const { return kind_ == typeid(std::string); }
    std::string ToText() const {
        if (IsText()) return text_;
        return names_ != nullptr ? names_->NameOf(static_cast<int32_t>(number_)) : std::to_string(number_);
    }
    auto operator<=>(const EventKey&) const = default;

  private:
    std::type_index kind_;
    int64_t number_ = 0;
    std::string text_;
    const EnumNames* names_ = nullptr;
};

}  // namespace Vellmoor
