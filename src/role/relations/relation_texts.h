// How a relation is told in a few words that fit both of them.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/base_bean.h"

namespace Vellmoor {

class RelationDescTable;
class RoleRelationTableSP;
class RoleSP;

// Which words a role has for others. What depends on him alone is asked once for all of them:
//     WordsOfRole words(role);
//     for (const auto& relation : role.RelationTableList) Tell(words.ChooseFor(*relation));
class WordsOfRole {
  public:
    explicit WordsOfRole(RoleSP& role);
    // The row that describes the relation; -1 when none fits.
    int32_t ChooseFor(const RoleRelationTableSP& relation) const;

  private:
    using Rows = std::vector<Row<RelationDescTable>>;
    Rows all_, fitting_;
};
// The same for one of them. Whom he doesn't know, he has no words for.
int32_t SelectRelationDescID(RoleSP& role, std::string_view targetKey);
// The words themselves, drawn anew each time, for what he thinks of him by now.
std::string SelectRelationDesc(RoleSP& role, std::string_view targetKey);
// What his diary last says of the other; empty where it says nothing.
std::string TellLatestBetween(const RoleSP& role, const RoleSP& other);

// They can't stand each other, or what was last between them was a quarrel.
bool IsAtOdds(RoleSP& role, const RoleSP& other);

}  // namespace Vellmoor
