#include "resource/pools/scene_utility.h"

#include "engine/widgets/group.h"
#include "engine/widgets/input.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

using engine::Component;
using engine::Handle;
using engine::Node;

void VellmoorGameUtility::Destroy(const Handle<Node>& object) {
    if (object) object->Destroy();
}

void VellmoorGameUtility::DestroyChildren(const Handle<Node>& object) {
    if (!object) return;
    std::vector<Handle<Node>> children;
    for (const auto& child : object->Children()) children.emplace_back(child.get());
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        SafeDestroySceneObject(*child);
        bool isStillHere = *child && (*child)->Parent() == object;  // it returns to its pool a little later
        if (isStillHere) (*child)->SetParent({});
    }
}

void VellmoorGameUtility::SafeDestroySceneObject(const Handle<Node>& object) {
    if (!object) return;
    object->SetActive(false);
    ResourceLoader::DespawnOrDestory(object);
}

void VellmoorGameUtility::SafeDestroySceneObject(const Handle<Component>& component) {
    if (component) SafeDestroySceneObject(&component->GetNode());
}

bool VellmoorGameUtility::IsPointerOverUIObject() {
    return engine::TheInput().IsPointerOverWidget();
}

void VellmoorGameUtility::TurnRaycastTargetOff(const Handle<Node>& object, bool isOn) {
    if (!object) return;
    auto group = object->Get<engine::Group>();
    if (!group) group = &object->Add<engine::Group>();
    group->SetBlocksInput(isOn);
}

void VellmoorGameUtility::ChangeLayer(const Handle<Node>& object, const std::string& name) {
    if (object) object->SetLayer(name);
}

void VellmoorGameUtility::ChangeLayersRecursively(const Handle<Node>& object, const std::string& name) {
    if (!object) return;
    object->SetLayer(name);
    for (const auto& child : object->Children()) ChangeLayersRecursively(child.get(), name);
}

}  // namespace Vellmoor
