/*
 * Passes each call for the card on to NotBuilt, with a dotted name and values from its arguments.
 * Nothing is kept here, so no call depends on an earlier one.
 */
#include "story/cards/current_car.h"

#include "base/not_built.h"

namespace Vellmoor::CurrentCar {

void SetDesc(std::string_view text) {
    NotBuilt("CarDescComponent.SetDesc", {text});
}
void AnimationSetDesc(std::string_view text) {
    NotBuilt("CarDescComponent.AnimationSetDesc", {text});
}
void SetSelect(Side /*side*/, std::string_view key, std::string_view text) {
    // The side isn't passed on, so left and right look the same to NotBuilt.
    NotBuilt("CarSelectComponent.BindSelect", {key, text});
}
void SetAutoSelect() {
    NotBuilt("CarSelectComponent.IsAutoSelect");
}
void ShowNoSelectedRole() {
    NotBuilt("CarSelectRoleComponent.ShowNone");
}
void ConfigBranchSelect(std::string_view text, std::string_view key) {
    NotBuilt("BranchStoryCar.ConfigBranchSelect", {text, key});
}
void AddDemand(const Demand& demand) {
    // Kind and number stay behind; only the two texts go on.
    NotBuilt("CarDemandComponent.AddDemandItem", {demand.text, demand.condition});
}
void AddFeedback(std::string_view text) {
    NotBuilt("CarFeedBackComponent.AddFeedback", {text});
}
void ShopConfig(const Shop& shop) {
    // Only the sizes of the lists go on, neither the articles nor the prices.
    NotBuilt("ShopStoryCar.ShopConfig", {shop.buyList.size(), shop.saleList.size()});
}
void SetTransactionBuyFlag(std::string_view flag) {
    NotBuilt("ShopStoryCar.TransactionBuyFlag", {flag});
}
void ConfigCompetition(const CompetitionInfo& info) {
    NotBuilt("CompetitionReadyStoryCar", {info.title});
}

}  // namespace Vellmoor::CurrentCar
