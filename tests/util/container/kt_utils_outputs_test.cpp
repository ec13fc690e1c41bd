/*
 * Each of the two log outputs is bound in turn, and the test looks at what reaches the engine's
 * log and, for the second one, the file. Both bindings are process-wide, hence the clearing at
 * either end.
 */
#include "util/container/kt_utils_outputs.h"

#include <gmock/gmock.h>

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "util/common/string_ext.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {
namespace {

TEST(KTUtilsOutputs, WriteToTheDefaultLoggerOrToTheEngineAndAFile) {
    ClearProcessWide();
    auto last = [] { return engine::LastLogLines(1).at(0); };

    KTUtilsKTLogImpl::ColdBind();
    KTUtils::LogWarning("{0}个", {2});
    EXPECT_EQ(last().message, "2个");
    EXPECT_EQ(last().level, engine::LogLevel::Warning);
    // The logged text names the type of the error before its message.
    KTUtils::LogException(std::make_exception_ptr(Error("why")));
    EXPECT_THAT(last().message, testing::EndsWith("Error: why"));
    KTUtils::Assert(true, "fine");
    EXPECT_THROW(KTUtils::Assert(false, "{0}", {1}), Error);

    // Time zone and clock are fixed, so that the logged time is exactly 12:00:00.000.
    setenv("TZ", "UTC", 1);
    engine::TheClock().TakeByHand(DateTime::Of(2024, 1, 1, 12));
    KTUtilsEngineImpl::LogFile = engine::DataFolder() + "/tool.log";
    KTUtilsEngineImpl::ColdBind();
    KTUtils::Log("a");
    EXPECT_EQ(last().message, StringExt::EatWithTID("12:00:00.000 : a"));
    // An empty text stays an empty line without time or thread, which explains the two line breaks
    // between "a" and "b" in the file.
    KTUtils::Log("");
    EXPECT_EQ(last().message, "");
    KTUtils::LogError("b");
    EXPECT_THAT(engine::ReadFile(KTUtilsEngineImpl::LogFile).value(),
                testing::ContainsRegex(" : a @.*\n\n.* : b"));
    KTUtilsEngineImpl::LogFile.clear();
    ClearProcessWide();
}

}  // namespace
}  // namespace Vellmoor
