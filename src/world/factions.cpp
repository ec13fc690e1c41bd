// The part of the world system that knows the other powers.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "script/game_script_system.h"
#include "sect/records/faction_sp.h"
#include "sect/tables/faction_table.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/faction_queries.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Draws that add nobody count as well, so this bounds the loop in UpdateFactionRolesList even if
// the population is never reached.
constexpr int mostDraws = 50;
constexpr char manyOfAKind[] = "1";  // the type of templates from which several people can be made

// The keys that are not drawn again once this role is there.
void MarkRole(const RoleSP& role, std::set<std::string>& taken) {
    // A template of the type manyOfAKind stays open for further draws; any other is used up by its
    // first role. The role's own key is barred in both cases, and the row may be missing.
    auto row = RoleStructureTable::GetTable(role.XmlRoleKey);
    if (row && row->templateType != manyOfAKind) taken.insert(row->key);
    taken.insert(role.Key.Get());
}

// In old saves there are people without one; a window would go on showing whoever was there before.
void GiveFacesToThoseWithout(const FactionSP& faction) {
    for (const auto& role : faction.FactionRoles) {
        auto row = RoleStructureTable::GetTable(role->XmlRoleKey);
        // Only an empty face is filled, so nobody's looks change, and a role without a row is left
        // as it is.
        if (row && role->LiHuiData.Get().empty()) role->LiHuiData = Text(DrawFace(*row, role->GenderValue));
    }
}

// The shared step of the numeric changes below: ChangeNumber applies the sign, and the result goes
// back into the saved field.
void Change(Saved<int32_t>& value, Sign sign, int number) {
    value = VellmoorGameUtility::ChangeNumber(value, sign, number);
}

}  // namespace

Shared<FactionSP> GameWorldSystem::GenFaction(std::string_view key) {
    auto row = FactionTable::GetTable(key);
    if (!row) return nullptr;
    // An existing faction is returned untouched; its scripts do not run again and its people are
    // not made twice.
    if (auto existing = GetFaction(key)) return existing;

    auto faction = MakeShared<FactionSP>();
    faction->Key = key;
    faction->FType = FromText<FactionType>(row->type);
    faction->RType = FromText<FactionRelation>(row->relation);
    faction->Level = FromText<int32_t>(row->level);
    faction->Strength = FromText<int32_t>(row->strength);
    faction->Characters = row->character;
    faction->FState = FactionState::Normal;
    // In the list before scripts and people follow: from here on GetFaction finds it, and
    // AddXiaKeNPC is handed only its key.
    GameRuntimeData::Instance()->FactionList.push_back(faction);

    if (!row->genScripts.empty()) System<GameScriptSystem>().ExcuteScriptCollection(Lines(row->genScripts));
    // The people named in the table come before the random ones, which only fill up what is left
    // of the population.
    for (const auto& roleTemplate : Lines(row->screenRoles)) {
        auto role = CreateNPNXml(roleTemplate, "", "", 1);
        if (role) System<XiaKeSystem>().AddXiaKeNPC(role, key);
    }
    UpdateFactionRolesList(*faction);
    return faction;
}

Shared<FactionSP> GameWorldSystem::GetFaction(std::string_view key) const {
    return FindByKey(GetFactionList(), key);
}

// The live list itself, not a copy; it changes when GenFaction adds a faction.
const std::vector<Shared<FactionSP>>& GameWorldSystem::GetFactionList() const {
    return GameRuntimeData::Instance()->FactionList.Get();
}

// A vector of its own, so the list or a state may change while a caller loops over it.
std::vector<Shared<FactionSP>> GameWorldSystem::GetFactionList(FactionState state) const {
    std::vector<Shared<FactionSP>> found;
    std::ranges::copy_if(GetFactionList(), std::back_inserter(found),
                         [&](const auto& faction) { return faction->FState == state; });
    return found;
}

void GameWorldSystem::UpdateFactionRolesList(FactionSP& faction) {
    auto row = FactionTable::GetTable(faction.Key);
    // Without a pool of random roles the faction keeps the people it has, whatever its population
    // says.
    if (!row || row->randomRoles.empty()) return;
    auto population = FromText<int32_t>(row->population);
    auto count = static_cast<int>(faction.FactionRoles.size());
    // Only fills up, never sends anybody away. With a population of 12 and 9 people there, up to 3
    // are added.
    if (count >= population) return;

    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(row->randomRoles);
    // Starts with everybody who is there already and grows with each draw that succeeds or cannot
    // be used.
    std::set<std::string> taken;
    for (const auto& role : faction.FactionRoles) MarkRole(*role, taken);

    for (int draw = 0; draw < mostDraws && count < population; ++draw) {
        auto drawn = pool.GetRandomElement(taken);
        // Nothing is left to draw, so the faction may stay below its population.
        if (!drawn) return;
        if (GetRole(faction, drawn->key)) continue;
        auto role = CreateNPNXml(drawn->key, "", faction.Key.Get(), 1);
        if (!role) {
            // Barred for the rest of this run, so that no more draws are spent on a template that
            // yields nobody.
            taken.insert(drawn->key);
            continue;
        }
        // Marked at once, or a template meant for one person could be drawn again in this same
        // run.
        MarkRole(*role, taken);
        System<XiaKeSystem>().AddXiaKeNPC(role, faction.Key.Get());
        // The count that ends the loop is raised inside this log line; without it the loop would
        // run past the population.
        GameDebug::Log(std::to_string(++count) + "添加势力随机角色池角色：" + faction.Key + " + " +
                       role->Key + "@" + drawn->key);
    }
}

void GameWorldSystem::UpdateAllFactionRolesList() {
    // Only factions in the Normal state get new people and missing faces; the others stay as they
    // are.
    for (const auto& faction : GetFactionList(FactionState::Normal)) {
        GameDebug::Log("===========势力随机角色池更新：" + faction->Key);
        GiveFacesToThoseWithout(*faction);
        UpdateFactionRolesList(*faction);
        GameDebug::Log("===========势力随机角色池更新End");
    }
}

void GameWorldSystem::ChangeFactionRelation(std::string_view factionKey, Sign sign, int number) {
    // A key without a faction changes nothing, here and in the setters below.
    if (auto faction = GetFaction(factionKey)) Change(faction->RelationNumber, sign, number);
}
void GameWorldSystem::ChangeFactionRenQing(std::string_view factionKey, Sign sign, int number) {
    if (auto faction = GetFaction(factionKey)) Change(faction->RenQingNumber, sign, number);
}
void GameWorldSystem::ChangeFactionLevel(std::string_view factionKey, Sign sign, int number) {
    if (auto faction = GetFaction(factionKey)) Change(faction->Level, sign, number);
}
void GameWorldSystem::ChangeFactionStrength(std::string_view factionKey, Sign sign, int number) {
    if (auto faction = GetFaction(factionKey)) Change(faction->Strength, sign, number);
}
void GameWorldSystem::ChangeFactionRelationShip(std::string_view factionKey, FactionRelation type) {
    // Sets the kind of relation alone; RelationNumber is a separate field and is not adjusted to
    // it.
    if (auto faction = GetFaction(factionKey)) faction->RType = type;
}
void GameWorldSystem::ChangeFactionState(std::string_view factionKey, FactionState state) {
    if (auto faction = GetFaction(factionKey)) faction->FState = state;
}

int GameWorldSystem::GetFactionLocationRelation(std::string_view factionKey) const {
    auto faction = GetFaction(factionKey);
    // -1 stands for a faction that is not there.
    return faction ? faction->RelationNumber.Get() : -1;
}
int GameWorldSystem::GetFactionLocationRenQing(std::string_view factionKey) const {
    auto faction = GetFaction(factionKey);
    return faction ? faction->RenQingNumber.Get() : -1;
}

void GameWorldSystem::DebugAllFactionRoles() const {
    // Lists factions in every state, unlike the update above.
    for (const auto& faction : GetFactionList()) {
        GameDebug::Log("Debug=======势力角色池：" + faction->Key);
        for (const auto& role : faction->FactionRoles) {
            GameDebug::Log(Format("KEY：{0}，XMLKEY：{1}，状态：{2}",
                                  {role->Key, role->XmlRoleKey, NameOf(role->RoleDriveStateValue.Get())}));
        }
        GameDebug::Log("Debug======势力角色池End");
    }
}

}  // namespace Vellmoor
