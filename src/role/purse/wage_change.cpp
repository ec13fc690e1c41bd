/*
 * Works out what a raise or a cut does to wage, mood and loyalty, and carries it out. The preview
 * starts from the wage with traits, which is what he will notice, while the stored wage is scaled
 * from the agreed one, so that the traits don't get into it.
 */
#include "role/purse/wage_change.h"

#include <cmath>

#include "base/numbers.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "role/attributes/attribute_names.h"
#include "role/condition/mood.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/relations/relations.h"
#include "script/flags/recent_news.h"

namespace Vellmoor::XiaKeExtension {

namespace {

constexpr int32_t wenOfLiang = 100;

// In whole wen: a fraction of a liang has no exact number.
Money Changed(Money wage, int32_t steps) {
    // Multiplied before it is divided, and the rest is dropped: 3 liang 55 wen raised by one step
    // are 355 * 11 / 10 = 390 wen, so 3 liang 90 wen.
    int32_t wen = (wage.liang * wenOfLiang + wage.wen) * (10 + steps) / 10;
    return {wen / wenOfLiang, wen % wenOfLiang};
}

int32_t RoundedUp(float number) {
    // Goes up for negative numbers too: 2.1 becomes 3, but -2.9 becomes -2.
    return TruncateToInt(std::ceil(number));
}

// Who is devoted, or full of hate, hardly changes his mind for money.
float DoesMoneyMatter(RoleSP& role) {
    float loyalty = std::clamp(GetXiaKeAttributeNumberForChinese(role, "忠诚"), -100.f, 100.f) * 0.01f;
    // The full effect at loyalty 0, three quarters of it at 50 or -50, and none at 100 or -100.
    return 1 - loyalty * loyalty;
}

}  // namespace

WageChange PreviewWageChange(RoleSP& role, int32_t steps) {
    WageChange change{Changed(GetWage(role), steps)};
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    // The new wage is filled in even then; mood and loyalty stay 0.
    if (steps == 0 || scenario == nullptr) return change;
    // In liang, and negative for a cut: 5 liang at -2 steps give -1. The scenario's value is
    // multiplied by it, and the base is added as it stands.
    float difference = GetWageNumber(role) * static_cast<float>(steps) * 0.1f;
    auto feel = [difference](int32_t value, int32_t base) {
        return difference * static_cast<float>(value) + static_cast<float>(base);
    };
    if (steps < 0) {
        change.mood = RoundedUp(feel(scenario->wageDownMoodValue, scenario->wageDownMoodBase));
        change.loyalty = RoundedUp(DoesMoneyMatter(role) *
                                   feel(scenario->wageDownRelationValue, scenario->wageDownRelationBase));
    } else {
        change.mood = RoundedUp(feel(scenario->wageUpMoodValue, 0));
        change.loyalty = RoundedUp(DoesMoneyMatter(role) * feel(scenario->wageUpRelationValue, 0));
    }
    return change;
}

void ChangeWageBySteps(RoleSP& role, int32_t steps) {
    if (steps == 0) return;
    // Has to come before SetWage, since the preview starts from the wage that is stored now and
    // would otherwise count the steps twice.
    auto change = PreviewWageChange(role, steps);
    SetWage(role, Changed(GetAgreedWage(role), steps));
    constexpr char raised[] = "涨了俸禄", cut[] = "扣了俸禄";
    LeaveMind(role, steps > 0 ? cut : raised);
    StayOnMind(role, steps > 0 ? raised : cut);
    ChangeMood(role, change.mood, false);
    Occasion occasion(steps > 0 ? raised : cut);
    ChangeRelationNumberWithZhangMen(role, change.loyalty);
}

}  // namespace Vellmoor::XiaKeExtension
