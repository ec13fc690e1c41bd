// A shop of a location, a faction or a role, with the goods that it offers now.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ArticleInstanceSP;

class TransactionGoodSP : public SaveablePojo<TransactionGoodSP> {
  public:
    TransactionGoodSP();

    SAVED_CHILD(ArticleInstanceSP, AticleInstance);
    SAVED(Text, Tag);       // the goods list or category that it came from
    SAVED(int32_t, Price);  // of one piece
    SAVED(bool, IsFixPrice);
};

class TransactionTableSP : public SaveablePojo<TransactionTableSP> {
  public:
    TransactionTableSP();

    SAVED(Text, Key);
    SAVED(Text, OwnerKey);  // a build entity, a faction or a role
    SAVED(int32_t, AutoRefreshTimeCount);
    SAVED(int32_t, CurrentRefreshCount);  // restocks that the player has left
    SAVED(int32_t, CurrentMoney);         // for buying from the player
    SAVED(int32_t, CurrentGoodsCount);    // goods in each random list
    SAVED_LIST(TransactionGoodSP, GoodsList);
};

}  // namespace Vellmoor
