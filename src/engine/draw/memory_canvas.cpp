/*
 * Sets up a surface in memory, a software renderer that draws onto it and a painter for both, then
 * starts the picture in black.
 */
#include "engine/draw/memory_canvas.h"

#include "base/errors.h"

namespace Vellmoor::engine {

MemoryCanvas::MemoryCanvas(int width, int height)
    : surface_(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888)),
      renderer_(surface_ ? SDL_CreateSoftwareRenderer(surface_.get()) : nullptr),
      painter_(renderer_.get(), surface_.get()) {
    // Without a surface there is no renderer either, so this one check covers both.
    if (!renderer_) throw Error(std::string("no memory to draw on: ") + SDL_GetError());
    SDL_SetSurfaceBlendMode(surface_.get(), SDL_BLENDMODE_NONE);  // when it is shown, it hides all behind it
    painter_.Clear({0, 0, 0, 1});
}

}  // namespace Vellmoor::engine
