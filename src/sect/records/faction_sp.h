// Another power of the martial world, with its own people and shops.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class RoleSP;
class TransactionTableSP;

NAMED_ENUM(FactionType, Normal, Virtual, HouShan);
NAMED_ENUM(FactionRelation, Neutrality, Hostility, Friendship);
NAMED_ENUM(FactionState, Dead, Normal);

class FactionSP : public SaveablePojo<FactionSP> {
  public:
    FactionSP();

    SAVED(Text, Key);
    SAVED_AS("FactionTypeValue", FactionType, FType);
    SAVED_AS("FactionRelationValue", FactionRelation, RType);  // to the sect
    SAVED_AS("FactionStateValue", FactionState, FState);
    SAVED(int32_t, Level);
    SAVED(int32_t, Strength);
    SAVED(Text, Characters);
    SAVED(int32_t, RelationNumber);
    SAVED(int32_t, RenQingNumber);  // favour, which trade earns and spends
    SAVED_LIST(RoleSP, FactionRoles);
    SAVED_LIST(TransactionTableSP, TransactionTableList);
};

}  // namespace Vellmoor
