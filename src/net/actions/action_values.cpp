#include "net/actions/action_values.h"

#include <strings.h>

#include <algorithm>

namespace Vellmoor {

ActionValues::ActionValues(std::initializer_list<Pair> pairs) {
    for (const auto& [name, value] : pairs) Set(name, value);
}

void ActionValues::Set(std::string_view name, Value value) {
    if (const Value* place = Find(name)) {
        const_cast<Value&>(*place) = std::move(value);
    } else {
        pairs_.emplace_back(name, std::move(value));
    }
}

const Value* ActionValues::Find(std::string_view name) const {
    auto found = std::find_if(pairs_.begin(), pairs_.end(), [&](const Pair& pair) {
        return pair.first.size() == name.size() &&
               strncasecmp(pair.first.data(), name.data(), name.size()) == 0;
    });
    return found == pairs_.end() ? nullptr : &found->second;
}

}  // namespace Vellmoor
