/*
 * Draws the element for a cell and counts how often each one has come. AllPools sorts the weighted
 * rows by terrain and type on first use, GetElementConfigSets picks one of these pools, and
 * GetRandomElement draws from it until an element passes both its conditions and its limit. The
 * counts live in the caller's vector, held by reference, which must outlive the ElementDraw.
 */
#include "travel/elements/element_draw.h"

#include <algorithm>

#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "script/conditions.h"
#include "travel/traveller.h"

namespace Vellmoor {

namespace {

RandomElementSets TypesOn(TerrainType terrain, bool enableBarrier, bool enableBattle) {
    auto types = CurrentScenario().GetTravelTerrainElementTypeWeightSets(terrain);
    // Kinds that aren't allowed go before the draw, so the others share the whole chance. With
    // only Battle and Normal on a terrain and battles disabled, Normal is all that is left.
    types.RemoveIf([=](const std::string& type) {
        return (type == NameOf(ElementType::Battle) && !enableBattle) ||
               (type == NameOf(ElementType::Barrier) && !enableBarrier);
    });
    return types;
}

}  // namespace

ElementDraw::Element ElementDraw::GetRandomElement(TerrainType terrain, bool enableBarrier,
                                                   bool enableBattle) {
    auto type = TypesOn(terrain, enableBarrier, enableBattle).GetRandomElement();
    if (!type) return nullptr;
    auto drawn = GetRandomElement(
        GetElementConfigSets(terrain, VellmoorGameUtility::TextToTerrainElementType(type->key)));
    // A kind with nothing suitable gives way to Normal, and the result is null only if that yields
    // nothing either.
    return drawn ? drawn : GetRandomElement(GetElementConfigSets(terrain, ElementType::Normal));
}

ElementDraw::Element ElementDraw::GetRandomElement(const RandomElementSets& pool) {
    auto traveller = TravelRole();
    std::set<std::string> refused;
    while (auto drawn = pool.GetRandomElement(refused)) {
        auto element = TravelTerrainElement::GetTravelTerrainElement(drawn->key);
        if (element && ConditionsHold(element->conditionScript, traveller)) {
            auto& record = RecordOf(drawn->key);
            int32_t most = element->HappenCount();
            // -1 means no limit. With a limit of 2, counts of 0 and 1 pass and a count of 2 is
            // refused.
            if (most == -1 || record.count < most) {
                ++record.count;
                return element;
            }
        }
        // The next draw is told to leave this key out. Otherwise the loop could draw the same
        // unsuitable element again and again.
        refused.insert(drawn->key);
    }
    return nullptr;
}

DrawnElement& ElementDraw::RecordOf(const std::string& key) {
    auto known = std::ranges::find(drawn_, key, &DrawnElement::key);
    // A new record can move the whole vector, so a reference from here holds only until the next
    // key is added.
    return known != drawn_.end() ? *known : drawn_.emplace_back(DrawnElement{key, 0});
}

const RandomElementSets& ElementDraw::GetElementConfigSets(TerrainType terrain, ElementType type) {
    // Static because a reference to it is returned, which must stay valid after the call.
    static const RandomElementSets nothing("");
    const auto& pools = AllPools();
    auto onTerrain = pools.find(terrain);
    if (onTerrain == pools.end()) {
        GameDebug::LogWarning("(空)GetElementConfigSets:" + NameOf(terrain));
        // A terrain without pools borrows those of Test.
        onTerrain = pools.find(TerrainType::Test);
        if (onTerrain == pools.end()) return nothing;
    }
    auto ofType = onTerrain->second.find(type);
    return ofType == onTerrain->second.end() ? nothing : ofType->second;
}

const ElementDraw::Pools& ElementDraw::AllPools() {
    // Empty means not made yet. If no row has a weight above 0 it stays empty, and the table is
    // read again on the next call.
    if (!pools_.empty()) return pools_;
    for (const auto& element : ConfigTable::GetAll<TravelTerrainElement>()) {
        if (element->weight <= 0) continue;  // only where a road names it
        auto terrain = VellmoorGameUtility::TextToTerrainType(element->terrain);
        auto type = VellmoorGameUtility::TextToTerrainElementType(element->type);
        pools_[terrain]
            .try_emplace(type, element->terrain + element->type)
            .first->second.AddElment("", element->key, element->weight);
    }
    return pools_;
}

}  // namespace Vellmoor
