/*
 * Turns a ground's rule into a map for walking, with its obstacles blocked, and into zones that
 * hand out starting places. A team's number leads to a zone, and the zone counts how often it gave
 * each place away. Because a rule without zones is refused at the start, looking for a zone can
 * fall back on the first.
 */
#include "battle/field/battle_ground.h"

#include "base/errors.h"
#include "battle/field/battle_side.h"

namespace Vellmoor {

BattleMapZone::BattleMapZone(const GroundZone& rule) : id_(rule.id) {
    // Crossings on the outer border are left out: width 4, length 4 and cell 1 give 3 by 3 places,
    // with x from at.x - 1 to at.x + 1.
    int rows = static_cast<int>((rule.length - rule.cell) / rule.cell);
    int columns = static_cast<int>((rule.width - rule.cell) / rule.cell);
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            float x = rule.at.x - rule.width / 2 + rule.cell * static_cast<float>(column + 1);
            float z = rule.at.y + rule.length / 2 - rule.cell * static_cast<float>(row + 1);
            points_.push_back({{x, z}});
        }
    }
    // A zone too small for a crossing keeps its middle, since GetRandomPoint needs at least one
    // place to find the least count.
    if (points_.empty()) points_.push_back({rule.at});
}

engine::Vector2 BattleMapZone::GetRandomPoint(Random& random) {
    int least = std::ranges::min(points_, {}, &ZonePoint::useCount).useCount;
    std::vector<ZonePoint*> free;
    for (auto& point : points_) {
        if (point.useCount == least) free.push_back(&point);
    }
    auto* point = random.Element(free);
    ++point->useCount;
    return point->pos;
}

namespace {

engine::WalkMap MapOf(const GroundRule& rule) {
    engine::WalkMap::Corners corners;
    for (const auto& corner : rule.corners) corners.push_back(corner.at);
    return engine::WalkMap({corners});
}

}  // namespace

BattleGround::BattleGround(const GroundRule& rule) : map_(MapOf(rule)), center_(rule.center) {
    for (const auto& obstacle : rule.obstacles) map_.Block({obstacle.at, obstacle.radius});
    for (const auto& zone : rule.zones) zones_.emplace_back(zone);
    if (zones_.empty()) throw FormatError("nobody can stand on the ground " + rule.name);
}

BattleMapZone& BattleGround::GetZone(int teamID, Random& random) {
    constexpr int helpers = 100;
    // Whole division drops the team's own digits for helpers: 203 looks for zone 200 and 405 for
    // zone 400, while 301 looks for 301 itself.
    bool isHelper = teamID / helpers * helpers == OUR_TEAM_ID_EX || teamID >= ENRMY_TEAM_ID_EX;
    int id = isHelper ? teamID / helpers * helpers : teamID;
    auto found = std::ranges::find(zones_, id, &BattleMapZone::ID);
    if (found != zones_.end()) return *found;
    std::vector<BattleMapZone*> ofSide;
    for (auto& zone : zones_) {
        if (SideOfTeam(zone.ID()) == SideOfTeam(teamID)) ofSide.push_back(&zone);
    }
    return ofSide.empty() ? zones_.front() : *random.Element(ofSide);
}

}  // namespace Vellmoor
