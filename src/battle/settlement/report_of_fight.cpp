/*
 * Sums up a finished fight from the field, which knows the outcome and everybody's health, and
 * from the teams, which know the heroes. It changes neither.
 */
#include "battle/settlement/report_of_fight.h"

#include <cmath>

#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

std::string FurthestAhead(const Fight::Team& winners, const Fight::Team& losers) {
    // Only the first of each team is compared, and a team may be empty; then nothing is named.
    if (winners.empty() || losers.empty()) return "";
    auto ahead = [&](std::string_view attribute) {
        return XiaKeExtension::GetXiaKeBaseAttributeNumber(*winners[0], attribute) -
               XiaKeExtension::GetXiaKeBaseAttributeNumber(*losers[0], attribute);
    };
    // The largest difference wins, even a negative one: 60, 50, 40 against 40, 45, 42 gives 20, 5,
    // -2 and so the first attribute.
    return std::string(*std::ranges::max_element(XiaKeExtension::madeIntoWuLi, {}, ahead));
}

}  // namespace

BattleReport ReportOf(const BattleField& fought, const BattleTeams& teams) {
    const auto &ours = teams.HeroesOn(BattleSide::Ours), &theirs = teams.HeroesOn(BattleSide::Enemies);
    BattleReport report{.isWon = fought.IsWon(), .seconds = fought.Seconds(), .ours = ours, .theirs = theirs};
    for (const auto* unit : fought.GetBattleUnits()) {
        // Fallen heroes of both sides are listed, soldiers are not.
        if (unit->IsHero() && unit->CurrentHp() <= 0 && unit->Role()) report.fallen.push_back(unit->Role());
    }
    float left = fought.HealthOf(report.isWon ? BattleSide::Ours : BattleSide::Enemies);
    auto percent = static_cast<int32_t>(std::lrint(100 * left));
    // Measured by what the winners have left: with 0.35 of their health it is 135 if we won and 65
    // if we lost.
    report.strengthInPercent = report.isWon ? 100 + percent : 100 - percent;
    report.decidedBy = report.isWon ? FurthestAhead(ours, theirs) : FurthestAhead(theirs, ours);
    return report;
}

}  // namespace Vellmoor
