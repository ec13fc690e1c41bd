/*
 * Runs coroutines in steps. Each co_await puts the routine into a queue of TheRoutines() or calls
 * another routine directly, and Resume() later takes the next step. A RoutineState owns the
 * coroutine frame, while queues, handles and lists share the state, so a state may outlive its
 * frame. A routine is never destroyed while its own code runs: Stop() then only marks it, and
 * Step() ends it once it has suspended.
 */
#include "engine/loop/routine.h"

#include "base/fields.h"
#include "engine/loop/clock.h"
#include "engine/loop/routine_queues.h"
#include "engine/loop/routine_state.h"
#include "engine/platform/log.h"
#include "engine/scene/component.h"

namespace Vellmoor::engine {

RoutineHandle StartRoutine(Routine routine) {
    return RoutineState::Start(std::move(routine), TheRoutines().withoutOwner, nullptr, false);
}

RoutineHandle StartRoutine(Component& owner, Routine routine, bool endsWhenHidden) {
    if (owner.ending_) ThrowEmptyReference(typeid(owner));
    // The empty handle counts as not running, and the routine's frame is freed without a step.
    if (endsWhenHidden && !owner.IsActive()) return {};
    return RoutineState::Start(std::move(routine), owner.routines_, &owner, endsWhenHidden);
}

RoutineHandle StartRoutine(const Object& owner, RoutineList& routines, Routine routine) {
    if (owner.IsDestroyed()) ThrowEmptyReference(typeid(owner));
    return RoutineState::Start(std::move(routine), routines, &owner, false);
}

void RoutineHandle::Stop() const {
    if (state_) state_->Stop();
}
bool RoutineHandle::IsRunning() const {
    return state_ && !state_->IsOver();
}
std::exception_ptr RoutineHandle::Error() const {
    return state_ ? state_->Error() : nullptr;
}

// The waits.

Routine RoutinePromise::Make(std::coroutine_handle<> frame) {
    auto made = std::make_shared<RoutineState>(frame);
    // A plain pointer, because the state owns the frame in which this promise lies; a shared one
    // would keep both alive for ever.
    state_ = made.get();
    return Routine(std::move(made));
}

void RoutinePromise::unhandled_exception() noexcept {
    state_->error_ = std::current_exception();
}

using Pause = RoutinePromise::Pause;

Pause RoutinePromise::await_transform(NextFrame) {
    TheRoutines().nextFrame.push_back(state_->shared_from_this());
    return {*state_};
}

Pause RoutinePromise::await_transform(EndOfFrame) {
    TheRoutines().atEndOfFrame.push_back(state_->shared_from_this());
    return {*state_};
}

Pause RoutinePromise::await_transform(FixedStep) {
    TheRoutines().afterFixedStep.push_back(state_->shared_from_this());
    return {*state_};
}

Pause RoutinePromise::await_transform(Seconds wait) {
    TheRoutines().seconds.Add(TheClock().Seconds() + wait.seconds, state_->shared_from_this());
    return {*state_};
}

Pause RoutinePromise::await_transform(RealSeconds wait) {
    TheRoutines().realSeconds.Add(TheClock().RealSeconds() + wait.seconds, state_->shared_from_this());
    return {*state_};
}

Pause RoutinePromise::await_transform(Until wait) {
    state_->condition_ = std::move(wait.condition);
    TheRoutines().conditions.push_back(state_->shared_from_this());
    return {*state_};
}

Pause RoutinePromise::await_transform(Completion work) {
    if (work.IsDone()) {
        // Work that is already done does not suspend the routine: await_resume() throws the error
        // left here, or simply goes on.
        state_->error_ = work.Error();
        return {*state_, true};
    }
    return await_transform(Until([work] {
        // IsConditionMet() catches this and stores it in the routine, whose co_await then throws
        // it.
        if (work.Error()) std::rethrow_exception(work.Error());
        return work.IsDone();
    }));
}

bool Pause::await_ready() const noexcept {
    // A routine that has been stopped must suspend even where there is nothing to wait for, since
    // only then can Step() end it.
    return over && !routine.stopping_;
}

void Pause::await_resume() const {
    // Cleared as it is thrown, so an error that the routine catches does not later count as the
    // one that ended it.
    if (routine.error_) std::rethrow_exception(std::exchange(routine.error_, nullptr));
}

bool RoutinePromise::Call::await_suspend(std::coroutine_handle<>) const {
    if (called.state_ == nullptr) throw EmptyReferenceError("Routine");
    called.state_->caller_ = caller.shared_from_this();
    caller.called_ = called.state_.get();
    // Step() and not Resume(), which would go on to the caller while that is still in the middle
    // of this co_await.
    called.state_->Step();
    // False lets the caller go on at once, when the called routine finished in its first step. A
    // caller that is stopping stays suspended, so that its own Step() can end it.
    return !called.state_->IsOver() || caller.stopping_;
}

void RoutinePromise::Call::await_resume() const {
    caller.called_ = nullptr;
    if (called.state_->Error()) std::rethrow_exception(called.state_->Error());
}

// The life of a routine.

RoutineHandle RoutineState::Start(Routine routine, RoutineList& list, const Object* owner,
                                  bool endsWhenHidden) {
    auto state = std::move(routine.state_);
    if (state == nullptr) throw EmptyReferenceError("Routine");
    state->owner_ = owner;
    state->endsWhenHidden_ = endsWhenHidden;
    // Listed before the first step, so an owner that ends during that step finds the routine and
    // stops it.
    list.Add(state);
    state->Resume();
    return RoutineHandle(state);
}

RoutineState::~RoutineState() {
    // Frees the frame of a routine that never came to End(), such as one that was made but not
    // started.
    if (frame_) frame_.destroy();
}

void RoutineState::Resume() {
    // A stopped routine may still lie in a queue; its turn then passes without effect.
    if (over_) return;
    // When a routine ends, the one that awaited it takes its next step at once. If A awaits B and
    // B awaits C, the end of C steps B, and if that ends too, A.
    for (auto routine = shared_from_this(); routine != nullptr;) {
        routine->Step();
        if (!routine->over_) return;
        routine = std::exchange(routine->caller_, nullptr);
    }
}

void RoutineState::Step() {
    if (!stopping_) {
        running_ = true;
        frame_.resume();
        running_ = false;
    }
    if (stopping_ || frame_.done()) End();
}

void RoutineState::Stop() {
    if (over_ || stopping_) return;
    stopping_ = true;
    // The inner routine goes first, because the frame of this one holds it. If the inner one is
    // running, both are only marked; it ends at its next wait, and Resume() then ends this one.
    if (called_ != nullptr) called_->Stop();
    if (!running_ && (called_ == nullptr || called_->over_)) End();
}

void RoutineState::End() {
    // Leaving the list may drop the last other reference, so this one keeps the state alive to the
    // end of the method.
    auto self = shared_from_this();
    // Set before the frame is destroyed: a destructor in there that calls Stop() then does
    // nothing.
    over_ = true;
    if (list_ != nullptr) list_->Remove(*this);
    std::exchange(frame_, nullptr).destroy();
    condition_ = nullptr;
    // A waiting caller gets the error from its co_await. Without one, or with one that is stopping
    // and will not go on, the log is the only place left for it.
    if (error_ && (caller_ == nullptr || caller_->stopping_)) LogItsError();
}

void RoutineState::LogItsError() const {
    try {
        std::rethrow_exception(error_);
    } catch (...) {
        LogCurrentError(owner_ == nullptr ? "a routine" : "a routine of " + PlainClassName(typeid(*owner_)));
    }
}

bool RoutineState::IsConditionMet() {
    bool isMet = true;
    running_ = true;  // the condition itself may stop the routine, and still uses what lies in its frame
    try {
        isMet = condition_();
    } catch (...) {
        error_ = std::current_exception();
    }
    running_ = false;
    // An error or a stop also counts as met, since the routine has to be stepped to throw the one
    // or end by the other.
    if (!isMet && !stopping_) return false;
    condition_ = nullptr;
    return true;
}

void RoutineList::Add(std::shared_ptr<RoutineState> routine) {
    routine->list_ = this;
    routine->place_ = routines_.size();
    routines_.push_back(std::move(routine));
}

void RoutineList::Remove(RoutineState& routine) {
    // The last routine fills the gap, so removal takes the same time in a long list, but order is
    // not kept: removing A from A, B, C leaves C, B.
    std::swap(routines_[routine.place_], routines_.back());
    routines_[routine.place_]->place_ = routine.place_;
    routine.list_ = nullptr;
    routines_.pop_back();
}

void RoutineList::StopAll() {
    auto ending = std::exchange(routines_, {});
    // All are detached before the first is stopped. End() would otherwise look for them in the
    // emptied list, and one that is running now may end only when the list is gone.
    for (const auto& routine : ending) routine->list_ = nullptr;
    for (const auto& routine : ending) routine->Stop();
}

void RoutineList::StopThoseThatEndWhenHidden() {
    if (routines_.empty()) return;
    // A copy, because Stop() can take routines out of the list during the walk.
    auto all = routines_;
    for (const auto& routine : all) {
        if (routine->endsWhenHidden_) routine->Stop();
    }
}

}  // namespace Vellmoor::engine
