/*
 * Keeps three lists of handlers for each key and walks them at a dispatch: standing ones under
 * enumeration members, standing ones under texts, then those used once. Adding picks the list by
 * the key's kind and the isUseOnce flag. Removing empties lists but leaves the key's entry in
 * place, because a dispatch further up the stack may still hold a reference to it.
 */
#include "app/core/events/zr_global_event.h"

#include "app/core/events/handler_list.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace {

struct Registrations {
    Signal<const Values&> standing;  // under a member of an enumeration
    HandlerList<const Values&> standingUnderText;
    HandlerList<const Values&> useOnce;
};

// An entry is never taken out again, so a dispatch can go on while its handlers change everything.
struct EventBoard : std::map<EventKey, Registrations> {};

EventBoard& Board() {
    return ProcessWide<EventBoard>();
}

template <class Call>
void CallGuarded(const EventKey& key, Call call) {
    try {
        call();
    } catch (...) {
        engine::LogCurrentError("the event " + key.ToText());
    }
}

}  // namespace

void ZRGlobalEvent::AddEvent(const EventKey& key, ZRGlobalEventHandle handle, bool isUseOnce) {
    // Makes the entry when the key is new; removing and dispatching use find() instead, so they
    // add none.
    auto& registrations = Board()[key];
    if (!isUseOnce && !key.IsText()) return registrations.standing.Add(std::move(handle));
    auto& list = isUseOnce ? registrations.useOnce : registrations.standingUnderText;
    // A handler equal to one in the list is dropped with this warning; the first one keeps its
    // place.
    if (!list.Add(std::move(handle))) engine::LogWarning("already existing EventType: " + key.ToText());
}

void ZRGlobalEvent::RemoveEvent(const EventKey& key, const ZRGlobalEventHandle& handle) {
    auto found = Board().find(key);
    if (found == Board().end()) return;
    // The caller doesn't say how the handler was added, so all three lists are searched. One added
    // both as standing and for single use loses both registrations.
    found->second.useOnce.Remove(handle);
    found->second.standing.Remove(handle);
    found->second.standingUnderText.Remove(handle);
}

void ZRGlobalEvent::RemoveEvent(const EventKey& key) {
    auto found = Board().find(key);
    if (found == Board().end()) return;
    found->second.useOnce.Clear();
    found->second.standing.Clear();
    found->second.standingUnderText.Clear();
}

void ZRGlobalEvent::DispatchEvent(const EventKey& key, const Values& args) {
    auto found = Board().find(key);
    if (found == Board().end()) return;
    auto& registrations = found->second;
    auto callGuarded = [&](const auto& handler) { CallGuarded(key, [&] { handler(args); }); };

    // One guard goes round the whole Send, so an error ends this list's walk, yet the two lists
    // below still get their turn. Those are guarded handler by handler.
    CallGuarded(key, [&] { registrations.standing.Send(args); });
    registrations.standingUnderText.ForEach(callGuarded);
    registrations.useOnce.ForEach(callGuarded);
    // Handlers added for single use while the walk is on go as well; they don't wait for the next
    // dispatch.
    registrations.useOnce.Clear();
}

void ZRGlobalEvent::RemoveAllEvent() {
    for (auto& [key, registrations] : Board()) {
        registrations.standing.Clear();
        registrations.standingUnderText.Clear();
        if (!key.IsText()) registrations.useOnce.Clear();
    }
}

}  // namespace Vellmoor
