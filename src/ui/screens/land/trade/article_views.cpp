/*
 * Fills the list from which one article is chosen, and names the frame picture for a level.
 */
#include "ui/screens/land/trade/article_views.h"

#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "base/format.h"
#include "resource/paths/picture_paths.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

using namespace VellmoorPathSetting;

std::string FrameOf(int level) {
    // Levels outside 1 to 5 take the nearest frame: 0 gives that of 1, 9 that of 5.
    return Format(ArticleFrameFileFormat, {std::clamp(level, 1, 5)});
}

void ArticleChooser::Open(const std::string& title, const std::vector<Article>& articles,
                          std::function<void(const Article&)> chosen) {
    GetNode().SetActive(true);
    chooserTitle->SetText(title);
    widgets_.ReturnAll("articles");
    for (const auto& article : articles) {
        auto& item = dynamic_cast<UIArticleItem&>(
            widgets_.Add(OriginalOf<UIArticleItem>(), chooserContent, "articles"));
        item.SelectBind(ShownArticle(article));
        item.OnSelectLookCallback = [this, article, chosen](UIArticleItem&) {
            // Closed before the answer goes out, so a chosen that opens this list again does not
            // find it shut afterwards. Both captures are copies, as the click comes long after
            // Open has returned.
            Close();
            chosen(article);
        };
    }
}

}  // namespace Vellmoor
