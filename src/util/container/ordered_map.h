// Values by text keys that keep the order in which they were added, as tables of content and lists in files
// do.
#pragma once

#include <deque>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

#include "base/errors.h"

namespace Vellmoor {

template <class Value>
class OrderedMap {
  public:
    using Entry = std::pair<const std::string, Value>;

    OrderedMap() = default;
    OrderedMap(OrderedMap&&) noexcept = default;
    OrderedMap& operator=(OrderedMap&&) noexcept = default;

    // A key that is already there raises an IndexError.
    Value& Add(std::string key, Value value) {
        auto& entry = entries_.emplace_back(std::move(key), std::move(value));
        if (!index_.emplace(entry.first, &entry).second) {
            IndexError error("doubled key: " + entry.first);
            entries_.pop_back();
            throw error;
        }
        return entry.second;
    }
    // Null when there is none.
    Value* Find(std::string_view key) { return const_cast<Value*>(std::as_const(*this).Find(key)); }
    const Value* Find(std::string_view key) const {
        auto found = index_.find(key);
        return found == index_.end() ? nullptr : &found->second->second;
    }

    size_t Count() const { return entries_.size(); }
    auto begin() { return entries_.begin(); }
    auto end() { return entries_.end(); }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

  private:
    std::deque<Entry> entries_;  // stay in place when others are added, and the index looks into them
    std::unordered_map<std::string_view, Entry*> index_;
};

}  // namespace Vellmoor
