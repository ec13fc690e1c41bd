// How people come into being, each from the row of his template.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/records/wu_xue_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "log/game_debug.h"
#include "role/condition/execution_points.h"
#include "role/creation/random_name_tool.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/relations/relations.h"
#include "role/tables/role_structure_table.h"
#include "role/wuxue/martial_arts.h"
#include "role/xiake_system.h"
#include "script/script_values.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// Only 1 counts as a man here. Every other value gets the woman's portrait.
const char* FaceOfStranger(int sex) {
    return sex == 1 ? "blackman" : "blackwoman";
}

// Nothing is drawn here: name, age, birthday and gender are taken from the row as they stand. A
// birthday written "3#5" becomes "3/5", the same month/day form that DrawBirthday gives.
void BeThePersonOfTheStory(RoleSP& role, const RoleStructureTable& row) {
    role.Key = Text(row.key);
    role.SurName = row.surname;
    role.SuffixName = row.suffixName;
    role.Age = FromText<int32_t>(row.age);
    role.Birthday = Join(Split(row.birthday, "#"), "/");
    role.GenderValue = FromText<int32_t>(row.gender);
    // The gender must be set before this line, because the portrait for a row without a face of
    // its own is chosen from it.
    role.LiHuiData = row.fixLiHui1.empty() ? Text(FaceOfStranger(role.GenderValue)) : row.fixLiHui1;
}

// The sex is drawn first because both the name and the face depend on it. The key is surname and
// given name run together, so it is only as unique as the name that was drawn.
void BeSomebodyNew(RoleSP& role, const RoleStructureTable& row) {
    int sex = DrawGender(row);
    auto name = RandomNameTool::GetRandomNames(sex);
    role.Key = Text(name.first + name.last);
    role.SurName = Text(name.first);
    role.SuffixName = Text(name.last);
    role.Age = DrawAge(row.age);
    role.Birthday = Text(DrawBirthday(row.birthday));
    role.GenderValue = sex;
    role.LiHuiData = Text(DrawFace(row, sex));
}

// The player's own role is known under its name only in content.
std::string KeyOfRole(const std::string& name) {
    // The leader is looked up only for the player's placeholder name. While there is no leader,
    // the placeholder itself serves as the key.
    auto leader = name == XiaKeSystem::userRole ? Leader() : nullptr;
    return leader ? leader->Key.Get() : name;
}

// Each line has three parts, "who#relation#number", and one with fewer throws at the at() calls.
// The relation is changed before its number.
void KnowOthers(RoleSP& role, const RoleStructureTable& row) {
    if (row.relationTableList.empty()) return;
    // It stays alive until the function returns, so all the changes of the loop are made under
    // this one occasion.
    Occasion occasion("早就认识");
    for (const auto& line : Split(row.relationTableList, "\n")) {
        auto parts = Split(line, "#");
        auto other = KeyOfRole(parts.at(0));
        ChangeRelationShip(role, other, parts.at(1));
        ChangeRelationNumber(role, other, FromText<int32_t>(parts.at(2)), true);
    }
}

// Whatever the template says of their state, they are learnt.
void KnowArts(RoleSP& role, const RoleStructureTable& row) {
    // Each line is "state:art".
    if (row.wuxues.empty()) return;
    for (const auto& line : Split(row.wuxues, "\n")) {
        auto parts = Split(line, ":");
        auto art = AddWuXue(role, parts.at(1));
        // Idle is the starting point for every art. One that the template marks as Practice
        // therefore ends up Idle too, and only the other states go on to be equipped.
        art->WuXueState = WuXueSPState::Idle;
        auto state = FromText<WuXueSPState>(parts[0]);
        if (state == WuXueSPState::Practice || state == WuXueSPState::Idle) continue;
        SetEquipWuXueState(role, art, state);
        GameDebug::Log("设置配置表武学为当前武学：" + parts[1]);
    }
}

}  // namespace

// The role has no key, name or sex yet, so the caller must fill these in before it is of use.
Shared<RoleSP> MakeRole() {
    auto role = MakeShared<RoleSP>();
    role->InitBind();
    role->RoleCtrlValue = RoleControlType::None;
    role->GlobalPos = "";
    return role;
}

void InitRoleFromXmlBase(RoleSP& role, const RoleStructureTable& row) {
    role.XmlRoleKey = Text(row.key);
    // Only type "3" is a fixed person. Any other type, an empty one included, gets a drawn
    // identity.
    row.templateType == "3" ? BeThePersonOfTheStory(role, row) : BeSomebodyNew(role, row);
    if (!row.fixBattleModel.empty()) role.BattleModel = row.fixBattleModel;
    // Relations come after the identity, so the role already has its key when others are tied to
    // it.
    KnowOthers(role, row);
}

// The identity must come first, since the reports made while binding are worded with the role
// itself. Recovery comes last, when attributes, traits, belongings and arts are in place.
void InitRoleFromXml(const Shared<RoleSP>& role, const RoleStructureTable& row) {
    InitRoleFromXmlBase(*role, row);
    BindRoleTemlateAttribute(role, row);
    // The 1 matters only to "AffixValue" lines, where it is reckoned together with the article's
    // own level.
    InitRoleFromXmlArticle(*role, row, 1);
    SetBaseAttributes(*role, row);
    GainFixedTraits(*role, row);
    KnowArts(*role, row);
    RestoreXiaKeXingXia(*role);
}

// An unknown template is logged and gives null, so callers have to check the result.
Shared<RoleSP> XiaKeSystem::CreateRoleInstanceFromXml(std::string_view roleTemplate) {
    auto row = RoleStructureTable::GetTable(roleTemplate);
    if (!row) {
        GameDebug::LogError("创建XML侠客失败：" + std::string(roleTemplate));
        return nullptr;
    }
    auto role = MakeRole();
    InitRoleFromXml(role, *row);
    return role;
}

// The caller decides name, sex and face, while age and birthday are still drawn from the template.
// The template's relations, belongings and arts are not taken over by this way. An unknown
// template gives null without a log entry.
Shared<RoleSP> XiaKeSystem::CreateRoleInstanceCustom(std::string_view roleTemplate, std::string_view roleKey,
                                                     std::string_view surname, std::string_view suffixName,
                                                     int sex, std::string_view lihui) {
    auto row = RoleStructureTable::GetTable(roleTemplate);
    if (!row) return nullptr;

    auto role = MakeRole();
    role->XmlRoleKey = Text(roleTemplate);
    role->Key = Text(roleKey);
    role->SurName = Text(surname);
    role->SuffixName = Text(suffixName);
    role->GenderValue = sex;
    role->LiHuiData = Text(lihui.empty() ? FaceOfStranger(sex) : lihui);
    // A model fixed by the template is not used here. Whoever needs one sets it on the finished
    // role, as the maker of soldiers does.
    role->BattleModel = "";
    role->Age = DrawAge(row->age);
    role->Birthday = Text(DrawBirthday(row->birthday));
    BindRoleTemlateAttribute(role, *row);
    RestoreXiaKeXingXia(*role);
    return role;
}

Shared<RoleSP> XiaKeSystem::CreateRoleInstanceRandomCustom(std::string_view roleTemplate) {
    auto row = RoleStructureTable::GetTable(roleTemplate);
    if (!row) return nullptr;
    int sex = DrawGender(*row);
    auto name = RandomNameTool::GetRandomNames(sex);
    // The joined name and the drawn face are temporaries. They live until the call has returned,
    // and the callee copies them into the role's own texts.
    return CreateRoleInstanceCustom(roleTemplate, name.first + name.last, name.first, name.last, sex,
                                    DrawFace(*row, sex));
}

}  // namespace Vellmoor
