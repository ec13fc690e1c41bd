// How roles come into being from the rows of their templates.
#include "base/field_text.h"
#include "base/not_built.h"
#include "base/random.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

// "18-24" is a number between the two, both included; "20" is that number.
int DrawAge(std::string_view range) {
    auto ends = Split(range, "-");
    return SharedRandom().Integer(FromText<int32_t>(ends.front()), FromText<int32_t>(ends.back()));
}

// Between two days of the year, "3#1-5#20", as month/day.
std::string DrawBirthday(std::string_view range) {
    constexpr int daysOfMonth = 30;
    auto dayOfYear = [](std::string_view monthAndDay) {
        auto parts = Split(monthAndDay, "#");
        return FromText<int32_t>(parts.at(0)) * daysOfMonth + FromText<int32_t>(parts.at(1));
    };
    auto ends = Split(range, "-");
    int day = SharedRandom().Integer(dayOfYear(ends.front()), dayOfYear(ends.back()));
    return std::to_string(day / daysOfMonth) + "/" + std::to_string(day % daysOfMonth);
}

}  // namespace

Shared<RoleSP> XiaKeSystem::CreateRoleInstanceFromXml(std::string_view roleTemplate) {
    NotBuilt("XiaKeSystem.CreateRoleInstanceFromXml", {roleTemplate});
    return nullptr;
}

Shared<RoleSP> XiaKeSystem::CreateRoleInstanceCustom(std::string_view roleTemplate, std::string_view roleKey,
                                                     std::string_view surname, std::string_view suffixName,
                                                     int sex, std::string_view lihui) {
    auto row = RoleStructureTable::GetTable(roleTemplate);
    if (!row) return nullptr;

    auto role = MakeShared<RoleSP>();
    role->InitBind();
    role->XmlRoleKey = Text(roleTemplate);
    role->Key = Text(roleKey);
    role->SurName = Text(surname);
    role->SuffixName = Text(suffixName);
    role->GenderValue = sex;
    role->LiHuiData = Text(!lihui.empty() ? lihui : sex == 1 ? "blackman" : "blackwoman");
    role->BattleModel = "";
    role->RoleCtrlValue = RoleControlType::None;
    role->GlobalPos = "";
    role->Age = DrawAge(row->age);
    role->Birthday = DrawBirthday(row->birthday);

    NotBuilt("XiaKeSystem.BindRoleTemlateAttribute", {roleTemplate});
    XiaKeExtension::RestoreXiaKeXingXia(*role);
    return role;
}

}  // namespace Vellmoor
