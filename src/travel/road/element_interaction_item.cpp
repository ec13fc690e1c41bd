/*
 * Ties a saved interaction to its table row by key and decides whether it can still be done.
 */
#include "travel/road/element_interaction_item.h"

#include "base/utf8.h"
#include "script/conditions.h"
#include "travel/tables/travel_terrain_element_interaction.h"
#include "travel/traveller.h"

namespace Vellmoor {

ElementInteractionItem::ElementInteractionItem(const Interaction& row, const std::string& conditions)
    : data(row), key(row->key), activeConditions(conditions) {
    // Copied once, so a saved item keeps its own limit and state when BindRow finds the row again.
    maxInteractionCount = row->InteractionCount();
    active = row->StarActive();
}

bool ElementInteractionItem::BindRow() {
    data = TravelTerrainElementInteraction::GetInteraction(key);
    return data != nullptr;
}

bool ElementInteractionItem::HasInteractionCount() const {
    // With a limit of 2, counts 0 and 1 pass and 2 doesn't.
    return maxInteractionCount == -1 || currentInteractionCount < maxInteractionCount;
}

bool ElementInteractionItem::EnableActive() const {
    return activeConditions.empty() ||
           JudgeConditionList(CreateConditionList(activeConditions, '&'), TravelRole());
}

}  // namespace Vellmoor
