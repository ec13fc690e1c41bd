// Puts something into a list whose items fall by a number: behind those that are equal, which came first.
//     InsertInOrder(triggers, std::move(trigger), [](const auto& each) { return each->Priority(); });
#pragma once

#include <algorithm>
#include <functional>

namespace Vellmoor {

template <class List, class Item, class NumberOf>
void InsertInOrder(List& list, Item item, NumberOf numberOf) {
    auto place = std::ranges::upper_bound(list, std::invoke(numberOf, item), std::greater(), numberOf);
    list.insert(place, std::move(item));
}

}  // namespace Vellmoor
