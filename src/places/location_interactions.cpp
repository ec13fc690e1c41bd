/*
 * Puts interactions on places, finds them across the whole map, and takes them away by key or when
 * their retain mode says so. Searches without a given place go through one scan that keeps each
 * hit together with its place, since a removal needs both. Lookups take the first hit, removals
 * the last. What a role offers is rebuilt from its state and position by removing and adding. The
 * marks of what was shown and done are kept in the game's runtime data, apart from the
 * interactions.
 */
#include "places/location_interactions.h"

#include <functional>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/territory_messages.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/tables/role_state_table.h"
#include "script/flags/happen_marks.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

struct Found {
    Shared<TerritoryLocationSP> location;
    Interaction interaction;
};

// In the order of the map.
std::vector<Found> FindAll(const std::function<bool(const Interaction&)>& isOne) {
    // Holds its own handles, so that a caller can change a place's list after the scan without
    // disturbing the loops.
    std::vector<Found> found;
    for (const auto& location : System<GameTerritorySystem>().GetTerritoryMapList()) {
        for (const auto& interaction : location->InteractionTables) {
            if (isOne(interaction)) found.push_back({location, interaction});
        }
    }
    return found;
}

std::vector<Found> FindByTableKey(std::string_view key) {
    return FindAll([key](const auto& interaction) { return interaction->InteractionTableKey.Get() == key; });
}

std::vector<Found> FindByRoleKey(std::string_view key) {
    return FindAll([key](const auto& interaction) { return interaction->InteractionRoleKey.Get() == key; });
}

// The handle is taken by value, because the key is still read after the list has let go of it. The
// message goes out last, so whoever hears it finds the list already changed.
void Remove(TerritoryLocationSP& location, Interaction interaction) {
    location.InteractionTables.Remove(interaction);
    Tell(RemoveInteractionTable{interaction->InteractionTableKey.Get()});
}

void LogRemoved(std::string_view key) {
    GameDebug::Log(std::string("成功移除交互：").append(key));
}
void LogMissing(std::string_view key) {
    GameDebug::LogWarning(std::string("找不到需要移除的交互：").append(key));
}

}  // namespace

Interaction AddTerritoryLocationInteraction(TerritoryLocationSP& location, std::string_view tableKey,
                                            std::string_view roleKey) {
    // Checked before anything is made, so an unknown key leaves the place as it was. Nothing here
    // looks for duplicates: the same key twice gives two interactions.
    if (!ConfigTable::Has<TerritoryLocationInteractionTable>(tableKey)) {
        GameDebug::LogError(std::string("添加一个空的交互配置：").append(tableKey));
        return nullptr;
    }
    auto interaction = MakeShared<TerritoryLocationInteractionSP>();
    interaction->InteractionTableKey = Text(tableKey);
    interaction->InteractionRoleKey = Text(roleKey);
    location.InteractionTables.push_back(interaction);
    return interaction;
}

void AddTerritoryLocationInteractionToEntity(std::string_view buildEntityKey, std::string_view tableKey,
                                             std::string_view roleKey) {
    auto location = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(buildEntityKey);
    if (location) AddTerritoryLocationInteraction(*location, tableKey, roleKey);
}

Interaction GetInteractionMatchTableKey(std::string_view tableKey) {
    auto found = FindByTableKey(tableKey);
    return found.empty() ? nullptr : found.front().interaction;
}

Interaction GetInteractionMatchRoleKey(std::string_view roleKey) {
    auto found = FindByRoleKey(roleKey);
    return found.empty() ? nullptr : found.front().interaction;
}

void RemoveInteractionMatchTableKey(std::string_view tableKey) {
    auto found = FindByTableKey(tableKey);
    if (found.empty()) return LogMissing(tableKey);
    // With two hits, A and then B in map order, B goes, and GetInteractionMatchTableKey still
    // returns A.
    Remove(*found.back().location, found.back().interaction);
    LogRemoved(tableKey);
}

void RemoveInteractionMatchTableKey(TerritoryLocationSP& location, std::string_view tableKey) {
    auto interaction = location.GetInteractionMatchTableKey(tableKey);
    if (!interaction) return LogMissing(tableKey);
    Remove(location, interaction);
    LogRemoved(tableKey);
}

void RemoveInteractionMatchRoleKey(std::string_view roleKey) {
    auto found = FindByRoleKey(roleKey);
    // No warning when nothing is found, because each refresh of a role comes through here, even if
    // the role has no interaction yet.
    if (!found.empty()) Remove(*found.back().location, found.back().interaction);
}

bool LeavesSoon(const TerritoryLocationInteractionSP& interaction) {
    auto row = interaction.Table();
    if (!row) return false;
    // Looks one stay ahead: with a value of 3, a StayTimes of 2 is already true here, while
    // CheackRemoveInteraction keeps the interaction until 3. Count and Const give false.
    return row->RetainMode() == InteractionRetainModeType::Once ||
           (row->RetainMode() == InteractionRetainModeType::Time &&
            interaction.StayTimes + 1 >= row->RetainModeValue());
}

void CheackRemoveInteraction(TerritoryLocationSP& location, const Interaction& interaction) {
    auto row = interaction->Table();
    if (!row) return;
    // Once is over at the first check, whatever the counters say, so the moment of the call
    // decides. Count with a value of 2 is over when InteractionCount reaches 2, and Const never
    // is.
    auto isOver = [&] {
        switch (row->RetainMode()) {
            case InteractionRetainModeType::Once:
                return true;
            case InteractionRetainModeType::Count:
                return interaction->InteractionCount >= row->RetainModeValue();
            case InteractionRetainModeType::Time:
                return interaction->StayTimes >= row->RetainModeValue();
            case InteractionRetainModeType::Const:
                break;
        }
        return false;
    };
    // An interaction that has already left the list is passed over, so a second call sends no
    // second message.
    if (isOver() && location.InteractionTables.Contains(interaction)) {
        Remove(location, interaction);
        LogRemoved(row->key);
    }
}

// --- Marks ---

static HappenMarks Marks() {
    // Made anew for each call from the current GameRuntimeData, so nothing here holds on to an
    // earlier one.
    return {*GameRuntimeData::Instance()->InteractionHappenMark, "Interaction"};
}

bool CheackInteractionHappenModeEnable(const TerritoryLocationInteractionTable& row) {
    return Marks().MayHappenAgain(row.key, row.HappenMode());
}

void MarkDisplyStory(std::string_view tableKey) {
    Marks().MarkShown(tableKey);
    GameDebug::Log(std::string("记录出现过的交互：").append(tableKey));
}
void MarkHappenDoStory(std::string_view tableKey) {
    Marks().MarkDone(tableKey);
    GameDebug::Log(std::string("记录触发交互：").append(tableKey));
}

// --- People ---

static Text InteractionOfState(RoleSP& role) {
    // No machine, no current state and no row all end in an empty text, which the refresh takes as
    // nothing to offer.
    const auto& machine = role.RoleStateMachine.Find();
    auto state = machine ? machine->CurrentStateKey() : Text();
    auto row = state.empty() ? nullptr : RoleStateTable::GetStateTable(state);
    return row ? row->interactionTable : Text();
}

static bool CanBeMet(const RoleSP& role) {
    return role.RoleDriveStateValue == RoleDriveState::UserXiaKe ||
           role.RoleDriveStateValue == RoleDriveState::InteractionNPC;
}

void RefreshTerritoryLocationRoleInteraction(RoleSP& role) {
    // Fetched before the removal, because the count that is carried over at the end is stored in
    // the old interaction.
    auto before = GetInteractionMatchRoleKey(role.Key);
    // Comes before the checks on purpose of order: a role that has no position, or can't be met
    // any more, must lose what it offered before.
    RemoveInteractionMatchRoleKey(role.Key);
    GameDebug::Log("开始刷新角色交互：" + role.Name() + "，当前角色位置：" + role.GlobalPos);
    auto tableKey = InteractionOfState(role);
    if (role.GlobalPos.Get().empty() || tableKey.empty() || !CanBeMet(role)) {
        return GameDebug::Log("当前角色状态没有交互@" + tableKey + "@" +
                              NameOf(role.RoleDriveStateValue.Get()));
    }
    // The role's position is used as a location id. If no place has it, the role is left without
    // an interaction.
    auto location = System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(role.GlobalPos);
    if (!location) return;
    GameDebug::Log("添加角色交互：" + tableKey);
    // Empty when the state names a key that has no row, hence the check before the count is
    // copied.
    auto now = AddTerritoryLocationInteraction(*location, tableKey, role.Key);
    // Whoever was talked to in this period has been, wherever he stands now.
    if (before && now) now->CurrentTimeInteractionCount = before->CurrentTimeInteractionCount.Get();
}

// One who can't be refreshed keeps nobody else from it.
static void RefreshEach(const std::vector<Shared<RoleSP>>& roles, const std::string& error) {
    for (const auto& role : roles) {
        // Only what derives from std::exception is caught; anything else ends the loop.
        try {
            RefreshTerritoryLocationRoleInteraction(*role);
        } catch (const std::exception& fault) {
            GameDebug::LogError(error + role->Key + "\n" + fault.what());
        }
    }
}

// Each refresh appends to the place's list, so where members and NPCs share a place, the NPCs come
// after the members.
void RefreshTerritoryAllRoleInteraction() {
    auto run = GameRuntimeData::Instance();
    RefreshEach(run->XiaKeMembers.Get(), "侠客交互刷新出错（跳过）：");
    RefreshEach(run->NPCRoles.Get(), "NPC交互刷新出错（跳过）：");
}

}  // namespace Vellmoor
