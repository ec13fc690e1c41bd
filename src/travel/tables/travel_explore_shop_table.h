// What the points of a journey buy on the way.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

// Describes the cards a shop can offer and the group that holds them, found by its key. The weight
// and the attributes stay plain text here, and are taken apart only when somebody asks.
struct TravelExploreShopItems {
    static constexpr XmlForm xmlForm{.attributes = true};

    KEY_FIELD(TravelExploreShopTable, Text, parent);
    FIELD(Text, key);
    FIELD(Text, showName);
    FIELD(Text, icon);
    FIELD(Text, desc);
    FIELD(int32_t, costPoint);
    FORM_FIELD("DrawOnce:(0|1)\n...", Text, attributes);
    FORM_FIELD("{int}(:{condition})?\n...", Text,
               weight);  // a sum; a line with conditions counts while they hold
    FORM_FIELD("{script}", Text, feedbackEvent);
    FIELD(Text, feedbackInfo);
    FIELD(int32_t, canBringOut);

    // Made of the shop and the shown name, not of key: two cards of one shop with the same name
    // count as one when they are weighed or marked as bought.
    std::string PK() const { return parent + "_" + showName; }
    bool DrawOnce() const { return AttributeLines(attributes).Argument("DrawOnce", 0) == "1"; }
};

class TravelExploreShopTable : public KeyedPojo {
  public:
    FIELD(std::vector<TravelExploreShopItems>, items);

    // The row has to be tested before use, as InitTravelShopItems does when it passes over a
    // missing shop.
    static Row<TravelExploreShopTable> TravelExploreShopGroup(std::string_view key) {
        return ConfigTable::GetOrLog<TravelExploreShopTable>(key, GameDebug::LogError,
                                                             "远行游历商店配置为空：");
    }
};

}  // namespace Vellmoor
