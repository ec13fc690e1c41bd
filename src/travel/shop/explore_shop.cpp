/*
 * Weighs the cards of the shop and draws a few by chance. InitTravelShopItems works the weights
 * out once and keeps them, and GetDrawCard only reads them. A card marked by MarkBought therefore
 * drops out at the next InitTravelShopItems, which clears the weights but not the list of bought
 * ones.
 */
#include "travel/shop/explore_shop.h"

#include <algorithm>

#include "base/field_text.h"
#include "base/lines.h"
#include "base/random.h"
#include "script/conditions.h"
#include "travel/traveller.h"

namespace Vellmoor {

int32_t ExploreShop::WeightOf(const Card& card) const {
    if (drawOnceItemList_.contains(card.PK())) return 0;
    int32_t sum = 0;
    // The lines "5" and "3:condition" weigh 8 together while the condition holds, and 5 otherwise.
    for (const auto& line : Lines(card.weight)) {
        auto colon = line.find(':');
        bool counts = colon == std::string::npos ||
                      JudgeConditionListRow(CreateConditionRow(line.substr(colon + 1), '|'), TravelRole());
        if (counts) sum += FromText<int32_t>(line.substr(0, colon));
    }
    return sum;
}

void ExploreShop::InitTravelShopItems(const std::vector<std::string>& itemSet) {
    weights_.clear();
    for (const auto& key : itemSet) {
        auto shop = TravelExploreShopTable::TravelExploreShopGroup(key);
        if (!shop) continue;
        for (const auto& card : shop->items) {
            auto known =
                std::ranges::find(weights_, card.PK(), [](const auto& each) { return each.card.PK(); });
            // A card found in several sets is kept once, so that it does not get a double chance.
            if (known == weights_.end())
                weights_.push_back({card, WeightOf(card)});
            else
                known->weight = WeightOf(card);
        }
    }
}

// The list is a copy, from which each drawn card is taken out; weights_ stays whole for the next
// time.
void ExploreShop::Draw(std::vector<Weighted> from, size_t count, std::vector<Card>& drawn) {
    for (size_t i = 0; i < count && !from.empty(); ++i) {
        int32_t sum = 0;
        for (const auto& each : from) sum += each.weight;
        int32_t number = SharedRandom().Integer(1, sum);
        // With weights 5, 3 and 2, the number 7 falls to 2 and then to -1, which picks the second.
        // This needs weights above 0, as GetDrawCard ensures; otherwise the sum could be 0.
        auto found =
            std::ranges::find_if(from, [&](const auto& each) { return (number -= each.weight) <= 0; });
        drawn.push_back(found->card);
        from.erase(found);
    }
}

// It is the weight, not the price, that is compared with his points.
std::vector<ExploreShop::Card> ExploreShop::GetDrawCard(int32_t travelPoints) const {
    std::vector<Weighted> all, inRange;
    for (const auto& each : weights_) {
        if (each.weight <= 0) continue;
        all.push_back(each);
        if (each.weight <= travelPoints) inRange.push_back(each);
    }
    // With five cards in range this gives 3 and leaves 1 for the second draw; with two it gives 2
    // and leaves 2.
    size_t first = std::min(MAX_ENABLE_RANGE_DRAW_CARD_COUNT, inRange.size());
    std::vector<Card> drawn;
    Draw(std::move(inRange), first, drawn);
    Draw(std::move(all), MAX_DRAW_CARD_COUNT - first, drawn);
    return drawn;
}

void ExploreShop::MarkBought(const Card& card) {
    if (card.DrawOnce()) drawOnceItemList_.insert(card.PK());
}

}  // namespace Vellmoor
