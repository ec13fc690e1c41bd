// Finds room for what is written over the map: no label lies over another one, over somebody who walks there,
// or over the edge of the land. Whoever comes first stays where he wants to be, the others move aside:
//     LabelRoom room(landInSight);
//     room.Keep(walker.Body());
//     if (auto aside = room.Find(sign, {Way::Up, Way::Left}, far)) ...
#pragma once

#include <optional>
#include <vector>

#include "engine/geometry.h"

namespace Vellmoor {

class LabelRoom {
  public:
    enum class Way { Up, Down, Left, Right };

    explicit LabelRoom(engine::Area whole) : whole_(whole) {}

    void Keep(const engine::Area& taken) { taken_.push_back(taken); }  // nothing is written over that
    // How far it has to move from where it would like to lie: the shortest of those ways. None where all is
    // taken as far as that.
    std::optional<engine::Vector2> Find(const engine::Area& wanted, std::initializer_list<Way> ways,
                                        float farthest);
    // There it has to lie, whatever it covers; but never over the edge.
    engine::Vector2 Insist(const engine::Area& wanted);

  private:
    std::optional<engine::Area> Free(engine::Area label, Way way, float farthest) const;
    engine::Area Inside(engine::Area label) const;
    const engine::Area* Below(const engine::Area& label) const;  // what it would cover

    engine::Area whole_;
    std::vector<engine::Area> taken_;
};

}  // namespace Vellmoor
