/*
 * Installs one of two sets of delegates in KTUtils; the ColdBind() that runs last wins. One hands
 * format and arguments to the logger "Default", the other builds the line itself and writes it to
 * LogFile and then to the engine's log. Both use the same Assert, which throws, and neither sets
 * logSuccess, so successes take the way of log.
 */
#include "util/container/kt_utils_outputs.h"

#include <fstream>
#include <mutex>

#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "log/kt_log_manager_engine_impl.h"
#include "util/common/string_ext.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

using Arguments = std::initializer_list<Value>;

void Assert(bool condition, std::string_view format, Arguments args) {
    // The message is put together only on failure, so a passing check costs no formatting.
    if (!condition) throw Error(StringExt::f(format, Values(args)));
}

void AppendToFile(const std::string& line) {
    static std::mutex lock;
    if (KTUtilsEngineImpl::LogFile.empty()) return;
    std::lock_guard guard(lock);
    // The file is opened for each line and closed at the end of the statement, which flushes it;
    // the lock keeps the lines of two threads apart.
    std::ofstream(KTUtilsEngineImpl::LogFile, std::ios::app) << line << "\n";
}

std::string LineOf(std::string_view format, Arguments args) {
    return Format("{0} : {1} @{2}", {engine::TheClock().Now().ToText("HH:mm:ss.fff"),
                                     StringExt::f(format, Values(args)), StringExt::ThreadNumber()});
}

LogDelegate OutputOf(KTLogLevel level) {
    return [level](std::string_view format, Arguments args) {
        // Such an Info text goes out as it stands, without time and thread; a warning or an error
        // always gets them.
        bool separates = level == KTLogLevel::Info && StringExt::InVisible(format);
        auto line = separates ? std::string(format) : LineOf(format, args);
        AppendToFile(line);
        WriteToEngineLog(level, line);
    };
}

}  // namespace

void KTUtilsKTLogImpl::ColdBind() {
    auto logger = KTLogManager::GetLogger("Default");
    KTUtils::SetLogImpls({
        .log = [logger](auto format, Arguments args) { logger->Info(format, args); },
        .logWarning = [logger](auto format, Arguments args) { logger->Warn(format, args); },
        .logError = [logger](auto format, Arguments args) { logger->Error(format, args); },
        .assertion = Assert,
        .logException = [logger](std::exception_ptr error) { logger->Error(error, ""); },
    });
    KTLogManager::GetLogger("Booter")->Trace("KTUtils使用了 [KTLogImpl]");
}

void KTUtilsEngineImpl::ColdBind() {
    KTUtils::SetLogImpls({
        .log = OutputOf(KTLogLevel::Info),
        .logWarning = OutputOf(KTLogLevel::Warn),
        .logError = OutputOf(KTLogLevel::Error),
        .assertion = Assert,
        .logException =
            [](std::exception_ptr error) {
                // Guarded logs what its action throws, so the error is thrown again inside it.
                engine::Guarded("KTUtils", [&] { std::rethrow_exception(error); });
            },
    });
    KTLogManager::GetLogger("Booter")->Debug("KTUtils使用了 [EngineImpl]");
}

}  // namespace Vellmoor
