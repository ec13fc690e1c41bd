// What a hero can do with something met on the road.
#pragma once

#include "base/field_text.h"
#include "base/random.h"
#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(TravelElementObjType, None, Sprite, AnimationSprite, BattleModle);
NAMED_ENUM(TravelAnimationType, None, Default);

// What is seen of it on the road.
struct TravelElementObjConfig {
    std::string key;  // several interactions may share one
    TravelElementObjType type = TravelElementObjType::None;
    std::string instance;
};

class TravelTerrainElementInteraction : public KeyedPojo {
  public:
    // The key is a group, "-", and the title on the button.
    FORM_FIELD(
        "(Level:{int}|InteractionWeight:{int}|InteractionCount:{int}(,{int})?|StarActive:{int}"
        "|ElementObj:{text},Sprite,{art/journey/met-~.png}"
        "|ElementObj:{text},(AnimationSprite|BattleModle),{art/journey/"
        "moves-~1.png}|AutoRemoveElementObj:{int}"
        "|InteractionAnimation:{TravelAnimationType}|SupplySpend:{int}|TimeSpend:{int})\n...",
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

    std::string TitleName() const {
        auto dash = key.find('-');
        return dash == std::string::npos ? std::string(key) : key.substr(dash + 1);
    }
    int32_t Level() const { return AttributeLines(attributes).Number("Level", 0, 1); }
    int32_t InteractionWeight() const { return AttributeLines(attributes).Number("InteractionWeight", 0, 1); }
    // How often it can be done; -1: as often as he likes. Two numbers are a range, from which each call
    // draws.
    int32_t InteractionCount() const {
        AttributeLines lines(attributes);
        int32_t least = lines.Number("InteractionCount", 0, -1);
        int32_t most = lines.Number("InteractionCount", 1, least);
        return most <= least ? least : SharedRandom().Integer(least, most);
    }
    bool StarActive() const { return AttributeLines(attributes).Number("StarActive", 0, 1) == 1; }
    TravelElementObjConfig ElementObj() const {
        AttributeLines lines(attributes);
        auto type = lines.Argument("ElementObj", 1, "None");
        return {lines.Argument("ElementObj", 0), FromText<TravelElementObjType>(type),
                lines.Argument("ElementObj", 2)};
    }
    bool AutoRemoveElementObj() const {
        return AttributeLines(attributes).Number("AutoRemoveElementObj", 0) == 1;
    }
    TravelAnimationType InteractionAnimation() const {
        return FromText<TravelAnimationType>(
            AttributeLines(attributes).Argument("InteractionAnimation", 0, "None"));
    }
    int32_t SupplySpend() const { return AttributeLines(attributes).Number("SupplySpend", 0); }
    int32_t TimeSpend() const { return AttributeLines(attributes).Number("TimeSpend", 0); }

    static Row<TravelTerrainElementInteraction> GetInteraction(std::string_view key) {
        return ConfigTable::GetOrLog<TravelTerrainElementInteraction>(key, GameDebug::LogError,
                                                                      "获取一个错误的元素交互：");
    }
};

}  // namespace Vellmoor
