// What gives a node its behaviour or its look. A class overrides the hooks that it needs; none runs while the
// node is inactive. An error in a hook is logged, and the hook comes again the next time.
#pragma once

#include <memory>

#include "engine/scene/links.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Node;
class Routine;
class RoutineHandle;

class Component : public Object {
  public:
    Node& GetNode() const { return *node_; }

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
    virtual void OnFirstFrame() {}  // before its first frame or fixed step
    virtual void OnEnable() {}
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    // These bodies note that the class has no use for the hook, so that it isn't called again.
    virtual void OnFrame() { unused_ |= Frame; }
    virtual void OnFixedStep() { unused_ |= FixedStep; }
    virtual void OnLateFrame() { unused_ |= LateFrame; }

  private:
    friend class Node;
    friend class Scene;
    enum Hook : uint8_t { Frame = 1, FixedStep = 2, LateFrame = 4 };

    Node* node_ = nullptr;
    bool enabled_ = true;
    bool created_ = false;
    bool started_ = false;
    bool shown_ = false;  // OnEnable ran and OnDisable has not yet
    uint8_t unused_ = 0;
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
