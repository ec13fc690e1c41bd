// The game's one way to pick one of several, some more often than others: behaviours, terrains, stories,
// goods.
//     auto pool = RandomElementSets::CreateRandomElementSetsForStr("酒馆^3\n茶楼\n客栈^2", "去处");
//     if (auto place = pool.PopupElement()) Visit(place->key);
// An element with a negative weight has precedence: it is taken before any is drawn, the heaviest first.
#pragma once

#include <functional>
#include <set>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

NAMED_ENUM(RandomElemtRollType, Random, Precedence);

// Stays usable when it has left its pool, and when that is gone.
struct RandomElement {
    std::string key;
    std::string initStr;  // the line that it was made from
    RandomElemtRollType rollType = RandomElemtRollType::Random;
    int32_t weight = 1;  // at 0 it is never drawn
    int32_t Precedencenumber = 0;

    // Adds to its weight, or sets it; drawn elements keep a weight of at least 1.
    void ChangeWeight(int32_t number, bool isSet);
};

class RandomElementSets {
  public:
    using Element = Shared<RandomElement>;

    explicit RandomElementSets(std::string setKey) : setKey_(std::move(setKey)) {}
    // One element a line: its key, "^" and its weight, which is 1 where it is left out.
    static RandomElementSets CreateRandomElementSetsForStr(std::string_view text, std::string key);
    static RandomElementSets CreateRandomElementSetsForElementSets(std::string_view setsKey);

    // A key that is already there gains the weight; a weight of 0 for it is an error.
    void AddElment(std::string initStr, const std::string& key, int32_t weight);
    void RemoveElement(const std::string& key);
    void RemoveIf(const std::function<bool(const std::string& key)>& isUnwanted);
    void Clear();

    // These are empty when there is none.
    Element GetElement(const std::string& key) const;
    Element GetPrecedenceElement() const;
    Element GetRandomElement(const std::set<std::string>& markedKeys = {}) const;
    // One that never came, else one of those that came longest ago. The last day of what never came is 0.
    Element GetLongestAgo(const std::function<int(const std::string& key)>& lastDay) const;
    // These take the element out.
    Element PopupPrecedenceElement();
    Element PopupRandomElemnt();
    Element PopupElement();  // one with precedence, if there is one left

    bool HasElement(const std::string& key) const { return elements_.contains(key); }
    size_t GetElementCount() const { return elements_.size(); }
    const std::vector<Element>& randomElenmentSets() const { return random_; }
    std::string ToString() const;

  private:
    // Visits each element that can be drawn with the first and the last number that stand for it. A visit
    // that returns true is the last one. Gives how many numbers were shared out.
    template <class Visit>
    int32_t ShareOutNumbers(const std::set<std::string>& markedKeys, Visit&& visit) const;
    Element Popup(const Element& element);

    std::string setKey_;
    std::vector<Element> random_, precedence_;
    std::unordered_map<std::string, Element> elements_;
};

}  // namespace Vellmoor
