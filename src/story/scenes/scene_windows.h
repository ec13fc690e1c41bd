// Windows that open from a scene: somebody teaches, trades or works. The answer comes when they are closed.
#pragma once

#include <string>
#include <vector>

#include "articles/tables/article_composition_table.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TransactionTableSP;

struct LearnSkillFrom {
    struct Answer {
        std::vector<Shared<RoleSP>> sent, calledBack;
    };
    std::string skill;  // with its level
    Shared<RoleSP> teacher;
};

struct TradeWith {
    using Answer = void;
    Shared<TransactionTableSP> shop;
    Shared<RoleSP> buyer;
    bool isTraveling;  // he pays from his own purse
};

struct Manufacture {
    using Answer = void;
    Shared<RoleSP> maker;
    ArticleCompositionTableType type;
    bool isForSect;  // else for himself
    std::string title;
    int32_t points = 0;  // interaction points that each piece costs
    float moneyFactor = 0;
};

}  // namespace Vellmoor
