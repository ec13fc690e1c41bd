#include "attic/event_boards/zr_event_system.h"

#include "log/game_debug.h"

namespace Vellmoor {

bool ZREventSystem::Register(Key key, OnEvent fun) {
    auto& listeners = listeners_[key.number];
    if (listeners == nullptr) listeners = std::make_shared<ListenerWrap>();
    if (listeners->Add(std::move(fun))) return true;
    GameDebug::Log("Already Register Same Event:" + std::to_string(key.number));
    return false;
}

void ZREventSystem::UnRegister(Key key, const OnEvent& fun) {
    auto found = listeners_.find(key.number);
    if (found != listeners_.end()) found->second->Remove(fun);
}

void ZREventSystem::UnRegister(Key key) {
    auto found = listeners_.find(key.number);
    if (found == listeners_.end()) return;
    found->second->Clear();  // also for a send that goes through it
    listeners_.erase(found);
}

bool ZREventSystem::Send(Key key, const Values& param) {
    auto found = listeners_.find(key.number);
    if (found == listeners_.end()) return false;
    auto listeners = found->second;
    listeners->ForEach([&](const auto& listener) { listener(key.number, param); });
    return true;
}

}  // namespace Vellmoor
