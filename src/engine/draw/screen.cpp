#include "engine/draw/screen.h"

#include <SDL_image.h>

#include "base/errors.h"
#include "engine/draw/sdl_painter.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

using Surface = Owned<SDL_Surface, SDL_FreeSurface>;
using Renderer = Owned<SDL_Renderer, SDL_DestroyRenderer>;

class PictureScreen : public Screen {
  public:
    PictureScreen(int width, int height)
        : surface_(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888)),
          renderer_(surface_ ? SDL_CreateSoftwareRenderer(surface_.get()) : nullptr),
          painter_(renderer_.get()) {
        if (!renderer_) throw Error(std::string("no picture to draw on: ") + SDL_GetError());
        painter_.Clear({0, 0, 0, 1});
    }

    Painter& GetPainter() override { return painter_; }
    int Width() const override { return surface_->w; }
    int Height() const override { return surface_->h; }
    void Show() override {
        SDL_RenderFlush(renderer_.get());
        painter_.EndFrame();
    }
    bool WantsAnotherFrame() const override { return painter_.WantsAnotherFrame(); }
    std::vector<InputEvent> TakeInput() override { return {}; }
    void StartTextInput(const PixelArea&) override {}
    void StopTextInput() override {}

  private:
    Surface surface_;
    Renderer renderer_;
    SdlPainter painter_;
};

}  // namespace

bool Screen::SavePicture(const std::string& file) {
    int width = 0, height = 0;
    auto pixels = GetPainter().ReadPixels(width, height);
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
