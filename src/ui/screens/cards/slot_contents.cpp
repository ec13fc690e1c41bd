/*
 * Turns an article or a martial art into the paths and words that a slot shows. The level goes
 * into the path of the frame, the picture's key into that of the icon.
 */
#include "ui/screens/cards/slot_contents.h"

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "arts/martial_arts.h"
#include "base/format.h"
#include "resource/paths/picture_paths.h"
#include "ui/framework/widgets/shown_article.h"

namespace Vellmoor {

using namespace VellmoorPathSetting;

SlotBox::Content ContentOf(const Shared<ArticleInstanceSP>& article) {
    ArticleLook look = ShownArticle(article)->Look();
    // Treasures have frames of their own; the level then picks one within either set.
    const char* frame = look.IsTreasure ? ArticleTreasureFrameFileFormat : ArticleFrameFileFormat;
    return {.frame = Format(frame, {look.Level}),
            .icon = Format(ArticleIconPath, {look.Icon}),
            .name = look.Name,
            .desc = ArticleFacts::Desc(*article),
            .isPrivate = look.IsPrivate};
}

// isPrivate keeps its default, false, so a martial art shows no lock.
SlotBox::Content ContentOf(const WuXueTable& art) {
    return {.frame = Format(WuXueFrameFileFormat, {LevelOf(art)}),
            .icon = Format(WuXueIconFilePath, {art.pic}),
            .name = art.showName,
            .desc = art.desc};
}

}  // namespace Vellmoor
