/*
 * Leads a component through its life: CreateIfShown() runs OnCreate once, ShowOrHide() follows
 * IsActive() with OnEnable and OnDisable, and End() closes both. Hooks go through Call(), which
 * logs an error, so a failing hook doesn't stop its caller.
 */
#include "engine/scene/component.h"

#include "engine/loop/routine.h"
#include "engine/platform/log.h"
#include "engine/scene/world.h"

namespace Vellmoor::engine {

const Fields& Component::GetFields() const {
    static const Fields none("Component");
    return none;
}

Node& Component::MissNode() {
    ThrowEmptyReference(typeid(Node));
}

bool Component::IsActive() const {
    return enabled_ && !ending_ && node_ != nullptr && node_->IsActive();
}

void Component::SetEnabled(bool enabled) {
    enabled_ = enabled;
    ShowOrHide();
}

RoutineHandle Component::Start(Routine routine, bool endsWhenHidden) {
    return StartRoutine(*this, std::move(routine), endsWhenHidden);
}

void Component::StopRoutines() {
    routines_.StopAll();
}

void Component::CreateIfShown() {
    // A disabled component is created as well; only the node must be active.
    if (created_ || ending_ || !node_->IsActive()) return;
    created_ = true;
    Call(&Component::OnCreate, "OnCreate");
}

void Component::ShowOrHide() {
    if (shown_ == IsActive()) return;
    // Changed before the hooks run, so a hook that calls SetEnabled() compares with the new state.
    shown_ = !shown_;
    NoteLookChange();
    if (shown_) {
        TheScene().Active().Add(*this);
        Call(&Component::OnEnable, "OnEnable");
    } else {
        TheScene().Active().Remove(*this);
        routines_.StopThoseThatEndWhenHidden();
        Call(&Component::OnDisable, "OnDisable");
    }
}

void Component::End() {
    if (ending_) return;
    // Makes IsActive() false, so ShowOrHide() brings OnDisable before OnDestroy. Routines stop
    // last, including those that these hooks start.
    ending_ = true;
    ShowOrHide();
    if (created_) Call(&Component::OnDestroy, "OnDestroy");
    routines_.StopAll();
}

void Component::Call(void (Component::*hook)(), const char* name) {
    try {
        (this->*hook)();
    } catch (...) {
        LogCurrentError(PlainClassName(typeid(*this)) + "." + name + " of node " + node_->Name());
    }
}

}  // namespace Vellmoor::engine
