#include "world/faction_queries.h"

#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

namespace {

template <class Record>
Shared<Record> Find(const SavedList<Shared<Record>>& list, std::string_view key) {
    auto found = std::ranges::find_if(list, [&](const auto& record) { return record->Key.Get() == key; });
    return found == list.end() ? nullptr : *found;
}

}  // namespace

std::string_view RTypeChinese(const FactionSP& faction) {
    switch (faction.RType) {
        case FactionRelation::Friendship:
            return "友好";
        case FactionRelation::Hostility:
            return "敌对";
        case FactionRelation::Neutrality:
            break;
    }
    return "中立";
}

Shared<RoleSP> GetRole(const FactionSP& faction, std::string_view key) {
    return Find(faction.FactionRoles, key);
}

Shared<TransactionTableSP> GetTransaction(const FactionSP& faction, std::string_view key) {
    return Find(faction.TransactionTableList, key);
}

void RemoveRole(FactionSP& faction, std::string_view key) {
    faction.FactionRoles.Remove(GetRole(faction, key));
}

void RemoveTransaction(FactionSP& faction, std::string_view key) {
    faction.TransactionTableList.Remove(GetTransaction(faction, key));
}

}  // namespace Vellmoor
