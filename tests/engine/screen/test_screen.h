// A small picture to draw on, whose pixels can be looked at one by one.
#pragma once

#include <gtest/gtest.h>

#include "engine/painters/memory_painter.h"
#include "engine/screen/screen.h"

namespace Vellmoor::engine {

// As it is written in layouts: "#C23B22".
inline std::string ColorAt(PixelPainter& painter, int x, int y) {
    int width = 0, height = 0;
    auto pixels = painter.ReadPixels(width, height);
    const auto* pixel = &pixels[(size_t{4} * y * width) + size_t{4} * x];
    return Color{pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, 1}.ToText();
}

class TestScreen {
  public:
    TestScreen(int width, int height) : screen_(OpenPicture(width, height)) {}

    MemoryPainter& painter() { return static_cast<MemoryPainter&>(screen_->GetPainter()); }
    void Show() { screen_->Show(); }
    bool WantsAnotherFrame() const { return screen_->GetPainter().WantsAnotherFrame(); }

    std::string At(int x, int y) { return ColorAt(painter(), x, y); }
    // The columns from the first to the last in which something differs from the colour of the corner.
    std::pair<int, int> InkedColumns() {
        int width = 0, height = 0;
        auto pixels = painter().ReadPixels(width, height);
        std::pair<int, int> inked{width, -1};
        for (int i = 0; i < width * height; ++i) {
            if (std::memcmp(&pixels[size_t{4} * i], pixels.data(), 4) == 0) continue;
            inked = {std::min(inked.first, i % width), std::max(inked.second, i % width)};
        }
        return inked;
    }

  private:
    std::unique_ptr<Screen> screen_;
};

}  // namespace Vellmoor::engine
