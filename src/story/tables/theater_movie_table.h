// A play that theaters can show, and what it does to those who see it.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class TheaterMovieTable : public KeyedPojo {
  public:
    FORM_FIELD("{BuildSource/GameUI/TheaterIcon/~.png}", Text, picture);
    FIELD(Text, type);
    FIELD(int32_t, level);
    FIELD(int32_t, price);
    FIELD(int32_t, viewsNumber);
    FIELD(int32_t, duration);  // in ten-day periods
    FIELD(Text, actor1);
    FIELD(Text, actor2);
    FIELD(Text, actor3);
    FIELD(Text, desc);
    KEY_FIELD(StoryEventConstruction, Text, scene);       // the play, as it is seen from the benches
    KEY_FIELD(StoryEventConstruction, Text, sceneAgain);  // for whoever knows how it ends
    FORM_FIELD("{text}\n...", Text, coupleDesc);          // of two who love each other, one for each
    FORM_FIELD("attr:{attribute}\n...", Text, aboutEffects);
    FORM_FIELD("{script}\n...", Text, effectScripts1);
    FIELD(Text, effectDesc1);
    FIELD(int32_t, effectWeight1);
    FORM_FIELD("{script}\n...", Text, effectScripts2);
    FIELD(Text, effectDesc2);
    FIELD(int32_t, effectWeight2);
    FORM_FIELD("{script}\n...", Text, effectScripts3);
    FIELD(Text, effectDesc3);
    FIELD(int32_t, effectWeight3);
    FORM_FIELD("{script}\n...", Text, effectScripts4);
    FIELD(Text, effectDesc4);
    FIELD(int32_t, effectWeight4);
    FORM_FIELD("{script}\n...", Text, effectScripts5);
    FIELD(Text, effectDesc5);
    FIELD(int32_t, effectWeight5);

    static Row<TheaterMovieTable> GetTheaterMovieTable(std::string_view key) {
        return ConfigTable::GetOrLog<TheaterMovieTable>(key, GameDebug::LogError, "获取一个错误的剧目配置：");
    }
};

}  // namespace Vellmoor
