/*
 * Deals out past experiences to a newcomer in rounds, within a budget of points and picks drawn
 * once from his template's row. Offer draws by weight from the pasts that fit him and lets Fits
 * judge each against the points left and what the round already holds. Take then books the cost,
 * runs the feedback lines on him and records the key. The points and picks it changes decide what
 * the next Offer may show, so the two calls alternate.
 */
#include "life/experience_deal.h"

#include <array>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "base/random.h"
#include "base/utf8.h"
#include "life/experiences.h"
#include "log/game_debug.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "script/game_script_excute_content.h"
#include "script/game_script_excute_result.h"
#include "script/game_script_system.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

constexpr size_t mostOffers = 4, aChoice = 3;  // for more than that nothing is told again

// "8#12" is a range, "2" is both of its ends.
int32_t DrawFrom(const Text& range) {
    if (range.empty()) return 0;
    // A text without "#" splits into one part, which is both front and back. Ends in the wrong
    // order are sorted, so "12#8" draws like "8#12", and an unreadable end counts as 0.
    auto ends = Split(range, "#");
    int32_t low = ParseInt(ends.front()).value_or(0), high = ParseInt(ends.back()).value_or(0);
    return SharedRandom().Integer(std::min(low, high), std::max(low, high));
}

int32_t CostOf(const XiaKeExperienceSelectTable& experience) {
    return ParseInt(experience.point).value_or(0);
}

std::set<std::string> LivedByMembers() {
    std::set<std::string> lived;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        auto keys = Split(XiaKeExtension::GetXiaKeExperienceSelect(*member), "#");
        lived.insert(keys.begin(), keys.end());
    }
    return lived;
}

// What the player has read, whether he chose it or not.
std::set<std::string> KnownPasts() {
    auto known = LivedByMembers();
    for (const auto& past : ConfigTable::GetAll<XiaKeExperienceSelectTable>())
        if (!LastTimes::Offered().HasRested(past->key, LastTimes::year, Today())) known.insert(past->key);
    return known;
}

// What it brings was told before it was chosen.
void RunOn(const Shared<RoleSP>& role, const std::string& line) {
    auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
    content.MainRole = role;
    System<GameScriptSystem>().ExcuteGameScript(content);
}

}  // namespace

ExperienceDeal::ExperienceDeal(const Shared<RoleSP>& role)
    : role_(role), fitting_(GetMatchXiaKeExperienceSelectSets(role)) {
    // Without a row both limits stay 0, so IsSpent holds at once and Offer gives nothing.
    auto row = RoleStructureTable::GetTable(role->XmlRoleKey.Get());
    if (!row) return;
    mostPoints = DrawFrom(row->experiencePoint);
    mostPicks = DrawFrom(row->experienceNumber);
}

// Before the last pick, the first of the small ones gives points back. With the last pick, nothing does.
bool ExperienceDeal::Fits(int32_t cost, Round& round) const {
    int32_t left = PointsLeft();
    bool isAffordable = cost <= left, isLast = picks + 1 == mostPicks;
    if (!isAffordable) return false;
    // With 10 points left, a cost from 5 to 10 takes the one big place. Once that is taken,
    // another of 5 is judged by the rules for the others.
    if (static_cast<float>(cost) >= static_cast<float>(left) * 0.5f && !round.hasBig)
        return round.hasBig = true;
    if (round.others >= 3 || (isLast && cost < 0)) return false;
    // Until one that gives points back has come, zero and positive costs are refused here, except
    // with the last pick.
    if (round.others == 0 && !isLast && cost >= 0) return false;
    ++round.others;
    return true;
}

std::vector<ExperienceDeal::Experience> ExperienceDeal::Offer() {
    std::vector<Experience> offers;
    if (IsSpent()) return offers;
    Round round;
    // What is new to the player, then what nobody has lived, then another one's story.
    std::array heldBack = {KnownPasts(), LivedByMembers(), std::set<std::string>()};
    // What earlier rounds offered is held back at every stage, so even the last one repeats
    // nothing.
    for (auto& keys : heldBack) keys.insert(offered_.begin(), offered_.end());
    auto now = heldBack.begin();
    while (offers.size() < mostOffers) {
        auto drawn = fitting_.GetRandomElement(*now);
        if (!drawn) {
            // A dry stage opens the next one only while there are fewer than three offers. With
            // three the round ends, though a fourth may still come from the stage that reached
            // three.
            if (offers.size() < aChoice && ++now != heldBack.end()) continue;
            GameDebug::Log("经历选项集合抽空");
            break;
        }
        // This comes before the checks, so a refused experience isn't drawn again in this round.
        // Only those really offered go into offered_, so a refused one may come back in a later
        // round.
        for (auto& keys : heldBack) keys.insert(drawn->key);
        auto experience = XiaKeExperienceSelectTable::GetTable(drawn->key);
        bool isOnce = experience && experience->onlyOne == "1";
        if (!experience || (isOnce && HasOnlyOneExperience(drawn->key))) continue;
        if (!Fits(CostOf(*experience), round)) continue;
        if (isOnce) SetExperienceOnlyOneMark(drawn->key);
        offered_.insert(drawn->key);
        LastTimes::Offered().Remember(drawn->key, Today());
        offers.push_back(experience);
    }
    return offers;
}

void ExperienceDeal::Take(const Experience& experience) {
    // A negative cost raises what is left: with 10 of 12 points spent, taking one of -3 leaves 5.
    spentPoints += CostOf(*experience);
    ++picks;
    for (const auto& line : Split(experience->feedbacks, "\n")) {
        if (!line.empty()) RunOn(role_, line);
    }
    if (experience->onlyOne == "1") SetExperienceOnlyOneMark(experience->key);
    XiaKeExtension::AddXiaKeExperienceSelect(*role_, experience->key);
}

}  // namespace Vellmoor
