/*
 * Makes the named windows one by one, spread over frames, and has a worker unpack their pictures
 * meanwhile. The routine ends only when all unpacking has been reported back.
 */
#include "ui/framework/manager/windows_ahead.h"

#include "engine/loop/main_thread.h"
#include "engine/pictures/pictures.h"
#include "engine/platform/log.h"
#include "engine/platform/threads.h"
#include "engine/widgets/image.h"
#include "engine/widgets/rect.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

namespace {

using Pictures = std::vector<engine::PictureRef>;

// Goes down the whole tree; images without a sprite are passed over.
void FindPictures(const engine::Node& node, Pictures& found) {
    auto image = node.Get<engine::Image>();
    if (auto sprite = image ? image->GetSprite() : nullptr) found.push_back(sprite->GetPicture());
    for (const auto& child : node.Children()) FindPictures(*child, found);
}

// Beside the frames: a large one takes longer than a frame may.
engine::Completion Unpack(Pictures pictures) {
    engine::Completion unpacked;
    engine::RunOnWorker([=] {
        // Each picture is guarded by itself, so that a failing one neither stops the rest nor
        // keeps Finish() from being reached, for which MakeAhead() waits.
        for (const auto& picture : pictures) engine::Guarded("a picture ahead", [&] { picture->Unpack(); });
        engine::RunOnMainThread([=] { unpacked.Finish(); });
    });
    return unpacked;
}

}  // namespace

engine::Routine MakeAhead(std::vector<std::string> uiNames) {
    auto& windows = ZRUIManager::Instance();
    std::vector<engine::Completion> unpacked;
    for (const auto& name : uiNames) {
        windows.PreCreateUI(name);
        co_await engine::NextFrame();
        // Looked up anew, since the window may have been opened or destroyed during the frame in
        // between; then it is skipped.
        auto window = windows.GetHideUI(name);
        if (!window) continue;
        Pictures pictures;
        FindPictures(window->GetNode(), pictures);
        unpacked.push_back(Unpack(std::move(pictures)));
        engine::Rect::Of(window->GetNode())->Size();  // lays it out, with each character that it shows
        co_await engine::NextFrame();
    }
    // Waiting only here lets the worker go on while further windows are made.
    for (const auto& window : unpacked) co_await window;
}

}  // namespace Vellmoor
