/*
 * Finds the people and shops of a faction by key and removes them through the same lookup, and
 * puts its relation to the sect into a word.
 */
#include "world/faction_queries.h"

#include "base/find.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

std::string_view RTypeChinese(const FactionSP& faction) {
    switch (faction.RType) {
        case FactionRelation::Friendship:
            return "友好";
        case FactionRelation::Hostility:
            return "敌对";
        case FactionRelation::Neutrality:
            break;
    }
    // Neutrality breaks out of the switch to get here, and a value outside the enum would end here
    // too.
    return "中立";
}

Shared<RoleSP> GetRole(const FactionSP& faction, std::string_view key) {
    return FindByKey(faction.FactionRoles, key);
}

Shared<TransactionTableSP> GetTransaction(const FactionSP& faction, std::string_view key) {
    return FindByKey(faction.TransactionTableList, key);
}

void RemoveRole(FactionSP& faction, std::string_view key) {
    // Remove takes the object and not its key, hence the lookup first.
    faction.FactionRoles.Remove(GetRole(faction, key));
}

void RemoveTransaction(FactionSP& faction, std::string_view key) {
    faction.TransactionTableList.Remove(GetTransaction(faction, key));
}

}  // namespace Vellmoor
