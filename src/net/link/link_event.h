// Handlers that any thread may add while the link calls them on its own.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <mutex>

namespace Vellmoor {

template <class... Arguments>
class LinkEvent {
  public:
    using Handler = std::function<void(Arguments...)>;

    // Gives the number by which it can be taken out again.
    int Add(Handler handler) {
        std::lock_guard guard(lock_);
        auto longer = std::make_shared<Handlers>(*handlers_);
        longer->emplace(++last_, std::move(handler));
        handlers_ = std::move(longer);
        return last_;
    }
    void Remove(int number) {
        std::lock_guard guard(lock_);
        auto shorter = std::make_shared<Handlers>(*handlers_);
        shorter->erase(number);
        handlers_ = std::move(shorter);
    }
    void Clear() {
        std::lock_guard guard(lock_);
        handlers_ = std::make_shared<Handlers>();
    }
    bool IsEmpty() const { return Now()->empty(); }
    void Call(Arguments... arguments) const {
        auto handlers = Now();
        for (const auto& [number, handler] : *handlers) handler(arguments...);
    }

  private:
    using Handlers = std::map<int, Handler>;

    std::shared_ptr<const Handlers> Now() const {
        std::lock_guard guard(lock_);
        return handlers_;
    }

    mutable std::mutex lock_;
    std::shared_ptr<const Handlers> handlers_ = std::make_shared<Handlers>();
    int last_ = 0;
};

}  // namespace Vellmoor
