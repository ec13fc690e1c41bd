// Copies a node with all that is below it.
#include <unordered_map>

#include "engine/scene/node.h"

namespace Vellmoor::engine {

// Builds the copy in two passes: first all nodes and components, noting the twin of each, then the
// fields. A link may point to something that comes later in the tree, so no field can be copied
// before every twin is known.
class TreeCopy {
  public:
    explicit TreeCopy(const Node& original) : root_(Node::Create(original.Name())) {
        root_->active_ = false;  // no hook runs before everything is in its place
        root_->shown_ = false;
        try {
            MakeNode(original, *root_);
            for (const auto& [from, to] : components_)
                CopyFields(from->GetFields(), from->FieldsPlace(), to->FieldsPlace());
        } catch (...) {
            // The handle doesn't own the node, so a half-made tree has to be destroyed here.
            root_->Destroy();
            throw;
        }
    }

    Handle<Node> Root() const { return root_; }

  private:
    void MakeNode(const Node& from, Node& to) {
        twins_[&from] = &to;
        to.tag_ = from.tag_;
        to.layer_ = from.layer_;
        to.position_ = from.position_;
        to.scale_ = from.scale_;
        to.rotation_ = from.rotation_;
        for (const auto& component : from.components_) MakeComponent(*component, to);
        for (const auto& child : from.children_) {
            auto twin = Node::Create(child->name_, &to);
            // Set directly, not by SetActive(): the nodes below the root keep their own state,
            // while the inactive root holds back their hooks.
            twin->active_ = child->active_;
            MakeNode(*child, *twin);
        }
    }

    void MakeComponent(Component& from, Node& node) {
        auto made = from.MakeAnother();
        const Component* same = made.get();
        // A class without COMPONENT_FIELDS may inherit MakeAnother() from one that has them and
        // would then be copied as its base class; comparing the types catches that.
        if (same == nullptr || typeid(*same) != typeid(from)) {
            throw Error(PlainClassName(typeid(from)) + " of node " + node.Name() +
                        " has no COMPONENT_FIELDS to copy");
        }
        // Before Attach(): without a node the component isn't active, so this only sets the flag
        // and runs no hook.
        made->SetEnabled(from.IsEnabled());
        // Noted before the move below, which leaves `made` empty.
        twins_[&from] = made.get();
        components_.emplace_back(&from, made.get());
        node.Attach(std::move(made));
    }

    void CopyFields(const Fields& fields, const void* from, void* to) {
        for (const Field& field : fields) CopyValue(field.type, field.In(from), field.In(to));
    }

    void CopyValue(const FieldType& type, const void* from, void* to) {
        switch (type.kind) {
            case FieldKind::Bool:
                std::memcpy(to, from, sizeof(bool));
                break;
            case FieldKind::Int32:
            case FieldKind::Enum:
            case FieldKind::Float:
                // Enums are copied as four bytes, so a field of that kind must have that size.
                std::memcpy(to, from, sizeof(int32_t));
                break;
            case FieldKind::Int64:
            case FieldKind::Double:
                std::memcpy(to, from, sizeof(int64_t));
                break;
            case FieldKind::Text:
                *static_cast<Text*>(to) = *static_cast<const Text*>(from);
                break;
            case FieldKind::Word:
                type.word->copy(from, to);
                break;
            case FieldKind::Record:
                CopyRecord(*type.record, const_cast<void*>(from), to);
                break;
            case FieldKind::List:
                CopyList(*type.list, const_cast<void*>(from), to);
                break;
            case FieldKind::Link:
                CopyLink(LinkOf(type), from, to);
                break;
        }
    }

    void CopyRecord(const RecordAccess& record, void* from, void* to) {
        // Where the original has no record, none is made and the copy keeps what its constructor
        // set.
        if (const void* found = record.find(from)) CopyFields(record.fields(), found, record.make(to));
    }

    void CopyList(const ListAccess& list, void* from, void* to) {
        // The constructor may have put items in already, and append() would add to them.
        list.clear(to);
        for (size_t i = 0; i < list.count(from); ++i)
            CopyValue(list.item(), list.at(from, i), list.append(to));
    }

    // What lies inside the copied tree is replaced by its copy; the rest of the world is shared.
    void CopyLink(const LinkAccess& link, const void* from, void* to) {
        Object* target = link.get(from);
        // An empty link has no twin either, so null is passed on and the copy's link is empty too.
        auto twin = twins_.find(target);
        link.set(to, twin == twins_.end() ? target : twin->second);
    }

    // Nodes and components alike, from original to copy, as a link can point to either.
    std::unordered_map<const Object*, Object*> twins_;
    std::vector<std::pair<Component*, Component*>> components_;
    Handle<Node> root_;
};

Handle<Node> Node::Copy(Handle<Node> parent) const {
    Node& above = AboveOrRoot(parent);
    // Complete before it gets its parent, so a node can be copied to a place below itself without
    // the walk meeting the copy.
    auto copy = TreeCopy(*this).Root();
    copy->SetParent(&above);
    // Last, so that hooks first run with the fields filled and the parent set. A copy of an
    // inactive node stays inactive.
    copy->SetActive(active_);
    return copy;
}

}  // namespace Vellmoor::engine
