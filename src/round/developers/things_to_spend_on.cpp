/*
 * Reads a story's script as a price list, and carries out what a chosen row does without playing
 * its scene. Conditions are judged while the list is made, so it holds for that moment only. Buy
 * doesn't look at isAffordable: whoever calls it has to do so first.
 */
#include "round/developers/things_to_spend_on.h"

#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "sect/money/price_of_lines.h"

namespace Vellmoor {

std::vector<ThingToSpendOn> ThingsToSpendOn(std::string_view list) {
    constexpr std::string_view offer = "ConditionRunCommand*", choice = "#AVGSelectCondition:";
    std::vector<ThingToSpendOn> things;
    auto story = ConfigTable::Get<StoryEventConstruction>(list);
    for (const auto& line : Lines(story->scripts)) {
        // What stands between the two marks is the condition, its parts joined by &. After the
        // second mark come name, story key, a field that isn't read here, and the key of the set
        // that tells whether he can pay.
        auto split = line.find(choice);
        if (!line.starts_with(offer) || split == std::string::npos) continue;
        auto isOpen = line.substr(offer.size(), split - offer.size());
        if (!JudgeConditionList(CreateConditionList(isOpen, '&'))) continue;
        auto fields = Split(line.substr(split + choice.size()), ",");
        auto isAffordable = ConfigTable::Get<ElementSets>(fields.at(3))->valueStr1;
        auto thing = ConfigTable::Get<StoryEventConstruction>(fields.at(1));
        things.push_back(
            {fields.at(0), thing, LiangTakenBy(thing->feedbackScripts), JudgeConditionExcute(isAffordable)});
    }
    return things;
}

void ThingToSpendOn::Buy() const {
    for (const auto& effect : Lines(story->feedbackScripts + "\n" + story->scripts)) {
        // The feedback lines run before the story's own. A line with AVG anywhere in it is passed
        // over.
        if (effect.find("AVG") == std::string::npos) System<GameScriptSystem>().ExcuteGameScript(effect);
    }
}

}  // namespace Vellmoor
