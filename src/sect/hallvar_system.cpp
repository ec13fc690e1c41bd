#include "sect/hallvar_system.h"

#include "base/not_built.h"
#include "base/numbers.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

std::string HallvarSystem::GetHallvarName() {
    auto run = GameRuntimeData::Instance();
    return run->HallvarNameA() + run->HallvarNameB();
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

void HallvarSystem::ChangeHallvarMoney(std::string_view fuhao, std::string_view money) {
    NotBuilt("HallvarSystem.ChangeHallvarMoney", {fuhao, money});
}

void HallvarSystem::ChangeHallvarMoney(std::string_view fuhao, int liang) {
    ChangeHallvarMoney(fuhao, std::to_string(liang) + ".0");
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
    auto key = "LocationInteractionCount_" + std::string(scene);
    return GameRuntimeData::Instance()->KeyValues->GetOrInit(key, 0);
}

void HallvarSystem::ChangeLocationInteracionCount(std::string_view scene, std::string_view fuhao,
                                                  int number) {
    NotBuilt("HallvarSystem.ChangeLocationInteracionCount", {scene, fuhao, number});
}

void HallvarSystem::RestoreLocationInteraction(std::string_view scene) {
    NotBuilt("HallvarSystem.RestoreLocationInteraction", {scene});
}

}  // namespace Vellmoor
