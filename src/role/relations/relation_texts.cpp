#include "role/relations/relation_texts.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/config/game_string_key_config.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "role/in_play.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/relations/relations.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/relation_desc_table.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "util/common/text_tools.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Rows = std::vector<Row<RelationDescTable>>;

// Under which word the pair is told. Jealousy comes before all else, and who has only met is told as a
// friend.
std::string WordFor(const RoleRelationTableSP& relation, const Rows& rows) {
    const auto& words = GameStringKeyConfig::StringKey();
    if (relation.IsRivalInlove) return words.Relation_RivalInlove;
    if (relation.FriendRelationShipsType.Get() == FriendRelationShips::Met) return words.Relation_Friend;
    for (const auto& row : rows) {
        if (CheackIsRalationShipType(relation, row->relation)) return row->relation;
    }
    return "";
}

// How the two struck each other at first sight. It stays the same for them as long as the feeling does.
std::string TellFirstImpression(const RoleSP& role, const RoleSP& other, int32_t number) {
    auto impressions = ElementSets::GetElementSets(number > 10    ? "一见就顺眼"
                                                   : number < -10 ? "一见就不顺眼"
                                                                  : "只是面熟");
    if (!impressions || impressions->GetAllElement().empty()) return "";
    // A number that shares no factor with theirs: else all people would say the same few of one.
    constexpr int apart = 5;
    auto pair =
        apart * TextTools::StringHashtoInt(role.Key.Get()) + TextTools::StringHashtoInt(other.Key.Get());
    const auto& texts = impressions->GetAllElement();
    return texts[static_cast<size_t>(pair) % texts.size()];
}

// Without what it changed.
std::string StoryOf(const XiaKeBehaviorReport& report) {
    return Split(report.Desc, "\n")[0];
}

std::vector<Shared<XiaKeBehaviorReport>> LatestWith(const RoleSP& role, const RoleSP& other, size_t most) {
    std::vector<Shared<XiaKeBehaviorReport>> latest;
    const auto& reports = role.BehaviorReportList.Get();
    for (auto report = reports.rbegin(); report != reports.rend() && latest.size() < most; ++report) {
        if (StoryOf(**report).find(other.Name()) != std::string::npos) latest.push_back(*report);
    }
    return latest;
}

}  // namespace

std::string TellLatestBetween(const RoleSP& role, const RoleSP& other) {
    auto latest = LatestWith(role, other, 1);
    return latest.empty() ? "" : StoryOf(*latest[0]);
}

bool IsAtOdds(RoleSP& role, const RoleSP& other) {
    if (GetRelationNumberWithSb(role, other.Key) < 0) return true;
    auto latest = LatestWith(role, other, 1);
    auto event = latest.empty() ? nullptr : ConfigTable::Get<BehaviorEventTable>(latest[0]->Event.Get());
    return event && event->tag == "怨";
}

std::string TellWhatLiesBetween(RoleSP& role, const RoleSP& other) {
    constexpr size_t mostTold = 3;
    auto relation = GetRelationTable(role, other.Key);
    if (!relation) return "";
    std::vector<std::string> lines;
    for (const auto& report : LatestWith(role, other, mostTold)) {
        auto date = VellmoorGameUtility::TimeInfoFormatToChinese(report->EndTime.Get());
        lines.push_back(Format("【{0}】{1}", {date, StoryOf(*report)}));
    }
    if (lines.empty()) lines.push_back(TellFirstImpression(role, other, relation->RelationNumber));
    return Format("{0}说起{1}：\n{2}", {role.Name(), other.Name(), Join(lines, "\n")});
}

WordsOfRole::WordsOfRole(RoleSP& role) : all_(ConfigTable::GetAll<RelationDescTable>()) {
    for (const auto& row : all_)
        if (ConditionsHold(row->myMatchCondition, Lent(role))) fitting_.push_back(row);
}

int32_t WordsOfRole::ChooseFor(const RoleRelationTableSP& relation) const {
    constexpr int32_t none = -1;
    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(relation.TargerRoleKey.Get());
    if (!other) return none;

    auto word = WordFor(relation, all_);
    RandomElementSets choice("default");
    for (const auto& row : fitting_) {
        if (row->relation == word && ConditionsHold(row->targetMatchCondition, other))
            choice.AddElment("", row->PK(), FromText<int32_t>(row->power));
    }
    auto drawn = choice.GetRandomElement();
    return drawn ? FromText<int32_t>(drawn->key) : none;
}

int32_t SelectRelationDescID(RoleSP& role, std::string_view targetKey) {
    auto relation = GetRelationTable(role, targetKey);
    return relation ? WordsOfRole(role).ChooseFor(*relation) : -1;
}

}  // namespace Vellmoor
