// What the framework tells before its own log is up.
#include <gtest/gtest.h>

#include <regex>

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/platform/device.h"
#include "engine/platform/log.h"
#include "util/container/kt_common.h"

namespace Vellmoor {
namespace {

// The pattern has to cover the whole text, so anything extra before or after it fails.
bool Matches(const std::string& text, const char* pattern) {
    return std::regex_match(text, std::regex(pattern));
}

TEST(KTCommon, LogsWithTimeAndThread) {
    ClearProcessWide();
    // With no listener set, the line goes to the engine's log and the answer is false. Once a
    // listener is set, the answer is true and the listener hears the text.
    EXPECT_FALSE(KTCommon::TryLogInMainThreadInEngine("第{0}回", {3}));
    auto line = engine::LastLogLines(1).at(0).message;
    EXPECT_TRUE(Matches(line, R"(\*\d\d:\d\d:\d\d\.\d\d\d 第3回 @\d+)")) << line;

    std::string heard;
    KTCommon::SetLogInMainThreadInEngine([&](std::string_view text, auto) { heard = text; });
    // Without arguments the text isn't formatted, so the braces stay as they are.
    EXPECT_TRUE(KTCommon::TryLogInMainThreadInEngine("{0}"));
    EXPECT_TRUE(Matches(heard, R"(\*[\d:.]+ \{0\} @\d+)")) << heard;

    // This makes two lines, first the formatted text and then the error, so the older of the last
    // two is "读档".
    KTCommon::BasicLogError(std::make_exception_ptr(Error("断了")), "读{0}", {"档"});
    EXPECT_EQ(engine::LastLogLines(2).at(0).message, "读档");
    EXPECT_EQ(engine::LastLogLines(1).at(0).message, "断了");
    ClearProcessWide();
}

TEST(KTCommon, KnowsItsDevice) {
    EXPECT_EQ(KTCommon::GetSysUser().find(' '), std::string::npos);
    EXPECT_EQ(KTCommon::GetDeviceId(), KTCommon::GetDeviceId());
    auto simple = KTCommon::DeviceInfoSimple();
    EXPECT_TRUE(Matches(simple, R"(\[.*\] \d+\.\dG/0\.0G \[.+\])")) << simple;
    auto full = KTCommon::GetDeviceInfo();
    EXPECT_TRUE(Matches(full, R"(.*, \d+核, \d+\.0G内存, .*, 设备信息)")) << full;
    ClearProcessWide();
}

}  // namespace
}  // namespace Vellmoor
