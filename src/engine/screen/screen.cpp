/*
 * Provides a screen that exists only in memory, and saves the picture of either kind of screen as
 * a PNG. PictureScreen draws through a MemoryPainter and never has input; SavePicture reads back
 * through GetPainter, so it needs to know nothing of the screen behind it.
 */
#include "engine/screen/screen.h"

#include <SDL_image.h>

#include "engine/painters/memory_painter.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

using Surface = Owned<SDL_Surface, SDL_FreeSurface>;
class PictureScreen : public Screen {
  public:
    PictureScreen(int width, int height) : painter_(width, height) {}

    PixelPainter& GetPainter() override { return painter_; }
    int Width() const override { return painter_.Width(); }
    int Height() const override { return painter_.Height(); }
    void Show(const std::vector<PixelArea>&) override { painter_.EndFrame(); }
    std::vector<InputEvent> TakeInput() override { return {}; }
    void StartTextInput(const PixelArea&) override {}
    void StopTextInput() override {}

  private:
    MemoryPainter painter_;
};

}  // namespace

bool Screen::SavePicture(const std::string& file) {
    int width = 0, height = 0;
    auto pixels = GetPainter().ReadPixels(width, height);
    // The surface borrows the pixels without copying them, so they must outlive it. At four bytes
    // a pixel, a width of 100 makes rows of 400 bytes.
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
