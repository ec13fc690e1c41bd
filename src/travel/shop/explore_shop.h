// What the points of a journey buy: a few cards, drawn by their weights.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "travel/tables/travel_explore_shop_table.h"

namespace Vellmoor {

class ExploreShop {
  public:
    using Card = TravelExploreShopItems;
    static constexpr size_t MAX_DRAW_CARD_COUNT = 4, MAX_ENABLE_RANGE_DRAW_CARD_COUNT = 3;

    // All cards of those tables, with what they weigh for whoever travels now.
    void InitTravelShopItems(const std::vector<std::string>& itemSet);
    // First those that lie within his points, then any. A card may come once in each of the two.
    std::vector<Card> GetDrawCard(int32_t travelPoints) const;

    // Some are drawn no more, once they were bought.
    void MarkBought(const Card& card);
    void Clear() { weights_.clear(), drawOnceItemList_.clear(); }

  private:
    struct Weighted {
        Card card;
        int32_t weight;
    };
    static void Draw(std::vector<Weighted> from, size_t count, std::vector<Card>& drawn);
    int32_t WeightOf(const Card& card) const;

    std::vector<Weighted> weights_;
    std::set<std::string> drawOnceItemList_;  // for as long as the game runs
};

}  // namespace Vellmoor
