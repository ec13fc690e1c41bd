// How the time of the frames is measured and told.
#include <gmock/gmock.h>

#include <thread>

#include "boot/frame_cost_tracer.h"
#include "boot/kt_shared_mb.h"
#include "engine/loop/frame_phases.h"
#include "engine/play.h"
#include "log/kt_log_manager.h"
#include "util/tasks/kt_frame_cost_board.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

// The switches are static and outlive a test, so each test turns them on and leaves them off for
// the next.
class FrameCosts : public engine::Play {
  protected:
    void SetUp() override { Enable(true); }
    void TearDown() override {
        Enable(false);
        Play::TearDown();
    }
    static void Enable(bool enable) {
        KTFrameCostBoardConfig::Enabled = FrameCostTracerConfig::Enabled = enable;
    }

    // Takes the last three lines of the log, so what is told has to be three lines with nothing
    // logged after them.
    std::vector<std::string> Told(const auto& tell) {
        tell(*KTLogManager::GetLogger("Perf"));
        std::vector<std::string> messages;
        for (const auto& line : engine::LastLogLines(3)) messages.push_back(line.message);
        return messages;
    }
};

TEST_F(FrameCosts, AreMeasuredByTheHub) {
    using namespace std::chrono_literals;
    KTSharedMB::Instance().Warmup();
    auto drawing = engine::TheFrame().draw.Add([] { std::this_thread::sleep_for(8ms); });
    Frame();  // not measured, as it may have begun before the hub

    // A cost can't be negative, so -1 means that nothing was sent yet.
    float work = -1, bundled = -1, drawn = -1;
    auto watch = KTFrameCostBoard::Current().OnFrameEnd.Add([&](float pre, float ktc, float render) {
        std::tie(work, bundled, drawn) = std::tie(pre, ktc, render);
    });
    EXPECT_EQ(drawn, -1);
    Frame();
    EXPECT_GE(work, 0);
    EXPECT_EQ(bundled, 0);
    EXPECT_GE(drawn, 0.008f);

    // When it is switched off, frames send nothing any more, but the last cost of drawing can
    // still be read.
    KTFrameCostBoardConfig::Enabled = false;
    drawn = -1;
    Frame();
    EXPECT_EQ(drawn, -1);
    EXPECT_GE(KTFrameCostBoard::Current().LastRenderCost, 0.008f);
}

TEST_F(FrameCosts, AreToldByTheirSpread) {
    FrameCostTracer tracer;
    // The costs are sent in seconds. Their mean is 96 / 3 = 32. The limits belong to the next
    // group: 5.0 isn't below 5 and counts under 10, while 1 is below 5 and 90 above 80. The
    // greatest are listed from the top down.
    for (float milliseconds : {5.f, 1.f, 90.f})
        KTFrameCostBoard::Current().OnFrameEnd.Send(milliseconds / 1000, 0, 0);
    auto lines = Told([&](auto& logger) { tracer.LogResult(logger); });
    EXPECT_EQ(lines.at(0),
              "渲染前耗时: 均值 [32.0][<5.0 : 1], [<10.0 : 1], [<20.0 : 0], [<40.0 : 0], [<80.0 : 0], "
              "[>80.0 : 1], 最大: 90.0, 5.0, 1.0, ");
    EXPECT_THAT(lines.at(1), HasSubstr("KTC耗时: 均值 [0.0]"));
    EXPECT_THAT(lines.at(2), HasSubstr("渲染耗时: "));
}

}  // namespace
}  // namespace Vellmoor
