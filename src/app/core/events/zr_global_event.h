// The game's message board. Screens, procedures and systems tell each other here that something happened,
// without knowing one another:
//     ZRGlobalEvent::AddEvent(GameGlobalMsg::OnHallvarMoneyChange, {this, &MoneyBar::OnMoneyChange});
//     ZRGlobalEvent::DispatchEvent(GameGlobalMsg::OnHallvarMoneyChange, {money});
// A handler ends with its owner. Its errors are logged and never reach the one who dispatches. Main thread
// only.
#pragma once

#include "app/core/events/event_key.h"
#include "base/process_wide.h"
#include "base/signal.h"
#include "base/value.h"
#include "engine/platform/log.h"

namespace Vellmoor {

using ZRGlobalEventHandle = Signal<const Values&>::Handler;

// The handlers of one class of event objects.
template <class T>
class EventDispatcher {
  public:
    void Call(const T& e, const Values& args) const {
        engine::Guarded("an event", [&] { m_CallBack.Send(e, args); });
    }

    Signal<const T&, const Values&> m_CallBack;
};

class ZRGlobalEvent {
  public:
    // Under a member of an enumeration, a handler that was added twice is called twice, and one that fails
    // keeps those behind it from that dispatch. Under a text each stands once, and fails for itself. One that
    // is used once goes after the next dispatch.
    static void AddEvent(const EventKey& key, ZRGlobalEventHandle handle, bool isUseOnce = false);
    static void RemoveEvent(const EventKey& key, const ZRGlobalEventHandle& handle);
    static void RemoveEvent(const EventKey& key);
    static void DispatchEvent(const EventKey& key, const Values& args = {});
    // All but those under texts that are used once, and those of event objects.
    static void RemoveAllEvent();

    // Events that are objects: their class is the key.
    template <class T>
    static EventDispatcher<T>& GetEventDispatcher(bool isOnce) {
        return ProcessWide<TypeDispatchers<T>>().byIsOnce[isOnce];
    }
    template <class T>
    static void AddTypeEvent(typename Signal<const T&, const Values&>::Handler handle,
                             bool isUseOnce = false) {
        GetEventDispatcher<T>(isUseOnce).m_CallBack.Add(std::move(handle));
    }
    template <class T>
    static void RemoveTypeEvent(const typename Signal<const T&, const Values&>::Handler& handle,
                                bool isUseOnce = false) {
        GetEventDispatcher<T>(isUseOnce).m_CallBack.Remove(handle);
    }
    template <class T>
    static void RemoveTypeEvent(bool isUseOnce) {
        GetEventDispatcher<T>(isUseOnce).m_CallBack.Clear();
    }
    template <class T>
    static void DispatchTypeEvent(const T& e, const Values& args = {}) {
        GetEventDispatcher<T>(false).Call(e, args);
        GetEventDispatcher<T>(true).Call(e, args);
        RemoveTypeEvent<T>(true);
    }

  private:
    template <class T>
    struct TypeDispatchers {
        EventDispatcher<T> byIsOnce[2];
    };
};

}  // namespace Vellmoor
