#include "travel/travel_system.h"

#include <cmath>
#include "articles/stable.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_task_table.h"

namespace Vellmoor {

TravelRunningState TravelSystem::CurrentTravailState() const {
    NotBuilt("TravelSystem.CurrentTravailState");
    return TravelRunningState::None;
}

bool TravelSystem::Configed() const {
    NotBuilt("TravelSystem.Configed");
    return false;
}

bool TravelSystem::DisplyReadUI() const {
    NotBuilt("TravelSystem.DisplyReadUI");
    return false;
}

void TravelSystem::SetCurrentTravailState(TravelRunningState state) {
    NotBuilt("TravelSystem.SetCurrentTravailState", {NameOf(state)});
}

void TravelSystem::ConfigTravail(const Journey& journey) {
    NotBuilt("TravelSystem.ConfigTravail", {journey->PK()});
}

void TravelSystem::CustomTravelConfig(const Journey& journey, int32_t supply, int32_t money, bool enableCd,
                                      bool personal, bool backToMain) {
    NotBuilt("TravelSystem.CustomTravelConfig",
             {journey->PK(), supply, money, enableCd, personal, backToMain});
}

Shared<RoleSP> TravelSystem::TravelRole() const {
    NotBuilt("TravelSystem.TravelRole");
    return nullptr;
}

void TravelSystem::DoTravelInteractionAfterExcute() {
    NotBuilt("TravelSystem.DoTravelInteractionAfterExcute");
}

void TravelSystem::ConfirmTravelWorker(const Shared<RoleSP>& role) {
    NotBuilt("TravelSystem.ConfirmTravelWorker", {role->Key});
}

void TravelSystem::ConfigGlobalTravel(const Row<TravelGlobalConfig>& travel) {
    NotBuilt("TravelSystem.ConfigGlobalTravel", {travel->PK()});
}

void TravelSystem::ChangeToExtraRoad(const Journey& road) {
    NotBuilt("TravelSystem.ChangeToExtraRoad", {road->PK()});
}

void TravelSystem::BackToMainRoad() {
    NotBuilt("TravelSystem.BackToMainRoad");
}

void TravelSystem::TravelPause() {
    NotBuilt("TravelSystem.TravelPause");
}

void TravelSystem::TravelGoOn() {
    NotBuilt("TravelSystem.TravelGoOn");
}

void TravelSystem::SetTravelBadOver(bool isOver, bool doubleCd) {
    NotBuilt("TravelSystem.SetTravelBadOver", {isOver, doubleCd});
}

engine::Vector2 TravelSystem::TravelSpaceCoords() const {
    NotBuilt("TravelSystem.TravelSpaceCoords");
    return {};
}

void TravelSystem::SetTravelSpaceCoords(engine::Vector2 /*place*/) {
    NotBuilt("TravelSystem.SetTravelSpaceCoords");
}

int32_t TravelSystem::CurrentTerrainTID() const {
    NotBuilt("TravelSystem.CurrentTerrainTID");
    return {};
}

void TravelSystem::DisplyTravelDialogue(std::string_view text) {
    NotBuilt("TravelSystem.DisplyTravelDialogue", {text});
}

void TravelSystem::SetElementInteractionState(std::string_view interactionKey, bool active) {
    NotBuilt("TravelSystem.SetElementInteractionState", {interactionKey, active});
}

void TravelSystem::DespawnElementObj(std::string_view elementKey) {
    NotBuilt("TravelSystem.DespawnElementObj", {elementKey});
}

void TravelSystem::DisableInteractionsWithoutElement() {
    NotBuilt("TravelSystem.DisableInteractionsWithoutElement");
}

void TravelSystem::RemoveBarrierStop() {
    NotBuilt("TravelSystem.RemoveBarrierStop");
}

void TravelSystem::SetTerrainForceStop(bool value) {
    NotBuilt("TravelSystem.SetTerrainForceStop", {value});
}

int32_t TravelSystem::CarryMoney() const {
    NotBuilt("TravelSystem.CarryMoney");
    return {};
}

void TravelSystem::ChangeCarryMoney(Sign sign, int32_t liang) {
    NotBuilt("TravelSystem.ChangeCarryMoney", {TextOf(sign), liang});
}

int32_t TravelSystem::SupplyCount() const {
    NotBuilt("TravelSystem.SupplyCount");
    return {};
}

void TravelSystem::ChangeSupply(Sign sign, int32_t count) {
    NotBuilt("TravelSystem.ChangeSupply", {TextOf(sign), count});
}

int32_t TravelSystem::TimeSpend() const {
    NotBuilt("TravelSystem.TimeSpend");
    return {};
}

void TravelSystem::ChangeTimeSpend(int32_t time) {
    NotBuilt("TravelSystem.ChangeTimeSpend", {time});
}

void TravelSystem::AddExploreRate(std::string_view key, int32_t rate) {
    NotBuilt("TravelSystem.AddExploreRate", {key, rate});
}

void TravelSystem::AddTravelPoint(int32_t points) {
    NotBuilt("TravelSystem.AddTravelPoint", {points});
}

void TravelSystem::AddTravelTask(const Row<TravelTaskTable>& task) {
    NotBuilt("TravelSystem.AddTravelTask", {task->PK()});
}

void TravelSystem::CheckTravelTask() {
    NotBuilt("TravelSystem.CheckTravelTask");
}

void TravelSystem::TravelShopConfig(const std::vector<std::string>& /*keys*/) {
    NotBuilt("TravelSystem.TravelShopConfig");
}

float TravelSystem::ComputeSupplyPrice(int supplyCount, int targetDistance, int shengwangLv) {
    float load = static_cast<float>(supplyCount) / static_cast<float>(targetDistance);
    return std::pow(1.5f, load - 1) * std::pow(1.2f, static_cast<float>(shengwangLv - 1));
}

void TravelXunPassLogic(int /*number*/) {
    RestHorses();
    NotBuilt("TravelSystem.RenewUnlockedTravels");
}

}  // namespace Vellmoor
