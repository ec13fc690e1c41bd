// What a hero can do with something met on the road.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class TravelTerrainElementInteraction : public KeyedPojo {
  public:
    // The key is a group, "-", and the title on the button.
    FORM_FIELD(
        "(Level:{int}|InteractionWeight:{int}|InteractionCount:{int}(,{int})?|StarActive:{int}"
        "|ElementObj:{text},(None|Sprite|AnimationSprite|BattleModle),{text}|AutoRemoveElementObj:{int}"
        "|InteractionAnimation:(None|Default)|SupplySpend:{int}|TimeSpend:{int})\n...",
        Text, attributes);
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text, descPic);
    FIELD(Text, desc);
    FIELD(Text, report);
    FIELD(int32_t, importanceReport);
    FORM_FIELD(
        "Normal|End|Random:{real}|Competition:{CompetitionTable},{int}|TravelBattle:{BattleFieldConfigTable}"
        "|Branch*{script}|{script}",
        Text, configScript);
    // For what went well, and for what did not.
    FORM_FIELD("{script}\n...", Text, feedbackScript0);
    FIELD(Text, feedBackDesc0);
    FORM_FIELD("{script}\n...", Text, feedbackScript1);
    FIELD(Text, feedBackDesc1);

    static Row<TravelTerrainElementInteraction> GetInteraction(std::string_view key) {
        return ConfigTable::GetOrLog<TravelTerrainElementInteraction>(key, GameDebug::LogError,
                                                                      "获取一个错误的元素交互：");
    }
};

}  // namespace Vellmoor
