#include "role/relations/changes_of_heart.h"

#include <algorithm>
#include <ranges>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/first_impression.h"
#include "role/relations/occasion.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "script/script_values.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

struct Change {
    std::string date;  // year/month/day when it last happened; none for the first impression
    int32_t number = 0;
    std::string told;
};
using Changes = std::vector<Change>;  // the latest last

// A line each, as in "1/3/12,-5,借了伞，没有还". A large sect has thousands of pairs with half a dozen
// changes each: as records of their own they would make up most of a saved game.
Changes Read(const RoleRelationTableSP& relation) {
    Changes changes;
    for (const auto& line : Lines(relation.ChangesOfHeart)) {
        auto [date, rest] = CutAt(line, ',');
        auto [number, told] = CutAt(rest, ',');
        changes.push_back({std::string(date), ParseInt(number).value_or(0), std::string(told)});
    }
    return changes;
}

void Write(const Changes& changes, RoleRelationTableSP& relation) {
    std::vector<std::string> lines;
    for (const auto& [date, number, told] : changes)
        lines.push_back(Format("{0},{1},{2}", {date, number, told}));
    relation.ChangesOfHeart = Text(Join(lines, "\n"));
}

// What happens again and again is told once, with all that has come of it.
Change& TakeUp(Changes& changes, const std::string& told) {
    auto known = std::ranges::find(changes, told, &Change::told);
    if (known == changes.end()) return changes.emplace_back("", 0, told);
    std::rotate(known, known + 1, changes.end());
    return changes.back();
}

// Before anything happened between them, they had at least seen each other.
void RememberFirstImpression(RoleSP& role, const std::string& otherKey, int32_t liking, Changes& changes) {
    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(otherKey);
    if (other && liking != 0) changes.push_back({"", liking, TellFirstImpression(role, *other, liking)});
}

// The newest stay in mind; of what is older, the lightest is forgotten.
void ForgetTrifles(Changes& changes) {
    constexpr size_t most = 6, newest = 3;
    if (changes.size() <= most) return;
    auto weight = [](const Change& change) { return std::abs(change.number); };
    changes.erase(std::ranges::min_element(changes.begin(), changes.end() - newest, {}, weight));
}

std::string WithNumber(const std::string& told, int32_t number) {
    if (number == 0) return told;
    constexpr char unbroken[] = "\u00A0\u00A0";  // no line begins with a number alone
    return told + unbroken + XiaKeExtension::ColourEffects(VellmoorGameUtility::StringNumber(number));
}

std::string Tell(const Change& change) {
    auto date = VellmoorGameUtility::TimeInfoFormatToChinese(change.date);
    return WithNumber(Format(date.empty() ? "{1}" : "【{0}】{1}", {date, change.told}), change.number);
}

}  // namespace

void RememberChangeOfHeart(RoleSP& role, RoleRelationTableSP& relation, int32_t change) {
    auto told = Occasion::ToldBy(role);
    if (change == 0 || told.empty()) return;
    auto changes = Read(relation);
    if (changes.empty())
        RememberFirstImpression(role, relation.TargerRoleKey, relation.RelationNumber - change, changes);
    auto& remembered = TakeUp(changes, told);
    remembered.number += change;
    remembered.date = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(0);
    ForgetTrifles(changes);
    Write(changes, relation);
}

std::string TellWhatLiesBetween(RoleSP& role, RoleSP& other) {
    auto relation = XiaKeExtension::GetRelationTable(role, other.Key);
    if (!relation) return "";
    std::vector<std::string> lines;
    int32_t untold = relation->RelationNumber;
    for (const auto& change : Read(*relation) | std::views::reverse) {
        lines.push_back(Tell(change));
        untold -= change.number;
    }
    if (lines.empty())
        lines.push_back(WithNumber(TellFirstImpression(role, other, untold), untold));
    else if (untold != 0)
        lines.push_back(WithNumber("从前零零碎碎的事", untold));
    return Format("{0}说起{1}：\n{2}", {role.Name(), other.Name(), Join(lines, "\n")});
}

}  // namespace Vellmoor
