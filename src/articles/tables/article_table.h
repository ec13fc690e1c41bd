// A thing that can be owned: weapon, armour, food, material, manual, horse, building plan.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(ArticleType, Erron, Weapon, Armor, Jewelry, Sundrie, Consumable, Material, Intelligence,
           IntelligenceMsg, Other);
// TagetUse is on chosen roles.
NAMED_ENUM(AtcleInteractionType, None, Equip, TagetUse, Use, WuXueMiJi);

class ArticleTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FORM_FIELD("{BuildSource/GameUI/articleIcons/~.png}", Text, Icon);
    FIELD(Text, desc);
    FORM_FIELD("{ArticleType}", Text, type);
    FIELD(Text, features);  // joined by #; affixes fit them
    FORM_FIELD("{int}", Text, level);
    FORM_FIELD("{int}", Text, worth);
    FORM_FIELD("{int}(#{int})?", Text, useCount);  // a range is drawn from
    FIELD(Text, tag);                              // one a line
    FIELD(Text, useInfos);
    // By type: the martial art of a manual, the building of a plan, what a material adds to what is made of
    // it.
    FORM_FIELD("({WuXueTable}|{BuildEntity}|{ArticleTable}|{effect})\n...", Text, config);
    FORM_FIELD("{AtcleInteractionType}", Text, interactionType);
    FORM_FIELD("{condition}\n...", Text, interactionConditions);
    FORM_FIELD("([DESC]{text}|{effect}|{script})\n...", Text, effects);
    // As a treasure it has a name and a weight, and is worth so many times more.
    FORM_FIELD("{text}^{int}", Text, treasureAffix1);
    FORM_FIELD("{text}^{int}", Text, treasureAffix2);
    FORM_FIELD("{text}^{int}", Text, treasureAffix3);
    FORM_FIELD("{real}", Text, treasureWorth1);
    FORM_FIELD("{real}", Text, treasureWorth2);
    FORM_FIELD("{real}", Text, treasureWorth3);
    FORM_FIELD("{effect}\n...", Text, treasureEffect1);
    FORM_FIELD("{effect}\n...", Text, treasureEffect2);
    FORM_FIELD("{effect}\n...", Text, treasureEffect3);

    static Row<ArticleTable> GetArticleTable(std::string_view key) {
        return ConfigTable::GetOrLog<ArticleTable>(key, GameDebug::LogError, "获取一个错误的物品表数据：");
    }
};

}  // namespace Vellmoor
