/*
 * Compares tool classes that offer the same functions but differ in details. A text that is no
 * record yields nothing from each of them, but the failure is told in different places: the
 * engine's log, standard output, or the log functions handed to KTUtils. Vertical text differs in
 * its last break. The fixture gathers the engine's log lines so that tests can see what did and
 * did not arrive there.
 */
#include "util/common/tools.h"

#include <gtest/gtest.h>

#include "base/format.h"
#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {
namespace {

struct Fan {
    FIELD(Text, name);
};

class ToolsTest : public testing::Test {
  protected:
    std::vector<std::string> logged_;

  private:
    // Declared after `logged_`, so it is destroyed first and cannot write to a vector that is
    // already gone.
    engine::LogListener listener_{[this](const engine::LogLine& line) { logged_.push_back(line.message); }};
};

TEST_F(ToolsTest, EachTellsInItsOwnPlaceThatATextIsNoRecord) {
    EXPECT_EQ(DunFramework::Tools::LoadObjectFromXML<Fan>("<Fan><name>x</name></Fan>")->name, "x");
    EXPECT_TRUE(logged_.empty());
    EXPECT_FALSE(DunFramework::Tools::DeserializeXML<Fan>("<Fan"));
    ASSERT_EQ(logged_.size(), 2u);
    EXPECT_EQ(logged_[1], "xml 解析错误:<Fan");

    testing::internal::CaptureStdout();
    EXPECT_FALSE(Tallowmere::Tools::DeserializeXML<Fan>(""));
    EXPECT_NE(testing::internal::GetCapturedStdout(), "");
    // Still the two lines from before: this failure went to standard output only.
    EXPECT_EQ(logged_.size(), 2u);
}

TEST_F(ToolsTest, TheFrameworksTellsItThroughTheFrameworksLog) {
    std::vector<std::string> lines;
    // Refers to the local `lines`, so the log functions must not be used after this test; clearing
    // process-wide state at its end sees to that.
    auto hear = [&](std::string_view format, std::initializer_list<Value> args) {
        lines.push_back(Format(format, args));
    };
    KTUtils::SetLogImpls(
        {.logError = hear, .logException = [&](std::exception_ptr) { lines.push_back("exception"); }});
    EXPECT_FALSE(ToolsShared::DeserializeXML<Fan>("<Fan"));
    EXPECT_EQ(lines, (std::vector<std::string>{"exception", "xml 解析错误: <Fan"}));
    // A field left empty is not written.
    EXPECT_EQ(ToolsShared::SerializeXML(Fan()), "<Fan/>");
    ClearProcessWide();
}

TEST_F(ToolsTest, OnlyTheFrameworksEndsAVerticalTextWithoutABreak) {
    EXPECT_EQ(ToolsShared::ToVertical("江湖\n"), "江\n湖");
    EXPECT_EQ(DunFramework::Tools::ToVertical("江湖"), "江\n湖\n");
    EXPECT_EQ(Tallowmere::Tools::ToVertical("江湖"), "江\n湖\n");
}

TEST_F(ToolsTest, DigestAndOrder) {
    // The 16 bits are written as two decimal bytes side by side: 0x4B37 gives 75 and 55. Empty
    // input leaves the start value 0xFFFF, 255 twice.
    EXPECT_EQ(CRC16_C("123456789"), "7555");
    EXPECT_EQ(CRC16_C(""), "255255");
    EXPECT_EQ(Tallowmere::Tools::Md5Encrypt(""), "d41d8cd98f00b204e9800998ecf8427e");
    std::vector<std::pair<std::string, int>> scores{{"a", 2}, {"b", 3}, {"c", 1}};
    Tallowmere::Tools::DesOrderDictionByValue(scores);
    EXPECT_EQ(scores[0].first, "b");
    Tallowmere::Tools::OrderDictionByValue(scores);
    EXPECT_EQ(scores[0].first, "c");
}

}  // namespace
}  // namespace Vellmoor
