// What can be done with an element. Each of its lines is one interaction, or several of which one is drawn:
//     渔夫-换点鱼
//     渔夫#换点鱼-借条船#CDTTravelCarryMoney:>=,10
#pragma once

#include <vector>

#include "travel/road/element_interaction_item.h"

namespace Vellmoor {

class TravelTerrainElement;

std::vector<ElementInteractionItem> GetElementInteractions(const TravelTerrainElement& element);

}  // namespace Vellmoor
