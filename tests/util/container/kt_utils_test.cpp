// The framework's log goes where the boot sends it, and tests can tell expected errors from others.
#include <gtest/gtest.h>

#include <thread>

#include "base/format.h"
#include "base/process_wide.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {
namespace {

// Installs log functions that write into lines, one letter for the kind, then the text and a
// semicolon, so a test can compare the whole course of its logging at once.
class KTUtilsTest : public testing::Test {
  protected:
    void SetUp() override {
        ClearProcessWide();
        KTUtils::SetLogImpls(
            {.log = WriteAs('L'),
             .logWarning = WriteAs('W'),
             .logError = WriteAs('E'),
             .assertion =
                 [](bool condition, std::string_view format, std::initializer_list<Value> args) {
                     if (!condition) throw Error(Format(format, args));
                 },
             .logException = [this](std::exception_ptr) { lines += "X;"; }});
    }
    // The installed functions hold a pointer to this object and must be gone before it is.
    void TearDown() override { ClearProcessWide(); }

    LogDelegate WriteAs(char kind) {
        return [this, kind](std::string_view format, std::initializer_list<Value> args) {
            lines += kind + Format(format, args) + ";";
        };
    }

    std::string lines;
};

TEST_F(KTUtilsTest, WritesToWhatTheBootInstalled) {
    KTUtils::Log("第{0}回", {3});
    KTUtils::LogSuccess("成");
    KTUtils::LogWarning("慢");
    KTUtils::LogError("坏");
    EXPECT_EQ(lines, "L第3回;L成;W慢;E坏;");
    EXPECT_EQ(KTUtils::ErrorSeq(), 1);

    ClearProcessWide();
    KTUtils::LogError("没人听见");
    // With no implementation installed, even a failed assertion passes quietly.
    KTUtils::Assert(false);
    EXPECT_EQ(KTUtils::ErrorSeq(), 1);
    EXPECT_FALSE(KTUtils::Inited());
}

TEST_F(KTUtilsTest, LogsARepeatedErrorOnceForEachThread) {
    auto logTwice = [] {
        for (int i = 0; i < 2; ++i) KTUtils::LogFirstError("缺{0}", {"剑"});
    };
    // The threads run one after the other, so lines needs no lock. Each logs the error twice but
    // adds it once, which makes two entries in all.
    std::thread(logTwice).join();
    std::thread(logTwice).join();
    EXPECT_EQ(lines, "E缺剑;E缺剑;");
}

TEST_F(KTUtilsTest, StopsOnlyOnErrorsThatNobodyExpected) {
    KTUtils::SetStopOnUnexpectedError(true);
    EXPECT_THROW(KTUtils::LogError("坏"), Error);
    // Inside ExpectError a logged error doesn't throw, and an action that logs none is itself an
    // error. The last line checks that the strictness is back afterwards, even though the second
    // ExpectError ended by throwing.
    KTUtils::ExpectError("试", [] { KTUtils::LogError("坏"); });
    EXPECT_THROW(KTUtils::ExpectError("试", [] {}), Error);
    EXPECT_THROW(KTUtils::LogError("坏"), Error);
}

TEST_F(KTUtilsTest, ChecksThatAnActionFailsAsItShould) {
    KTUtils::ExceptException<IndexError>([] { throw IndexError("远"); });
    EXPECT_EQ(lines, "L期望发生异常;X;L异常如期发生，OK；;");
    EXPECT_THROW(KTUtils::ExceptException<IndexError>([] {}), Error);
    try {
        // An error of the wrong type isn't passed on as it is; the new one names both the expected
        // and the caught type.
        KTUtils::ExceptException<IndexError>([] { throw CastError("错"); });
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "异常类型不对，期望：IndexError，获得CastError。");
    }
}

TEST_F(KTUtilsTest, TimesWork) {
    {
        // The timer writes its line when it is destroyed, so the block has to end before lines is
        // checked.
        auto timer = KTUtils::ExeTimerEnd("读");
    }
    EXPECT_TRUE(lines.starts_with("L⏂⏂ [读] ，耗时 [")) << lines;
}

}  // namespace
}  // namespace Vellmoor
