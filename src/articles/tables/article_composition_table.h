// A recipe: two materials, and what a skilled hand makes of them.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(ArticleCompositionTableType, None, Cooking, Smithing, Pharmacy, Dressmaker);

class ArticleCompositionTable : public KeyedPojo {
  public:
    FORM_FIELD("{ArticleCompositionTableType}", Text, type);
    // A skill with its level, and a trait where one is needed.
    FORM_FIELD("({text}L{int}|{RoleTrait})\n...", Text, matchTag);
    FIELD(Text, material1);  // a tag of the material
    FIELD(Text, material2);
    FIELD(Text, compositionArticleName);
    FORM_FIELD("{BuildSource/GameUI/articleIcons/~.png}", Text, Icon);
    FIELD(Text, desc);
    FORM_FIELD("{ArticleType}", Text, articleType);
    FIELD(Text, features);
    FORM_FIELD("{real}", Text, worth);
    FORM_FIELD("{int}(#{int})?", Text, useCount);
    FIELD(Text, tag);
    FIELD(Text, useInfos);
    FORM_FIELD("{AtcleInteractionType}", Text, interactionType);
    FORM_FIELD("{condition}\n...", Text, interactionConditions);
    // By the level of what comes out.
    FORM_FIELD("([DESC]{text}|{effect}|{script})\n...", Text, effects1);
    FORM_FIELD("([DESC]{text}|{effect}|{script})\n...", Text, effects2);
    FORM_FIELD("([DESC]{text}|{effect}|{script})\n...", Text, effects3);
    FORM_FIELD("([DESC]{text}|{effect}|{script})\n...", Text, effects4);
    FORM_FIELD("([DESC]{text}|{effect}|{script})\n...", Text, effects5);

    static Row<ArticleCompositionTable> GetArticleCompositionTable(std::string_view key) {
        return ConfigTable::GetOrLog<ArticleCompositionTable>(key, GameDebug::LogError,
                                                              "获取一个错误的物品合成表数据：");
    }
};

}  // namespace Vellmoor
