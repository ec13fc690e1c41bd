// A trader on a card: what he offers, and what he takes of the things that the worker carries.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

class CarShop {
  public:
    static constexpr size_t mostGoods = 6;
    using Articles = std::vector<Shared<ArticleInstanceSP>>;
    // What all prices rise by, and then those for buying and selling: one for all goods ("0.2"), or factors
    // by their tags ("兵器#1.5|药材#0.8"). "None" and nothing change nothing.
    struct Prices {
        float all = 0;
        std::string buying, selling;
    };

    CarShop(const Articles& goods, const Articles& own, const Prices& prices);

    struct Good {
        Shared<ArticleInstanceSP> article;  // empty once it is gone
        int32_t price = 0;                  // of one
    };
    std::vector<Good> goods, own;
    std::string TransactionBuyFlag;  // counts what was spent here

    // The purse that all share, or the worker's own. On a journey of his own there is no other.
    static bool HasOnlyOwnPurse();
    static int32_t GetMoney(bool isOwnPurse);
    // Without enough silver nothing happens.
    void Buy(Good& good, int32_t count, bool isOwnPurse);
    void Sell(Good& good, int32_t count);

  private:
    // 0 and empty where nothing is said.
    struct Change {
        explicit Change(const std::string& text);
        int32_t PriceOf(ArticleInstanceSP& article, float all) const;
        std::map<std::string, float, std::less<>> byTag;
        float forAll = 0;
    };
};

}  // namespace Vellmoor
