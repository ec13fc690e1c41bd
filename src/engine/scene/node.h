// A node of the scene tree: a name, a place, children, and the components that make it something.
// Nodes belong to their scene and end by Destroy(); everyone else holds a Handle<Node>.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/geometry.h"
#include "engine/scene/component.h"
#include "engine/scene/object.h"

namespace Vellmoor::engine {

class Scene;

// Everything that may make the picture look different says so here; where the count stands still, nothing has
// to be drawn again. Nodes do it for their places, order and activity.
void NoteLookChange();
int64_t LookChanges();

class Node final : public Object {
  public:
    // Without a parent the node stands at the root of the current scene.
    static Handle<Node> Create(std::string_view name, Handle<Node> parent = {});
    // A copy of the node with its children and components, their fields as they are now.
    Handle<Node> Copy(Handle<Node> parent = {}) const;
    // From now on handles are empty and hooks silent; with a delay, after so many seconds of game time.
    void Destroy(float delay = 0);
    void DestroyChildren();
    void SurviveSceneChange();  // moves to the root, where it isn't there yet

    const std::string& Name() const { return name_; }
    void SetName(std::string_view name) { name_ = name; }
    const std::string& Tag() const { return tag_; }
    void SetTag(std::string_view tag) { tag_ = tag; }
    // What kind of thing it is for whoever looks for something in the world: "Ground", "Role". Empty at
    // first.
    const std::string& Layer() const { return layer_; }
    void SetLayer(std::string_view layer) { layer_ = layer; }

    Handle<Node> Parent() const;
    // Local values stay as they are, so the node moves with its new parent; or it keeps its place in the
    // world.
    void SetParent(Handle<Node> parent, bool keepWorldPlace = false);
    const std::vector<std::unique_ptr<Node>>& Children() const { return children_; }
    size_t SiblingIndex() const;
    void SetSiblingIndex(size_t index);
    void MoveToFront() { SetSiblingIndex(static_cast<size_t>(-1)); }  // the last sibling is drawn last
    void MoveToBack() { SetSiblingIndex(0); }

    // "body/head": by names along a path below this node. Empty when there is none.
    Handle<Node> FindPath(std::string_view path) const;
    // A direct child of that name first, then each child's subtree in order.
    Handle<Node> Find(std::string_view name) const;

    bool IsActiveSelf() const { return active_; }
    bool IsActive() const { return shown_; }  // together with all nodes above
    void SetActive(bool active);

    template <std::derived_from<Component> Class, class... Arguments>
    Class& Add(Arguments&&... arguments) {
        auto component = std::make_unique<Class>(std::forward<Arguments>(arguments)...);
        auto& added = *component;
        Attach(std::move(component));
        return added;
    }
    void Attach(std::unique_ptr<Component> component);
    void Remove(Component& component);

    // The first component of that class, or an empty handle.
    template <class Class>
    Handle<Class> Get() const {
        for (const auto& component : components_) {
            if (auto* found = dynamic_cast<Class*>(component.get())) return found;
        }
        return {};
    }
    // On this node or anywhere below it, depth first.
    template <class Class>
    Handle<Class> GetBelow() const {
        if (auto found = Get<Class>()) return found;
        for (const auto& child : children_) {
            if (auto found = child->template GetBelow<Class>()) return found;
        }
        return {};
    }
    const std::vector<std::unique_ptr<Component>>& Components() const { return components_; }

    Vector3 LocalPosition() const { return position_; }
    void SetLocalPosition(Vector3 position) { Place(position_, position); }
    Vector3 LocalScale() const { return scale_; }
    void SetLocalScale(Vector3 scale) { Place(scale_, scale); }
    Rotation LocalRotation() const { return rotation_; }
    void SetLocalRotation(const Rotation& rotation) { Place(rotation_, rotation); }

    Vector3 Position() const;
    void SetPosition(Vector3 position);
    Vector3 Scale() const;
    void SetWorldScale(Vector3 scale);
    Rotation WorldRotation() const;
    void SetWorldRotation(const Rotation& rotation);
    Vector3 Forward() const { return WorldRotation() * Vector3{0, 0, 1}; }
    Vector3 Right() const { return WorldRotation() * Vector3{1, 0, 0}; }
    void LookAt(Vector3 point);
    Vector3 ToWorld(Vector3 local) const;
    Vector3 ToLocal(Vector3 world) const;

  private:
    friend class Scene;
    friend class TreeCopy;
    Node(std::string_view name, Node* parent);

    static Node& AboveOrRoot(const Handle<Node>& parent);
    template <class T>
    static void Place(T& now, const T& then) {
        if (now == then) return;
        now = then;
        NoteLookChange();
    }
    void AddWithAllBelow(std::vector<Node*>& nodes);
    std::unique_ptr<Node> TakeFromParent();
    void TellOfChildrenChange();
    void FollowParent();  // after a change of what is active above
    void SpreadActivity(std::vector<Component*>& changed);

    std::string name_, tag_, layer_;
    Node* parent_;
    std::vector<std::unique_ptr<Node>> children_;
    std::vector<std::unique_ptr<Component>> components_;
    Vector3 position_, scale_{1, 1, 1};
    Rotation rotation_;
    bool active_ = true;
    bool shown_ = false;  // active together with all nodes above
    bool ending_ = false;
    bool survives_ = false;
};

}  // namespace Vellmoor::engine
