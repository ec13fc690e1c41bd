// What one role is to another.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

NAMED_ENUM(ParentChildRelationShips, None, Parent, Child, Sibling);
NAMED_ENUM(LoveRelationShips, None, Couples, Lover);
NAMED_ENUM(FriendRelationShips, None, Friend, Met, Enemy);

class RoleRelationTableSP : public SaveablePojo<RoleRelationTableSP> {
  public:
    RoleRelationTableSP();

    SAVED(Text, TargerRoleKey);
    SAVED(int32_t, RelationNumber);  // -100 to 100
    SAVED(Text, ChangesOfHeart);     // what brought it there; changes_of_heart.cpp reads it
    SAVED_AS("ParentChildRelationShipsValue", ParentChildRelationShips, ParentChildRelationShipsType);
    SAVED_AS("LoveRelationShipsValue", LoveRelationShips, LoveRelationShipsType);
    SAVED_AS("FriendRelationShipsValue", FriendRelationShips, FriendRelationShipsType);
    SAVED(bool, IsRivalInlove);
    SAVED(Text, NextEvents);        // how a story that the role began with the other goes on
    SAVED(int32_t, NextEventsDay);  // not before that day, as DayNumber() counts them; 0: there is no story
    SAVED(int32_t, RelationDescTableID);  // the row that describes the pair; -1: none fits
};

}  // namespace Vellmoor
