/*
 * Holds the game systems in one process-wide list, sorted by priority as they are added.
 * InitSystems, StartSystems, ClearSystems and Update walk a snapshot of it from the front, while
 * Destroy takes systems off the back until none is left. Find compares the exact class, so a
 * derived system doesn't stand in for its base.
 */
#include "app/core/systems/zr_game_system_manager.h"

#include "base/fields.h"
#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "engine/platform/repeated_errors.h"

namespace Vellmoor {

namespace {

struct GameSystems {
    std::vector<std::unique_ptr<ZRGameSystem>> inOrder;
};

std::vector<std::unique_ptr<ZRGameSystem>>& Systems() {
    return ProcessWide<GameSystems>().inOrder;
}

// A system may ask for others that are made then; their turn comes the next time.
template <class Call>
void ForEachSystem(Call call) {
    // Plain pointers are copied because a call may add a system, and an insert would invalidate
    // the iterators into the owning list.
    std::vector<ZRGameSystem*> systems;
    for (const auto& system : Systems()) systems.push_back(system.get());
    for (auto* system : systems) {
        if (!system->IsDestroyed()) call(*system);
    }
}

}  // namespace

ZRGameSystem* ZRGameSystemManager::Find(const std::type_info& type) {
    for (const auto& owned : Systems()) {
        ZRGameSystem& system = *owned;
        if (typeid(system) == type) return &system;
    }
    return nullptr;
}

ZRGameSystem& ZRGameSystemManager::Add(std::unique_ptr<ZRGameSystem> system) {
    auto& added = *system;
    // Finds the first system of a lower priority: with 5, 3, 3, 0 in the list, a new 3 goes before
    // the 0 and behind its equals.
    auto behind = std::find_if(Systems().begin(), Systems().end(),
                               [&](const auto& other) { return other->Priority() < added.Priority(); });
    Systems().insert(behind, std::move(system));
    // Already listed at this point, so that a system made during OnCreate can ask for this one
    // without a second being made.
    added.OnCreate();
    return added;
}

void ZRGameSystemManager::InitSystems() {
    ForEachSystem([](auto& system) { system.OnInit(); });
}
void ZRGameSystemManager::StartSystems() {
    ForEachSystem([](auto& system) { system.OnStart(); });
}
void ZRGameSystemManager::ClearSystems() {
    ForEachSystem([](auto& system) { system.Clear(); });
}

void ZRGameSystemManager::Update(float elapseSeconds, float realElapseSeconds) {
    ForEachSystem([&](auto& system) {
        try {
            system.Update(elapseSeconds, realElapseSeconds);
        } catch (...) {
            engine::LogRepeatedError(FullClassName(typeid(system)) + ".Update");
        }
    });
}

void ZRGameSystemManager::Destroy() {
    // Looks at the list afresh each time, so a system that is first made during a Destroy is ended
    // too.
    while (!Systems().empty()) {
        auto last = std::move(Systems().back());
        Systems().pop_back();
        engine::Guarded("the end of a game system", [&] { last->Destroy(); });
        ApplicationPart::End(std::move(last));
    }
}

}  // namespace Vellmoor
