#include "engine/layout/references.h"

#include "base/utf8.h"

namespace Vellmoor::engine {

bool IsReference(const FieldType& type) {
    return type.kind == FieldKind::Link ||
           (type.kind == FieldKind::List && type.list->item().kind == FieldKind::Link);
}

namespace {

// Whether a component of the node looks for controls of that name itself: those inside are its own then.
bool Claims(const Node& node, std::string_view name) {
    return std::any_of(node.Components().begin(), node.Components().end(), [&](const auto& component) {
        const Field* field = component->GetFields().Find(name);
        return field != nullptr && IsReference(field->type);
    });
}

// Binds to the first node of that name that has what the reference wants, direct children before deeper ones.
bool BindBelow(const Node& node, std::string_view name, const FieldType& type, void* place) {
    for (const auto& child : node.Children()) {
        if (child->Name() == name && BindLink(type, place, *child)) return true;
    }
    return std::any_of(node.Children().begin(), node.Children().end(), [&](const auto& child) {
        return !Claims(*child, name) && BindBelow(*child, name, type, place);
    });
}

// All nodes of that name, in their order, that have what the reference wants; it is left at the last of them.
void CollectBelow(const Node& node, std::string_view name, const FieldType& type, void* place,
                  std::vector<Node*>& found) {
    for (const auto& child : node.Children()) {
        if (child->Name() == name && BindLink(type, place, *child)) found.push_back(child.get());
        if (!Claims(*child, name)) CollectBelow(*child, name, type, place, found);
    }
}

bool BindList(const Node& node, const std::vector<std::string>& names, const ListAccess& list, void* place) {
    const FieldType& item = list.item();
    std::vector<Node*> found;
    void* probe = list.append(place);
    for (const auto& name : names) CollectBelow(node, name, item, probe, found);
    list.clear(place);
    for (Node* one : found) BindLink(item, list.append(place), *one);
    return !found.empty();
}

}  // namespace

std::vector<std::string> References::Bind(const Node& root) {
    root_ = &root;
    std::vector<std::string> faults;
    for (const auto& [component, place] : users_) {
        for (const Field& field : component->GetFields()) {
            if (!IsReference(field.type)) continue;
            void* reference = field.In(component->FieldsPlace());
            auto found = named_.find(reference);
            const Attribute* named = found == named_.end() ? nullptr : &found->second;
            if (Bind(component->GetNode(), field, reference, named)) continue;

            const FieldType& type = field.type.kind == FieldKind::List ? field.type.list->item() : field.type;
            if (LinkOf(type).mayBeMissing && (named == nullptr || named->value.empty())) continue;
            const Component& user = *component;
            faults.push_back((named == nullptr ? place : named->place) + PlainClassName(typeid(user)) +
                             " needs a " + PlainClassName(LinkOf(type).target) + " named " +
                             (named == nullptr ? field.key : named->value) + ", and there is none");
        }
    }
    return faults;
}

bool References::Bind(const Node& node, const Field& field, void* reference, const Attribute* named) const {
    if (field.type.kind == FieldKind::List) {
        auto names = named == nullptr ? std::vector{field.key} : Split(named->value, "|");
        return BindList(node, names, *field.type.list, reference);
    }
    if (named == nullptr) return BindBelow(node, field.key, field.type, reference);
    if (named->value == ".") return BindLink(field.type, reference, const_cast<Node&>(node));
    // What an attribute names may also lie around the component, the nearest first.
    for (const Node* around = &node;; around = around->Parent().Get()) {
        if (BindBelow(*around, named->value, field.type, reference)) return true;
        if (around == root_) return false;
    }
}

}  // namespace Vellmoor::engine
