/*
 * Keeps the horses in use and the horse power they bring. Horses are warehouse articles with the
 * tag "Horse", and a flag on each says whether it is in use. Maximum power, recovery and weight
 * are summed afresh from the flagged horses at each call, the first two with what buildings add.
 * Current power is a stored number instead, which EquipHorse and UnEquipHorse shift and RestHorses
 * refills.
 */
#include "articles/stable.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/effects/global_triggers.h"
#include "script/effects/trigger_sums.h"

namespace Vellmoor {

namespace {

constexpr char power[] = "马力";

bool IsHorse(ArticleInstanceSP& article) {
    return ArticleFacts::HasTag(article, "Horse");
}

int ValueOf(ArticleInstanceSP& horse, std::string_view attribute) {
    return ArticleEffects::TriggerMachine(horse).GetTriggersSumInt("TRGT1articleAttrAdd", 0, attribute, 1);
}

int OfHorsesInUse(std::string_view attribute) {
    int sum = 0;
    for (const auto& horse : GetEquipedHorseList()) sum += ValueOf(*horse, attribute);
    return sum;
}

int OfBuildings(std::string_view attribute) {
    return Get_TRGT1BuildAttrAdd_Number(AllTriggers().AllLocationBuildTriggerMachine(), attribute);
}

// Both directions go through here, so that the flags and the stored power change together. An
// article that is no horse is logged with its id and left alone.
void Use(ArticleInstanceSP& horse, bool isUsed, std::string_view fault) {
    if (!IsHorse(horse)) return GameDebug::LogError(std::string(fault) + std::to_string(horse.Id()));
    // Without this, equipping the same horse twice would add its power twice.
    if (horse.Equiped() == isUsed) return;
    horse.SetEquiped(isUsed);
    // A horse put to use is locked until RestHorses sets this flag again.
    horse.SetCanUnEquip(!isUsed);
    // A horse with 马力 30 takes the stored power from 50 to 80 at once, without waiting for a rest.
    GameRuntimeData::Instance()->CurrentHorsePower += isUsed ? ValueOf(horse, power) : -ValueOf(horse, power);
}

}  // namespace

int GetHorseValue(ArticleInstanceSP& horse, std::string_view attribute) {
    return ValueOf(horse, attribute);
}

int GetHorseLimit() {
    return OfBuildings("马匹上限");
}

void RestHorses() {
    auto data = GameRuntimeData::Instance();
    int most = GetEquipedHorseMaxPower(), rest = GetEquipedHorseMaxRecoverPower();
    // With a maximum of 100 and a recovery of 30, power 60 becomes 90 and 80 stops at 100. Power
    // already above the maximum, as after a building's bonus is gone, is brought down to it.
    if (data->CurrentHorsePower + rest > most) {
        data->CurrentHorsePower = most;
        GameDebug::Log("马力值已恢复满");
    } else {
        data->CurrentHorsePower += rest;
        GameDebug::Log("马力值恢复了：" + std::to_string(rest));
    }
    for (const auto& horse : GetEquipedHorseList()) horse->SetCanUnEquip(true);
}

std::vector<Shared<ArticleInstanceSP>> GetHorseList() {
    std::vector<Shared<ArticleInstanceSP>> horses;
    std::ranges::copy_if(System<ArticleSystem>().GetWareHouseArticleList(), std::back_inserter(horses),
                         [](const auto& article) { return IsHorse(*article); });
    return horses;
}

std::vector<Shared<ArticleInstanceSP>> GetEquipedHorseList() {
    auto horses = GetHorseList();
    // The flag read here is Equiped, not the record's IsEquiped, which is a separate value.
    std::erase_if(horses, [](const auto& horse) { return !HasEquipedHorse(*horse); });
    return horses;
}

bool HasEquipedHorse(ArticleInstanceSP& horse) {
    return IsHorse(horse) && horse.Equiped();
}

void EquipHorse(ArticleInstanceSP& horse) {
    Use(horse, true, "尝试装备非马匹物品");
}

void UnEquipHorse(ArticleInstanceSP& horse) {
    Use(horse, false, "尝试卸下装备非马匹物品");
}

int GetEquipedHorseMaxPower() {
    return OfHorsesInUse(power) + OfBuildings("马力上限");
}

int GetEquipedHorseMaxRecoverPower() {
    return OfHorsesInUse("马力恢复速度") + OfBuildings("马力恢复速度");
}

int GetEquipedHorseMaxWeight() {
    return OfHorsesInUse("负重");
}

}  // namespace Vellmoor
