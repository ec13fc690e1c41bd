#include "attic/event_boards/zr_global_event_ex.h"

#include "log/game_debug.h"

namespace Vellmoor {

namespace {

struct Listeners : std::map<EventKey, std::vector<ZRGlobalEventHandle>> {};

Listeners& AllListeners() {
    return ProcessWide<Listeners>();
}

}  // namespace

void ZRGlobalEventEX::AddMsgListenerFun(const EventKey& key, ZRGlobalEventHandle listener) {
    auto& listeners = AllListeners()[key];
    std::erase_if(listeners, [](const auto& old) { return old.HasEnded(); });
    listeners.push_back(std::move(listener));
}

void ZRGlobalEventEX::RemoveListenerFun(const EventKey& key, const ZRGlobalEventHandle& listener) {
    auto found = AllListeners().find(key);
    if (found == AllListeners().end()) return;
    auto& listeners = found->second;
    auto last = std::find(listeners.rbegin(), listeners.rend(), listener);
    if (last != listeners.rend()) listeners.erase(std::next(last).base());
}

void ZRGlobalEventEX::RemoveEvent(const EventKey& key) {
    AllListeners().erase(key);
}
void ZRGlobalEventEX::RemoveAllEvnt() {
    AllListeners().clear();
}

std::vector<ZRGlobalEventHandle> ZRGlobalEventEX::GetFunctions(const EventKey& key) {
    auto found = AllListeners().find(key);
    return found == AllListeners().end() ? std::vector<ZRGlobalEventHandle>() : found->second;
}

void ZRGlobalEventEX::Dispatch(const EventKey& key, const Values& args) {
    const char* mark = !key.IsText() && args.size() == 1 ? "@" : "";
    for (const auto& listener : GetFunctions(key)) {
        try {
            if (!listener.HasEnded()) listener(args);
        } catch (const std::exception& error) {
            GameDebug::LogError("发送消息错误:" + key.ToText() + mark + error.what());
        }
    }
}

}  // namespace Vellmoor
