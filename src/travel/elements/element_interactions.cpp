/*
 * Turns the interaction lines of an element into items made of a row and a condition. ReadLine
 * splits each line, then FindInteraction looks up a single name or DrawVariant picks one of
 * several by weight. A line that yields no row adds no item, and the others keep their order.
 */
#include "travel/elements/element_interactions.h"

#include "base/lines.h"
#include "game/random_element_sets.h"
#include "log/game_debug.h"
#include "travel/tables/travel_terrain_element.h"
#include "travel/tables/travel_terrain_element_interaction.h"

namespace Vellmoor {

namespace {

using Interaction = ElementInteractionItem::Interaction;

struct Line {
    std::string name, variants, conditions;
};

Line ReadLine(const std::string& text) {
    auto parts = Split(text, "#");
    // Tells what the second of two parts is: 渔夫#换点鱼-借条船 has variants, 渔夫#CDTTravelCarryMoney:>=,10
    // a condition.
    auto isCondition = [](const std::string& part) {
        return part.find("CDT") != std::string::npos || part.find_first_of("|&") != std::string::npos;
    };
    if (parts.size() == 3) return {parts[0], parts[1], parts[2]};
    // More than three parts are treated like a name alone, and the rest is dropped.
    if (parts.size() != 2) return {parts[0], "", ""};
    return isCondition(parts[1]) ? Line{parts[0], "", parts[1]} : Line{parts[0], parts[1], ""};
}

Interaction FindInteraction(const std::string& key) {
    auto row = ConfigTable::Get<TravelTerrainElementInteraction>(key);
    if (!row) GameDebug::LogWarning("交互选项为空：" + key);
    return row;
}

// Where none of them has a row, nothing is offered.
Interaction DrawVariant(const Line& line) {
    RandomElementSets variants(line.name);
    for (const auto& variant : Split(line.variants, "-")) {
        // The variant 换点鱼 of 渔夫 has its row under 渔夫-换点鱼.
        auto row = FindInteraction(line.name + "-" + variant);
        if (row && row->InteractionWeight() > 0) variants.AddElment("", row->key, row->InteractionWeight());
    }
    auto drawn = variants.GetRandomElement();
    return drawn ? FindInteraction(drawn->key) : nullptr;
}

}  // namespace

std::vector<ElementInteractionItem> GetElementInteractions(const TravelTerrainElement& element) {
    std::vector<ElementInteractionItem> items;
    for (const auto& text : Lines(element.interactionItems)) {
        auto line = ReadLine(text);
        auto row = line.variants.empty() ? FindInteraction(line.name) : DrawVariant(line);
        if (row) items.emplace_back(row, line.conditions);
    }
    return items;
}

}  // namespace Vellmoor
