/*
 * Looks at the members in ordered pairs, since what one thinks of another needn't be returned.
 * FeelingsAmongMembers sums up the present state, while YearOfFeelings gathers breakdowns and
 * recoveries with each LookBack until Tell puts them into a line. Tell also compares the enemies
 * with those it saw the last time, and then empties the sets for the next year.
 */
#include "round/developers/feelings_among_members.h"

#include <algorithm>
#include <iterator>
#include <vector>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/leader.h"
#include "role/condition/mood.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

std::vector<Shared<RoleSP>> MembersWithoutLeader() {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase(members, Leader());
    return members;
}

// Visits both directions of each pair: 4 members give 4 * 3 = 12 visits.
template <class Do>
void ForEachFeeling(Do&& visit) {
    auto members = MembersWithoutLeader();
    for (const auto& role : members) {
        for (const auto& other : members) {
            if (role != other) visit(*role, *other);
        }
    }
}

// Reaches back ten days, which matches a look every ten days. With longer gaps between the looks,
// a breakdown could slip through.
bool HasDespaired(const RoleSP& role) {
    return std::ranges::any_of(XiaKeExtension::ReportsSince(role, Today() - 10), [](const auto& report) {
        return report->XiaKeBehaviorType.Get() == XiaKeBehavior::MoodBreakdown;
    });
}

}  // namespace

Feelings FeelingsAmongMembers() {
    std::vector<int> all;
    ForEachFeeling([&](RoleSP& role, const RoleSP& other) {
        bool isKnown = XiaKeExtension::GetRelationTable(role, other.Key) != nullptr;
        // Whoever has no relation to the other counts as 0 and so draws the mean towards the
        // middle.
        all.push_back(isKnown ? XiaKeExtension::GetRelationNumberWithSb(role, other.Key) : 0);
    });
    // Fewer than two members give no pairs, and the divisions below need a count above 0.
    if (all.empty()) return {};
    int count = static_cast<int>(all.size()), sum = 0;
    for (int feeling : all) sum += feeling;
    auto percent = [&](auto isCounted) {
        return static_cast<int>(100 * std::ranges::count_if(all, isCounted) / count);
    };
    // Whole numbers, cut off towards zero: feelings of 80 and -21 give a mean of 59 / 2 = 29, with
    // 50% fond and 50% hostile. Exactly -20 isn't hostile yet.
    return {count, sum / count, percent([](int feeling) { return feeling >= 80; }),
            percent([](int feeling) { return feeling < -20; })};
}

YearOfFeelings::Enemies YearOfFeelings::WhoHatesWhom() {
    Enemies enemies;
    ForEachFeeling([&](const RoleSP& role, const RoleSP& other) {
        auto tie = XiaKeExtension::GetRelationTable(role, other.Key);
        // The one who hates stands first. Mutual hatred makes two entries.
        if (tie && XiaKeExtension::CheackIsRalationShipType(*tie, "仇敌"))
            enemies.emplace(role.Key, other.Key);
    });
    return enemies;
}

void YearOfFeelings::LookBack() {
    for (const auto& role : MembersWithoutLeader()) {
        if (HasDespaired(*role)) {
            // He stays in this set after he has recovered, so Tell may count him in both numbers.
            // Recovery needs ten days without a breakdown and a mood of at least 0.
            despair_.insert(role->Key);
        } else if (despair_.contains(role->Key) && XiaKeExtension::GetMoodFinal(*role) >= 0) {
            recovered_.insert(role->Key);
        }
    }
}

std::string YearOfFeelings::Tell() {
    auto feelings = FeelingsAmongMembers();
    auto enemies = WhoHatesWhom();
    Enemies newOnes;
    // Needs both ranges sorted, which std::set gives. At the first Tell before_ is empty, so all
    // enemies count as new.
    std::ranges::set_difference(enemies, before_, std::inserter(newOnes, newOnes.end()));
    auto line = Format(
        "门人之间{0}份交情：平均{1}，80以上的{2}%，-20以下的{3}%。{4}人撑不住过，{5}人缓了过来。新结仇{6}"
        "。\n",
        {feelings.count, feelings.mean, feelings.fond, feelings.hostile, despair_.size(), recovered_.size(),
         newOnes.size()});
    before_ = std::move(enemies);
    despair_.clear();
    recovered_.clear();
    return line;
}

}  // namespace Vellmoor
