#include "articles/article_system.h"

#include "articles/records/article_instance_sp.h"
#include "base/not_built.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

void ArticleSystem::AddArticleWareHouse(const Shared<ArticleInstanceSP>& article) {
    NotBuilt("ArticleSystem.AddArticleWareHouse", {article->SourceKey()});
}

const std::vector<Shared<ArticleInstanceSP>>& ArticleSystem::GetWareHouseArticleList() const {
    return GameRuntimeData::Instance()->HallvarWareHouse.Get();
}

int ArticleSystem::Worth(const ArticleInstanceSP& /*article*/) {
    NotBuilt("ArticleInstanceSP.Worth");
    return 0;
}

}  // namespace Vellmoor
