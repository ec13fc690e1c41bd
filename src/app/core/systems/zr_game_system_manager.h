// Keeps all game systems in the order of their priority, and runs each of their hooks for all of them.
#pragma once

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

class ZRGameSystemManager {
  public:
    // The one system of exactly this class.
    template <std::derived_from<ZRGameSystem> System>
    static System& GetGameSystem() {
        auto* system = Find(typeid(System));
        return system == nullptr ? CreateGameSystem<System>() : static_cast<System&>(*system);
    }
    // A further one, even where there is one already.
    template <std::derived_from<ZRGameSystem> System>
    static System& CreateGameSystem() {
        return static_cast<System&>(Add(std::make_unique<System>()));
    }

    // An error in one of them leaves here, and those behind it are not reached.
    static void InitSystems();
    static void StartSystems();
    static void ClearSystems();
    // An error is logged, and the others are updated all the same.
    static void Update(float elapseSeconds, float realElapseSeconds);
    // The last one first.
    static void Destroy();

  private:
    static ZRGameSystem* Find(const std::type_info& type);
    static ZRGameSystem& Add(std::unique_ptr<ZRGameSystem> system);
};

// The way to a domain's rules: System<HallvarSystem>().GetShengWangLv()
template <std::derived_from<ZRGameSystem> Wanted>
Wanted& System() {
    return ZRGameSystemManager::GetGameSystem<Wanted>();
}

}  // namespace Vellmoor
