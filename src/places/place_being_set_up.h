// While this lasts, scripts know the place as "[System]". Setting up one place can bring another along.
#pragma once

#include <utility>

#include "app/core/systems/zr_game_system_manager.h"
#include "places/game_territory_system.h"

namespace Vellmoor {

class PlaceBeingSetUp {
  public:
    using Location = GameTerritorySystem::Location;

    explicit PlaceBeingSetUp(const Location& place) : before_(std::exchange(Current(), place)) {}
    ~PlaceBeingSetUp() { Current() = before_; }
    PlaceBeingSetUp(const PlaceBeingSetUp&) = delete;
    PlaceBeingSetUp& operator=(const PlaceBeingSetUp&) = delete;

  private:
    static Location& Current() { return System<GameTerritorySystem>().CurrentContrlLocation; }

    const Location before_;
};

}  // namespace Vellmoor
