/*
 * Keeps the groups of soldiers that a role leads, in the role's own SoldierGroupList. Groups are
 * found by a key made of school and grade, and a role's totals are summed over the list at each
 * call instead of being stored. A group holds its size and its dead; the living are the
 * difference. Later changes should go through ChangeCount and ChangeDeadCount, which keep the dead
 * between 0 and the size.
 */
#include "role/soldiers/soldier_groups.h"

#include "base/find.h"
#include "base/numbers.h"
#include "game/records/game_runtime_data.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/role_sp.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Group = Shared<RoleSoldierGroupSP>;

int32_t SumOf(const RoleSP& role, int32_t (*number)(const RoleSoldierGroupSP&)) {
    int32_t sum = 0;
    for (const auto& group : role.SoldierGroupList) sum += number(*group);
    return sum;
}

}  // namespace

int32_t XiaKeExtension::GetLeaderSoliderCount(RoleSP& role) {
    // A tenth of guanli, without its fraction, is added to the attribute's soldier count and a
    // fixed 2: guanli 57 and a soldier count of 3 give 5 + 3 + 2 = 10. A negative sum becomes 0.
    int32_t byManagement = TruncateToInt(GetXiaKBaseAttributeFinalNumber(role, "guanli") * 0.1f);
    return std::max(0, byManagement + XiaKeAttr(role).GetSoldierCount() + 2);
}

int32_t XiaKeExtension::GetSoliderGroupCount(const RoleSP& role) {
    return SumOf(role, [](const RoleSoldierGroupSP& group) { return group.Count.Get(); });
}
int32_t XiaKeExtension::GetSoliderGroupDeadCount(const RoleSP& role) {
    return SumOf(role, [](const RoleSoldierGroupSP& group) { return group.DeadCount.Get(); });
}
int32_t XiaKeExtension::GetSoliderGroupLiveCount(const RoleSP& role) {
    return SumOf(role, LiveCount);
}

// --- The groups of a role ---

const SoldierGroups& XiaKeExtension::GetSoldierGroups(const RoleSP& role) {
    return role.SoldierGroupList.Get();
}

Group XiaKeExtension::GetSoldierGroup(const RoleSP& role, std::string_view key) {
    return FindFirst(role.SoldierGroupList,
                     [&](const RoleSoldierGroupSP& group) { return SoldierGroupKey(group) == key; });
}
bool XiaKeExtension::HasSoldierGroup(const RoleSP& role, std::string_view key) {
    return static_cast<bool>(GetSoldierGroup(role, key));
}
bool XiaKeExtension::HasSoldierGroupTemplate(const RoleSP& role, int32_t index) {
    return std::ranges::any_of(role.SoldierGroupList,
                               [&](const auto& group) { return group->SoldierTemplateIndex == index; });
}

// Adds a new group even if one of the same school and grade exists, so keys can repeat.
// GetSoldierGroup then finds the first of them, while RemoveSoldierGroup takes out the last. The
// count must not be negative, since ChangeDeadCount uses it as an upper bound above 0.
void XiaKeExtension::AddSoldierGroup(RoleSP& role, int32_t liupaiTemplate, int32_t level, int32_t count) {
    auto group = MakeShared<RoleSoldierGroupSP>();
    group->InitBind();
    group->SoldierTemplateIndex = liupaiTemplate;
    group->Level = level;
    group->Count = count;
    group->DeadCount = 0;
    role.SoldierGroupList.push_back(group);
}

void XiaKeExtension::RemoveSoldierGroup(RoleSP& role, std::string_view key) {
    auto& groups = role.SoldierGroupList.Edit();
    auto last = std::find_if(groups.rbegin(), groups.rend(),
                             [&](const auto& group) { return SoldierGroupKey(*group) == key; });
    // base() of a reverse iterator points one past its element, so the extra step is needed to
    // erase the match itself: for a match at index 1, last.base() is index 2 and next(last).base()
    // is index 1.
    if (last != groups.rend()) groups.erase(std::next(last).base());
}

void XiaKeExtension::RestoreSoldierGroup(RoleSP& role) {
    for (const auto& group : role.SoldierGroupList) RestoreLive(*group);
}

// --- One group ---

std::string XiaKeExtension::SoldierGroupKey(const RoleSoldierGroupSP& group) {
    return std::to_string(group.SoldierTemplateIndex) + "#" + std::to_string(group.Level);
}

std::string XiaKeExtension::SoldierGroupName(const RoleSoldierGroupSP& group) {
    auto school = FindFirst(
        GameRuntimeData::Instance()->HallvarLiuPaiTemplateList,
        [&](const HallvarLiuPaiTemplateSP& each) { return each.LiuPaiIndex == group.SoldierTemplateIndex; });
    return (school ? school->Name.Get() : "") + (group.Level > 1 ? "精英弟子" : "弟子");
}

int32_t XiaKeExtension::LiveCount(const RoleSoldierGroupSP& group) {
    return group.Count - group.DeadCount;
}

void XiaKeExtension::ChangeCount(RoleSoldierGroupSP& group, int32_t number) {
    // The size has to change first, because the dead are then clamped to it: 5 with 3 dead,
    // changed by -4, becomes 1 with 1 dead.
    group.Count = std::max(0, group.Count + number);
    ChangeDeadCount(group, 0);  // the dead are never more than the group
}
void XiaKeExtension::ChangeDeadCount(RoleSoldierGroupSP& group, int32_t number) {
    group.DeadCount = std::clamp(group.DeadCount + number, 0, group.Count.Get());
}
void XiaKeExtension::RestoreLive(RoleSoldierGroupSP& group) {
    group.DeadCount = 0;
}

}  // namespace Vellmoor
