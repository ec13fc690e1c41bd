#include "role/memory/learning_report.h"

#include <algorithm>

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "role/attributes/base_attributes.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/growth_report.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"

namespace Vellmoor {

namespace {

constexpr char learned[] = "练成·";  // before what it was, and who did it

// What it has trained is told with the number that stands on his page. A wound that will heal takes nothing
// from what he can, else it would read as if he had unlearned something.
std::string WhatIsMastered(RoleSP& role, const WuXueSP& art) {
    auto row = ConfigTable::Get<WuXueTable>(art.Key);
    auto attribute = row ? Split(row->practiceAttribute, "#")[0] : "";
    if (attribute.empty()) return Format("练成了{0}。", {NameOfArt(art.Key)});
    float number = std::max(XiaKeExtension::GetXiaKeBaseAttributeNumber(role, attribute),
                            XiaKeExtension::GetXiaKBaseAttributeFinalNumber(role, attribute));
    return Format("练成了{0}，{1}有{2}了。", {NameOfArt(art.Key), attribute, number});
}

}  // namespace

void RememberLearning(RoleSP& role, const WuXueSP& art) {
    auto text = WhatIsMastered(role, art);
    bool isLeader = Leader().Get() == &role;
    if (!isLeader && role.GarrisonLocation.Get().empty()) text += "人闲下来了。";  // he left his job for it
    if (auto used = XiaKeExtension::GetWuXue(role, TypeOf(art), WuXueSPState::FirstPos)) {
        text += Format(isLeader ? "主修还是{0}，不换也行。要换，在自己那页的武学里。"
                                : "主修还是{0}，换不换，等掌门一句话。",
                       {NameOfArt(used->Key)});
    }
    // Two who have learned it on one day did so each for himself, and each is told.
    XiaKeExtension::RememberProgress(role, Format("{0}{1}·{2}", {learned, art.Key.Get(), role.Key.Get()}),
                                     text);
}

void RememberSkill(RoleSP& role, const RoleTraitSP& skill, bool isTaught) {
    auto level = XiaKeExtension::TraitData(skill)->name;
    if (!isTaught) return RememberGrowth(role, "手艺", level);
    auto text = Join(Split(level, "·"), "学到了") + "。";
    if (Leader().Get() != &role) text += "人闲下来了，等掌门派差事。";
    XiaKeExtension::RememberProgress(role, Format("{0}{1}·{2}", {learned, skill.Key.Get(), role.Key.Get()}),
                                     text);
}

bool TellsOfLearning(const XiaKeBehaviorReport& report) {
    return report.Event.Get().starts_with(learned);
}

}  // namespace Vellmoor
