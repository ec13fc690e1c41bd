#include "role/relations/changes_of_heart.h"

#include <algorithm>
#include <ranges>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/find.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/memory/behavior_reports.h"
#include "role/records/change_of_heart_sp.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/first_impression.h"
#include "role/relations/occasion.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using Change = Shared<ChangeOfHeartSP>;

// What happens again and again is told once, with all that has come of it.
Change TakeUp(RoleRelationTableSP& relation, const std::string& told) {
    auto change = FindFirst(relation.ChangesOfHeart,
                            [&](const ChangeOfHeartSP& each) { return each.Told.Get() == told; });
    if (change) {
        relation.ChangesOfHeart.Remove(change);
    } else {
        change = MakeShared<ChangeOfHeartSP>();
        change->InitBind();
        change->Told = Text(told);
    }
    relation.ChangesOfHeart.push_back(change);
    return change;
}

// Before anything happened between them, they had at least seen each other.
void RememberFirstImpression(RoleSP& role, RoleRelationTableSP& relation, int32_t liking) {
    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(relation.TargerRoleKey);
    if (other && liking != 0) TakeUp(relation, TellFirstImpression(role, *other, liking))->Number = liking;
}

// A large sect has thousands of pairs. The newest stay in mind; of what is older, the lightest is forgotten.
void ForgetTrifles(RoleRelationTableSP& relation) {
    constexpr size_t most = 6, newest = 3;
    if (relation.ChangesOfHeart.size() <= most) return;
    auto& changes = relation.ChangesOfHeart.Edit();
    auto weight = [](const Change& change) { return std::abs(change->Number); };
    changes.erase(std::ranges::min_element(changes.begin(), changes.end() - newest, {}, weight));
}

std::string WithNumber(const std::string& told, int32_t number) {
    if (number == 0) return told;
    constexpr char unbroken[] = "\u00A0\u00A0";  // no line begins with a number alone
    return told + unbroken + XiaKeExtension::ColourEffects(VellmoorGameUtility::StringNumber(number));
}

std::string Tell(const ChangeOfHeartSP& change) {
    auto date = VellmoorGameUtility::TimeInfoFormatToChinese(change.Date.Get());
    return WithNumber(Format(date.empty() ? "{1}" : "【{0}】{1}", {date, change.Told}), change.Number);
}

}  // namespace

void RememberChangeOfHeart(RoleSP& role, RoleRelationTableSP& relation, int32_t change) {
    auto told = Occasion::ToldBy(role);
    if (change == 0 || told.empty()) return;
    if (relation.ChangesOfHeart.empty())
        RememberFirstImpression(role, relation, relation.RelationNumber - change);
    auto remembered = TakeUp(relation, told);
    remembered->Number += change;
    remembered->Date = Text(GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(0));
    ForgetTrifles(relation);
}

std::string TellWhatLiesBetween(RoleSP& role, RoleSP& other) {
    auto relation = XiaKeExtension::GetRelationTable(role, other.Key);
    if (!relation) return "";
    std::vector<std::string> lines;
    int32_t untold = relation->RelationNumber;
    for (const auto& change : relation->ChangesOfHeart.Get() | std::views::reverse) {
        lines.push_back(Tell(*change));
        untold -= change->Number;
    }
    if (lines.empty())
        lines.push_back(WithNumber(TellFirstImpression(role, other, untold), untold));
    else if (untold != 0)
        lines.push_back(WithNumber("从前零零碎碎的事", untold));
    return Format("{0}说起{1}：\n{2}", {role.Name(), other.Name(), Join(lines, "\n")});
}

}  // namespace Vellmoor
