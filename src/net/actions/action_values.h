// What a request carries and what its answer holds: values under names, in the order in which they were set.
//     ActionParam param{{"roleIndex", 1}, {"name", "李"}};
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/value.h"

namespace Vellmoor {

class ActionValues {
  public:
    using Pair = std::pair<std::string, Value>;

    ActionValues() = default;
    ActionValues(std::initializer_list<Pair> pairs);

    // Replaces a value of the same name. Capital and small letters are the same in names.
    void Set(std::string_view name, Value value);
    bool Contains(std::string_view name) const { return Find(name) != nullptr; }
    // What is absent reads as a missing text or an empty object; asked for as a number it is a CastError.
    template <class T>
    T Get(std::string_view name) const {
        const Value* value = Find(name);
        return value == nullptr ? Value().As<T>() : value->As<T>();
    }

    auto begin() const { return pairs_.begin(); }
    auto end() const { return pairs_.end(); }

  private:
    const Value* Find(std::string_view name) const;

    std::vector<Pair> pairs_;
};

using ActionParam = ActionValues;
using ActionResult = ActionValues;

}  // namespace Vellmoor
