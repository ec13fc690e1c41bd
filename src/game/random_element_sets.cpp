/*
 * Builds pools of weighted elements from text and picks from them. An element lies in elements_ by
 * its key and also in one of two lists, random_ or precedence_, and these must change together. A
 * draw lays the weights end to end as a range of whole numbers, picks one number and finds its
 * owner. The Popup methods pick in the same way and then remove what they picked.
 */
#include "game/random_element_sets.h"

#include <map>
#include <ranges>

#include "base/format.h"
#include "base/numbers.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"

namespace Vellmoor {

namespace {

// "酒馆^3" weighs 3 and "茶楼" weighs 1. A weight that is no number is logged and counts as 1, so the
// line still enters the pool.
int32_t WeightOf(const std::vector<std::string>& pieces, std::string_view line, std::string_view pool) {
    if (pieces.size() < 2) return 1;
    if (auto weight = ParseInt(pieces[1])) return *weight;
    GameDebug::LogError(Format("随机权重集合，权重参数错误：{0}@{1}", {pool, line}));
    return 1;
}

}  // namespace

void RandomElement::ChangeWeight(int32_t number, bool isSet) {
    auto& own = rollType == RandomElemtRollType::Random ? weight : Precedencenumber;
    // The sum is made in 64 bits and then clamped, so it can't overflow. A drawn element of weight
    // 3 that is changed by -5 would come to -2 and ends at 1.
    auto changed = isSet ? number : int64_t{own} + number;
    auto least = rollType == RandomElemtRollType::Random ? int64_t{1} : INT32_MIN;
    own = static_cast<int32_t>(std::clamp<int64_t>(changed, least, INT32_MAX));
}

RandomElementSets RandomElementSets::CreateRandomElementSetsForStr(std::string_view text, std::string key) {
    RandomElementSets pool(std::move(key));
    if (text.empty()) return pool;
    for (auto& line : Split(text, "\n")) {
        auto pieces = Split(line, "^");
        // Must come before AddElment, which takes the line's text away by move.
        auto weight = WeightOf(pieces, line, pool.setKey_);
        pool.AddElment(std::move(line), pieces[0], weight);
    }
    return pool;
}

RandomElementSets RandomElementSets::CreateRandomElementSetsForElementSets(std::string_view setsKey) {
    return CreateRandomElementSetsForStr(ElementSets::GetElementSetsStrValue(setsKey), "default");
}

void RandomElementSets::AddElment(std::string initStr, const std::string& key, int32_t weight) {
    if (auto there = GetElement(key)) {
        if (weight == 0) throw IndexError("集合元素重复：" + initStr);
        // "酒馆^3" followed by "酒馆^2" leaves one element of weight 5. It keeps its first initStr,
        // its rollType and its place in the list.
        return there->ChangeWeight(weight, false);
    }
    auto element = MakeShared<RandomElement>(RandomElement{key, std::move(initStr)});
    element->weight = weight;
    elements_[key] = element;
    if (weight < 0) {
        element->rollType = RandomElemtRollType::Precedence;
        // A weight of -5 becomes precedence 5. INT32_MIN has no positive counterpart in 32 bits,
        // so it gets the largest number there is.
        element->Precedencenumber = weight == INT32_MIN ? INT32_MAX : -weight;
        precedence_.push_back(element);
        return;
    }
    random_.push_back(element);
}

void RandomElementSets::RemoveElement(const std::string& key) {
    auto isIt = [&](const Element& element) { return element->key == key; };
    std::erase_if(random_, isIt);
    std::erase_if(precedence_, isIt);
    elements_.erase(key);
}

void RandomElementSets::RemoveIf(const std::function<bool(const std::string& key)>& isUnwanted) {
    // The map goes first, because the two lists are then swept by what it no longer holds. This
    // also asks isUnwanted just once for a key.
    std::erase_if(elements_, [&](const auto& entry) { return isUnwanted(entry.first); });
    auto isGone = [&](const Element& element) { return !HasElement(element->key); };
    std::erase_if(random_, isGone);
    std::erase_if(precedence_, isGone);
}

void RandomElementSets::Clear() {
    random_.clear();
    precedence_.clear();
    elements_.clear();
}

RandomElementSets::Element RandomElementSets::GetElement(const std::string& key) const {
    auto found = elements_.find(key);
    return found == elements_.end() ? Element() : found->second;
}

RandomElementSets::Element RandomElementSets::GetPrecedenceElement() const {
    Element first;
    for (const auto& element : precedence_) {
        // The comparison is strict, so among equals the one added first wins, and an element whose
        // number is 0 or less is passed over.
        if (element->Precedencenumber > (first ? first->Precedencenumber : 0)) first = element;
    }
    return first;
}

RandomElementSets::Element RandomElementSets::GetRandomElement(
    const std::set<std::string>& markedKeys) const {
    // The first pass merely counts. Weights 3, 1 and 2 give 6 numbers: 0-2, 3 and 4-5. If 3 is
    // drawn, the second pass stops at the second element. Both passes need the same markedKeys, or
    // the number could fall outside the ranges.
    auto count = ShareOutNumbers(markedKeys, [](const Element&, int32_t, int32_t) { return false; });
    if (count == 0) {
        GameDebug::Log("GetRandomElementNull:空集合");
        return {};
    }
    Element drawn;
    auto number = SharedRandom().Integer(0, count - 1);
    ShareOutNumbers(markedKeys, [&](const Element& element, int32_t, int32_t last) {
        if (number <= last) drawn = element;
        return number <= last;
    });
    return drawn;
}

// Groups the drawable elements by their last day and marks those of every day but the earliest, so
// that the weights decide among the rest. With days 0, 0 and 4, the third is marked and the first
// two are drawn from.
RandomElementSets::Element RandomElementSets::GetLongestAgo(
    const std::function<int(const std::string& key)>& lastDay) const {
    std::map<int, std::set<std::string>> byDay;
    for (const auto& element : random_) {
        if (element->weight > 0) byDay[lastDay(element->key)].insert(element->key);
    }
    // Returns before GetRandomElement would log an empty pool.
    if (byDay.empty()) return {};
    std::set<std::string> later;
    for (auto& [day, keys] : byDay | std::views::drop(1)) later.merge(keys);
    return GetRandomElement(later);
}

RandomElementSets::Element RandomElementSets::PopupPrecedenceElement() {
    return Popup(GetPrecedenceElement());
}

RandomElementSets::Element RandomElementSets::PopupRandomElemnt() {
    return Popup(GetRandomElement());
}

RandomElementSets::Element RandomElementSets::PopupElement() {
    if (auto first = PopupPrecedenceElement()) return first;
    // Whoever tries one after the other often comes to the end. That is no news for the log.
    bool isUsedUp = std::ranges::none_of(random_, [](const Element& element) { return element->weight > 0; });
    return isUsedUp ? Element{} : PopupRandomElemnt();
}

std::string RandomElementSets::ToString() const {
    std::string elements;
    auto count = ShareOutNumbers({}, [&](const Element& element, int32_t first, int32_t last) {
        elements +=
            Format("元素Key:{0}  权重:{1}  占用区间{2}-{3}\n", {element->key, element->weight, first, last});
        return false;
    });
    const std::string rule = std::string(41, '-') + '\n';
    // Weights 3 and 2 show the range 0 - 4. With nothing to draw, both ends are -1.
    return rule +
           Format("集合KEY:{0},总元素：{1}，随机区间：{2} - {3}\n",
                  {setKey_, GetElementCount(), count == 0 ? -1 : 0, count - 1}) +
           rule + elements + rule;
}

template <class Visit>
int32_t RandomElementSets::ShareOutNumbers(const std::set<std::string>& markedKeys, Visit&& visit) const {
    int64_t next = 0;
    for (const auto& element : random_) {
        if (element->weight <= 0 || markedKeys.contains(element->key)) continue;
        auto end = next + element->weight;
        // An element that would carry the range past INT32_MAX is logged and left out. As next
        // stays where it was, a lighter one behind it can still fit.
        if (end > INT32_MAX) {
            GameDebug::LogError("集合存在权重越界的无效元素：" + element->initStr);
            continue;
        }
        // Stopping here leaves the visited element out of the returned count, so the count is
        // complete only for a visit that returns false throughout.
        if (visit(element, static_cast<int32_t>(next), static_cast<int32_t>(end - 1))) break;
        next = end;
    }
    return static_cast<int32_t>(next);
}

RandomElementSets::Element RandomElementSets::Popup(const Element& element) {
    // The key is passed by reference out of the element itself. The caller's Shared keeps both
    // alive while the pool lets go of them.
    if (element) RemoveElement(element->key);
    return element;
}

}  // namespace Vellmoor
