// Something that the player can do at a place of the territory.
#pragma once

#include "base/field_text.h"
#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(InteractionTableType, Error, Event, Role, Transaction, Theater, Menu, Manufacture, Explore,
           Carriage, Stable, Strategy);
NAMED_ENUM(InteractionRetainModeType, Once, Count, Const, Time);

class TerritoryLocationInteractionTable : public KeyedPojo {
  public:
    FORM_FIELD("{InteractionTableType}", Text, type);
    FIELD(Text, title);
    FIELD(Text, subTitle);
    FORM_FIELD("{int}", Text, typeIcon);
    FORM_FIELD("{BuildSource/GameUI/InteractionIcon/~.png}|{BuildSource/GameUI/articleIcons/~.png}", Text,
               pic);
    FIELD(Text, desc);
    // What stands there instead while the conditions hold, by the first line whose do. Of several texts each
    // has its ten days.
    FORM_FIELD("({condition}&...)#{text}\n...", Text, descNow);
    FIELD(Text, seen);  // what else is seen of whoever is met there, each line another time
    FORM_FIELD("{condition}\n...", Text, happenConditions);
    FORM_FIELD("{condition}\n...", Text, conditions);
    FORM_FIELD(
        "(Level:(+|=),{int}|RetainMode:{InteractionRetainModeType}(,{int})?|EveryInteraction:{int}"
        "|InteractionSpend:{int}|SpendOnceAgreed:{int}|HappenMode:(Repeat|DisplayOne|DoOne)|NeedWorker:{int})"
        "\n...",
        Text, attributes);
    // By type: scripts, a menu of them, or a tree with the node that it begins with.
    FORM_FIELD(
        "{text}\n{LocationExploreTreeTable}(\n{int})?|{text}\n{StrategyTreeTable}"
        "|([MenuItem]#{text}#{script}|[ConditionMenuItem]#{text}#{script}#({condition}&...)(#{text})?"
        "|{script})\n...",
        Text, configScripts);

    InteractionTableType TableType() const {
        return EnumFrom<InteractionTableType>(type).value_or(InteractionTableType::Error);
    }
    InteractionRetainModeType RetainMode() const {
        auto mode = AttributeLines(attributes).Argument("RetainMode", 0);
        return mode.empty() ? InteractionRetainModeType::Once : FromText<InteractionRetainModeType>(mode);
    }
    int RetainModeValue() const { return AttributeLines(attributes).Number("RetainMode", 1); }
    std::string LevelMode() const { return AttributeLines(attributes).Argument("Level", 0, "="); }
    int Level() const { return AttributeLines(attributes).Number("Level", 1); }
    int EveryInteraction() const { return AttributeLines(attributes).Number("EveryInteraction", 0, -1); }
    int InteractionSpend() const { return AttributeLines(attributes).Number("InteractionSpend", 0); }
    // With what it costs only once the player has agreed to it, inside its scene.
    int SpendInAll() const {
        return InteractionSpend() + AttributeLines(attributes).Number("SpendOnceAgreed", 0);
    }
    std::string HappenMode() const { return AttributeLines(attributes).Argument("HappenMode", 0, "Repeat"); }
    int NeedWorkerNumber() const { return AttributeLines(attributes).Number("NeedWorker", 0); }

    static Row<TerritoryLocationInteractionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<TerritoryLocationInteractionTable>(key, GameDebug::LogError,
                                                                        "位置交互配置XML数据为空：");
    }
};

}  // namespace Vellmoor
