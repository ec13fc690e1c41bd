#include "log/jotwell/kt_log_manager_a_log_impl.h"

#include <spdlog/sinks/sink.h>

#include "log/describe_error.h"
#include "log/jotwell/jotwell_config.h"
#include "log/jotwell/jotwell_config_file.h"
#include "log/kt_log_manager_engine_impl.h"

namespace Vellmoor {

namespace {

class KTLogger final : public IKTLogger {
  public:
    KTLogger(std::string name, std::vector<LogRoute> routes)
        : name_(std::move(name)), routes_(std::move(routes)) {
        for (const auto& route : routes_) levels_ |= route.levels;
    }

    bool IsEnabled(KTLogLevel level) const override { return levels_[static_cast<size_t>(level)]; }

    void Write(KTLogLevel level, const std::string& text, std::exception_ptr error) override {
        auto message = WithError(text, error);
        spdlog::details::log_msg line(name_, static_cast<spdlog::level::level_enum>(level), message);
        for (const auto& route : routes_) {
            if (!route.levels[static_cast<size_t>(level)]) continue;
            route.output->log(line);
            route.output->flush();  // the last line before a crash is the one that matters
        }
    }

  private:
    const std::string name_;
    const std::vector<LogRoute> routes_;
    LogLevels levels_;
};

}  // namespace

std::shared_ptr<IKTLogger> KTLogManagerALogImpl::GetLoggerInner(const std::string& name) {
    if (!exception_) {
        try {
            return std::make_shared<KTLogger>(name, JotwellConfigFile::CurrentConfig().RoutesOf(name));
        } catch (...) {
            exception_ = true;
            failBack_.GetLoggerInner(name)->Error(std::current_exception(),
                                                  "创建KTLogger异常，系统使用基本的日志。");
        }
    }
    return failBack_.GetLoggerInner(name);
}

}  // namespace Vellmoor
