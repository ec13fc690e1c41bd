// One thing that can be done on a cell, and how often it was.
#pragma once

#include "base/fields.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

class TravelTerrainElementInteraction;

struct ElementInteractionItem {
    static constexpr XmlForm xmlForm{.attributes = true};
    using Interaction = Row<TravelTerrainElementInteraction>;

    ElementInteractionItem() = default;
    ElementInteractionItem(const Interaction& row, const std::string& conditions);
    bool BindRow();  // of one that was saved; false where content no longer has it

    bool HasInteractionCount() const;
    bool EnableActive() const;  // whether its conditions hold for whoever travels
    bool IsOffered() const { return active && HasInteractionCount() && EnableActive(); }

    Interaction data;
    FIELD(Text, key);
    FIELD(Text, activeConditions);            // rows parted by "&", alternatives within one by "|"
    FIELD(int32_t, maxInteractionCount, -1);  // -1: no limit
    FIELD(int32_t, currentInteractionCount);
    FIELD(bool, active, true);
    // What is seen of it stands on the road until a script, or its last use, takes it away.
    FIELD(bool, isObjGone);
};

}  // namespace Vellmoor
