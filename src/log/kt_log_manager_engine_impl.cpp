#include "log/kt_log_manager_engine_impl.h"

#include "engine/platform/log.h"
#include "log/describe_error.h"

namespace Vellmoor {

namespace {

class EngineLogger final : public IKTLogger {
  public:
    bool IsEnabled(KTLogLevel level) const override {
        if (level == KTLogLevel::Trace) return KTLogManagerEngineImpl::TraceEnabled;
        if (level == KTLogLevel::Debug) return KTLogManagerEngineImpl::DebugEnabled;
        return true;
    }
    void Write(KTLogLevel level, const std::string& text, std::exception_ptr error) override {
        WriteToEngineLog(level, WithError(text, error));
    }
};

}  // namespace

void WriteToEngineLog(KTLogLevel level, std::string_view line) {
    if (level >= KTLogLevel::Error)
        engine::LogError(line);
    else if (level == KTLogLevel::Warn)
        engine::LogWarning(line);
    else
        engine::Log(line);
}

std::shared_ptr<IKTLogger> KTLogManagerEngineImpl::GetLoggerInner(const std::string&) {
    static const auto logger = std::make_shared<EngineLogger>();
    return logger;
}

}  // namespace Vellmoor
