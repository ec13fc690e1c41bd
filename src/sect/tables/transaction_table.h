// A shop: whose it is, what it sells and what it buys.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(OwnerType, Territory, Faction, Personnel);
NAMED_ENUM(CurrencyType, HallvarMoney, PersonalMoney, RenQing, HallvarAndPersonalMoney);

class TransactionTable : public KeyedPojo {
  public:
    FORM_FIELD("{OwnerType}", Text, ownerType);
    FORM_FIELD("{CurrencyType}", Text, currencyType);
    // A tag, a set of goods, and when they are sold. [Fix] in the tag: all of them, not a draw.
    FORM_FIELD("{text}#{ElementSets of ArticleTable}(@{int})?(#({condition}&...))?\n...", Text, saleSets);
    // What it buys, and how much above the usual price: 0.5 is half as much again.
    FORM_FIELD("(装备|武器|防具|饰品|杂物|消耗品|情报|材料|其他|Tag:{text})(#{real})?\n...", Text,
               purchasTags);
    FORM_FIELD("auto|{int}", Text, goodsCount);
    FORM_FIELD("{real}", Text, priceChangeValue);
    FORM_FIELD("auto|{int}", Text, starMoney);
    FIELD(Text, autoRefreshTimes);
    FORM_FIELD("{int}", Text, manualRefreshCount);
    // In the words of whoever tells the way: 柳溪杂货铺外的马市. Only of shops that anybody gets to.
    FIELD(Text, where);

    static Row<TransactionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<TransactionTable>(key, GameDebug::LogError, "获取一个错误的交易表：");
    }
};

}  // namespace Vellmoor
