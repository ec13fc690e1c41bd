// The parts of the screen to which drawing is held, one within the other, in whole pixels.
#pragma once

#include <SDL.h>

#include <vector>

#include "engine/draw/painter.h"

namespace Vellmoor::engine {

// Areas that touch each other still do in whole pixels, and a thin line does not vanish.
SDL_Rect WholePixels(const PixelArea& area);
int WholePixel(float place);

class Clips {
  public:
    Clips(int width, int height) : clips_{{0, 0, width, height}} {}

    const SDL_Rect& Now() const { return clips_.back(); }
    bool IsWhole() const { return clips_.size() == 1; }
    void Push(const PixelArea& area);
    void Pop();  // an error without a Push()
    bool Shows(const PixelArea& area) const;

  private:
    std::vector<SDL_Rect> clips_;
};

}  // namespace Vellmoor::engine
