/*
 * Makes windows and gives them back: the default provider loads a layout and destroys its node,
 * while the other uses ResourceLoader and falls back to the default for paths that aren't indexed.
 */
#include "ui/framework/manager/zr_ui_provider.h"

#include "engine/layout/layouts.h"
#include "resource/bundles/packed_assets.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

Handle<Node> DefaultUIProvider::Spawn(const std::string& path) {
    return engine::LoadLayout(path);
}

void DefaultUIProvider::Despawn(Node& window) {
    window.Destroy();
}

Handle<Node> KTUIProvider::Spawn(const std::string& path) {
    return IsIndexedAsset(path) ? ResourceLoader::Spawn(path) : DefaultUIProvider::Spawn(path);
}

void KTUIProvider::Despawn(Node& window) {
    ResourceLoader::DespawnOrDestory(&window);
}

}  // namespace Vellmoor
