// The tree of nodes that is there now, and how it gives way to the next one. A scene is a function that
// builds it, registered under a name:
//     AddScene("Travel", [] { LoadLayout("Assets/Scenes/travel.xml"); });
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/loop/completion.h"

namespace Vellmoor::engine {

class Node;

void AddScene(std::string name, std::function<void()> build);

// At the start of the next frame, destroys all nodes but the surviving ones and builds the named scene.
// Raises an error when there is none of that name; the completion fails when building it does.
Completion LoadScene(std::string_view name);

// The nodes without a parent, in the order in which they are drawn.
const std::vector<std::unique_ptr<Node>>& RootNodes();

}  // namespace Vellmoor::engine
