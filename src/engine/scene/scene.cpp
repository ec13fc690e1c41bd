/*
 * Keeps the one current scene and replaces its nodes with those of another. AddScene stores a
 * build function under a name; LoadScene looks it up at once, but hands the destroying and
 * building to the main thread. Destroyed objects gather in the scene until FreeDestroyed is
 * called.
 */
#include "engine/scene/scene.h"

#include <map>

#include "base/process_wide.h"
#include "engine/loop/main_thread.h"
#include "engine/scene/world.h"

namespace Vellmoor::engine {

namespace {

struct SceneBuilders : std::map<std::string, std::function<void()>, std::less<>> {};

}  // namespace

Scene& TheScene() {
    return ProcessWide<Scene>();
}

void NoteLookChange() {
    ++TheScene().lookChanges;
}
int64_t LookChanges() {
    return TheScene().lookChanges;
}

void FreeAtFrameEnd(std::unique_ptr<Object> object) {
    TheScene().KeepUntilFrameEnd(std::move(object));
}

const std::vector<std::unique_ptr<Node>>& RootNodes() {
    return TheScene().Root().Children();
}

void Scene::DestroyNodes(bool alsoSurvivors) {
    std::vector<Node*> ending;
    for (const auto& node : root_.Children()) {
        if (alsoSurvivors || !node->survives_) ending.push_back(node.get());
    }
    for (Node* node : ending) node->Destroy();
}

void Scene::FreeDestroyed() {
    while (!destroyed_.empty()) {
        // destroyed_ is already empty when these die, so what their destructors add waits for the
        // next pass instead of changing a list being cleared.
        auto gone = std::exchange(destroyed_, {});  // their destructors may destroy others
    }
}

void AddScene(std::string name, std::function<void()> build) {
    ProcessWide<SceneBuilders>()[std::move(name)] = std::move(build);
}

Completion LoadScene(std::string_view name) {
    auto& builders = ProcessWide<SceneBuilders>();
    auto found = builders.find(name);
    if (found == builders.end()) throw Error("there is no scene " + std::string(name));

    Completion loading;
    // Holds a copy of the function, so a later AddScene under the same name doesn't change this
    // load.
    RunOnMainThread([loading, build = found->second] {
        TheScene().DestroyNodes(false);
        try {
            build();
            loading.Finish();
        } catch (...) {
            loading.Fail(std::current_exception());
            throw;
        }
    });
    return loading;
}

}  // namespace Vellmoor::engine
