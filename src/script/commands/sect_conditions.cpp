// What may depend on the sect: its means, its people, its arts and its plans.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/tables/wu_xue_table.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "sect/hallvar_states.h"
#include "sect/hallvar_system.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/strategy_trees.h"
#include "sect/tables/hallvar_state_table.h"
#include "sect/tables/strategy_tree_table.h"

namespace Vellmoor {

namespace {

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

bool HasMember(const std::function<bool(const RoleSP& member)>& matches) {
    return std::ranges::any_of(System<XiaKeSystem>().GetXiaKeMembers(),
                               [&](const auto& member) { return matches(*member); });
}

float MoneyOf(const Money& money) {
    return static_cast<float>(money.liang) + static_cast<float>(money.wen) * 0.01f;
}

}  // namespace

std::vector<Command> SectConditions() {
    return {
        Command("CDTHallvarMoneyNumber",
                [](Comparison compare, float liang) {
                    return compare(MoneyOf(Sect().GetHallvarMoney()), liang);
                }),
        Command("CDTShengWangNumber",
                [](Comparison compare, int32_t fame) { return compare(Sect().GetShengWang(), fame); }),
        Command("CDTShengWangLevel",
                [](Comparison compare, int32_t level) { return compare(Sect().GetShengWangLv(), level); }),
        Command("CDTHallvarAttributeNumber",
                [](std::string name, Comparison compare, float number) {
                    return compare(static_cast<float>(Sect().GetHallvarAttributeForChinese(name)), number);
                }),
        Command("CDTHasHallvarState", [](RowKey<HallvarStateTable> state) { return HasHallvarState(state); }),
        Command("CDTHasHallvarWuXue", [](RowKey<WuXueTable> art) { return Sect().HasHallvarWuXue(art); }),
        Command("CDTHasXiaKeMember", [](RoleKey role) { return System<XiaKeSystem>().HasXiaKeMember(role); }),
        // As a member, or as somebody who lives in its land.
        Command("CDTIsAround",
                [](RoleKey role) { return System<XiaKeSystem>().HasXiaKeMember(role) || HasNpc(role); }),
        Command("CDTHasXiaKeMemberMatchRoleTrait",
                [](RowKey<RoleTrait> trait) {
                    return HasMember([&](const auto& role) { return XiaKeExtension::HasTrait(role, trait); });
                }),
        Command("CDTHasXiaKeMemberMatchRoleTemplate",
                [](RowKey<RoleStructureTable> key) {
                    return HasMember([&](const auto& role) { return role.XmlRoleKey.Get() == key; });
                }),
        Command("CDTStrategyIsOpen", [](std::string tree) { return GetStrategyTree(tree) != nullptr; }),
        Command("CDTStrategyNodeState",
                [](std::string tree, RowKey<StrategyTreeTable> node, int32_t state) {
                    return GetNodeState(*GetStrategyTree(tree), node) == static_cast<NodeState>(state);
                }),
        Command("CDTTerritorySceneInteraction",
                [](std::string scene, Comparison compare, int32_t number) {
                    return compare(Sect().GetLocationInteracionCount(scene), number);
                }),
    };
}

}  // namespace Vellmoor
