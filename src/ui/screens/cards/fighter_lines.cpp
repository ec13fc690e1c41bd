/*
 * Writes nine values of a hero as labelled lines in a fixed order, so a caller can rely on the
 * position of each.
 */
#include "ui/screens/cards/fighter_lines.h"

#include "base/format.h"
#include "fighters/battle_atrribute.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

std::array<std::string, 9> FighterLines(RoleSP& role) {
    auto& battle = XiaKeExtension::BattleAttr(role);
    // The first three values are looked up by their Chinese names, so these must match the
    // attribute's key exactly; the other six come from the battle attributes.
    auto base = [&](const char* attribute) {
        return XiaKeExtension::GetXiaKBaseAttributeFinalNumber(role, attribute);
    };
    return {
        Format("外功：{0}", {base("外功")}),       Format("内功：{0}", {base("内功")}),
        Format("轻功：{0}", {base("轻功")}),       Format("外劲：{0}", {battle.GetWaiJin()}),
        Format("内劲：{0}", {battle.GetNeiJin()}), Format("罡甲：{0}", {battle.GetGangJia()}),
        Format("气血：{0}", {battle.GetMaxHp()}),  Format("身手：{0}", {battle.GetShenShou()}),
        Format("身法：{0}", {battle.GetShenFa()}),
    };
}

}  // namespace Vellmoor
