/*
 * Resolves a path one name at a time, carrying along the node reached so far; while that handle is
 * empty, the next name is sought from the scene's roots.
 */
#include "attic/singletons/engine_singleton.h"

#include "base/utf8.h"

namespace Vellmoor {

namespace {

using engine::Handle;
using engine::Node;

Handle<Node> FindAnywhere(std::string_view name) {
    for (const auto& node : engine::RootNodes()) {
        if (node->Name() == name) return node.get();
        if (auto found = node->Find(name)) return found;
    }
    return {};
}

}  // namespace

Handle<Node> EngineSingletonCreator::CreateNode(std::string_view name, Handle<Node> parent,
                                                bool dontDestroy) {
    auto node = Node::Create(name, parent);
    if (dontDestroy) node->SurviveSceneChange();
    return node;
}

Handle<Node> EngineSingletonCreator::FindSceneObject(std::string_view path, bool build, bool dontDestroy) {
    if (path.empty()) return {};
    Handle<Node> node;
    for (const auto& name : Split(path, "/")) {
        auto next = node ? node->FindPath(name) : FindAnywhere(name);
        if (!next && !build) return {};
        // `!node` holds only for the topmost name, so just that node is marked to survive. If
        // "Managers" exists, a new "Audio" beneath it isn't marked.
        node = next ? next : CreateNode(name, node, dontDestroy && !node);
    }
    return node;
}

}  // namespace Vellmoor
