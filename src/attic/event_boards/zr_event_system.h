// Messages by number, for modules of the framework; the game itself uses ZRGlobalEvent. Each module has a
// range of numbers of its own:
//     enum class AudioEvent { Muted = ZREventID::Audio, Louder };
//     ZREventSystem::RegisterEvent(AudioEvent::Muted, {this, &Speaker::OnMuted});
// Main thread only.
#pragma once

#include "app/core/events/handler_list.h"
#include "attic/singletons/singleton.h"
#include "base/value.h"

namespace Vellmoor {

namespace ZREventSpan {
constexpr int Count = 3000;
}
namespace ZREventID {
constexpr int Framework = 0;
constexpr int UI = Framework + ZREventSpan::Count;
constexpr int Audio = UI + ZREventSpan::Count;
constexpr int Network = Audio + ZREventSpan::Count;
constexpr int Game = Network + ZREventSpan::Count;
}  // namespace ZREventID

class ZREventSystem : public Singleton<ZREventSystem> {
  public:
    using ListenerWrap = HandlerList<int, const Values&>;
    using OnEvent = ListenerWrap::Handler;

    // A number, or a member of any enumeration that stands for it.
    struct Key {
        template <class T>
        requires std::integral<T> || std::is_enum_v<T> Key(T key) : number(static_cast<int>(key)) {}
        int number;
    };

    // False when the listener is there already.
    bool Register(Key key, OnEvent fun);
    void UnRegister(Key key, const OnEvent& fun);
    void UnRegister(Key key);
    // False when nobody ever registered for it. An error of a listener leaves here.
    bool Send(Key key, const Values& param = {});
    void OnDestory() { listeners_.clear(); }

    static bool RegisterEvent(Key key, OnEvent fun) { return Instance()->Register(key, std::move(fun)); }
    static void UnRegisterEvent(Key key, const OnEvent& fun) { Instance()->UnRegister(key, fun); }
    static bool SendEvent(Key key, const Values& param = {}) { return Instance()->Send(key, param); }

  private:
    friend Singleton<ZREventSystem>;
    ZREventSystem() = default;

    std::map<int, std::shared_ptr<ListenerWrap>> listeners_;
};

}  // namespace Vellmoor
