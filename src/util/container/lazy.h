// A value that is worked out when somebody first reads it, and only once however many threads read it. A
// factory that fails fails for good: every later read gets the same error.
#pragma once

#include <atomic>
#include <exception>
#include <functional>
#include <mutex>
#include <optional>
#include <string>

#include "base/errors.h"
#include "base/value.h"

namespace Vellmoor {

enum class LazyThreadSafetyMode {
    None,                     // for one thread
    PublicationOnly,          // threads may race; the first result counts, and a failure is tried again
    ExecutionAndPublication,  // the factory runs once
};

template <class T>
class Lazy {
  public:
    Lazy() : Lazy([] { return T(); }) {}
    explicit Lazy(std::function<T()> factory,
                  LazyThreadSafetyMode mode = LazyThreadSafetyMode::ExecutionAndPublication)
        : factory_(std::move(factory)), mode_(mode) {
        if (!factory_) throw Error("valueFactory");
    }

    T& Value() {
        if (isCreated_.load(std::memory_order_acquire)) return *value_;
        return mode_ == LazyThreadSafetyMode::PublicationOnly ? Publish(factory_()) : CreateOnce();
    }
    bool IsValueCreated() const { return isCreated_; }
    std::string ToText() const {
        return isCreated_ ? Vellmoor::Value(*value_).ToText() : "Value is not created";
    }

  private:
    T& CreateOnce() {
        std::lock_guard guard(lock_);
        if (isCreated_) return *value_;
        if (error_) std::rethrow_exception(error_);
        if (!factory_) throw Error("The initialization function tries to access Value on this instance");
        try {
            return Publish(std::exchange(factory_, nullptr)());
        } catch (...) {
            error_ = std::current_exception();
            throw;
        }
    }

    T& Publish(T value) {
        std::lock_guard guard(lock_);
        if (!isCreated_) {
            value_ = std::move(value);
            isCreated_.store(true, std::memory_order_release);
        }
        return *value_;
    }

    std::function<T()> factory_;
    LazyThreadSafetyMode mode_;
    std::recursive_mutex lock_;  // a factory that reads this value gets an error, not a deadlock
    std::optional<T> value_;
    std::exception_ptr error_;
    std::atomic<bool> isCreated_ = false;
};

}  // namespace Vellmoor
