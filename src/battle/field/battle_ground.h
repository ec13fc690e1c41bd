// Where people fight: the land on which one can walk, with all who stand in each other's way, and the zones
// in which the teams begin. Each fight has its own.
#pragma once

#include <vector>

#include "battle/field/battle_rules.h"
#include "engine/walking/walk_map.h"

namespace Vellmoor {

// A grid of places, row by row from the far edge to the near one, each from the left.
class BattleMapZone {
  public:
    explicit BattleMapZone(const GroundZone& rule);

    int ID() const { return id_; }
    // One of those that were given away least often, so that nobody stands in somebody else.
    engine::Vector2 GetRandomPoint(Random& random);

  private:
    struct ZonePoint {
        engine::Vector2 pos;
        int useCount = 0;
    };
    int id_;
    std::vector<ZonePoint> points_;
};

class BattleGround {
  public:
    explicit BattleGround(const GroundRule& rule);

    engine::WalkMap& Map() { return map_; }
    const engine::WalkMap& Map() const { return map_; }
    engine::Vector2 GetCenter() const { return center_; }
    // A team without a zone of its own takes one of its side.
    BattleMapZone& GetZone(int teamID, Random& random);
    engine::Vector2 GetRandomNavMeshLocation(Random& random) const {
        return map_.RandomPlace(center_, random);
    }

  private:
    engine::WalkMap map_;
    engine::Vector2 center_;
    std::vector<BattleMapZone> zones_;
};

}  // namespace Vellmoor
