/*
 * Passes log calls to the outputs that SetLogImpls() installed, and writes nothing where an output
 * is empty. The outputs, the error count and the test switches are one process-wide Outputs.
 * LogError() does more than write: it raises the count that ExpectError() compares before and
 * after an action, and can turn an error into a failed assertion. An assertion stops its caller
 * only if the installed delegate throws.
 */
#include "util/container/kt_utils.h"

#include <atomic>
#include <set>

#include "base/fields.h"
#include "base/format.h"
#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct Outputs {
    KTUtils::LogImpls impls;
    std::atomic<bool> isInited = false;
    std::atomic<int> errorSeq = 0;
    std::atomic<bool> stopsOnUnexpectedError = false;
    std::atomic<bool> isErrorExpected = false;
};

Outputs& TheOutputs() {
    return ProcessWide<Outputs>();
}

// An exception_ptr shows its type only when thrown again; caught by reference, the error keeps its
// real class for typeid.
std::string ClassOf(std::exception_ptr error) {
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        return PlainClassName(typeid(known));
    } catch (...) {
        return "unknown error";
    }
}

}  // namespace

void KTUtils::SetLogImpls(LogImpls impls) {
    TheOutputs().impls = std::move(impls);
    TheOutputs().isInited = true;
}

bool KTUtils::Inited() {
    return TheOutputs().isInited;
}

void KTUtils::Log(std::string_view format, std::initializer_list<Value> args) {
    if (const auto& output = TheOutputs().impls.log) output(format, args);
}

void KTUtils::LogSuccess(std::string_view format, std::initializer_list<Value> args) {
    const auto& impls = TheOutputs().impls;
    if (const auto& output = impls.logSuccess ? impls.logSuccess : impls.log) output(format, args);
}

void KTUtils::LogWarning(std::string_view format, std::initializer_list<Value> args) {
    if (const auto& output = TheOutputs().impls.logWarning) output(format, args);
}

void KTUtils::LogError(std::string_view format, std::initializer_list<Value> args) {
    auto& outputs = TheOutputs();
    if (outputs.impls.logError) outputs.impls.logError(format, args);
    // Counted before the assertion below, which may throw and would otherwise skip this.
    ++outputs.errorSeq;
    if (!outputs.isErrorExpected && outputs.stopsOnUnexpectedError) Assert(false, "发生未期望的错误");
}

void KTUtils::LogException(std::exception_ptr error) {
    if (const auto& output = TheOutputs().impls.logException) output(error);
}

void KTUtils::Assert(bool condition, std::string_view format, std::initializer_list<Value> args) {
    if (const auto& output = TheOutputs().impls.assertion) output(condition, format, args);
}

bool KTUtils::FirstError(const std::string& message) {
    // Needs no lock, being the thread's own; it keeps each distinct text until the thread ends.
    thread_local std::set<std::string> seen;
    return seen.insert(message).second;
}

void KTUtils::LogFirstError(std::string_view format, std::initializer_list<Value> args) {
    // Without arguments the text is not parsed, so braces in it stay as they are.
    auto message = args.size() == 0 ? std::string(format) : Format(format, args);
    if (FirstError(message)) LogError(message);
}

ExeTimer KTUtils::ExeTimer(std::string desc) {
    // Before "::" only types and namespaces are looked up, so ExeTimer is the class here, not this
    // method.
    return ExeTimer::GetFullIndent(std::move(desc), [](const std::string& line) { Log(line); });
}

ExeTimer KTUtils::ExeTimerEnd(std::string desc) {
    return ExeTimer::GetEndIndent(std::move(desc), [](const std::string& line) { Log(line); });
}

ExeTimer KTUtils::ExeTimerSilent(std::string desc) {
    return ExeTimer::GetSilent(std::move(desc));
}

int KTUtils::ErrorSeq() {
    return TheOutputs().errorSeq;
}

void KTUtils::SetStopOnUnexpectedError(bool stop) {
    TheOutputs().stopsOnUnexpectedError = stop;
}

void KTUtils::ExpectError(const std::string& memo, const std::function<void()>& action) {
    // The destructor clears the flag, so it does not stay set when the action throws.
    struct Expectation {
        Expectation() { TheOutputs().isErrorExpected = true; }
        ~Expectation() { TheOutputs().isErrorExpected = false; }
    };

    Log("期望发生错误！！！");
    int before = ErrorSeq();
    {
        Expectation expectation;
        action();
    }
    // Only a change counts: 3 before and 3 after fails, 3 and 4 passes. An action that throws
    // never gets here.
    if (ErrorSeq() == before) Assert(false, "期望发生错误，然而没有发生：" + memo);
}

void KTUtils::ExceptException(const std::type_info& expected, const std::function<void()>& action,
                              bool (*isExpected)(std::exception_ptr)) {
    Log("期望发生异常");
    std::exception_ptr error;
    try {
        // The checks come after this try, so that a failed assertion's own error is not taken for
        // the action's.
        action();
    } catch (...) {
        error = std::current_exception();
    }

    if (!error) return Assert(false, "期望发生异常, 然而没有发生异常");
    // A class derived from the expected one passes too, as the check is a catch by reference.
    if (!isExpected(error)) {
        return Assert(false, "异常类型不对，期望：{0}，获得{1}。",
                      {PlainClassName(expected), ClassOf(error)});
    }
    LogException(error);
    LogSuccess("异常如期发生，OK；");
}

}  // namespace Vellmoor
