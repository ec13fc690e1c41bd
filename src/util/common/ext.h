// What the standard containers lack: a value that is made when it is first asked for, a comparison as sets, a
// dictionary that refuses a second value for a key.
#pragma once

#include <algorithm>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "base/date_time.h"
#include "base/errors.h"

namespace Vellmoor {

namespace Ext {

// The factory takes the key or nothing. If it fails, nothing is stored.
template <class Dictionary, class Factory>
auto& GetOrAdd(Dictionary& dictionary, const typename Dictionary::key_type& key, Factory factory) {
    auto found = dictionary.find(key);
    if (found != dictionary.end()) return found->second;
    if constexpr (std::invocable<Factory, const typename Dictionary::key_type&>) {
        return dictionary.emplace(key, factory(key)).first->second;
    } else {
        return dictionary.emplace(key, factory()).first->second;
    }
}

// Whether both hold the same elements, however often and in whatever order.
template <class A, class B>
bool SafeSetEquals(const A& a, const B& b) {
    using Elements = std::set<typename A::value_type>;
    return Elements(a.begin(), a.end()) == Elements(b.begin(), b.end());
}

template <class List, class Comparison = std::less<>>
List& SortC(List& list, Comparison comesBefore = {}) {
    std::sort(list.begin(), list.end(), comesBefore);
    return list;
}

int32_t TotalMS(TimeSpan span);
// The time in Beijing, eight hours ahead of the given UTC time; "NULL" for a date that was never set.
std::string ToBJString(DateTime utc, std::string_view pattern);

}  // namespace Ext

namespace CollectionExtensions {

// A key that comes twice is a mistake in the data and raises an error.
template <class Key, class Value>
std::map<Key, Value> SafeToDict(const std::vector<std::pair<Key, Value>>& pairs) {
    std::map<Key, Value> dictionary;
    for (const auto& pair : pairs) {
        if (!dictionary.insert(pair).second) throw IndexError("a key comes twice");
    }
    return dictionary;
}

}  // namespace CollectionExtensions

}  // namespace Vellmoor
