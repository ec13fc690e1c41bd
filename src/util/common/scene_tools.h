// Finds and arranges nodes below another one. Windows have their controls bound by their layouts; this is for
// what is put together while the game runs.
#pragma once

#include "engine/scene/node.h"
#include "util/common/colors.h"

namespace Vellmoor {

namespace ZRUtility::SceneTools {

using Colors::ColorToHex;
using Colors::HexToColor;
using engine::Handle;
using engine::Node;

// A direct child of that name first, then each child's subtree in order. Empty where there is none.
Handle<Node> FindTheChildNode(const Handle<Node>& parent, std::string_view name);

template <class Class>
Handle<Class> GetTheChildNodeComponetScripts(const Handle<Node>& parent, std::string_view name) {
    auto node = FindTheChildNode(parent, name);
    return node ? node->template Get<Class>() : nullptr;
}

// A new component, in place of all of its class that the node has.
template <class Class>
Handle<Class> AddChildNodeCompnent(const Handle<Node>& parent, std::string_view name) {
    auto node = FindTheChildNode(parent, name);
    if (!node) return {};
    while (auto old = node->template Get<Class>()) node->Remove(*old);
    return &node->template Add<Class>();
}

// The child stands at its new parent's place, neither turned nor scaled.
void AddChildNodeToParentNode(const Handle<Node>& parent, const Handle<Node>& child);

void DestroyChildren(const Handle<Node>& parent);

}  // namespace ZRUtility::SceneTools

namespace KTEngineTools {

using ZRUtility::SceneTools::DestroyChildren;
bool IsPointerOverUIObject();
void SafeDestroy(const engine::Handle<engine::Node>& node);  // an empty handle is no error

}  // namespace KTEngineTools

}  // namespace Vellmoor
