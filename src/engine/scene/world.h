// What the engine itself keeps about the scene: the root above all nodes, the components whose hooks are due,
// and destroyed objects until no hook, signal or routine can be inside them any more.
#pragma once

#include <memory>
#include <vector>

#include "engine/scene/active_components.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

class Scene {
  public:
    Scene() : root_("", nullptr) { root_.shown_ = true; }

    Node& Root() { return root_; }
    ActiveComponents& Active() { return active_; }
    int64_t lookChanges = 0;

    void DestroyNodes(bool alsoSurvivors);
    void KeepUntilFrameEnd(std::unique_ptr<Object> destroyed) { destroyed_.push_back(std::move(destroyed)); }
    // Only where nothing of the scene is running.
    void FreeDestroyed();

  private:
    ActiveComponents active_;
    std::vector<std::unique_ptr<Object>> destroyed_;
    Node root_;
};

Scene& TheScene();

}  // namespace Vellmoor::engine
