/*
 * Finds out who has grown by reading the attribute levels twice: the constructor keeps them as
 * they are before the day or lesson, and Remember compares them with those of now. The kept levels
 * are not renewed, so a second Remember would tell the same growth again.
 */
#include "role/memory/growth_report.h"

#include <algorithm>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "role/attributes/base_attributes.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/lines_in_turn.h"
#include "role/records/role_sp.h"
#include "role/tables/simple_behavior_event_table.h"

namespace Vellmoor {

using namespace XiaKeExtension;

void RememberGrowth(RoleSP& role, const std::string& ability, const std::string& reached) {
    auto sign = NextInTurn(Format("长进·{0}·", {ability}));  // what he can do now, or who has noticed it
    RememberProgress(role, Format("{0}·{1}", {sign->key, role.Key.Get()}),
                     Format("{0}（{1}）", {sign->desc, reached}));
}

Growth::Growth(std::vector<Shared<RoleSP>> people) {
    for (auto& role : people) {
        Person person{std::move(role), {}};
        for (const char* attribute : {"外功", "内功", "轻功", "智慧", "管理"})
            person.levels[attribute] = GetXiaKeBaseAttributeLv(*person.role, attribute);
        people_.push_back(std::move(person));
    }
}

std::vector<std::string> Growth::Remember() const {
    std::vector<std::string> seen;
    for (const auto& [role, levels] : people_) {
        std::vector<std::string> reached;
        std::string grown;
        for (const auto& [attribute, before] : levels) {
            int32_t own = GetXiaKeBaseAttributeLv(*role, attribute);
            // A level that stayed or fell is not told.
            if (own <= before) continue;
            // As his page says it, where a talent counts, too. A wound that will heal takes no step back.
            int32_t onPage = TruncateToInt(GetXiaKBaseAttributeFinalNumber(*role, attribute));
            // With an own level of 4 and 5.6 on the page, 5 is told; if a wound brings the page
            // down to 3, it is still 4.
            reached.push_back(Format("{0}{1}", {attribute, std::max(own, onPage)}));
            seen.push_back(Format("{0}的{1}到{2}了。", {role->Name(), attribute, std::max(own, onPage)}));
            // Overwritten each time, so the last grown attribute in the order of the map chooses
            // the words, while the brackets list them all. Each role gets one report.
            grown = attribute;
        }
        if (reached.empty()) continue;
        RememberGrowth(*role, grown, Join(reached, "，"));
    }
    return seen;
}

}  // namespace Vellmoor
