/*
 * Moves whatever GetArticleList names in a role's bag into the warehouse, leaving private articles
 * with the role.
 */
#include "sect/warehouse/carried_articles.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {

void CheackXiaKeGiveBackArticle() {
    for (const auto& role : System<XiaKeSystem>().GetXiaKeMembers()) CheackXiaKeGiveBackArticle(role);
}

void CheackXiaKeGiveBackArticle(const Shared<RoleSP>& role) {
    for (const auto& article : XiaKeExtension::GetArticleList(*role, false)) {
        if (article->IsPrivate()) continue;
        // The count is read before the article is moved, so that the bag gives up the same number
        // it held, not just one piece.
        int count = article->ArticleCount();
        System<ArticleSystem>().AddArticleWareHouse(article);
        XiaKeExtension::RemoveArticle(*role, article, count);
    }
}

}  // namespace Vellmoor
