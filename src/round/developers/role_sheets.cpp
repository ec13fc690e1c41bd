/*
 * Writes people out as text, from their records and their battle attributes. SheetOf makes the
 * part that both public functions share, with TiesOf as its last lines. RoleSheet adds the report
 * of behaviours for one person, and MemberSheets puts the sheets of all members in a row.
 */
#include "round/developers/role_sheets.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "fighters/battle_atrribute.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/mood.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"

namespace Vellmoor {

namespace {

// What he thinks of the other members, and what they are to each other.
std::string TiesOf(RoleSP& role) {
    std::string ties = "【交情】：";
    for (const auto& other : System<XiaKeSystem>().GetXiaKeMembers()) {
        // Members to whom he has no relation are left out, so the row can be empty behind its
        // heading.
        if (!XiaKeExtension::GetRelationTable(role, other->Key)) continue;
        ties += other->Name() + std::to_string(XiaKeExtension::GetRelationNumberWithSb(role, other->Key));
        // Each word that fits is added straight after the number, so one member can carry several,
        // such as 35好友手足.
        for (const char* word : {"好友", "恋人", "夫妻", "手足", "仇敌", "情敌"}) {
            if (XiaKeExtension::CheackIsRalationShipType(*XiaKeExtension::GetRelationTable(role, other->Key),
                                                         word))
                ties += word;
        }
        ties += "  ";
    }
    return ties;
}

std::string SheetOf(RoleSP& role) {
    auto& battle = XiaKeExtension::BattleAttr(role);
    auto sheet = XiaKeExtension::XiaKeToString(role) + "\n【气血】：" + std::to_string(role.Hp) + "/" +
                 std::to_string(battle.GetMaxHp());
    for (const auto& key : BattleAtrribute::BattleAttributeKeys()) {
        // Attributes at zero are left out to keep the sheet short; negative ones are shown.
        if (int number = battle.GetAttributeMatchKey(key); number != 0)
            sheet += "   【" + key + "】：" + std::to_string(number);
    }
    sheet += "\n【心情】：" + std::to_string(XiaKeExtension::GetMoodFinal(role));
    return sheet + "\n" + TiesOf(role) + "\n";
}

}  // namespace

std::string RoleSheet(std::string_view key) {
    auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(key);
    // The search goes beyond the members, and a missing person is an error rather than an empty
    // sheet.
    if (!role) throw Error("there is nobody called " + std::string(key));
    return SheetOf(*role) + XiaKeExtension::XiaKeBehaviorReportToString(*role) + "\n";
}

std::string MemberSheets() {
    std::string sheets;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) sheets += SheetOf(*member) + "\n";
    return sheets;
}

}  // namespace Vellmoor
