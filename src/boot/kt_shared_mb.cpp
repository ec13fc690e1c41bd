/*
 * Splits each frame's time into parts and puts them on the frame cost board. OnFrame clears the
 * board, OnLateFrame notes the cost so far and the time, and MeasureDrawing wakes at the end of
 * the frame, adds the drawing and tells the listeners. The order matters, as each step uses what
 * the one before left.
 */
#include "boot/kt_shared_mb.h"

#include "boot/kt_boot_app.h"
#include "boot/memory/phone_mem_utils.h"
#include "boot/ov_dev_helper.h"
#include "engine/platform/log.h"
#include "log/ali_log_helper.h"
#include "util/common/clocks.h"
#include "util/tasks/kt_frame_cost_board.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

void KTSharedMB::OnCreate() {
    Start(MeasureDrawing());
}

void KTSharedMB::OnFixedStep() {
    KTUtilsEx::TriggerNewFrame();
}

void KTSharedMB::OnFrame() {
    KTUtilsEx::TriggerNewFrame();
    KTFrameCostBoard::Current().Clear();
    RefreshMem();
}

void KTSharedMB::OnLateFrame() {
    auto& board = KTFrameCostBoard::Current();
    // Coroutines have their own figure and are taken out here: 9 ms elapsed with 2 ms of
    // coroutines gives 7 ms.
    board.PreRenderCost = KTUtilsEx::ElaspsedThisFrame() - board.KTCoutineCost;
    lateFrame_ = SharedG::Clock().Elapsed();
}

engine::Routine KTSharedMB::MeasureDrawing() {
    co_await engine::EndOfFrame();  // the first frame may have begun before the hub was there
    while (true) {
        co_await engine::EndOfFrame();
        auto& board = KTFrameCostBoard::Current();
        board.RenderCost = std::chrono::duration<float>(SharedG::Clock().Elapsed() - lateFrame_).count();
        // An error leaving this loop would end the routine, and with it the measuring of later
        // frames.
        engine::Guarded("KTFrameCostBoard", [&] { board.Trigger(); });
    }
}

void KTSharedMB::RefreshMem() {
    // At Warmup the boot isn't finished, so that call gets no further than this.
    if (!KTBootApp::Inited() || !KTSharedMBConfig::EnableRefreshSystemMem) return;
    OVDevHelper::WarnOnce("[自动刷新AliLog系统内存] 被启用");
    auto memory =
        PhoneMemUtils::GetUsedMemComplexCached(KTSharedMBConfig::RefreshAliLogSystemMemSeconds * 1000);
    // Bytes become megabytes, 314572800 giving 300; a failed reading is shown as 0.
    AliLogHelper::CurrentAllMemUse = memory.Success ? memory.PrivateDirty / (1 << 20) : 0;
}

}  // namespace Vellmoor
