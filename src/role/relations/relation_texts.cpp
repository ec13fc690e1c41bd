#include "role/relations/relation_texts.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "game/config/game_string_key_config.h"
#include "game/random_element_sets.h"
#include "role/in_play.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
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
    for (const auto& row : rows) {
        if (CheackIsRalationShipType(relation, row->relation)) return row->relation;
    }
    return "";
}

}  // namespace

int32_t SelectRelationDescID(RoleSP& role, std::string_view targetKey) {
    constexpr int32_t none = -1;
    auto relation = GetRelationTable(role, targetKey);
    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(targetKey);
    if (!relation || !other) return none;

    auto rows = ConfigTable::GetAll<RelationDescTable>();
    auto word = WordFor(*relation, rows);
    RandomElementSets fitting("default");
    for (const auto& row : rows) {
        if (row->relation == word && ConditionsHold(row->myMatchCondition, Lent(role)) &&
            ConditionsHold(row->targetMatchCondition, other))
            fitting.AddElment("", row->PK(), FromText<int32_t>(row->power));
    }
    auto drawn = fitting.GetRandomElement();
    return drawn ? FromText<int32_t>(drawn->key) : none;
}

}  // namespace Vellmoor
