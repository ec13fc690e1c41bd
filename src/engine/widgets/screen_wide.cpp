/*
 * Pushes both sides of the node outwards by view.x / scale, as negative margins: 120 pixels at
 * scale 2 give -60, a narrow window gives 0.
 */
#include "engine/widgets/screen_wide.h"

#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

void ScreenWide::Fit() const {
    const auto& fit = ScreenFit::Now();
    float beside = fit.isWide ? fit.view.x / fit.scale : 0;
    auto& rect = *Rect::Of(GetNode());
    auto margin = rect.GetMargin();
    if (margin.left == -beside && margin.right == -beside) return;
    margin.left = margin.right = -beside;
    rect.SetMargin(margin);
}

}  // namespace Vellmoor::engine
