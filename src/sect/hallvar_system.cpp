#include "sect/hallvar_system.h"

#include "base/not_built.h"
#include "base/numbers.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

std::string HallvarSystem::GetHallvarName() {
    return GameRuntimeData::Instance()->HallvarName();
}

void HallvarSystem::SetHallvarName(std::string_view nameA, std::string_view nameB) {
    auto run = GameRuntimeData::Instance();
    run->SetHallvarNameA(Text(nameA));
    run->SetHallvarNameB(Text(nameB));
}

Money HallvarSystem::GetHallvarMoney() {
    NotBuilt("HallvarSystem.GetHallvarMoney");
    return {};
}

void HallvarSystem::ChangeHallvarMoney(Sign sign, std::string_view money) {
    NotBuilt("HallvarSystem.ChangeHallvarMoney", {TextOf(sign), money});
}

void HallvarSystem::ChangeHallvarMoney(Sign sign, int liang) {
    ChangeHallvarMoney(sign, std::to_string(liang) + ".0");
}

int HallvarSystem::GetShengWangLv() {
    return std::clamp(GameRuntimeData::Instance()->HallvarShengWangLevel(), 1, 10);
}

void HallvarSystem::ChangeShengWang(int shengwang, bool isSet, bool feedbackUI) {
    NotBuilt("HallvarSystem.ChangeShengWang", {shengwang, isSet, feedbackUI});
}

int HallvarSystem::GetAfterRewardShengWang() const {
    return GameRuntimeData::Instance()->AfterRewardShengWang();
}

void HallvarSystem::SetAfterRewardShengWang(int value) {
    GameRuntimeData::Instance()->SetAfterRewardShengWang(value);
}

int HallvarSystem::GetRenCaiPoint() {
    return GameRuntimeData::Instance()->HallvarRenCaiPoint();
}

int HallvarSystem::GetHallvarAttributeForChinese(std::string_view name) {
    NotBuilt("HallvarSystem.GetHallvarAttributeForChinese", {name});
    return 0;
}

bool HallvarSystem::GainHallvarWuXue(std::string_view key) {
    NotBuilt("HallvarSystem.GainHallvarWuXue", {key});
    return false;
}

int HallvarSystem::GetLocationInteracionCount(std::string_view scene) {
    return GameRuntimeData::Instance()->LocationInteractionCount(scene);
}

void HallvarSystem::ChangeLocationInteracionCount(std::string_view scene, Sign sign, int number) {
    NotBuilt("HallvarSystem.ChangeLocationInteracionCount", {scene, TextOf(sign), number});
}

void HallvarSystem::RestoreLocationInteraction(std::string_view scene) {
    NotBuilt("HallvarSystem.RestoreLocationInteraction", {scene});
}

}  // namespace Vellmoor
