// What gives a node its behaviour or its look. A class overrides the hooks that it needs; none runs while the
// node is inactive. An error in a hook is logged, and the hook comes again the next time.
#pragma once

#include <array>
#include <memory>

#include "engine/loop/routine_list.h"
#include "engine/scene/links.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Node;
class Routine;
class RoutineHandle;

class Component : public Object {
  public:
    Node& GetNode() const {
        return node_ != nullptr ? *node_ : MissNode();
    }  // an error before it came onto one

    bool IsEnabled() const { return enabled_; }
    void SetEnabled(bool enabled);
    // Enabled, and its node is active together with all nodes above it.
    bool IsActive() const;

    // The routine ends with this component. It goes on while the node is hidden, unless `endsWhenHidden`.
    RoutineHandle Start(Routine routine, bool endsWhenHidden = false);
    void StopRoutines();

    // The fields that layouts fill and copies take over; see COMPONENT_FIELDS.
    virtual const Fields& GetFields() const;
    virtual void* FieldsPlace() { return this; }  // the record that the places in GetFields() count from
    // A new component of the same class, or null where the class has no COMPONENT_FIELDS.
    virtual std::unique_ptr<Component> MakeAnother() const { return nullptr; }

  protected:
    virtual void OnCreate() {}      // at once, when the component comes onto an active node
    virtual void OnFirstFrame() {}  // before its first frame, fixed step or late frame
    virtual void OnEnable() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}  // also on a hidden node, but only where OnCreate ran
    virtual void OnChildrenChange() {}  // a child came, went, or changed its place among the others
    // These bodies note that the class has no use for the hook, so that it isn't called again. Never call
    // them.
    virtual void OnFrame() { StopCalling(Hook::Frame); }
    virtual void OnFixedStep() { StopCalling(Hook::FixedStep); }
    virtual void OnLateFrame() { StopCalling(Hook::LateFrame); }

  private:
    friend class ActiveComponents;
    friend class Node;
    friend RoutineHandle StartRoutine(Component& owner, Routine routine, bool endsWhenHidden);

    enum class Hook : uint8_t { FirstFrame, FixedStep, Frame, LateFrame };
    struct HookUse {
        bool wanted = true;
        uint32_t place = 0;  // in the list of active components
    };
    HookUse& UseOf(Hook hook) { return hooks_[static_cast<size_t>(hook)]; }
    void StopCalling(Hook hook) { UseOf(hook).wanted = false; }

    [[noreturn]] static Node& MissNode();
    void CreateIfShown();
    void ShowOrHide();  // brings OnEnable and OnDisable in line with IsActive()
    void End();
    void Call(void (Component::*hook)(), const char* name);  // an error is logged

    Node* node_ = nullptr;
    bool enabled_ = true;
    bool created_ = false;
    bool shown_ = false;  // OnEnable ran and OnDisable has not yet
    bool ending_ = false;
    std::array<HookUse, 4> hooks_;
    RoutineList routines_;
};

}  // namespace Vellmoor::engine

// In a component's class, after its FIELDs: makes them known to layouts, and the component fit to be copied.
// The class needs a constructor without arguments that does nothing but set up the object itself.
#define COMPONENT_FIELDS(Class)                                                   \
    const ::Vellmoor::Fields& GetFields() const override {                        \
        return ::Vellmoor::FieldsOf<Class>();                                     \
    }                                                                             \
    void* FieldsPlace() override {                                                \
        return this;                                                              \
    }                                                                             \
    std::unique_ptr<::Vellmoor::engine::Component> MakeAnother() const override { \
        return std::make_unique<Class>();                                         \
    }                                                                             \
    static_assert(true)
