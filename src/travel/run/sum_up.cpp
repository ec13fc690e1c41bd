/*
 * Settles a finished journey in one routine: the saved journey is dropped first, then money,
 * articles, horses and experience are booked, and the windows come last. The bookings run without
 * a wait in between, so what the player still reads can't hold them up. TravelExit closes the
 * routine, except when the leader starves.
 */
#include "travel/run/sum_up.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/rounding.h"
#include "game/game_over_mark.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "sect/warehouse/carried_articles.h"
#include "travel/offers.h"
#include "travel/run/hardship.h"
#include "travel/run/saved_journey.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_messages.h"
#include "travel/travel_requests.h"
#include "travel/traveller.h"

namespace Vellmoor {

namespace {

constexpr char starved[] = "你的补给耗光，无以为继，在饥寒交迫中失去了意识......";
constexpr char beaten[] = "你在战斗中身受重伤，只能终止了这段旅程";

void BringMoneyHome(const Journey& journey) {
    // A negative sum is taken from the sect. Personal money never left the traveller's purse.
    if (journey.isPersonal || journey.carryMoney == 0) return;
    auto sign = journey.carryMoney > 0 ? Sign::Plus : Sign::Minus;
    System<HallvarSystem>().ChangeHallvarMoney(sign, std::abs(journey.carryMoney));
}

int32_t TireHorses(const Journey& journey) {
    if (!journey.hasCooldown) return 0;
    // With 6 spent, a good end costs 6, a bad one 12 with badDoubleCD and 0 without it. An offer's
    // minimum of 8 then lifts 6 and 0 to 8 and leaves 12.
    int32_t cost = !journey.isBadOver    ? journey.horsePowerSpend
                   : journey.badDoubleCD ? 2 * journey.horsePowerSpend
                                         : 0;
    if (journey.offer) cost = std::max(cost, journey.offer->MinHorsePowerCost());
    GameRuntimeData::Instance()->CurrentHorsePower -= cost;
    return cost;
}

float LearnFromTravel(const Journey& journey, RoleSP& traveller) {
    // At level 1 the factor is 2, at level 3 it is 3.38, so 10 points then give 34 exp.
    float factor = 2 * Power(1.3f, System<HallvarSystem>().GetShengWangLv() - 1);
    auto exp = static_cast<float>(Round(factor * static_cast<float>(journey.travelPoint)));
    // The gain of this first attribute is the one that the summary gets.
    float gained = XiaKeExtension::ChangeXiaKeBaseAttributeExp(traveller, "外功", exp);
    for (const char* other : {"内功", "轻功", "管理", "智慧"})
        XiaKeExtension::ChangeXiaKeBaseAttributeExp(traveller, other, exp);
    return gained;
}

}  // namespace

// From here on he is at home, whatever the player still reads: a game that is saved now begins there.
engine::Routine SumUpTravel(const Journey& journey, bool isDeadOfStarving) {
    ForgetSavedJourney();
    auto traveller = TravelRole();
    if (journey.offer) TravelOffers::ProcessTravelSP(*journey.offer);
    BringMoneyHome(journey);
    int32_t horsePower = 0;
    float exp = 0;
    if (traveller) {
        CheackXiaKeGiveBackArticle(traveller);
        horsePower = TireHorses(journey);
        exp = LearnFromTravel(journey, *traveller);
        Hardship::RestoreXiaKeStatePunishment(*traveller, false);
    }
    // A leader who starves ends the game, so neither summary nor TravelExit follows.
    if (isDeadOfStarving && traveller && traveller == Leader()) {
        SetGameOverTag(true, starved, "zhongshang");
        Ask(EndLostGame());
        co_return;
    }
    if (journey.isBadOver) co_await Ask(ShowTravelOver{isDeadOfStarving ? starved : beaten, "escape"});
    co_await Ask(
        ShowTravelSummary{journey.gainTravelPoint, journey.travelPoint, horsePower, exp, journey.record});
    Tell(TravelExit());
}

}  // namespace Vellmoor
