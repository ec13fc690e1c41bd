/*
 * Passes simple requests on to the nodes and the input of the engine. Apart from SafeDestroy,
 * these functions use the handles they get without asking whether they are empty, so callers must
 * check first.
 */
#include "util/common/scene_tools.h"

#include "engine/widgets/input.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

Handle<Node> ZRUtility::SceneTools::FindTheChildNode(const Handle<Node>& parent, std::string_view name) {
    return parent->Find(name);
}

void ZRUtility::SceneTools::AddChildNodeToParentNode(const Handle<Node>& parent, const Handle<Node>& child) {
    child->SetParent(parent);
    // Position, scale and rotation are relative to the parent, so they are reset after the child
    // has been moved to the new one.
    child->SetLocalPosition({});
    child->SetLocalScale({1, 1, 1});
    child->SetLocalRotation({});
}

void ZRUtility::SceneTools::DestroyChildren(const Handle<Node>& parent) {
    parent->DestroyChildren();
}

bool KTEngineTools::IsPointerOverUIObject() {
    return engine::TheInput().IsPointerOverWidget();
}

void KTEngineTools::SafeDestroy(const Handle<Node>& node) {
    if (node) node->Destroy();
}

}  // namespace Vellmoor
