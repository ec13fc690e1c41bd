// Handlers that any thread may add while the link calls them on its own.
#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <vector>

namespace Vellmoor {

template <class... Arguments>
class LinkEvent {
  public:
    using Handler = std::function<void(Arguments...)>;

    void Add(Handler handler) {
        std::lock_guard guard(lock_);
        auto longer = std::make_shared<Handlers>(*handlers_);
        longer->push_back(std::move(handler));
        handlers_ = std::move(longer);
    }
    void Clear() {
        std::lock_guard guard(lock_);
        handlers_ = std::make_shared<Handlers>();
    }
    bool IsEmpty() const { return Now()->empty(); }
    void Call(Arguments... arguments) const {
        auto handlers = Now();
        for (const auto& handler : *handlers) handler(arguments...);
    }

  private:
    using Handlers = std::vector<Handler>;

    std::shared_ptr<const Handlers> Now() const {
        std::lock_guard guard(lock_);
        return handlers_;
    }

    mutable std::mutex lock_;
    std::shared_ptr<const Handlers> handlers_ = std::make_shared<Handlers>();
};

}  // namespace Vellmoor
