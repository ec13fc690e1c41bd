/*
 * Builds, rearranges, searches and destroys the tree of nodes. A node owns its children and
 * components by unique_ptr and only points up to its parent, so moving it means taking that
 * pointer out of one list and putting it into another. Whether a node is shown is cached in
 * shown_, and FollowParent updates it for a whole subtree before component hooks run. Destroying
 * ends lives at once, but the memory goes to the scene, which frees it later.
 */
#include "engine/scene/node.h"

#include "engine/loop/routine.h"
#include "engine/scene/world.h"

namespace Vellmoor::engine {

namespace {

Routine DestroyLater(Handle<Node> node, float seconds) {
    co_await Seconds(seconds);
    if (node) node->Destroy();
}

}  // namespace

Node::Node(std::string_view name, Node* parent)
    : name_(name), parent_(parent), shown_(parent != nullptr && parent->shown_) {}

Handle<Node> Node::Create(std::string_view name, Handle<Node> parent) {
    Node& above = AboveOrRoot(parent);
    NoteLookChange();
    Handle<Node> added = above.children_.emplace_back(new Node(name, &above)).get();
    above.TellOfChildrenChange();
    return added;
}

// Only a handle that never had a node means the root. One whose node was destroyed raises an error
// at parent->, so nothing lands at the root by accident.
Node& Node::AboveOrRoot(const Handle<Node>& parent) {
    if (!parent && !parent.IsLost()) return TheScene().Root();
    if (parent->ending_)
        throw Error("the node " + parent->name_ + " is being destroyed and takes nothing in");
    return *parent;
}

void Node::Destroy(float delay) {
    if (ending_) return;
    if (delay > 0) {
        StartRoutine(DestroyLater(this, delay));
        return;
    }
    std::vector<Node*> nodes;
    std::vector<Component*> components;
    AddWithAllBelow(nodes);
    for (Node* node : nodes) {
        // The whole subtree is marked before the first hook runs, so hooks can neither add to it
        // nor move its nodes elsewhere.
        node->ending_ = true;
        for (const auto& component : node->components_) components.push_back(component.get());
    }
    // While the hooks run, all of them can still reach each other.
    for (Component* component : components) component->End();
    for (Component* component : components) component->EndLife();
    for (Node* node : nodes) node->EndLife();
    // The nodes below stay owned by this one and go with it. They aren't freed here, since a
    // running call may still be inside one.
    TheScene().KeepUntilFrameEnd(TakeFromParent());
}

void Node::DestroyChildren() {
    std::vector<Node*> ending;
    // A copy, because Destroy takes nodes out of children_. Going backwards, SiblingIndex finds
    // the last child at its first step.
    for (const auto& child : children_) ending.push_back(child.get());
    for (auto child = ending.rbegin(); child != ending.rend(); ++child) (*child)->Destroy();
}

void Node::AddWithAllBelow(std::vector<Node*>& nodes) {
    nodes.push_back(this);
    for (const auto& child : children_) child->AddWithAllBelow(nodes);
}

void Node::SurviveSceneChange() {
    // DestroyNodes looks at survives_ only right below the root, so the node has to stand there.
    SetParent({}, true);
    survives_ = true;
}

Handle<Node> Node::Parent() const {
    return parent_ == &TheScene().Root() ? nullptr : parent_;
}

void Node::SetParent(Handle<Node> parent, bool keepWorldPlace) {
    Node& above = AboveOrRoot(parent);
    if (&above == parent_ || ending_) return;
    // Starts at the new parent itself, so moving a node into itself is refused as well as moving
    // it into its subtree.
    for (Node* node = &above; node != nullptr; node = node->parent_) {
        if (node == this) throw Error("the node " + name_ + " cannot move below itself");
    }
    // World values are worked out through parent_, so they are read before it changes.
    Vector3 position = Position(), scale = Scale();
    Rotation rotation = WorldRotation();
    above.children_.push_back(TakeFromParent());
    parent_ = &above;
    if (keepWorldPlace) {
        SetPosition(position);
        SetWorldRotation(rotation);
        SetWorldScale(scale);
    }
    above.TellOfChildrenChange();
    FollowParent();
}

std::unique_ptr<Node> Node::TakeFromParent() {
    NoteLookChange();
    auto& siblings = parent_->children_;
    auto self = siblings.begin() + static_cast<std::ptrdiff_t>(SiblingIndex());
    auto taken = std::move(*self);
    siblings.erase(self);
    parent_->TellOfChildrenChange();
    return taken;
}

void Node::TellOfChildrenChange() {
    if (!shown_) return;
    for (const auto& component : components_) component->Call(&Component::OnChildrenChange, "OnChildrenChange");
}

// From the end: that is where new nodes stand, and where lists are cleared from.
size_t Node::SiblingIndex() const {
    // The loop ends only by finding this node, so it must stand in its parent's list; the root
    // can't be asked.
    const auto& siblings = parent_->children_;
    size_t index = siblings.size() - 1;
    while (siblings[index].get() != this) --index;
    return index;
}

void Node::SetSiblingIndex(size_t index) {
    auto& siblings = parent_->children_;
    // An index that is too large means the last place, which MoveToFront relies on.
    size_t now = SiblingIndex(), then = std::min(index, siblings.size() - 1);
    auto at = [&](size_t place) { return siblings.begin() + static_cast<std::ptrdiff_t>(place); };
    // Shifts the siblings in between by one: in A B C D, from 1 to 3 gives A C D B, from 3 to 1
    // gives A D B C.
    if (now < then)
        std::rotate(at(now), at(now + 1), at(then + 1));
    else
        std::rotate(at(then), at(now), at(now + 1));
    if (now == then) return;
    NoteLookChange();
    parent_->TellOfChildrenChange();
}

Handle<Node> Node::FindPath(std::string_view path) const {
    auto slash = path.find('/');
    auto first = path.substr(0, slash);
    for (const auto& child : children_) {
        if (child->name_ != first) continue;
        if (slash == std::string_view::npos) return child.get();
        // Siblings may share a name: when the rest of the path isn't below this one, the next is
        // tried.
        if (auto found = child->FindPath(path.substr(slash + 1))) return found;
    }
    return {};
}

Handle<Node> Node::Find(std::string_view name) const {
    for (const auto& child : children_) {
        if (child->name_ == name) return child.get();
    }
    for (const auto& child : children_) {
        if (auto found = child->Find(name)) return found;
    }
    return {};
}

void Node::SetActive(bool active) {
    active_ = active;
    FollowParent();
}

void Node::FollowParent() {
    std::vector<Component*> changed;
    SpreadActivity(changed);
    // Everything is created before anything is enabled, so that parts of one tree can rely on each other.
    for (Component* component : changed) component->CreateIfShown();
    for (Component* component : changed) component->ShowOrHide();
}

void Node::SpreadActivity(std::vector<Component*>& changed) {
    bool shown = active_ && parent_->shown_;
    // Nodes below depend on this value and their own active_, so where it stays the same, the
    // subtree is skipped.
    if (shown == shown_) return;
    shown_ = shown;
    NoteLookChange();
    for (const auto& component : components_) changed.push_back(component.get());
    for (const auto& child : children_) child->SpreadActivity(changed);
}

void Node::Attach(std::unique_ptr<Component> component) {
    if (ending_) throw Error("the node " + name_ + " is being destroyed and takes nothing in");
    Component& added = *component;
    added.node_ = this;
    components_.push_back(std::move(component));
    added.CreateIfShown();
    added.ShowOrHide();
}

void Node::Remove(Component& component) {
    if (component.node_ != this) throw Error("the node " + name_ + " has no such component");
    component.End();
    // Searched only now, since the End hook may have changed components_ or even removed this
    // component.
    auto found = std::find_if(components_.begin(), components_.end(),
                              [&](const auto& own) { return own.get() == &component; });
    if (found == components_.end()) return;
    component.EndLife();
    auto taken = std::move(*found);
    components_.erase(found);
    TheScene().KeepUntilFrameEnd(std::move(taken));
}

}  // namespace Vellmoor::engine
