// What heroes do when they act of their own accord. Lines of behaviour events call for it, and the sponsor of
// the behaviour under way is meant where nobody is named.
#pragma once

#include <string>

#include "base/shared.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

// How much a gift counts: by its worth, by taste, and by how far both already are.
struct GiftValues {
    float baijin, hobby, balance;
};
// Gives how much closer they have come. The mode chooses from what the giver has: "Useless", "MyFavorite" or
// "TargetFavorite".
int32_t BehaviorGift(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver, std::string_view mode,
                     const GiftValues& values);
int32_t BehaviorGift(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver,
                     const Shared<ArticleInstanceSP>& article, const GiftValues& values);

void BehaviorPurchase(std::string_view setKey, float priceValue);
void BehaviorSell(std::string_view mode, float priceValue);
void BehaviorTheft(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver);
void BehaviorBuildingDemolisher(int32_t number);
void BehaviorRandomTrait(std::string_view setKey);
void BehaviorRandomArticle(std::string_view setKey);
// For the sect's warehouse. What came of it, by name.
OrderedMap<int32_t> BehaviorWorkGainMaterials(std::string_view setsKey, float gainNumber);

}  // namespace Vellmoor
