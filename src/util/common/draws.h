// Every roll of the game's rules. These draws promise more than Random itself: bounds come in any order, an
// empty list gives the empty value, and whole numbers are cut toward zero, which the rules count on where a
// range reaches below it.
#pragma once

#include <iterator>
#include <optional>
#include <vector>

#include "base/random.h"

namespace Vellmoor::Draws {

// While this is set, every draw is the middle of its range.
bool& FakeRandomFlag();

double GetRandom(double a, double b, Random& from = SharedRandom());  // the larger bound excluded
// Both ends included, each as likely as the others, where 0 <= a <= b. In -2 to 2, 0 comes twice as often as
// its neighbours and -2 hardly ever. For b < a the result lies between them.
int GetRandomInt(int a, int b, Random& from = SharedRandom());
bool GetRandomBool(Random& from = SharedRandom());
bool ProbabilityTest(double probability, Random& from = SharedRandom());

template <class List>
typename List::value_type GetRandomElement(const List& list, Random& from = SharedRandom()) {
    if (std::empty(list)) return {};
    return *std::next(std::begin(list), GetRandomInt(0, static_cast<int>(std::size(list)) - 1, from));
}
template <class List>
typename List::value_type GetRandomElementInList(const List& list, Random& from = SharedRandom()) {
    return GetRandomElement(list, from);
}

// `count` elements in the order in which they are drawn, none twice; nothing where the list has fewer.
template <class T>
std::optional<std::vector<T>> GetRandomElementListInList(std::vector<T> list, int count,
                                                         Random& from = SharedRandom()) {
    if (count > static_cast<int>(list.size())) return std::nullopt;
    std::vector<T> drawn;
    while (static_cast<int>(drawn.size()) < count) {
        auto chosen = list.begin() + GetRandomInt(0, static_cast<int>(list.size()) - 1, from);
        drawn.push_back(std::move(*chosen));
        list.erase(chosen);
    }
    return drawn;
}
// The same, but a list that is too short comes back whole and in its own order.
template <class T>
std::vector<T> GenerateRandomListNotRepeat(const std::vector<T>& list, int count) {
    if (count >= static_cast<int>(list.size())) return list;
    return *GetRandomElementListInList(list, count);
}
template <class List>
void Shuffle(List& list) {
    SharedRandom().Shuffle(list);
}

// Between a and b, mostly in the lower half.
double GetImbalancedRandom(double a, double b);
int GetImbalancedRandomInt(int a, int b);
// Different numbers from `minNum` to `maxNum`. More than there are raise an error.
std::vector<int> GetRandomArray(int count, int minNum, int maxNum);

}  // namespace Vellmoor::Draws
