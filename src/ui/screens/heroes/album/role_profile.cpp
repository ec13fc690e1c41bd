/*
 * Composes the two blocks of text beside a hero's face, and the sentence that explains why a
 * member is unhappy. ProfileOf chooses the form by who he is: gods first, then strangers, then the
 * others, whose text also names office and wage. WhatWeighsOn is asked separately and weighs
 * loyalty and mood, then looks for a cause among the states that lie on the sect. Nothing is kept
 * between calls, so a text is as fresh as the moment it was asked for.
 */
#include "ui/screens/heroes/album/role_profile.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/config/game_string_key_config.h"
#include "game/money.h"
#include "game/texts/display_texts.h"
#include "places/game_territory_system.h"
#include "role/attributes/attribute_names.h"
#include "role/belongings/hobbies.h"
#include "role/condition/mood.h"
#include "role/identity/identity.h"
#include "role/identity/office.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/effects/trigger_sums.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/records/hallvar_state_sp.h"
#include "sect/standing/hallvar_states.h"
#include "sect/tables/hallvar_state_table.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// What he is to his sect or faction.
struct Place {
    std::string faction, standing, post = "无";
};

Place InTheSect(const RoleSP& role) {
    bool hasPosts = System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_HALLVAR_POSITION_ACTIVE);
    auto post = GetXiaKeHallvarPost(role);
    Place place{.faction = System<HallvarSystem>().GetHallvarName(),
                .standing = VellmoorGameUtility::IdentityLevelToChinese(
                    static_cast<int>(GetXiaKeIdentityLevel(role)))};
    // As long as the flag for posts is off, the default "无" stays.
    if (hasPosts) place.post = OfficeOf(role);
    // The head of the sect overrides both fields, with or without the flag, so this has to follow
    // the line above.
    if (post == XiaKeHallvarPost::ZhangMen) place.standing = place.post = "掌门";
    return place;
}

std::string PlaceOfEntity(const std::string& entity, const std::string& otherwise) {
    // The fallback serves twice: for an empty key, and below for a key that matches no territory.
    if (entity.empty()) return otherwise;
    auto location = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(entity);
    return location ? location->ShowName() : otherwise;
}

RoleProfile OfStranger(RoleSP& role) {
    std::string faction = PlaceOfEntity(role.LocationFaction, GetDefFaction(role));
    std::string birthplace = PlaceOfEntity(role.BirthPlaceEntity, "无");
    return {Format("性别：{0}\n年龄：{1}", {GenderChinese(role), role.Age.Get()}),
            Format("势力：{0}\n地位：{1}\n生日：{2}\n出生地：{3}\n喜好：{4}",
                   {faction, GetDefIndentity(role), role.Birthday.Get(), birthplace, GetHobbyString(role)})};
}

// They have no year of birth, and nobody pays them.
RoleProfile OfGod(RoleSP& role) {
    return {"地位：" + GetDefIndentity(role), "喜好：" + GetHobbyString(role)};
}

// What presses most on everybody, such as wages that are owed.
std::string TroubleOfAll() {
    // Pairs compare by number first and by name on a tie, so {5, "a"} and {5, "b"} leave "b". If
    // nothing lowers the mood, the name stays empty, which WhatWeighsOn takes as no common cause.
    std::pair<int, std::string> worst;
    for (const auto& state : GetAllHallvarState()) {
        auto row = HallvarStateTable::GetTable(state->Key);
        if (!row) continue;
        GameScriptTriggerMachine effects;
        effects.AddTriggerLines(Lines(row->constEffect));
        int less = Get_TRGT1roleHeightAttrDecr_Number(effects, GameStringKeyConfig::StringKey().Mood);
        if (less > 0) worst = std::max(worst, {less, row->name});
    }
    return worst.second;
}

}  // namespace

RoleProfile ProfileOf(RoleSP& role) {
    auto type = GetRoleCtrlType(role);
    // Asked before the control type, or a god who is also an NPC would get the stranger's form
    // with age and birthday.
    if (GetRoleGodType(role) != RoleGodType::None) return OfGod(role);
    if (type == RoleControlType::NPC) return OfStranger(role);
    bool isMember = type == RoleControlType::Member || type == RoleControlType::UserRole;
    Place place =
        isMember ? InTheSect(role) : Place{.faction = GetDefFaction(role), .standing = GetDefIndentity(role)};
    Money wage = GetWage(role);
    // Luck, constitution and charm are not attributes of the role here but his relation levels
    // with three gods.
    auto favour = [&](RoleGodType god) { return System<XiaKeSystem>().GetXiaKeGodRelationLevel(role, god); };
    return {Format("性别：{0}\n年龄：{1}\n生日：{2}\n幸运：{3}\n体质：{4}\n魅力：{5}",
                   {GenderChinese(role), role.Age.Get(), role.Birthday.Get(), favour(RoleGodType::God_Luck),
                    favour(RoleGodType::God_Habitus), favour(RoleGodType::God_Marriage)}),
            Format("势力：{0}\n地位：{1}\n职务：{2}\n俸禄：每旬{3}两{4}文\n喜好：{5}",
                   {place.faction, place.standing, place.post, wage.liang, wage.wen, GetHobbyString(role)})};
}

std::string WhatWeighsOn(RoleSP& role) {
    // Zero still counts as loyal. A loyal member is passed over until his mood has sunk to veryLow
    // or below.
    bool isLoyal = GetXiaKeAttributeNumberForChinese(role, "忠诚") >= 0;
    if (role.RoleCtrlValue.Get() != RoleControlType::Member) return "";
    if (isLoyal && GetMoodFinal(role) > veryLow) return "";
    // With no common cause to name, the text sends the player to the hero's own 生平 instead.
    auto trouble = TroubleOfAll();
    return (trouble.empty() ? "为了什么，「生平」里写着。" : trouble + "，人人心里不痛快。") +
           (isLoyal ? "忠诚还在绿里，一时不会走。" : "忠诚在红里，心情到了底，会走。");
}

}  // namespace Vellmoor
