/*
 * Joins a cell with the element that stands on it and the interactions which that element offers.
 * Several interactions can share one visible object, known by its key, so taking it away marks it
 * gone for them all, and DisableInteractionsWithoutElement then switches them off.
 */
#include "travel/road/travel_terrain_data.h"

#include <algorithm>

#include "base/field_text.h"
#include "travel/elements/element_interactions.h"
#include "travel/tables/travel_terrain_element_interaction.h"

namespace Vellmoor {

void TravelTerrainData::BindElement(const Row<TravelTerrainElement>& row) {
    // Read first, so that a bad type raises its error before the cell is changed.
    elementType = FromText<ElementType>(row->type);
    elementData = row;
    element = row->key;
    barrierStop = elementType == ElementType::Barrier || elementType == ElementType::Battle;
    interationItemList = GetElementInteractions(*row);
    // Whoever attacks waits for no choice.
    for (auto& item : interationItemList) item.active = item.active && elementType != ElementType::Battle;
}

bool TravelTerrainData::BindRows() {
    if (!element.empty()) elementData = TravelTerrainElement::GetTravelTerrainElement(element);
    return (element.empty() || elementData) &&
           std::ranges::all_of(interationItemList, &ElementInteractionItem::BindRow);
}

bool TravelTerrainData::HasElementObj(std::string_view objKey) const {
    return std::ranges::any_of(interationItemList, [objKey](const ElementInteractionItem& item) {
        return !item.isObjGone && item.data->ElementObj().key == objKey;
    });
}

void TravelTerrainData::DespawnElementObj(std::string_view objKey) {
    for (auto& item : interationItemList) {
        if (item.data->ElementObj().key == objKey) item.isObjGone = true;
    }
}

void TravelTerrainData::DisableInteractionsWithoutElement() {
    for (auto& item : interationItemList) {
        auto objKey = item.data->ElementObj().key;
        // An interaction without an object doesn't depend on one being there and stays as it is.
        if (!objKey.empty() && !HasElementObj(objKey)) item.active = false;
    }
}

void TravelTerrainData::TakeAwayWhatIsUsedUp() {
    for (const auto& item : interationItemList) {
        if (item.data->AutoRemoveElementObj() && !item.HasInteractionCount())
            DespawnElementObj(item.data->ElementObj().key);
    }
    // Needed for other interactions with the same object, which may still have uses left.
    DisableInteractionsWithoutElement();
}

}  // namespace Vellmoor
