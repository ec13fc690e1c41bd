// Packs the game's real content into the test's own folder and plays from there, as the game does.
#pragma once

#include "content/bundles/pack_bundles.h"
#include "engine/platform/files.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

inline void PlayRealContent() {
    std::string packed = engine::DataFolder() + "/real";
    PackBundles(engine::PackageFolder(), packed);
    engine::SetPackedFolder(packed);
    ResourceLoader::UsePackedFiles();
}

}  // namespace Vellmoor
