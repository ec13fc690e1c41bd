/*
 * Weighs what a journey costs against the purse that pays for it, takes the sum and can return it.
 * A personal journey uses the traveller's own money, others the sect's, and PurseOf and
 * ChangePurse must agree on that choice. PayForJourney and GiveBackPayment mirror each other: both
 * count with TakenAlong, and the journey remembers the price of the supplies in between.
 */
#include "travel/run/setting_out.h"

#include <algorithm>
#include <array>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "role/attributes/base_attributes.h"
#include "role/belongings/bag.h"
#include "role/condition/execution_points.h"
#include "role/identity/identity.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "sect/warehouse/carried_articles.h"
#include "travel/run/costs.h"
#include "travel/traveller.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

int32_t PurseOf(const Journey& journey, const RoleSP& traveller) {
    return journey.isPersonal ? GetPersonalMoneyLiang(traveller) : Sect().GetHallvarMoney().liang;
}

void ChangePurse(const Journey& journey, RoleSP& traveller, Sign sign, int32_t liang) {
    if (liang == 0) return;
    journey.isPersonal ? ChangePersonalMoney(traveller, sign, liang) : Sect().ChangeHallvarMoney(sign, liang);
}

// What he takes along comes out of the sect's purse, unless somebody else has given it to him.
int32_t TakenAlong(const Journey& journey) {
    // With 100 to carry, a sect journey takes 100 from the sect; a personal one, or one with
    // isFixMoney, takes 0.
    return journey.isPersonal || journey.isFixMoney ? 0 : journey.carryMoney;
}

size_t GradeOf(const RoleSP& traveller) {
    // The tables below have five entries, so the level has to end up in 0 to 4.
    return static_cast<size_t>(std::clamp(static_cast<int32_t>(GetXiaKeIdentityLevel(traveller)), 0, 4));
}

}  // namespace

int32_t MostCarriedArticles(const RoleSP& traveller) {
    static constexpr std::array<int32_t, 5> byGrade{0, 2, 2, 3, 4};
    return byGrade[GradeOf(traveller)];
}

int32_t MostCarriedMoney(const Journey& journey, const RoleSP& traveller) {
    static constexpr std::array<double, 5> byGrade{1, 0.3, 0.4, 0.5, 0.6};
    // A purse of 1000 at grade 2 allows 400; a purse below zero allows 0.
    return std::max(0, TruncateToInt(PurseOf(journey, traveller) * byGrade[GradeOf(traveller)]));
}

Verdict PayForJourney(Journey& journey, std::vector<TakenArticle>& packed) {
    auto traveller = TravelRole();
    if (!traveller) return Verdict::No("没有人出行。");
    int32_t price = ComputeSupplySumPrice(journey), cost = price + TakenAlong(journey);
    // Checked before anything changes, so a refusal leaves purse and articles alone. Supplies for
    // 30 and 100 to carry need 130.
    if (cost > std::max(0, PurseOf(journey, *traveller)))
        return Verdict::No("补给携带总价与携带银两总和超出支付额度！");
    ChangePurse(journey, *traveller, Sign::Minus, cost);
    // GiveBackPayment returns this sum instead of working out the price again.
    journey.paidForSupply = price;
    for (auto& article : packed) AddArticle(*traveller, article.Use());
    return Verdict::Yes();
}

void GiveBackPayment(const Journey& journey) {
    auto traveller = TravelRole();
    if (!traveller) return;
    ChangePurse(journey, *traveller, Sign::Plus, journey.paidForSupply + TakenAlong(journey));
    GiveBackStrength(journey);
    CheackXiaKeGiveBackArticle(traveller);
}

void GiveBackStrength(const Journey& journey) {
    auto traveller = TravelRole();
    if (traveller && journey.paidExecution > 0)
        ChangeXiaKeExecution(*traveller, journey.paidExecution, false);
}

TravelEnterDataRecord HowThingsStand(const Journey& journey) {
    auto traveller = TravelRole();
    if (!traveller) return {};
    auto exp = [&](const char* attribute) { return GetXiaKeBaseAttributeSumExp(*traveller, attribute); };
    // A personal journey's money is still in the traveller's own purse and mustn't count twice.
    int32_t ofOthers = journey.isPersonal ? 0 : journey.carryMoney;
    return {Sect().GetHallvarMoney().liang + ofOthers + GetPersonalMoneyLiang(*traveller),
            Sect().GetShengWang(),
            exp("外功"),
            exp("内功"),
            exp("轻功"),
            exp("智慧"),
            exp("管理")};
}

}  // namespace Vellmoor
