#include "life/behavior_operations.h"

#include "articles/records/article_instance_sp.h"
#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

int32_t BehaviorGift(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver, std::string_view mode,
                     const GiftValues& /*values*/) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorGift", {sender->Key, receiver->Key, mode});
    return 0;
}

int32_t BehaviorGift(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver,
                     const Shared<ArticleInstanceSP>& article, const GiftValues& /*values*/) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorGift", {sender->Key, receiver->Key, article->SourceKey()});
    return 0;
}

void BehaviorPurchase(std::string_view setKey, float priceValue) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorPurchase", {setKey, priceValue});
}

void BehaviorSell(std::string_view mode, float priceValue) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorSell", {mode, priceValue});
}

void BehaviorTheft(const Shared<RoleSP>& sender, const Shared<RoleSP>& receiver) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorTheft", {sender->Key, receiver->Key});
}

void BehaviorBuildingDemolisher(int32_t number) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorBuildingDemolisher", {number});
}

void BehaviorRandomTrait(std::string_view setKey) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorRandomTrait", {setKey});
}

void BehaviorRandomArticle(std::string_view setKey) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorRandomArticle", {setKey});
}

std::map<std::string, int32_t> BehaviorWorkGainMaterials(std::string_view articleKey, float gainNumber) {
    NotBuilt("XiaKeBehaviorSystem.BehaviorWorkGainMaterials", {articleKey, gainNumber});
    return {};
}

}  // namespace Vellmoor
