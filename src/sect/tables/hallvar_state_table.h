// A condition of the whole sect: a blessing, a crisis, a mood of its people.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(OverlayMode, None, Add, Overlay);
NAMED_ENUM(DurationMode, None, Day, Xun);

class HallvarStateTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    // A stronger state of a series takes the place of a weaker one: series, side and strength. Any text
    // without # for a state that stands alone.
    FORM_FIELD("{text}#{text}#{int}|{text}", Text, series);
    FIELD(Text, desc);
    FORM_FIELD("{OverlayMode}", Text, overlayMode);  // what happens when the sect gains it again
    FORM_FIELD("{int}", Text, maxSuperposition);
    FORM_FIELD("{DurationMode}:{int}", Text, timeofDuration);
    FORM_FIELD("{condition}\n...", Text, autoConditions);  // comes and goes by itself
    FORM_FIELD("{script}\n...", Text, dynamicEffect);      // every ten-day period
    FORM_FIELD("{script}\n...", Text, dynamicEffectOverlay);
    FORM_FIELD("{script}\n...", Text, onceEffect);
    FORM_FIELD("{script}\n...", Text, onceEffectOverlay);
    FORM_FIELD("{effect}\n...", Text, constEffect);
    FORM_FIELD("{effect}\n...", Text, constEffectOverlay);

    static Row<HallvarStateTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<HallvarStateTable>(key, GameDebug::LogError,
                                                        "获取一个空的门派状态配置：");
    }
};

}  // namespace Vellmoor
