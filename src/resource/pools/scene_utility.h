// Small things that screens do to objects of the scene. What came from a pool goes back there.
#pragma once

#include "engine/scene/node.h"

namespace Vellmoor::VellmoorGameUtility {

using engine::Component;
using engine::Handle;
using engine::Node;

// None of these minds an object that is gone.
void Destroy(const Handle<Node>& object);
void DestroyChildren(const Handle<Node>& object);
void SafeDestroySceneObject(const Handle<Node>& object);
void SafeDestroySceneObject(const Handle<Component>& component);

bool IsPointerOverUIObject();
// For everything from that object down: whether it catches the pointer or lets it through.
void TurnRaycastTargetOff(const Handle<Node>& object, bool isOn);

// What kind of thing the object is for whoever looks for things in the world.
void ChangeLayer(const Handle<Node>& object, const std::string& name);
void ChangeLayersRecursively(const Handle<Node>& object, const std::string& name);  // with all below it

}  // namespace Vellmoor::VellmoorGameUtility
