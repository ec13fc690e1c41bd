// What can be met on a road: a trader, a ruin, a bandit.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(ElementType, None, Normal, Transaction, Battle, Collect, Treasure, ExploreShop, Station, Branch,
           Barrier);

class TravelTerrainElement : public KeyedPojo {
  public:
    FORM_FIELD("{TerrainType}", Text, terrain);
    FORM_FIELD("{ElementType}", Text, type);
    FORM_FIELD("(HappenCount:{int}|TerrainMainCover:({art/journey/~.png}|{art/journey/~1.png}))\n...", Text,
               attributes);
    FORM_FIELD("{condition}\n...", Text, conditionScript);
    FIELD(int32_t, weight);
    FIELD(Text, weightScript);
    FORM_FIELD("{?BuildSource/GameUI/storyCarPicture/~.png}", Text, descPic);
    FIELD(Text, desc);
    FIELD(Text, report);
    FIELD(int32_t, importanceReport);
    FORM_FIELD("{script}\n...", Text, feedbacks);
    // An interaction, or variants of one that is drawn; then when it is open.
    FORM_FIELD("({TravelTerrainElementInteraction}|{text}#{text}(#{text})?)\n...", Text, interactionItems);
    FIELD(Text, interactionExItems);

    // How often one journey may bring it. -1: as often as it likes.
    int32_t HappenCount() const { return AttributeLines(attributes).Number("HappenCount", 0, -1); }
    std::string TerrainMainCover() const {
        return AttributeLines(attributes).Argument("TerrainMainCover", 0);
    }

    static Row<TravelTerrainElement> GetTravelTerrainElement(std::string_view key) {
        return ConfigTable::Get<TravelTerrainElement>(key);
    }
};

}  // namespace Vellmoor
