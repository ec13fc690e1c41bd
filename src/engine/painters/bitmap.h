// A picture's pixels as the processor blends them: colours multiplied by alpha, row by row from the top:
// alpha, red, green, blue from the highest byte down. A clear rim lies around them, so that whoever mixes
// neighbours need not look out for the edges.
#pragma once

#include <SDL.h>

#include <vector>

#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

class Bitmap {
  public:
    // What lies between begin and end is not clear, and between the solid ones nothing shines through.
    struct Run {
        int begin = 0, end = 0, solidBegin = 0, solidEnd = 0;
    };

    Bitmap() = default;
    Bitmap(int width, int height);  // clear
    // Paints this part of the picture, which is so large as a whole. Raises an error when that fails.
    Bitmap(const Picture& picture, int wholeWidth, int wholeHeight, const SDL_Rect& part);

    int Width() const { return width_; }
    int Height() const { return height_; }
    int Stride() const { return width_ + 2; }
    bool IsNothing() const { return colors_.empty(); }
    size_t Bytes() const { return colors_.size() * sizeof(uint32_t); }
    // Both from -1 to the first pixel beyond the picture.
    const uint32_t* At(int x, int y) const {
        return &colors_[static_cast<size_t>(y + 1) * Stride() + static_cast<size_t>(x + 1)];
    }
    const Run& RunOf(int row) const { return runs_[row]; }
    // Whether nothing can be seen in the rectangle that has these pixels as corners. It may not be longer
    // than a cell; where in doubt, there is something.
    static constexpr int cell = 16;
    bool IsClearBetween(int x0, int y0, int x1, int y1) const {
        auto isClear = [&](int x, int y) {
            return !hasInk_[(y + 1) / cell * CellsAcross() + (x + 1) / cell];
        };
        return isClear(x0, y0) && isClear(x1, y1) && isClear(x0, y1) && isClear(x1, y0);
    }
    // Without the rim, and with colours that are not multiplied: as a graphics card wants them.
    std::vector<uint32_t> PlainColors() const;

  private:
    int CellsAcross() const { return (width_ + 1) / cell + 1; }
    void FindRuns();
    void FindInk();

    int width_ = 0, height_ = 0;
    std::vector<uint32_t> colors_;
    std::vector<Run> runs_;
    std::vector<char> hasInk_;  // for each cell with its neighbouring pixels
};

}  // namespace Vellmoor::engine
