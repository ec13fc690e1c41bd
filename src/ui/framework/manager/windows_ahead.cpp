#include "ui/framework/manager/windows_ahead.h"

#include "engine/pictures/pictures.h"
#include "engine/widgets/image.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

using engine::Image;

namespace {

using Images = std::vector<engine::Handle<Image>>;

constexpr size_t picturesInAFrame = 3;

void FindImages(const engine::Node& node, Images& found) {
    if (auto image = node.Get<Image>()) found.push_back(image);
    for (const auto& child : node.Children()) FindImages(*child, found);
}

}  // namespace

engine::Routine MakeAhead(std::vector<std::string> uiNames) {
    auto& windows = ZRUIManager::Instance();
    std::set<uint64_t> unpacked;
    for (const auto& name : uiNames) {
        windows.PreCreateUI(name);
        co_await engine::NextFrame();
        Images images;
        if (auto window = windows.GetHideUI(name)) FindImages(window->GetNode(), images);
        for (const auto& image : images) {
            auto sprite = image ? image->GetSprite() : nullptr;
            if (!sprite || !unpacked.insert(sprite->GetPicture()->Id()).second) continue;
            sprite->GetPicture()->Unpack();
            if (unpacked.size() % picturesInAFrame == 0) co_await engine::NextFrame();
        }
    }
}

}  // namespace Vellmoor
