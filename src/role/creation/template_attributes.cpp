// What somebody is good at, likes and is like.
#include "base/field_text.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "role/attributes/base_attributes.h"
#include "role/belongings/hobbies.h"
#include "role/creation/template_steps.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/traits/traits.h"
#include "util/common/draws.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

RandomElementSets SetNamed(const std::string& key) {
    return RandomElementSets::CreateRandomElementSetsForElementSets(key);
}

// From a set of kinds that each name sets of hobbies. Empty when nothing is left of the kind that was drawn.
std::string DrawHobby(const std::string& kinds, const std::set<std::string>& taken) {
    auto kind = SetNamed(kinds).GetRandomElement();
    auto hobbies = kind ? SetNamed(kind->key).GetRandomElement() : nullptr;
    auto hobby = hobbies ? SetNamed(hobbies->key).GetRandomElement(taken) : nullptr;
    return hobby ? hobby->key : "";
}

// Two likings and a dislike, or the other way round: together they are nothing.
void DrawHobbies(RoleSP& role, const std::string& kinds) {
    int first = SharedRandom().Integer(1, 3), second = SharedRandom().Integer(-3, -1);
    std::set<std::string> taken;
    for (int number : {first, second, -first - second}) {
        auto hobby = DrawHobby(kinds, taken);
        AddHobby(role, hobby, number);
        taken.insert(hobby);
    }
}

void TakeHobbies(RoleSP& role, const RoleStructureTable& row) {
    if (row.hobbys.empty()) return;
    auto lines = Split(row.hobbys, "\n");
    if (lines.size() == 1) return DrawHobbies(role, lines[0]);
    for (const auto& line : lines) {
        auto parts = Split(line, "#");
        AddHobby(role, parts[0], FromText<int32_t>(parts.at(1)));
    }
}

// "过目不忘#1" is a trait with its permission.
bool GainWritten(RoleSP& role, const std::string& written) {
    auto parts = Split(written, "#");
    return GainTrait(role, parts[0], static_cast<RoleTraitPermission>(FromText<int32_t>(parts.at(1))));
}

// "性情#1-2" are one or two of that set. What the role can't have doesn't count.
void DrawTraits(RoleSP& role, const RoleStructureTable& row) {
    if (row.randomTraits.empty()) return;
    auto parts = Split(row.randomTraits, "#"), range = Split(parts.at(1), "-");
    int missing = Draws::GetRandomInt(FromText<int32_t>(range.front()), FromText<int32_t>(range.back()));
    if (missing < 1) return;
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(
        ElementSets::GetElementSetsStrValue(parts[0]), parts[0]);
    while (auto element = pool.PopupElement()) {
        if (!GainWritten(role, element->key)) continue;
        GameDebug::Log("获得模板随机特性：" + role.Name());
        if (--missing == 0) return;
    }
    GameDebug::Log("没有可抽取的随机特性了：" + role.Name());
}

}  // namespace

void SetBaseAttributes(RoleSP& role, const RoleStructureTable& row) {
    ForceSetXiaKeBaseAttribute(role, "waigong", row.WaiGongNumber());
    ForceSetXiaKeBaseAttribute(role, "neigong", row.NeiGongNumber());
    ForceSetXiaKeBaseAttribute(role, "qinggong", row.QingGongNumber());
    ForceSetXiaKeBaseAttribute(role, "zhihui", row.ZhiHuiNumber());
    ForceSetXiaKeBaseAttribute(role, "guanli", row.GuanLiNumber());
}

void GainFixedTraits(RoleSP& role, const RoleStructureTable& row) {
    if (row.traits.empty()) return;
    for (const auto& line : Split(row.traits, "\n")) GainWritten(role, line);
}

void BindRoleTemlateAttribute(const Shared<RoleSP>& role, const RoleStructureTable& row) {
    role->XmlRoleKey = Text(row.key);
    role->SynchronizationRoleTemplateXML();
    SetBaseAttributes(*role, row);
    TakeHobbies(*role, row);
    GainFixedTraits(*role, row);
    DrawTraits(*role, row);
    GenRoleTemlateInitBehaviors(role, row);
}

}  // namespace Vellmoor
