// The sheet on which widgets are shown: as large as the screen, measured in the units of the reference size
// (1080 x 1920), so that a window looks the same on every screen. Canvases of a higher order lie in front.
#pragma once

#include <cmath>

#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

// Which part of the screen the game covers. Taller screens show more of the height, up to 1080 x 2400; on
// wider ones the game stands upright in the middle. Where there is room on both sides, it is larger, and what
// is painted behind the windows fills the whole screen; layouts say by wide-x="..." what is different there.
struct ScreenFit {
    PixelArea view;
    float scale = 1;  // pixels for each unit
    bool isWide = false;

    PixelArea Whole() const {
        return {0, 0, std::round(view.width + 2 * view.x), std::round(view.height + 2 * view.y)};
    }

    static ScreenFit For(int screenWidth, int screenHeight);
    static ScreenFit For(int screenWidth, int screenHeight, bool isWide);  // whatever shape the screen has
    static const ScreenFit& Now();  // on the screen that is played on
};

class Canvas final : public Widget {
  public:
    COMPONENT_FIELDS(Canvas);

    static constexpr float referenceWidth = 1080, referenceHeight = 1920, tallestHeight = 2400;
    static constexpr float wideHeight = 1500, wideShape = 1.4f;  // from that width for each height on

    int Order() const { return order_; }
    void SetOrder(int order);

    // Between the world, whose origin is the middle of the canvas, and pixels of the screen.
    Vector2 ToPixel(Vector2 world) const;
    Vector2 FromPixel(Vector2 pixel) const;
    const ScreenFit& Fit() const { return fit_; }
    // The parts of the screen on which it is seen.
    std::vector<PixelArea> Areas() const;

    // All that are active, from back to front.
    static std::vector<Canvas*> All();
    // The one that windows come onto unless told otherwise; made when it is first needed.
    static Canvas& Main();
    // Called when the screen has another size than before.
    static void FitAllTo(int screenWidth, int screenHeight);
    // A layout is read for a wide screen or for an upright one. Once this was called, its shape is kept when
    // the screen takes another one, until it's called again: when no windows are left that would be torn.
    static void TakeShapeOfScreen();
    static bool HasShapeOfScreen();

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    void FitTo(const ScreenFit& fit);

    FIELD_AS("order", int32_t, order_);
    // As large as the screen, but seen only beside the game, where the screen is too wide for it.
    FIELD_AS("beside", bool, beside_);
    ScreenFit fit_;
};

}  // namespace Vellmoor::engine
