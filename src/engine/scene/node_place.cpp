// Where a node stands: its own values count within its parent's, up to the root.
#include "engine/scene/node.h"

namespace Vellmoor::engine {

namespace {

// An axis with a divisor of 0 gives 0 instead of infinity.
Vector3 Divide(Vector3 a, Vector3 b) {
    return {b.x == 0 ? 0 : a.x / b.x, b.y == 0 ? 0 : a.y / b.y, b.z == 0 ? 0 : a.z / b.z};
}

}  // namespace

Vector3 Node::ToWorld(Vector3 local) const {
    for (const Node* node = this; node != nullptr; node = node->parent_) {
        // Scale, then turn, then move, one level at a time: with position 5, scale 2 and no turn,
        // a local 1 on that axis becomes 7.
        local = node->position_ + node->rotation_ * (node->scale_ * local);
    }
    return local;
}

Vector3 Node::ToLocal(Vector3 world) const {
    // The outermost node is undone first, the reverse of the way ToWorld takes.
    if (parent_ != nullptr) world = parent_->ToLocal(world);
    return Divide(rotation_.Inverse() * (world - position_), scale_);
}

Vector3 Node::Position() const {
    return ToWorld({});
}
void Node::SetPosition(Vector3 position) {
    // position_ counts within the parent, so the root can't be placed this way.
    SetLocalPosition(parent_->ToLocal(position));
}

Rotation Node::WorldRotation() const {
    return parent_ == nullptr ? rotation_ : parent_->WorldRotation() * rotation_;
}
void Node::SetWorldRotation(const Rotation& rotation) {
    // World rotation is the parent's times its own, so the parent's inverse goes on the left.
    SetLocalRotation(parent_->WorldRotation().Inverse() * rotation);
}

Vector3 Node::Scale() const {
    return parent_ == nullptr ? scale_ : parent_->Scale() * scale_;
}
void Node::SetWorldScale(Vector3 scale) {
    SetLocalScale(Divide(scale, parent_->Scale()));
}

void Node::LookAt(Vector3 point) {
    SetWorldRotation(Rotation::Looking(point - Position()));
}

}  // namespace Vellmoor::engine
