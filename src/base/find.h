// The first record of a list that is wanted, or an empty one where there is none:
//     auto shop = FindByKey(faction.TransactionTableList, key);
//     auto art = FindFirst(role.WuXueList, [&](const WuXueSP& art) { return art.WuXueState == state; });
#pragma once

#include <algorithm>
#include <string_view>
#include <type_traits>

namespace Vellmoor {

template <class List, class Fits>
auto FindFirst(const List& list, Fits fits) {
    using Item = std::decay_t<decltype(*list.begin())>;
    auto found = std::ranges::find_if(list, [&](const auto& item) { return fits(*item); });
    return found == list.end() ? Item() : *found;
}

// Records have their key in a field `Key`.
template <class List>
auto FindByKey(const List& list, std::string_view key) {
    return FindFirst(list, [&](const auto& record) { return record.Key.Get() == key; });
}

}  // namespace Vellmoor
