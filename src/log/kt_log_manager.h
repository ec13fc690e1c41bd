// The framework's named loggers. KTLogManager::GetLogger always gives a logger that cannot fail into its
// caller; which implementation writes the lines is installed at boot. Until then lines go to the engine's
// log.
#pragma once

#include <exception>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

#include "base/enum_names.h"
#include "base/value.h"

namespace Vellmoor {

NAMED_ENUM(KTLogLevel, Trace, Debug, Info, Warn, Error, Fatal);

class IKTLogger {
  public:
    virtual ~IKTLogger() = default;

    virtual bool IsEnabled(KTLogLevel level) const = 0;
    // `error` is the exception that the line is about, or null.
    virtual void Write(KTLogLevel level, const std::string& text, std::exception_ptr error) = 0;

    bool IsTraceEnabled() const { return IsEnabled(KTLogLevel::Trace); }
    bool IsDebugEnabled() const { return IsEnabled(KTLogLevel::Debug); }

    // `message` is a composite format text; without arguments it is written as it stands.
    void Trace(std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Trace, message, args);
    }
    void Debug(std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Debug, message, args);
    }
    void Info(std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Info, message, args);
    }
    void Warn(std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Warn, message, args);
    }
    void Error(std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Error, message, args);
    }
    void Fatal(std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Fatal, message, args);
    }
    void Warn(std::exception_ptr error, std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Warn, message, args, error);
    }
    void Error(std::exception_ptr error, std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Error, message, args, error);
    }
    void Fatal(std::exception_ptr error, std::string_view message, std::initializer_list<Value> args = {}) {
        Log(KTLogLevel::Fatal, message, args, error);
    }

  private:
    void Log(KTLogLevel level, std::string_view message, std::initializer_list<Value> args,
             std::exception_ptr error = nullptr);
};

// Where the loggers come from. The boot installs the game's manager; before that, and in tools that never
// boot, the engine's log takes the lines.
class KTLogManager {
  public:
    virtual ~KTLogManager() = default;
    virtual std::shared_ptr<IKTLogger> GetLoggerInner(const std::string& name) = 0;

    static std::shared_ptr<IKTLogger> GetLogger(const std::string& name);
    // At boot, before there are other threads. Whoever has fetched a logger earlier keeps that one, which is
    // reported as a mistake.
    static void Install(std::shared_ptr<KTLogManager> manager);

    // How many errors of loggers were kept from their callers.
    static int ExceptionCount();
};

// A logger that is fetched when it first writes, so that it may be declared before the boot.
class LazyLogger {
  public:
    explicit LazyLogger(std::string name) : name_(std::move(name)) {}
    IKTLogger& Value() const;
    IKTLogger* operator->() const { return &Value(); }

  private:
    std::string name_;
    mutable std::once_flag fetched_;
    mutable std::shared_ptr<IKTLogger> logger_;
};

}  // namespace Vellmoor
