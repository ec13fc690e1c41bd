/*
 * Checks that a failing logger cannot throw into the code that logs, where lines go before a
 * manager is installed, and that a repeated warning is held back per thread. The tests swap the
 * process-wide manager through Install, and the fixture clears that shared state before and after
 * each test. What was written is then read back from the engine's own log.
 */
#include "log/kt_log_manager.h"

#include <gtest/gtest.h>

#include <thread>

#include "base/errors.h"
#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "log/kt_log_manager_engine_impl.h"
#include "log/kt_logger_helper.h"

namespace Vellmoor {
namespace {

struct BrokenLogger final : IKTLogger {
    bool IsEnabled(KTLogLevel) const override { return true; }
    void Write(KTLogLevel, const std::string&, std::exception_ptr) override {
        throw Vellmoor::Error("full disk");
    }
};
struct BrokenManager final : KTLogManager {
    std::shared_ptr<IKTLogger> GetLoggerInner(const std::string&) override {
        return std::make_shared<BrokenLogger>();
    }
};

class LogManager : public testing::Test {
  protected:
    void SetUp() override { ClearProcessWide(); }
    void TearDown() override { ClearProcessWide(); }
    static std::string LastMessage() { return engine::LastLogLines(1).at(0).message; }
};

TEST_F(LogManager, KeepsTheErrorsOfALoggerFromItsCallers) {
    KTLogManager::Install(std::make_shared<BrokenManager>());
    // The test compares differences, so it does not matter what the counter held before.
    int before = KTLogManager::ExceptionCount();
    KTLogManager::GetLogger("A")->Info("x");
    EXPECT_EQ(KTLogManager::ExceptionCount(), before + 1);
    // The template wants two arguments and gets one, yet the call adds one to the count, not two.
    KTLogManager::GetLogger("A")->Info("{0} {1}", {1});
    EXPECT_EQ(KTLogManager::ExceptionCount(), before + 2);
}

TEST_F(LogManager, LetsTheEnginesLogTakeTheLinesBeforeTheBoot) {
    auto early = KTLogManager::GetLogger("A");
    early->Trace("unheard");
    early->Info("{0}个", {2});
    EXPECT_EQ(LastMessage(), "2个");
    early->Error(std::make_exception_ptr(Error("why")), "what");
    EXPECT_EQ(LastMessage(), "what Error: why");

    // Installing a manager after a logger was already handed out writes a complaint of its own to
    // the engine's log.
    KTLogManager::Install(std::make_shared<KTLogManagerEngineImpl>());
    EXPECT_EQ(LastMessage(), "上层程序编写错误：过早调用了KTLogManager，其尚未在Container中注册。");
}

TEST_F(LogManager, CanWarnOncePerThread) {
    auto warn = [] { KTLoggerHelper::WarnOnce(*KTLogManager::GetLogger("A"), "x {0}", {1}); };
    warn();
    warn();
    // Asking for nine lines would reveal a surplus: two calls on this thread leave one line.
    EXPECT_EQ(engine::LastLogLines(9).size(), 1u);
    std::thread(warn).join();
    EXPECT_EQ(engine::LastLogLines(9).size(), 2u);
}

}  // namespace
}  // namespace Vellmoor
