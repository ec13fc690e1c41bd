// The framework's short way to its log. The boot installs where the lines go; until then they go nowhere, and
// only the errors are counted. Tests can announce an error that has to come.
#pragma once

#include <exception>
#include <functional>
#include <string>
#include <string_view>

#include "util/common/exe_timer.h"
#include "util/container/log_delegate.h"

namespace Vellmoor {

// Has to raise an error when the condition is false.
using AssertDelegate =
    std::function<void(bool condition, std::string_view format, std::initializer_list<Value> args)>;

class KTUtils {
  public:
    struct LogImpls {
        LogDelegate log, logWarning, logError;
        AssertDelegate assertion;
        std::function<void(std::exception_ptr)> logException;
        LogDelegate logSuccess;  // without one, successes go to `log`
    };
    // At boot, before there are other threads.
    static void SetLogImpls(LogImpls impls);
    static bool Inited();

    static void Log(std::string_view format, std::initializer_list<Value> args = {});
    static void LogSuccess(std::string_view format, std::initializer_list<Value> args = {});
    static void LogWarning(std::string_view format, std::initializer_list<Value> args = {});
    static void LogError(std::string_view format, std::initializer_list<Value> args = {});
    static void LogException(std::exception_ptr error);
    static void Assert(bool condition, std::string_view format = "", std::initializer_list<Value> args = {});

    // Logs a text only the first time that this thread comes with it.
    static void LogFirstError(std::string_view format, std::initializer_list<Value> args = {});
    static bool FirstError(const std::string& message);

    // Timers that report to the log: begin and end, the end alone, or nothing.
    static Vellmoor::ExeTimer ExeTimer(std::string desc);
    static Vellmoor::ExeTimer ExeTimerEnd(std::string desc);
    static Vellmoor::ExeTimer ExeTimerSilent(std::string desc);

    static int ErrorSeq();  // how many errors there were so far
    // Lets an error that nobody expected fail the assertion "发生未期望的错误".
    static void SetStopOnUnexpectedError(bool stop);

    // For actions that have to log an error, or to throw one of that class; otherwise an assertion fails.
    static void ExpectError(const std::string& memo, const std::function<void()>& action);
    template <class Exception>
    static void ExceptException(const std::function<void()>& action) {
        ExceptException(typeid(Exception), action, [](std::exception_ptr error) {
            try {
                std::rethrow_exception(error);
            } catch (const Exception&) {
                return true;
            } catch (...) {
                return false;
            }
        });
    }

  private:
    static void ExceptException(const std::type_info& expected, const std::function<void()>& action,
                                bool (*isExpected)(std::exception_ptr));
};

}  // namespace Vellmoor
