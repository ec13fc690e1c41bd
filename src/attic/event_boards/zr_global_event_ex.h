// A second message board, whose listeners take up to four arguments of their own types instead of a list:
//     void Market::OnSold(int price, std::string article);
//     ZRGlobalEventEX::AddMsgListener("sold", this, &Market::OnSold);
//     ZRGlobalEventEX::DispatchEvent("sold", 12, "茶");
// Each listener fails for itself, also one that takes other arguments. Main thread only.
#pragma once

#include "app/core/events/zr_global_event.h"

namespace Vellmoor {

class ZRGlobalEventEX {
  public:
    template <class Owner, class Class, class... Parameters>
    static void AddMsgListener(const EventKey& key, Owner* owner, void (Class::*method)(Parameters...)) {
        AddMsgListenerFun(key, ListenerOf(owner, method));
    }
    template <class Owner, class Class, class... Parameters>
    static void RemoveListener(const EventKey& key, Owner* owner, void (Class::*method)(Parameters...)) {
        RemoveListenerFun(key, ListenerOf(owner, method));
    }
    static void AddMsgListenerFun(const EventKey& key, ZRGlobalEventHandle listener);
    static void RemoveListenerFun(const EventKey& key, const ZRGlobalEventHandle& listener);  // the last one
    static void RemoveEvent(const EventKey& key);
    static void RemoveAllEvnt();

    // As they are now: a dispatch calls these, whatever is added and removed meanwhile.
    static std::vector<ZRGlobalEventHandle> GetFunctions(const EventKey& key);

    template <class... Arguments>
    static void DispatchEvent(const EventKey& key, const Arguments&... args) {
        static_assert(sizeof...(Arguments) <= 4);
        Dispatch(key, Values{Value(args)...});
    }

  private:
    template <class Owner, class Class, class... Parameters>
    static ZRGlobalEventHandle ListenerOf(Owner* owner, void (Class::*method)(Parameters...)) {
        return {owner, method, [owner, method](const Values& args) {
                    if (args.size() != sizeof...(Parameters)) throw CastError("another number of arguments");
                    auto argument = args.begin();
                    std::tuple<std::decay_t<Parameters>...> typed{
                        (argument++)->template As<std::decay_t<Parameters>>()...};
                    std::apply([&](auto&... each) { (owner->*method)(each...); }, typed);
                }};
    }

    static void Dispatch(const EventKey& key, const Values& args);
};

}  // namespace Vellmoor
