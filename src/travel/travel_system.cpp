/*
 * Holds the one journey under way in now_, and turns calls from windows and scripts into changes
 * of it. An offer or a script first chooses the road, then the journey is paid for and started,
 * and run_ moves it on with each Update. run_ works on the same now_, which is therefore emptied
 * in place. TravelExit ends a journey: its handler here clears it, forgets the traveller and asks
 * for the way home.
 */
#include "travel/travel_system.h"

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/stable.h"
#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"
#include "travel/offers.h"
#include "travel/run/saved_journey.h"
#include "travel/run/setting_out.h"
#include "travel/shop/explore_rate.h"
#include "travel/tables/travel_explore_rate_table.h"
#include "travel/tables/travel_global_config.h"
#include "travel/tables/travel_task_table.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/tasks/travel_tasks.h"
#include "travel/travel_messages.h"
#include "travel/travel_requests.h"
#include "travel/traveller.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

void TravelSystem::OnCreate() {
    Listen(this, &TravelSystem::OnTravelExit);
}

void TravelSystem::Clear() {
    ClearTravail();
    shop_.Clear();
}

void TravelSystem::Update(float elapseSeconds, float /*realElapseSeconds*/) {
    run_.Walk(elapseSeconds);
}

void TravelSystem::ClearTravail() {
    // The run works on now_, so it is stopped before the journey is emptied under it.
    run_.Stop();
    now_ = {};
}

// Nothing of it reaches into the next one.
void TravelSystem::OnTravelExit(const TravelExit&) {
    ClearTravail();
    // The traveller lies in the game's memory and not in now_, so clearing the journey doesn't
    // remove him.
    ForgetTravelRole();
    Ask(LeaveTravel());
}

void TravelSystem::SetCurrentTravailState(TravelRunningState state) {
    if (now_.IsUnderWay()) now_.party.ChangeState(state);
}

// --- Where it leads ---

// The offer stays: its own script calls this.
void TravelSystem::ConfigTravail(const RoadRow& road) {
    // Copied out before ClearTravail wipes them. Without paidExecution, CallOff would no longer
    // know what to give back.
    auto offer = now_.offer;
    int32_t paidExecution = now_.paidExecution;
    ClearTravail();
    now_.offer = offer;
    now_.offerKey = offer ? offer->key : Text();
    now_.paidExecution = paidExecution;
    now_.road = road;
}

// Clears nothing, so offer and payment stay. A negative supply or money means that it isn't fixed:
// -1 leaves the amount as it was, while 0 fixes it at nothing.
void TravelSystem::CustomTravelConfig(const RoadRow& road, int32_t supply, int32_t money, bool enableCd,
                                      bool personal, bool displyReadyUI) {
    now_.road = road;
    now_.isFixSupply = supply >= 0;
    if (now_.isFixSupply) now_.supplyCount = supply;
    now_.isFixMoney = money >= 0;
    if (now_.isFixMoney) now_.carryMoney = money;
    now_.hasCooldown = enableCd;
    now_.isPersonal = personal;
    now_.displyReadUI = displyReadyUI;
}

Shared<RoleSP> TravelSystem::TravelRole() const {
    // Without the qualifier this would call itself without end.
    return Vellmoor::TravelRole();
}

void TravelSystem::ConfirmTravelWorker(const Shared<RoleSP>& role) {
    SetTravelRole(role);
}

// The row must not be empty, as its key is read at once. Offer and payment are set before the
// script runs, because ConfigTravail takes both over from now_.
void TravelSystem::ConfigGlobalTravel(const Row<TravelGlobalConfig>& travel, int32_t paidExecution) {
    ClearTravail();
    now_.offer = travel;
    now_.offerKey = travel->key;
    now_.paidExecution = paidExecution;
    for (const auto& line : Lines(travel->config)) System<GameScriptSystem>().ExcuteGameScript(line);
}

void TravelSystem::CallOff() {
    // Done before the exit is told, since its handler empties now_ and with it what was paid.
    GiveBackStrength(now_);
    Tell(TravelExit());
}

Verdict TravelSystem::PayForJourney(std::vector<TakenArticle>& packed) {
    return Vellmoor::PayForJourney(now_, packed);
}

void TravelSystem::StartTravel() {
    run_.Start();
}

void TravelSystem::TakeUpSavedJourney() {
    ClearTravail();
    if (LoadSavedJourney(now_)) {
        Ask(ShowTravel());
        return run_.StandAtMenu();
    }
    run_.End(false);
}

// A road already chosen goes before a saved journey; with neither, nothing happens.
void TravelSystem::RunTravel() {
    if (now_.party.State() != TravelRunningState::None) return;
    if (Configed()) return StartTravel();
    if (HasSavedJourney()) TakeUpSavedJourney();
}

// --- Under way ---

TravelMoveType TravelSystem::TravelWalkOrRunning() {
    using enum TravelMoveType;
    if (run_.AcceptsInteraction())
        now_.party.ChangeMoveType(now_.party.GetMoveType() == Walk ? Running : Walk);
    return now_.party.GetMoveType();
}

void TravelSystem::SetTravelBadOver(bool isOver, bool doubleCd) {
    // Both marks are set before the state changes, so that whatever reacts to Over finds them.
    // With isOver false the mark is taken back and the state stays.
    now_.badDoubleCD = doubleCd;
    now_.isBadOver = isOver;
    if (isOver) SetCurrentTravailState(TravelRunningState::Over);
}

void TravelSystem::DisplyTravelDialogue(std::string_view text) {
    if (now_.IsUnderWay()) Tell(TravelDialogueText{std::string(text)});
}

// --- The terrain that the party has reached ---

void TravelSystem::SetElementInteractionState(std::string_view interactionKey, bool active) {
    auto cell = now_.CurrentCell();
    if (!cell) return;
    // There is no stop at the first match: all items with this key change together.
    for (auto& item : cell->interationItemList) {
        if (item.key == interactionKey) item.active = active;
    }
}

void TravelSystem::DespawnElementObj(std::string_view elementKey) {
    if (auto cell = now_.CurrentCell()) cell->DespawnElementObj(elementKey);
}

void TravelSystem::DisableInteractionsWithoutElement() {
    if (auto cell = now_.CurrentCell()) cell->DisableInteractionsWithoutElement();
}

void TravelSystem::RemoveBarrierStop() {
    if (auto cell = now_.CurrentCell()) cell->barrierStop = false;
}

void TravelSystem::SetTerrainForceStop(bool value) {
    if (auto cell = now_.CurrentCell()) cell->terrainForceStop = value;
}

// --- What is used and earned ---

int32_t TravelSystem::CarryMoney() const {
    auto traveller = TravelRole();
    // Personal money needs a traveller to hold it; without one, the journey's own purse counts.
    // ChangeCarryMoney chooses by the same test, so that a price is compared with the purse it is
    // taken from.
    return now_.isPersonal && traveller ? XiaKeExtension::GetPersonalMoneyLiang(*traveller) : now_.carryMoney;
}

void TravelSystem::ChangeCarryMoney(Sign sign, int32_t liang) {
    if (!now_.IsConfiged()) return;
    auto traveller = TravelRole();
    if (now_.isPersonal && traveller)
        XiaKeExtension::ChangePersonalMoney(*traveller, sign, liang);
    else
        now_.carryMoney = VellmoorGameUtility::ChangeNumber(now_.carryMoney, sign, liang);
    Tell(TravelResChange());
}

bool TravelSystem::HasExploreRate() const {
    // A journey without an offer explores nothing. The test also keeps the two methods below from
    // reading the key through an empty offer.
    return now_.offer && !now_.offer->ExploreRateConfigKey().empty();
}

Row<TravelExploreRateTable> TravelSystem::ExploreRateConfig() const {
    return HasExploreRate() ? TravelExploreRateTable::TravelExploreRate(now_.offer->ExploreRateConfigKey())
                            : nullptr;
}

int32_t TravelSystem::ExploreRate() const {
    return HasExploreRate()
               ? GameRuntimeData::Instance()->GetTravelExploreRate(now_.offer->ExploreRateConfigKey())
               : 0;
}

void TravelSystem::AddExploreRate(std::string_view key, int32_t rate) {
    auto region = ExploreRateConfig();
    if (!region) return GameDebug::LogError("当前远行并不存在探索度配置，无法增加探索度");
    Vellmoor::AddExploreRate(*region, key, rate);
}

void TravelSystem::AddTravelTask(const Row<TravelTaskTable>& task) {
    TravelTasks::AddTravelTask(now_, task);
}

void TravelSystem::CheckTravelTask() {
    TravelTasks::CheckTravelTask(now_);
}

void TravelSystem::TravelShopConfig(const std::vector<std::string>& keys) {
    // FinishTrade runs when the window is closed, whether or not something was bought.
    Ask(this, ShowExploreShop{DrawShopCards(keys)}, [this](auto) { run_.FinishTrade(); });
}

std::vector<TravelExploreShopItems> TravelSystem::DrawShopCards(const std::vector<std::string>& keys) {
    shop_.InitTravelShopItems(keys);
    return shop_.GetDrawCard(now_.travelPoint);
}

Verdict TravelSystem::BuyTravelShopItem(const TravelExploreShopItems& item) {
    // Having exactly the price is enough: 5 points buy an item of 5 and leave 0, while one of 6 is
    // refused and nothing changes.
    if (now_.travelPoint < item.costPoint) return Verdict::No("远行点数不够！");
    // Taken before the scripts run, so that they find the points that are left.
    now_.travelPoint -= item.costPoint;
    for (const auto& line : Lines(item.feedbackEvent)) System<GameScriptSystem>().ExcuteGameScript(line);
    shop_.MarkBought(item);
    Tell(TravelResChange());
    return Verdict::Yes();
}

void TravelXunPassLogic(int /*number*/) {
    RestHorses();
    TravelOffers::Renew();
}

}  // namespace Vellmoor
