#include "role/memory/growth_report.h"

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "role/attributes/base_attributes.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using namespace XiaKeExtension;

GrowthOfDay::GrowthOfDay(std::vector<Shared<RoleSP>> people) {
    for (auto& role : people) {
        Person person{std::move(role), {}};
        for (const char* attribute : {"外功", "内功", "轻功", "智慧", "管理"})
            person.levels[attribute] = GetXiaKeBaseAttributeLv(*person.role, attribute);
        people_.push_back(std::move(person));
    }
}

void GrowthOfDay::Remember() const {
    for (const auto& [role, levels] : people_) {
        std::vector<std::string> reached;
        for (const auto& [attribute, before] : levels) {
            if (GetXiaKeBaseAttributeLv(*role, attribute) <= before) continue;
            // As his page says it, where a talent or a wound counts, too.
            int32_t onPage = TruncateToInt(GetXiaKBaseAttributeFinalNumber(*role, attribute));
            reached.push_back(Format("{0}到了{1}", {attribute, onPage}));
        }
        if (reached.empty()) continue;
        auto text = Join(reached, "，");
        RememberProgress(*role, Format("长进·{0}·{1}", {text, role->Key.Get()}), text + "。");
    }
}

}  // namespace Vellmoor
