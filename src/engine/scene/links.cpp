/*
 * Offers the link the node itself, then its components in order, until set() accepts one; set()
 * checks the type and leaves misfits unbound.
 */
#include "engine/scene/links.h"

#include "engine/scene/node.h"

namespace Vellmoor::engine {

bool BindLink(const FieldType& type, void* place, Node& node) {
    const LinkAccess& link = LinkOf(type);
    if (link.set(place, &node)) return true;
    return std::any_of(node.Components().begin(), node.Components().end(),
                       [&](const auto& component) { return link.set(place, component.get()); });
}

}  // namespace Vellmoor::engine
