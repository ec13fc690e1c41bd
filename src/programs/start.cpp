#include "programs/start.h"

#include "programs/gallery.h"
#include "programs/window_samples.h"
#include "resource/resource_loader.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

namespace {

class GalleryGame final : public engine::Application {
    void OnStart() override {
        AddWindow<Gallery>("Assets/layouts/samples/Gallery.xml");
        AddWindow<WindowSamples>("Assets/layouts/samples/WindowSamples.xml");
        auto& windows = ZRUIManager::Instance();
        windows.Init(std::make_unique<KTUIProvider>());
        windows.OpenUI<Gallery>();
    }
};

}  // namespace

std::unique_ptr<engine::Application> MakeGame() {
    ResourceLoader::UsePackedFiles();
    return std::make_unique<GalleryGame>();
}

}  // namespace Vellmoor
