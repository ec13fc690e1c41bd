/*
 * Turns a role template's row into lines of text for the pages that offer leaders and companions.
 * Aptitudes appear as grades, attributes as plain numbers, and traits as a joined list of names.
 */
#include "ui/screens/new_game/role_template_texts.h"

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"

namespace Vellmoor {

std::string AptitudesOf(const RoleStructureTable& row) {
    auto grade = [](const Text& number) {
        // An aptitude that can't be read as a number is graded as 0.
        return VellmoorGameUtility::XiaKeAptitudeNumberToLvChinese(ParseInt(number).value_or(0));
    };
    return Format("资质：智慧{0}、管理{1}、外功{2}、内功{3}、轻功{4}",
                  {grade(row.zhihuiAptitude), grade(row.guanliAptitude), grade(row.waigongAptitude),
                   grade(row.neigongAptitude), grade(row.qinggongAptitude)});
}

std::string AttributesOf(const RoleStructureTable& row) {
    return Format("属性：智慧{0}、管理{1}、外功{2}、内功{3}、轻功{4}",
                  {row.ZhiHuiNumber(), row.GuanLiNumber(), row.WaiGongNumber(), row.NeiGongNumber(),
                   row.QingGongNumber()});
}

std::string TraitsOf(const RoleStructureTable& row) {
    std::vector<std::string> names;
    for (const auto& line : Split(row.traits, "\n")) {
        // Only what stands before the first # is the trait's key. A key without a trait is logged
        // and left out, and the other names are still joined.
        auto trait = RoleTrait::GetTrait(Split(line, "#")[0]);
        trait ? names.push_back(trait->name) : GameDebug::LogError("掌门天赋配置错误！");
    }
    return Join(names, "、");
}

}  // namespace Vellmoor
