// References from a component to other objects of the scene, declared like any other field:
//     FIELD(Handle<Button>, confirm);
// A layout binds them by the name of a node; a copied tree binds them to the copy's own objects.
#pragma once

#include "base/fields.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Node;

// What FieldType::link points to where the kind is FieldKind::Link; `place` is a Handle<T>.
struct LinkAccess {
    const std::type_info& target;              // T: Node or a class of components
    Object* (*get)(const void* place);         // null when the reference is empty
    bool (*set)(void* place, Object* object);  // false, and nothing changes, when it is no T
    bool mayBeMissing = false;                 // it is a Maybe<T>
};

// A reference that a layout may leave empty: a slider without a handle is a progress bar.
template <class T>
class Maybe : public Handle<T> {
  public:
    using Handle<T>::Handle;
};

inline const LinkAccess& LinkOf(const FieldType& type) {
    return *static_cast<const LinkAccess*>(type.link);
}

// Binds the reference to this node or, where it wants a component, to the node's first one of that class.
// False when the node has none.
bool BindLink(const FieldType& type, void* place, Node& node);

template <class T, bool mayBeMissing = false>
inline const LinkAccess linkAccess = {
    typeid(T),
    [](const void* place) -> Object* { return static_cast<const Handle<T>*>(place)->Get(); },
    [](void* place, Object* object) {
        auto* target = dynamic_cast<T*>(object);
        if (target == nullptr && object != nullptr) return false;
        *static_cast<Handle<T>*>(place) = target;
        return true;
    },
    mayBeMissing,
};

}  // namespace Vellmoor::engine

namespace Vellmoor {

template <class T>
struct FieldTypeFor<engine::Handle<T>> {
    static FieldType Make() {
        return {.kind = FieldKind::Link, .type = typeid(engine::Handle<T>), .link = &engine::linkAccess<T>};
    }
};

template <class T>
struct FieldTypeFor<engine::Maybe<T>> {
    static FieldType Make() {
        return {.kind = FieldKind::Link, .type = typeid(engine::Maybe<T>), .link = &engine::linkAccess<T, true>};
    }
};

}  // namespace Vellmoor
