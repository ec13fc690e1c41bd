// The sect's warehouse. Of a material it keeps one stack, of a message one copy.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

class ArticleSystem : public ZRGameSystem {
  public:
    using Articles = std::vector<Shared<ArticleInstanceSP>>;

    const Articles& GetWareHouseArticleList() const;  // in the order in which they came
    void AddArticleWareHouse(std::string_view key);   // a new one
    void AddArticleWareHouse(const Shared<ArticleInstanceSP>& article);
    // So many of a material, or one of anything else.
    void RemoveArticleWareHouse(const Shared<ArticleInstanceSP>& article, int count = 1);
    void RemoveArticleWareHouse(std::string_view articleKey, int count = 1);  // an error if there is none

    // The first one; empty when there is none. A name has its affix.
    Shared<ArticleInstanceSP> GetArticleInWareHouseMatchSourceKey(std::string_view key) const;
    Shared<ArticleInstanceSP> GetArticleInWareHouseMatchName(std::string_view name) const;
    bool HasArticleInWareHouseMatchSourceKey(std::string_view key) const;
    bool HasArticleInWareHouseMatchSourceName(std::string_view name) const;
    bool HasArticleInWareHouseMatchTag(std::string_view tag) const;
    bool HasArticleInWareHouseMatchFeature(std::string_view feature) const;
    Articles GetBuildPlanArticle() const;

    // Whether the sect has it, in the warehouse or in the bag of a member.
    bool HasArticleMatchName(std::string_view name) const;
};

}  // namespace Vellmoor
