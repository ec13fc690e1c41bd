// One state of a machine that belongs to an Owner.
#pragma once

#include "app/core/application/application_part.h"
#include "base/fields.h"
#include "base/signal.h"
#include "base/value.h"

namespace Vellmoor {

template <class Owner>
class ZRFsm;

template <class Owner>
class ZRFsmState : public ApplicationPart {
  public:
    using Fsm = ZRFsm<Owner>;
    // Sender and user data come as they were fired.
    using EventHandlers = Signal<Fsm&, const Value&, const Value&>;
    using ZRFsmEventHandler = typename EventHandlers::Handler;

    virtual void OnInit(Fsm& /*fsm*/) {}
    virtual void OnEnter(Fsm& /*fsm*/) {}
    virtual void OnUpdate(Fsm& /*fsm*/, float /*elapseSeconds*/, float /*realElapseSeconds*/) {}
    virtual void OnLeave(Fsm& /*fsm*/, bool /*isShutdown*/) {}
    virtual void OnDestroy(Fsm& /*fsm*/) { eventHandlers_.clear(); }

    void SubscribeEvent(int eventId, ZRFsmEventHandler eventHandler) {
        eventHandlers_[eventId].Add(std::move(eventHandler));
    }
    void UnsubscribeEvent(int eventId, const ZRFsmEventHandler& eventHandler) {
        eventHandlers_[eventId].Remove(eventHandler);
    }
    void OnEvent(Fsm& fsm, const Value& sender, int eventId, const Value& userData) {
        if (auto found = eventHandlers_.find(eventId); found != eventHandlers_.end()) {
            found->second.Send(fsm, sender, userData);
        }
    }

  protected:
    template <class State>
    void ChangeState(Fsm& fsm) {
        fsm.template ChangeState<State>();
    }

  private:
    std::map<int, EventHandlers> eventHandlers_;
};

}  // namespace Vellmoor
