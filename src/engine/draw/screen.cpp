/*
 * Provides a screen that lives in memory instead of a window, and writes what a screen holds to a
 * PNG file by reading the pixels back through its painter.
 */
#include "engine/draw/screen.h"

#include <SDL_image.h>

#include "engine/draw/memory_canvas.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

using Surface = Owned<SDL_Surface, SDL_FreeSurface>;
class PictureScreen : public Screen {
  public:
    PictureScreen(int width, int height) : canvas_(width, height) {}

    PixelPainter& GetPainter() override { return canvas_.GetPainter(); }
    int Width() const override { return canvas_.Width(); }
    int Height() const override { return canvas_.Height(); }
    // The painter has already drawn into the canvas, so the changed areas need no copying; only
    // the painter's frame is ended.
    void Show(const std::vector<PixelArea>&) override { canvas_.GetPainter().EndFrame(); }
    bool WantsAnotherFrame() const override { return canvas_.GetPainter().WantsAnotherFrame(); }
    std::vector<InputEvent> TakeInput() override { return {}; }
    void StartTextInput(const PixelArea&) override {}
    void StopTextInput() override {}

  private:
    MemoryCanvas canvas_;
};

}  // namespace

bool Screen::SavePicture(const std::string& file) {
    int width = 0, height = 0;
    auto pixels = GetPainter().ReadPixels(width, height);
    // The surface borrows the pixels instead of copying them, so `pixels` has to outlive it; rows
    // follow each other without padding, 4 bytes for a pixel.
    Surface picture(SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), width, height, 32, width * 4,
                                                       SDL_PIXELFORMAT_RGBA32));
    if (picture && IMG_SavePNG(picture.get(), file.c_str()) == 0) return true;
    LogError("The picture " + file + " could not be written: " + SDL_GetError());
    return false;
}

std::unique_ptr<Screen> OpenPicture(int width, int height) {
    return std::make_unique<PictureScreen>(width, height);
}

}  // namespace Vellmoor::engine
