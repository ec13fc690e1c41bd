// What makes one sword better than another: a word before its name, and its effects.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class ArticleAffixTable : public KeyedPojo {
  public:
    // A key that contains "None" stands for no affix.
    FIELD(Text, name);
    FORM_FIELD("{int}", Text, level);
    FORM_FIELD("0|1", Text, composition);  // 1: also for what heroes make
    FIELD(Text, matchFeatures);            // joined by #; "All" fits everything
    FORM_FIELD("{int}", Text, weight);
    FORM_FIELD("{int}", Text, worth);
    FORM_FIELD("{effect}\n...", Text, effects);

    static Row<ArticleAffixTable> GetArticleAffixTable(std::string_view key) {
        return ConfigTable::GetOrLog<ArticleAffixTable>(key, GameDebug::LogError,
                                                        "获取一个错误的物品词缀表数据：");
    }
};

}  // namespace Vellmoor
