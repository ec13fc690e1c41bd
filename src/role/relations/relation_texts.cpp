/*
 * Chooses the table row that words a relation, and searches the diary for what was last between
 * two roles. WordsOfRole first keeps the rows whose condition on the role holds; ChooseFor then
 * settles on one word for the pair and draws among the kept rows of that word whose condition on
 * the other holds too. The functions for a single pair look up the relation first and then go the
 * same way.
 */
#include "role/relations/relation_texts.h"

#include <ranges>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/find.h"
#include "base/utf8.h"
#include "game/config/game_string_key_config.h"
#include "game/random_element_sets.h"
#include "role/in_play.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/relations/relations.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/relation_desc_table.h"
#include "role/xiake_system.h"
#include "script/conditions.h"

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
    // The order of the table decides: where several words are true of a pair, the first row that
    // matches gives the word.
    for (const auto& row : rows) {
        if (CheackIsRalationShipType(relation, row->relation)) return row->relation;
    }
    return "";
}

// Without what it changed.
std::string StoryOf(const XiaKeBehaviorReport& report) {
    return Split(report.Desc, "\n")[0];
}

// Searched from the end of the list. The other must be named in the first line of the report; a
// name further down, among the changes, doesn't count.
Shared<XiaKeBehaviorReport> LatestWith(const RoleSP& role, const RoleSP& other) {
    return FindFirst(role.BehaviorReportList.Get() | std::views::reverse, [&](const auto& report) {
        return StoryOf(report).find(other.Name()) != std::string::npos;
    });
}

}  // namespace

std::string TellLatestBetween(const RoleSP& role, const RoleSP& other) {
    auto latest = LatestWith(role, other);
    return latest ? StoryOf(*latest) : "";
}

bool IsAtOdds(RoleSP& role, const RoleSP& other) {
    // The traits of both are included here. Who has no relation to the other gets 0, so the diary
    // decides.
    if (GetRelationNumberWithSb(role, other.Key) < 0) return true;
    auto latest = LatestWith(role, other);
    // Only the latest report counts: an older quarrel is over as soon as anything else is told of
    // the two. Without a row for the event, there is no quarrel.
    auto event = latest ? ConfigTable::Get<BehaviorEventTable>(latest->Event.Get()) : nullptr;
    return event && event->tag == "怨";
}

// What fits the role is settled here once. After a change in the role, a new WordsOfRole is
// needed.
WordsOfRole::WordsOfRole(RoleSP& role) : all_(ConfigTable::GetAll<RelationDescTable>()) {
    for (const auto& row : all_)
        if (ConditionsHold(row->myMatchCondition, Lent(role))) fitting_.push_back(row);
}

int32_t WordsOfRole::ChooseFor(const RoleRelationTableSP& relation) const {
    constexpr int32_t none = -1;
    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(relation.TargerRoleKey.Get());
    if (!other) return none;

    // Looked for in all rows, not just the fitting ones: if the word has no row that fits, the
    // result is -1 and not a row of some other word.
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

std::string SelectRelationDesc(RoleSP& role, std::string_view targetKey) {
    // This draw isn't stored, so RelationDescTableID keeps its row. The number, with traits,
    // selects the text within the row.
    auto row = RelationDescTable::GetTable(std::to_string(SelectRelationDescID(role, targetKey)));
    return row ? std::string(row->GetDescRange(GetRelationNumberWithSb(role, targetKey))) : "";
}

}  // namespace Vellmoor
