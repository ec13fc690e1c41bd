/*
 * Answers where places lie, whether they are opened and how far off they are. A location's key
 * leads to its table row, the row's positionTag to a tag in the scenario's map file, and the tag
 * to a square; ways join tags, not locations. The map is loaded on first use and kept for the
 * whole process, until the scenario names another.
 */
#include "adventure/map/map_places.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/process_wide.h"
#include "base/random.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "sect/hallvar_system.h"
#include "util/common/tools.h"

namespace Vellmoor {

namespace {

// The name is kept with the map so that XXMapCfg can tell when the scenario has changed.
struct ReadMap {
    std::string name;
    Shared<XXMapConfig> map;
};

std::string PickOne(const std::vector<std::string>& keys) {
    return keys.empty() ? "" : SharedRandom().Element(keys);
}

}  // namespace

engine::Vector2 SquareOf(const XXMapLocationTag& tag) {
    return {static_cast<float>(tag.x), static_cast<float>(tag.y)};
}

// Don't keep the reference across a change of scenario: the next call then replaces the map that
// it points to. A load that gives nothing leaves the map null, so the next call tries again.
const XXMapConfig& XXMapCfg() {
    static const XXMapConfig empty;
    auto& read = ProcessWide<ReadMap>();
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    std::string name = scenario ? scenario->xxMapConfig : Text();
    if (name.empty()) return empty;
    if (!read.map || read.name != name)
        read = {name, DunFramework::Tools::LoadObjectFromUrl<XXMapConfig>(
                          "Assets/BuildSource/ScriptObject/XXMap/" + name + ".xml")};
    return read.map ? *read.map : empty;
}

const XXMapLocationTag* TagOf(std::string_view location) {
    auto row = ConfigTable::Get<XXMapLocationTable>(location);
    return row ? XXMapCfg().GetLocation(row->positionTag) : nullptr;
}

MapViewScale ViewOfTheMap() {
    return MapViewScale::At(System<HallvarSystem>().GetShengWangLv());
}

bool IsOpened(std::string_view location) {
    const auto* tag = TagOf(location);
    return tag != nullptr && ViewOfTheMap().IsOpen(SquareOf(*tag));
}

// Only places that the scenario lists are looked at, not the whole table.
std::vector<Row<XXMapLocationTable>> LocationsOfType(std::string_view type) {
    std::vector<Row<XXMapLocationTable>> found;
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr) return found;
    for (const auto& key : scenario->xxMapLocationConfig) {
        auto row = XXMapLocationTable::GetTable(key);
        if (row && row->type == type) found.push_back(row);
    }
    return found;
}

std::string GetRandomLocationMatchType(std::string_view type) {
    std::vector<std::string> keys;
    for (const auto& row : LocationsOfType(type)) {
        if (IsOpened(row->key)) keys.push_back(row->key);
    }
    return PickOne(keys);
}

std::string GetEnableEndLocationForType(std::string_view startTag, std::string_view type) {
    std::vector<std::string> keys;
    auto rows = LocationsOfType(type);
    for (const auto& way : XXMapCfg().Ways()) {
        // The start is a tag's key, not a location's, and a way counts only from its start to its
        // end. A place reached by two listed ways is entered twice, and so is likelier to be
        // picked.
        if (way.startlocationTag != startTag) continue;
        for (const auto& row : rows) {
            if (row->positionTag == way.endlocationTag && IsOpened(row->key)) keys.push_back(row->key);
        }
    }
    return PickOne(keys);
}

const XXMapNavData* NearestWay(std::string_view from, std::string_view to) {
    const auto *start = TagOf(from), *end = TagOf(to);
    return start != nullptr && end != nullptr ? XXMapCfg().GetNearNavData(start->key, end->key) : nullptr;
}

// The sect's tag is the one at square 0,0. A result of 0 may also mean that a tag is missing or
// that no way leads there.
int DaysFromHome(std::string_view location) {
    const auto *home = XXMapCfg().GetLocation(0, 0), *there = TagOf(location);
    if (home == nullptr || there == nullptr) return 0;
    const auto* way = XXMapCfg().GetNearNavData(home->key, there->key);
    return way == nullptr ? 0 : way->spend;
}

float GetLocationCoordinateFarawayHallvar(std::string_view location) {
    const auto* tag = TagOf(location);
    // Measured straight from square 0,0, not along the roads: square 3,4 is 5 away.
    return tag == nullptr ? 0 : SquareOf(*tag).Length();
}

// Each limit belongs to the cheaper step: 10 costs 2, 10.5 costs 4, 30 costs 5, and anything
// beyond costs 6.
int GetInteractionDistanceSpend(float distance) {
    if (distance <= 10) return 2;
    if (distance <= 20) return 4;
    return distance <= 30 ? 5 : 6;
}

}  // namespace Vellmoor
