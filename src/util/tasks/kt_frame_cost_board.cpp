/*
 * Keeps one process-wide record of frame costs, carries the drawing cost over when cleared, and
 * reports the current values when triggered.
 */
#include "util/tasks/kt_frame_cost_board.h"

#include "base/process_wide.h"

namespace Vellmoor {

KTFrameCostBoard& KTFrameCostBoard::Current() {
    return ProcessWide<KTFrameCostBoard>();
}

void KTFrameCostBoard::Clear() {
    // Saved first, because the next line zeroes RenderCost.
    LastRenderCost = RenderCost;
    PreRenderCost = KTCoutineCost = RenderCost = 0;
}

void KTFrameCostBoard::Trigger() {
    if (KTFrameCostBoardConfig::Enabled) OnFrameEnd.Send(PreRenderCost, KTCoutineCost, RenderCost);
}

}  // namespace Vellmoor
