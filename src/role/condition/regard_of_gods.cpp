// What the gods think of a role.
#include "game/config/game_config_system.h"
#include "log/game_debug.h"
#include "role/condition/favour_of_gods.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

constexpr char noGod[] = "没有神明角色";

void WarnOfStranger(const RoleSP& god, const RoleSP& role) {
    GameDebug::LogWarning(god.Key + "：神明对侠客关系表为空：" + role.Key.Get());
}

// Holds the words by reference, so the config they come from has to outlive it.
struct Favour {
    const std::vector<Text>& words;
    int32_t value;
};
// The value is the full sum with the role's attribute, not the bare relation number. Other gods
// throw, as there are no words for them.
Favour FavourOf(RoleSP& role, RoleGodType type) {
    const auto& keys = GameStringKeyConfig::StringKey();
    switch (type) {
        case RoleGodType::God_Habitus:
            return {keys.Habitus_Levels, XiaKeExtension::GetTiZhiNumber(role)};
        case RoleGodType::God_Luck:
            return {keys.Luck_Levels, XiaKeExtension::GetLuckNumber(role)};
        case RoleGodType::God_Marriage:
            return {keys.Marriage_Levels, XiaKeExtension::GetYinYuanNumber(role)};
        default:
            throw Error("no words tell what this god thinks: " + NameOf(type));
    }
}

// Counts the ends reached, from 0 to 8, so each list needs nine words or the lookup by at throws.
// -81 gives 0, -80 gives 1, -20 to 19 give 4, 80 gives 8.
size_t LevelOf(int32_t value) {
    constexpr int32_t ends[] = {-80, -60, -40, -20, 20, 40, 60, 80};
    return static_cast<size_t>(std::ranges::count_if(ends, [&](int32_t end) { return value >= end; }));
}

}  // namespace

// Null without a current scenario or without a key for this god, so callers have to check.
XiaKeSystem::Role XiaKeSystem::GetGodRole(RoleGodType type) const {
    const auto* scenario = GameConfigSystem::Instance().CurrentGameScreenPlayConfig();
    auto key = scenario ? scenario->GetGodKey(type) : "";
    return key.empty() ? nullptr : GetGlobalXiaKeForKey(key);
}

// The relation is the god's towards the role, so it is looked up in the god's table by the role's
// key. A missing god or table counts as 0 and leaves a warning, and the sums built on it go on
// with the attribute alone.
int32_t XiaKeSystem::GetXiaKeGodRelationNumber(const RoleSP& role, RoleGodType type) const {
    auto god = GetGodRole(type);
    if (!god) return GameDebug::LogWarning(noGod), 0;
    if (!XiaKeExtension::GetRelationTable(*god, role.Key)) return WarnOfStranger(*god, role), 0;
    return XiaKeExtension::GetRelationNumberWithSb(*god, role.Key);
}

std::string XiaKeSystem::GetXiaKeGodRelationLevel(RoleSP& role, RoleGodType type) const {
    auto favour = FavourOf(role, type);
    GameDebug::Log(NameOf(type) + "@" + std::to_string(favour.value));
    return favour.words.at(LevelOf(favour.value));
}

}  // namespace Vellmoor
