// Plain memory to draw on, for machines without a graphics card, for tests and for pictures of the game.
#pragma once

#include "engine/draw/sdl_painter.h"

namespace Vellmoor::engine {

class MemoryCanvas {
  public:
    MemoryCanvas(int width, int height);

    int Width() const { return surface_->w; }
    int Height() const { return surface_->h; }
    SdlPainter& GetPainter() { return painter_; }
    const SdlPainter& GetPainter() const { return painter_; }
    // What was drawn so far.
    SDL_Surface& Pixels() {
        SDL_RenderFlush(renderer_.get());
        return *surface_;
    }

  private:
    Owned<SDL_Surface, SDL_FreeSurface> surface_;
    Owned<SDL_Renderer, SDL_DestroyRenderer> renderer_;
    SdlPainter painter_;
};

}  // namespace Vellmoor::engine
