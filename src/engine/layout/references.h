// Binds the references of a layout's components: a Handle<Button> named `confirm` to the button of that name
// below it, or to the node that its attribute names. A reference that finds nothing is a fault.
#pragma once

#include <map>

#include "engine/layout/markup.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

bool IsReference(const FieldType& type);

class References {
  public:
    // The component belongs to the element at that place of the file.
    void Expect(Component& component, const std::string& place) { users_.push_back({&component, place}); }
    // The attribute names the node for the reference that lies there.
    void Name(const void* reference, const Attribute& attribute) { named_[reference] = attribute; }

    // Once the whole tree stands. Gives the faults.
    std::vector<std::string> Bind(const Node& root);

  private:
    struct User {
        Component* component;
        std::string place;
    };

    bool Bind(const Node& node, const Field& field, void* reference, const Attribute* named) const;

    std::vector<User> users_;
    std::map<const void*, Attribute> named_;
    const Node* root_ = nullptr;
};

}  // namespace Vellmoor::engine
