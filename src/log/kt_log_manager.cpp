#include "log/kt_log_manager.h"

#include "base/format.h"
#include "engine/platform/log.h"

namespace Vellmoor {

namespace {

class EngineLogger final : public IKTLogger {
  public:
    explicit EngineLogger(std::string name) : name_(std::move(name)) {}

    bool IsEnabled(KTLogLevel level) const override { return level >= KTLogLevel::Info; }

    void Write(KTLogLevel level, const std::string& text, std::exception_ptr error) override {
        if (!IsEnabled(level)) return;
        auto line = name_ + ": " + text + (error ? " " + MessageOf(error) : "");
        if (level >= KTLogLevel::Error)
            engine::LogError(line);
        else if (level == KTLogLevel::Warn)
            engine::LogWarning(line);
        else
            engine::Log(line);
    }

  private:
    static std::string MessageOf(std::exception_ptr error) {
        try {
            std::rethrow_exception(error);
        } catch (const std::exception& known) {
            return known.what();
        } catch (...) {
            return "unknown error";
        }
    }

    std::string name_;
};

}  // namespace

void IKTLogger::Log(KTLogLevel level, std::string_view message, std::initializer_list<Value> args,
                    std::exception_ptr error) {
    if (!IsEnabled(level)) return;
    try {
        Write(level, args.size() == 0 ? std::string(message) : Format(message, args), error);
    } catch (const std::exception& failure) {
        engine::LogError("a log line could not be written: " + std::string(failure.what()));
    }
}

std::shared_ptr<IKTLogger> KTLogManager::GetLogger(const std::string& name) {
    return std::make_shared<EngineLogger>(name);
}

IKTLogger& LazyLogger::Value() const {
    std::call_once(fetched_, [this] { logger_ = KTLogManager::GetLogger(name_); });
    return *logger_;
}

}  // namespace Vellmoor
