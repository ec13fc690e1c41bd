// A machine with a fixed set of states, one of which is current. It belongs to an owner and carries named
// data for its states:
//     auto& fsm = fsms.CreateFsm("walk", guard, MakeStates<Guard, Standing, Walking>());
//     fsm.Start<Standing>();
#pragma once

#include "attic/state_machines/variable.h"
#include "attic/state_machines/zr_fsm_state.h"
#include "base/format.h"

namespace Vellmoor {

// A machine of any owner.
class ZRFsmBase : public ApplicationPart {
  public:
    explicit ZRFsmBase(std::string name) : name_(std::move(name)) {}

    const std::string& Name() const { return name_; }
    virtual const std::type_info& OwnerType() const = 0;
    virtual int FsmStateCount() const = 0;
    virtual bool IsRunning() const = 0;
    virtual std::string CurrentStateName() const = 0;  // empty when none is current
    virtual float CurrentStateTime() const = 0;
    virtual void Update(float elapseSeconds, float realElapseSeconds) = 0;
    // Leaves the current state and ends them all; the machine cannot be used again.
    virtual void Shutdown() = 0;

    // "Vellmoor.Guard.walk", or without a name of its own "Vellmoor.Guard".
    std::string Key() const { return KeyOf(OwnerType(), name_); }
    // Static, so that the manager can work out a key before a machine exists or without having it
    // at hand. Two machines of one owner class need different names to have different keys.
    static std::string KeyOf(const std::type_info& ownerType, const std::string& name) {
        return FullClassName(ownerType) + (name.empty() ? "" : "." + name);
    }

  private:
    std::string name_;
};

template <class TOwner>
class ZRFsm final : public ZRFsmBase {
  public:
    using State = ZRFsmState<TOwner>;
    using States = std::vector<std::unique_ptr<State>>;

    // The owner is kept by reference and must outlive the machine. The states become the machine's
    // own.
    ZRFsm(std::string name, TOwner& owner, States states) : ZRFsmBase(std::move(name)), owner_(owner) {
        if (states.empty()) throw Error("FSM states is invalid.");
        for (auto& state : states) {
            if (state == nullptr) throw Error("FSM states is invalid.");
            auto& added = *state;
            // Two states of the same exact class are refused, since states are found by class
            // alone.
            if (Find(typeid(added))) Refuse("FSM '{0}' state '{1}' is already exist.", typeid(added));
            states_.push_back(std::move(state));
            // The state is already in the list here, so its OnInit can look up itself and the
            // states before it, but not those that follow.
            added.OnInit(*this);
        }
    }

    TOwner& Owner() const { return owner_; }
    const std::type_info& OwnerType() const override { return typeid(TOwner); }
    int FsmStateCount() const override { return static_cast<int>(states_.size()); }
    bool IsRunning() const override { return currentState_ != nullptr; }
    State* CurrentState() const { return currentState_; }
    std::string CurrentStateName() const override {
        return IsRunning() ? FullClassName(typeid(*currentState_)) : "";
    }
    float CurrentStateTime() const override { return currentStateTime_; }

    template <std::derived_from<State> TState>
    void Start() {
        if (IsRunning()) throw Error("FSM is running, can not start again.");
        Enter(Find(typeid(TState)), "FSM '{0}' can not start state '{1}' which is not exist.",
              typeid(TState));
    }
    template <std::derived_from<State> TState>
    void ChangeState() {
        // Throws when no state is current, so Start() has to come first.
        State& leaving = Current();
        State* next = Find(typeid(TState));
        // An unknown target is noticed before anything is left: OnLeave is skipped, Enter()
        // throws, and the old state stays current. Changing to the class that is already current
        // leaves it and enters it again.
        if (next != nullptr) leaving.OnLeave(*this, false);
        Enter(next, "FSM '{0}' can not change state to '{1}' which is not exist.", typeid(TState));
    }

    // Null when the machine has none of that class.
    template <std::derived_from<State> TState>
    TState* GetState() const {
        // The cast holds because Find() matches the exact class. Asking for a base class of a
        // state gives null.
        return static_cast<TState*>(Find(typeid(TState)));
    }
    template <std::derived_from<State> TState>
    bool HasState() const {
        return GetState<TState>() != nullptr;
    }
    const States& GetAllStates() const { return states_; }

    void FireEvent(const Value& sender, int eventId, const Value& userData = {}) {
        // Only the current state hears the event; without one this throws.
        Current().OnEvent(*this, sender, eventId, userData);
    }

    bool HasData(const std::string& name) const { return GetData(name) != nullptr; }
    // Null when there is none of that name.
    Variable* GetData(const std::string& name) const {
        auto found = datas_.find(Checked(name));
        return found == datas_.end() ? nullptr : found->second.get();
    }
    template <std::derived_from<Variable> TData>
    TData* GetData(const std::string& name) const {
        Variable* data = GetData(name);
        auto* typed = dynamic_cast<TData*>(data);
        // A missing name gives null, but a value of another class is an error, so the two can be
        // told apart.
        if (data != nullptr && typed == nullptr) throw CastError(name + " is of another type");
        return typed;
    }
    void SetData(const std::string& name, std::unique_ptr<Variable> data) {
        // Replaces and destroys an earlier value of that name, so a pointer got from GetData()
        // before must not be used afterwards.
        datas_[Checked(name)] = std::move(data);
    }
    bool RemoveData(const std::string& name) { return datas_.erase(Checked(name)) > 0; }

    void Update(float elapseSeconds, float realElapseSeconds) override {
        if (!IsRunning()) return;
        // The time grows before the state is stepped: after steps of 0.5 and 0.25 seconds the
        // second OnUpdate sees 0.75. If OnUpdate changes the state, the time is back at 0 and the
        // new state is first stepped by the next Update.
        currentStateTime_ += elapseSeconds;
        currentState_->OnUpdate(*this, elapseSeconds, realElapseSeconds);
    }

    void Shutdown() override {
        currentStateTime_ = 0;
        // The current state is cleared before OnLeave runs, so a ChangeState() or FireEvent() from
        // there throws instead of reaching a state that is about to end.
        if (State* leaving = std::exchange(currentState_, nullptr)) leaving->OnLeave(*this, true);
        // The list is emptied first, so GetState() finds nothing during OnDestroy, and a second
        // Shutdown() has no states left to end. The named data is still there until the loop is
        // over.
        for (auto& state : std::exchange(states_, {})) {
            state->OnDestroy(*this);
            ApplicationPart::End(std::move(state));
        }
        datas_.clear();
    }

  private:
    State* Find(const std::type_info& type) const {
        for (const auto& owned : states_) {
            State& state = *owned;
            // Through the reference typeid gives the class of the object itself, not that of
            // `State`.
            if (typeid(state) == type) return &state;
        }
        return nullptr;
    }
    State& Current() const {
        if (!IsRunning()) throw Error("Current state is invalid.");
        return *currentState_;
    }
    void Enter(State* state, const char* refusal, const std::type_info& type) {
        // Refuses before any field changes, so a failed Start() leaves the machine not running.
        if (state == nullptr) Refuse(refusal, type);
        // Current state and time are set before OnEnter, which may therefore change the state
        // again at once.
        currentState_ = state;
        currentStateTime_ = 0;
        state->OnEnter(*this);
    }
    [[noreturn]] void Refuse(const char* refusal, const std::type_info& type) const {
        // {0} becomes the machine's key and {1} the full name of the state's class.
        throw Error(Format(refusal, {Key(), FullClassName(type)}));
    }
    // Every access to the data by name passes through here, so an empty name is an error even when
    // only asking or removing.
    static const std::string& Checked(const std::string& dataName) {
        if (dataName.empty()) throw Error("Data name is invalid.");
        return dataName;
    }

    TOwner& owner_;
    States states_;
    std::map<std::string, std::unique_ptr<Variable>> datas_;
    State* currentState_ = nullptr;
    float currentStateTime_ = 0;
};

template <class TOwner, std::derived_from<ZRFsmState<TOwner>>... TStates>
typename ZRFsm<TOwner>::States MakeStates() {
    // The states keep the order of the template arguments, which is also the order of their OnInit
    // and OnDestroy calls.
    typename ZRFsm<TOwner>::States states;
    (states.push_back(std::make_unique<TStates>()), ...);
    return states;
}

}  // namespace Vellmoor
