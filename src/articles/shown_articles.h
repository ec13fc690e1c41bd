// Articles for the slots of windows, which know them only by their looks:
//     slot.NormalBind(ShownArticle(article), type);
//     Use(ArticleOf(slot.Article()));
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class IShownArticle;

Shared<IShownArticle> ShownArticle(const Shared<ArticleInstanceSP>& article);
// Empty for a slot that shows none.
Shared<ArticleInstanceSP> ArticleOf(const Shared<IShownArticle>& shown);

}  // namespace Vellmoor
