// What the game knows of its memory, and how it gives some of it back.
#include <gmock/gmock.h>

#include "boot/kt_boot_app.h"
#include "boot/kt_shared_mb.h"
#include "boot/memory/kt_mem_free_utils.h"
#include "boot/memory/mem_tracers.h"
#include "boot/memory/phone_mem_utils.h"
#include "engine/play.h"
#include "log/ali_log_helper.h"

namespace Vellmoor {
namespace {

using testing::Contains;
using testing::HasSubstr;
using testing::MatchesRegex;

constexpr float megabyte = 1 << 20;

class Memory : public engine::Play {
  protected:
    void TearDown() override {
        // These settings are static, so whatever a test changes is put back for the next one.
        PhoneMemUtils::Disabled = PhoneMemUtils::EnableComplexString = false;
        AbstractMemTracerConfig::Disabled = false;
        KTMemFreeUtilsConfig::EnabledNonForced = false;
        KTMemFreeUtilsConfig::MaxBatchSize = 0;
        Play::TearDown();
    }
    static std::vector<std::string> Messages() {
        std::vector<std::string> messages;
        for (const auto& line : engine::LastLogLines(1000)) messages.push_back(line.message);
        return messages;
    }
    // Frames go on while it waits, so that work in the background can report back on one of them.
    // It waits without a limit.
    void WaitFor(const std::function<bool()>& happened) {
        while (!happened()) {
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            Frame();
        }
    }
};

// Each good reading finds 10 more in use than the one before, so the numbers tell how often it was
// really asked: 100 at the first, 110 at the second. A failing one leaves them as they are.
struct FakeMemory : AbstractMemUtils {
    Result GetUsedMemComplexInner() override {
        if (fails) return {.Msg = "EX"};
        used += 10;
        return {used * megabyte, 5 * megabyte, (1000 - used) * megabyte, "success", true};
    }
    float used = 90;
    bool fails = false;
};

TEST_F(Memory, IsAskedForSeldomAndToldAsAText) {
    FakeMemory memory;
    EXPECT_EQ(memory.GetUsedMemComplexCached(3600000).PrivateDirty, 100 * megabyte);
    // Within the hour the kept answer is given again. A new reading would say 110.
    EXPECT_EQ(memory.GetUsedMemComplexCached(3600000).PrivateDirty, 100 * megabyte);
    // The second reading: 110 and the 5 beside it make 115, and 1000 - 110 leaves 890.
    EXPECT_THAT(memory.GetUsedMemComplexString(true), MatchesRegex("用115.0M 余890.0M 第2次 .*MS"));
    // The third has 120 + 5 = 125. The growth of 20 counts from the first reading with its 105;
    // from the one before it would be 10.
    EXPECT_THAT(memory.GetUsedMemComplexString(false),
                MatchesRegex("用125.0M 余880.0M, 用增20.0 余增20.0 第3次 .*MS"));
    memory.fails = true;
    EXPECT_EQ(memory.GetUsedMemComplexString(true), "EX");
    PhoneMemUtils::Disabled = true;
    EXPECT_EQ(memory.GetUsedMemComplex().Msg, "Disabled");
    // Three good readings and the failed one. When it is disabled, the system isn't asked at all.
    EXPECT_EQ(memory.CallSysFuncCount(), 4);
}

TEST_F(Memory, IsReadAtTheBootAndThenOnlyWhereItIsAllowed) {
    EXPECT_EQ(PhoneMemUtils::GetUsedMemComplexString(false, true), "StrDisabled 调用0次");
    KTBootApp::IceBind();
    KTBootApp::ColdBind(nullptr);
    EXPECT_THAT(Messages(),
                Contains(MatchesRegex(
                    ".*mem .*初始内存使用 托管:[1-9].*M, GFX:.*M, SYS.用[1-9].*M 余[1-9].*M 第1次 .*")));
    EXPECT_GT(AliLogHelper::CurrentAllMemUse, 1);
    // The boot has read it once. Asking for the text while that is switched off adds no call.
    EXPECT_EQ(PhoneMemUtils::GetUsedMemComplexString(false, true), "StrDisabled 调用1次");
    EXPECT_EQ(KTMemFreeUtils::GetImportantConfigs(),
              ", 最大批量:0, 批量截止:1M, 系统内存√, 系统内存文本×, 非强制GC×, 系统内存自动更新×, "
              "内存跟踪周期[86400秒], 帧用时统计×");
    // Asked again with nothing changed, it gives just a dot.
    EXPECT_EQ(KTMemFreeUtils::GetImportantConfigs(), ".");
}

TEST_F(Memory, ATracerRemembersTheLeastAndTheGreatest) {
    struct Tracer : AbstractMemTracer {
        // Reads the test's own variable by reference, so changing it is enough to change the
        // memory that the tracer sees.
        explicit Tracer(float& value) : AbstractMemTracer([&value](bool) { return value; }, 10) {}
    };
    float value = 100 * megabyte;
    Tracer tracer(value);
    value = 150 * megabyte;
    // Longer than the period of 10, so the tracer reads 150 by itself. The 120 below is read
    // because ForceUpdate asks for it.
    Frame(11);
    value = 120 * megabyte;
    tracer.ForceUpdate(false);
    EXPECT_EQ(tracer.MinM(), 100);
    // The greatest less the least, 150 - 100, and not the latest less the least, which would be
    // 20.
    EXPECT_EQ(tracer.DeltaM(), 50);
    tracer.Dispose();
    // A tracer that still listened would take 0 as its new least value.
    value = 0;
    Frame(11);
    EXPECT_EQ(tracer.MinM(), 100);

    EXPECT_GT(KTMemTracer(10).Max(), 0);
    AbstractMemTracerConfig::Disabled = true;
    EXPECT_EQ(KTMemTracer(10).Max(), 0);
    EXPECT_EQ(KTMemTracer(10).Delta(), 0);
}

TEST_F(Memory, NothingIsFreedUnlessAskedInEarnest) {
    // It starts at 1 to show that the call sets it to 0 even when it frees nothing.
    int64_t diff = 1;
    EXPECT_EQ(KTMemFreeUtils::ClearMemGCOnlyEx("试", diff), 0);
    EXPECT_EQ(diff, 0);
    EXPECT_THAT(Messages().back(), HasSubstr("试 GC禁用 "));
    // The forced one works although the others are still switched off.
    KTMemFreeUtils::SimpleGCForground_Forced("真", 2);
    EXPECT_THAT(Messages().back(), HasSubstr("真 同步释放了 "));

    KTMemFreeUtilsConfig::EnabledNonForced = true;
    EXPECT_GT(KTMemFreeUtils::ClearMemGCOnly("可"), 0);
    EXPECT_THAT(Messages().back(), HasSubstr("可 同步释放了 "));

    bool isDone = false;
    KTMemFreeUtils::SimpleGC_Forced("后", true, 2, [&](int) { isDone = true; });
    WaitFor([&] { return isDone; });
    EXPECT_THAT(Messages().back(), HasSubstr("后 后台释放了 "));
}

TEST_F(Memory, ABatchThatEndsInAnErrorKeepsNothingFromBeingFreed) {
    KTMemFreeUtilsConfig::EnabledNonForced = true;
    bool isDone = false;
    // The batch goes on after this call returns, and until it is done even a forced collection is
    // skipped as busy. The callback throws on purpose: the later one must find the way free again.
    KTMemFreeUtils::ClearMemGCBatched("批", 3, 0, false, 0, [&](int64_t) {
        isDone = true;
        throw Error("the callback's own");
    });
    KTMemFreeUtils::SimpleGCForground_Forced("忙", 2);
    EXPECT_THAT(Messages().back(), HasSubstr("GC忙 Skipped, Busy."));
    WaitFor([&] { return isDone; });
    EXPECT_THAT(Messages(), Contains(HasSubstr("批 批量释放了 ")));
    KTMemFreeUtils::SimpleGCForground_Forced("闲", 2);
    EXPECT_THAT(Messages().back(), HasSubstr("闲 同步释放了 "));
    // Right after a collection, the same call with 3600 instead of 0 as its last number is
    // skipped.
    KTMemFreeUtils::ClearMemGCBatched("又", 3, 0, false, 3600);
    EXPECT_THAT(Messages().back(), HasSubstr("又 GC Skipped "));
    // The callback's error was wanted, so it isn't left among the errors of the test.
    errors.clear();
}

}  // namespace
}  // namespace Vellmoor
