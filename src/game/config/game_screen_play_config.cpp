/*
 * Finds entries in a scenario's lists and picks the flags for parts of a month. The searches go
 * through FindEntry in list order, so the first of several matches counts, and a miss becomes
 * null, an empty text or a default. GetTravelTerrainElementTypeWeightSets builds on
 * GetElementTypeWeightSetsMatchType and makes a pool from what it finds.
 */
#include "game/config/game_screen_play_config.h"

namespace Vellmoor {

namespace {

// The pointer leads into the list itself, so it holds only as long as the list lives and is not
// changed.
template <class Entries, class Matches>
auto* FindEntry(const Entries& entries, Matches&& matches) {
    auto found = std::ranges::find_if(entries, matches);
    return found == entries.end() ? nullptr : &*found;
}

bool OfPart(int part, bool first, bool second, bool third) {
    // Part 2 gives the second flag; 0 or 4 fails all three comparisons and gives false.
    return part == 1 ? first : part == 2 ? second : part == 3 && third;
}

}  // namespace

bool ScreenProgressConfgData::EnableXunGuanLi(int part) const {
    return OfPart(part, monthPart1GL, monthPart2GL, monthPart3GL);
}
bool ScreenProgressConfgData::EnableXiaKeBehavior(int part) const {
    return OfPart(part, monthPart1XiaKeBehavior, monthPart2XiaKeBehavior, monthPart3XiaKeBehavior);
}
bool ScreenProgressConfgData::EnableGodBehavior(int part) const {
    return OfPart(part, monthPart1GodBehavior, monthPart2GodBehavior, monthPart3GodBehavior);
}

const ScreenProgressConfgData* GameScreenPlayConfig::GetMatchScreenProgress(int year, int month) const {
    return FindEntry(screenProgressConfgDatas,
                     [=](const auto& entry) { return entry.year == year && entry.month == month; });
}

const std::vector<TravelElementTypeWeightSets>* GameScreenPlayConfig::GetElementTypeWeightSetsMatchType(
    TerrainType terrain) const {
    const auto* entry = FindEntry(travelTerrainElementTypeWeightSets,
                                  [=](const auto& each) { return each.terrainType == terrain; });
    // Can also point to an empty list, when the terrain has an entry without weights.
    return entry == nullptr ? nullptr : &entry->elementWeightSets;
}

std::string GameScreenPlayConfig::GetMatchStoryTypeXXStorySets(StoryEventConstructionType type) const {
    const auto* entry =
        FindEntry(xxStoryEventExtractionSets, [=](const auto& each) { return each.type == type; });
    // The key may end in "@" and a number, which is passed on unparsed.
    return entry == nullptr ? "" : entry->setsKey;
}

std::string GameScreenPlayConfig::GetGodKey(RoleGodType type) const {
    // The visible flag plays no part: a hidden god's key is returned too.
    const auto* god = FindEntry(gameGodRoles, [=](const auto& each) { return each.type == type; });
    return god == nullptr ? "" : god->roleKey;
}

RandomElementSets GameScreenPlayConfig::GetTravelTerrainElementTypeWeightSets(TerrainType terrain) const {
    const auto* weights = GetElementTypeWeightSetsMatchType(terrain);
    RandomElementSets pool("default");
    // An entry without weights counts as none, so the pool is not left empty.
    if (weights == nullptr || weights->empty()) {
        // The weights add up to 360, so Treasure has a share of 10 in 360, about 3 percent. The
        // names have to match what NameOf gives for an ElementType, as the other branch uses that.
        for (auto [usual, weight] : {std::pair{"Normal", 100},
                                     {"Battle", 100},
                                     {"Treasure", 10},
                                     {"Barrier", 100},
                                     {"Collect", 40},
                                     {"Transaction", 10}})
            pool.AddElment("", usual, weight);
        return pool;
    }
    // The usual things are not mixed in: a type that the entry leaves out is not in the pool.
    for (const auto& each : *weights) pool.AddElment("", NameOf(each.elementType), each.weight);
    return pool;
}

}  // namespace Vellmoor
