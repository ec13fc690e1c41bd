// What may depend on the sect: its means, its people, its arts and its plans.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/tables/wu_xue_table.h"
#include "places/game_territory_system.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "sect/hallvar_system.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/strategy_trees.h"
#include "sect/tables/hallvar_state_table.h"
#include "sect/tables/strategy_tree_table.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

namespace {

HallvarSystem& Sect() {
    return System<HallvarSystem>();
}

// Stops at the first member who fits; without members the answer is no. The test is called only
// while this function runs, so the conditions below may capture their arguments by reference.
bool HasMember(const std::function<bool(const RoleSP& member)>& matches) {
    return std::ranges::any_of(System<XiaKeSystem>().GetXiaKeMembers(),
                               [&](const auto& member) { return matches(*member); });
}

// One number in liang, with 100 wen to the liang: 12 liang and 50 wen become 12.5.
float MoneyOf(const Money& money) {
    return static_cast<float>(money.liang) + static_cast<float>(money.wen) * 0.01f;
}

// Who is in the town all day comes home too late for a word.
bool WorksInTown(std::string_view role) {
    auto& land = System<GameTerritorySystem>();
    // Only called for a role that CDTIsAround has already found among the members, which is why
    // the member is used below without a test.
    auto member = System<XiaKeSystem>().GetGlobalXiaKeForKey(role);
    auto job = System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role);
    // Work comes first: the garrison is asked about only if the member has no project. One with a
    // project is judged by its place alone, even if he also belongs to a garrison.
    auto place = job ? land.LocationOf(*job) : land.GarrisonLocationOf(*member);
    // No place at all counts as not being in town, so a member without work or garrison is around.
    return place && IsInTown(*place);
}

}  // namespace

// Each entry answers with a bool. Where a number is compared, the value of the sect stands on the
// left and the number from the line on the right, so a "greater" in the script means that the sect
// has more.
std::vector<Command> SectConditions() {
    return {
        Command("CDTHallvarMoneyNumber",
                [](Comparison compare, float liang) {
                    // Compared as fractions of a liang, so the line can ask for 12.5 and mean 12
                    // liang and 50 wen.
                    return compare(MoneyOf(Sect().GetHallvarMoney()), liang);
                }),
        Command("CDTShengWangNumber",
                [](Comparison compare, int32_t fame) { return compare(Sect().GetShengWang(), fame); }),
        Command("CDTShengWangLevel",
                [](Comparison compare, int32_t level) { return compare(Sect().GetShengWangLv(), level); }),
        Command("CDTHallvarAttributeNumber",
                [](std::string name, Comparison compare, float number) {
                    // The attribute is looked up by its Chinese name, as written in the line, and
                    // turned into a fraction to match the number beside it.
                    return compare(static_cast<float>(Sect().GetHallvarAttributeForChinese(name)), number);
                }),
        Command("CDTHasHallvarState", [](RowKey<HallvarStateTable> state) { return HasHallvarState(state); }),
        Command("CDTHasHallvarWuXue", [](RowKey<WuXueTable> art) { return Sect().HasHallvarWuXue(art); }),
        Command("CDTHasXiaKeMember", [](RoleKey role) { return System<XiaKeSystem>().HasXiaKeMember(role); }),
        Command("CDTXiaKeMemberCount",
                [](Comparison compare, int32_t count) {
                    auto members = System<XiaKeSystem>().GetXiaKeMembers();
                    // The size is unsigned; it is turned into a signed number to be compared with
                    // the count from the line.
                    return compare(static_cast<int32_t>(members.size()), count);
                }),
        // A member who is at home all day, or somebody who lives in the land.
        Command("CDTIsAround",
                [](RoleKey role) {
                    // Members and others are asked about in different ways. A member who works in
                    // town is not around, and is not looked for a second time among the people of
                    // the land.
                    return System<XiaKeSystem>().HasXiaKeMember(role) ? !WorksInTown(role) : HasNpc(role);
                }),
        Command("CDTHasXiaKeMemberMatchRoleTrait",
                [](RowKey<RoleTrait> trait) {
                    return HasMember([&](const auto& role) { return XiaKeExtension::HasTrait(role, trait); });
                }),
        Command("CDTHasXiaKeMemberMatchRoleTemplate",
                [](RowKey<RoleStructureTable> key) {
                    // Compares the row that the role was made from, whereas CDTHasXiaKeMember asks
                    // for the role by its own key.
                    return HasMember([&](const auto& role) { return role.XmlRoleKey.Get() == key; });
                }),
        Command("CDTStrategyIsOpen", [](std::string tree) { return GetStrategyTree(tree) != nullptr; }),
        Command("CDTStrategyNodeState",
                [](std::string tree, RowKey<StrategyTreeTable> node, int32_t state) {
                    // The tree must be open, which CDTStrategyIsOpen can establish first. The
                    // state in the line is the number behind the NodeState value.
                    return GetNodeState(*GetStrategyTree(tree), node) == static_cast<NodeState>(state);
                }),
        Command("CDTTerritorySceneInteraction",
                [](std::string scene, Comparison compare, int32_t number) {
                    return compare(Sect().GetLocationInteracionCount(scene), number);
                }),
    };
}

}  // namespace Vellmoor
