// How parts of the game tell each other that something happened, without knowing one another. A message is a
// small struct beside whoever tells it; it is called as in GameGlobalMsg, without the "On":
//     struct RoleHpChange { Shared<RoleSP> role; };
//     Tell(RoleHpChange{role});
//     Listen(this, &RolePanel::OnRoleHpChange);  // void OnRoleHpChange(const RoleHpChange& change)
// A listener ends with its owner, and one that fails keeps the message from nobody else. Main thread only.
#pragma once

#include "app/core/events/zr_global_event.h"
#include "base/fields.h"

namespace Vellmoor {

template <class Message>
void Tell(const Message& message) {
    ZRGlobalEvent::DispatchTypeEvent(message);
}

template <class Message>
void Listen(std::weak_ptr<void> owner, std::function<void(const Message&)> call) {
    ZRGlobalEvent::AddTypeEvent<Message>(
        {std::move(owner), [call = std::move(call)](const Message& message, const Values&) {
             engine::Guarded(PlainClassName(typeid(Message)), [&] { call(message); });
         }});
}

template <class Owner, class Class, class Message>
void Listen(Owner* owner, void (Class::*method)(const Message&)) {
    Listen<Message>(owner->Life(), [owner, method](const Message& message) { (owner->*method)(message); });
}

}  // namespace Vellmoor
