#include "log/kt_log_manager.h"

#include "base/fields.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "log/describe_error.h"
#include "log/kt_log_manager_engine_impl.h"

namespace Vellmoor {

namespace {

struct InstalledManager {
    std::shared_ptr<KTLogManager> manager;
    KTLogManagerEngineImpl beforeTheBoot;
    std::atomic<bool> wasAskedTooEarly = false;
    std::atomic<int> exceptionCount = 0;
};

InstalledManager& Installed() {
    return ProcessWide<InstalledManager>();
}

}  // namespace

void IKTLogger::Log(KTLogLevel level, std::string_view message, std::initializer_list<Value> args,
                    std::exception_ptr error) {
    try {
        if (!IsEnabled(level)) return;
        Write(level, args.size() == 0 ? std::string(message) : Format(message, args), error);
    } catch (...) {
        ++Installed().exceptionCount;
        engine::LogError("a log line could not be written: " + DescribeError(std::current_exception()));
    }
}

std::shared_ptr<IKTLogger> KTLogManager::GetLogger(const std::string& name) {
    auto& installed = Installed();
    if (installed.manager) return installed.manager->GetLoggerInner(name);
    installed.wasAskedTooEarly = true;
    return installed.beforeTheBoot.GetLoggerInner(name);
}

void KTLogManager::Install(std::shared_ptr<KTLogManager> manager) {
    if (Installed().wasAskedTooEarly)
        engine::LogError("上层程序编写错误：过早调用了KTLogManager，其尚未在Container中注册。");
    const KTLogManager& installed = *manager;
    Installed().manager = std::move(manager);
    GetLogger("Booter")->Trace("KTLogManager使用了 [{0}].", {FullClassName(typeid(installed))});
}

int KTLogManager::ExceptionCount() {
    return Installed().exceptionCount;
}

IKTLogger& LazyLogger::Value() const {
    std::call_once(fetched_, [this] { logger_ = KTLogManager::GetLogger(name_); });
    return *logger_;
}

}  // namespace Vellmoor
