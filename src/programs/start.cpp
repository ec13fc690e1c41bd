#include "programs/start.h"

#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"
#include "programs/gallery.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

namespace {

class GalleryGame final : public engine::Application {
    void OnStart() override {
        engine::AddToLayouts<Gallery>();
        engine::LoadLayout<Gallery>("Assets/layouts/samples/Gallery.xml");
    }
};

}  // namespace

std::unique_ptr<engine::Application> MakeGame() {
    ResourceLoader::UsePackedFiles();
    return std::make_unique<GalleryGame>();
}

}  // namespace Vellmoor
