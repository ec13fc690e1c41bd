// Everything that can be carried, traded or used, and the sect's warehouse.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

class ArticleSystem : public ZRGameSystem {
  public:
    void AddArticleWareHouse(const Shared<ArticleInstanceSP>& article);
    const std::vector<Shared<ArticleInstanceSP>>& GetWareHouseArticleList() const;
    static int Worth(const ArticleInstanceSP& article);  // in liang
};

}  // namespace Vellmoor
