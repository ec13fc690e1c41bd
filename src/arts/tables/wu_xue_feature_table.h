// What marks a martial art, such as sword or palm: what it gives always, and at each of its levels.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class WuXueFeatureTable : public KeyedPojo {
  public:
    static constexpr const char* storedName = "WuXueFeatureTable";

    FIELD(Text, inHand);  // with what he fights who has no weapon for it; empty where bare hands do
    FORM_FIELD("{effect}\n...", Text, fixAttributes);
    FORM_FIELD("{effect}\n...", Text, fixBattleEffect);
    FORM_FIELD("{effect}\n...", Text, effectTrigger1);
    FORM_FIELD("{effect}\n...", Text, effectTrigger2);
    FORM_FIELD("{effect}\n...", Text, effectTrigger3);
    FORM_FIELD("{effect}\n...", Text, effectTrigger4);
    FORM_FIELD("{effect}\n...", Text, effectTrigger5);
    FORM_FIELD("{effect}\n...", Text, effectTrigger6);
    FORM_FIELD("{effect}\n...", Text, effectTrigger7);
    FORM_FIELD("{effect}\n...", Text, effectTrigger8);
    FORM_FIELD("{effect}\n...", Text, effectTrigger9);
    FORM_FIELD("{effect}\n...", Text, effectTrigger10);

    // Of the first level for any that it doesn't have.
    const Text& GetEffectTrigger(int lv) const {
        const Text* higher[] = {&effectTrigger2, &effectTrigger3, &effectTrigger4,
                                &effectTrigger5, &effectTrigger6, &effectTrigger7,
                                &effectTrigger8, &effectTrigger9, &effectTrigger10};
        return lv >= 2 && lv <= 10 ? *higher[lv - 2] : effectTrigger1;
    }

    static Row<WuXueFeatureTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<WuXueFeatureTable>(key, GameDebug::Log, "获取一个空武学特性数据：");
    }
};

}  // namespace Vellmoor
