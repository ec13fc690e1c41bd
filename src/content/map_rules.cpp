/*
 * Finds faults in maps and in the rows that depend on them. Each map has the ends of its roads
 * checked and its stored ways compared with ways built afresh; then rows of interactions are
 * checked for their duration and rows of locations for a place on some map. Faults come back as
 * texts that begin with the file or the place of the row.
 */
#include "content/map_rules.h"

#include "adventure/tables/map_ways.h"
#include "adventure/tables/xx_map_interaction_table.h"
#include "adventure/tables/xx_map_location_table.h"

namespace Vellmoor {

namespace {

bool LapsesAtOnce(const XXMapInteractionTable& row) {
    // What happens by itself needs no time, and somebody under way has as much as his way takes.
    bool needsNone = row.type == "PassiveEvent" || (row.type == "Role" && !row.EndLocation().empty());
    return !needsNone && row.Duration() < 1;
}

bool IsTag(const XXMapConfig& map, const XXMapFile::Vector3& point) {
    // The cast drops fractions, so a point at 3.9 is looked up at 3.
    return map.HasLocationXY(static_cast<int>(point.x), static_cast<int>(point.y));
}

// Numbers in a file may differ in their last digit.
bool IsSameWay(const XXMapNavData& a, const XXMapNavData& b) {
    constexpr float near = 0.001f;
    // Tags and spend have to be equal exactly; only the points are allowed a small distance, and
    // there must be as many of them.
    return a.startlocationTag == b.startlocationTag && a.endlocationTag == b.endlocationTag &&
           a.spend == b.spend &&
           std::ranges::equal(a.navPoint, b.navPoint, [](engine::Vector3 one, engine::Vector3 other) {
               return (one - other).Length() < near;
           });
}

// Takes the map by value, because BuildNav works on the map it is given.
std::vector<std::string> FaultsOfRoads(XXMapConfig map) {
    std::vector<std::string> faults;
    for (const auto& path : map.paths) {
        if (!IsTag(map, path.startPoint) || !IsTag(map, path.endPoint))
            faults.push_back("the road " + path.key + " ends where no place is");
    }
    // Copied before BuildNav, to have the ways from the file to compare with. They are compared in
    // order, so the same ways in another order count as old.
    auto written = map.Ways();
    BuildNav(map);
    if (!std::ranges::equal(written, map.Ways(), IsSameWay))
        faults.push_back("its ways are older than its roads: build them again in the map editor");
    return faults;
}

}  // namespace

std::vector<std::string> FaultsOfMaps(const ContentTables& content) {
    std::vector<std::string> faults;
    for (const auto& [file, map] : content.maps)
        for (const auto& fault : FaultsOfRoads(*map)) faults.push_back(file + ": " + fault);
    for (const auto& row : content.rows) {
        if (row.type.type == typeid(XXMapInteractionTable) &&
            LapsesAtOnce(*row.row.As<XXMapInteractionTable>()))
            faults.push_back(row.PlaceOf("attributes") +
                             ", attributes: without a Duration it would lapse at once");
        // With no maps read, every location would be at fault, so they are passed over. Otherwise
        // one map with the place is enough.
        if (row.type.type != typeid(XXMapLocationTable) || content.maps.empty()) continue;
        const auto& tag = row.row.As<XXMapLocationTable>()->positionTag;
        if (std::ranges::none_of(content.maps,
                                 [&](const auto& map) { return map.second->HasLocationKey(tag); }))
            faults.push_back(row.PlaceOf("positionTag") + ", positionTag: no map has a place \"" + tag +
                             "\"");
    }
    return faults;
}

}  // namespace Vellmoor
