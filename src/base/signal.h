// A list of handlers that are called in the order in which they came. A handler ends with its owner, can be
// taken out by object and method, and may add, remove or destroy others while the signal is being sent.
#pragma once

#include <algorithm>
#include <array>
#include <cstring>
#include <functional>
#include <iterator>
#include <memory>
#include <utility>
#include <vector>

namespace Vellmoor {

// What a listener derives from, so that its handlers end with it.
class Listener {
  public:
    Listener() = default;
    Listener(const Listener&) {}  // a copy has subscribed to nothing yet
    Listener& operator=(const Listener&) { return *this; }

    // Ends all of its handlers now, in every signal.
    void StopListening() { life_.reset(); }
    std::weak_ptr<void> Life() {
        if (!life_) life_ = std::make_shared<char>();
        return life_;
    }

  protected:
    ~Listener() = default;

  private:
    std::shared_ptr<void> life_;
};

// Keeps a handler that has no owner object: the handler ends when this is destroyed.
class [[nodiscard]] Subscription {
  public:
    Subscription() = default;
    explicit Subscription(std::shared_ptr<void> life) : life_(std::move(life)) {}
    void End() { life_.reset(); }

  private:
    std::shared_ptr<void> life_;
};

template <class... Arguments>
class Signal {
  public:
    // A call that ends with its owner. Two of the same object and method are equal.
    class Handler {
      public:
        // The object has a Life() that ends with it, as every Listener and every engine object does.
        template <class Owner, class Class>
        Handler(Owner* owner, void (Class::*method)(Arguments...))
            : Handler(owner, method, [object = static_cast<Class*>(owner), method](Arguments... arguments) {
                  (object->*method)(arguments...);
              }) {}
        // Calls something else in place of the method by which it is known.
        template <class Owner, class Class, class... Parameters>
        Handler(Owner* owner, void (Class::*method)(Parameters...), std::function<void(Arguments...)> call)
            : life_(owner->Life()),
              object_(static_cast<Class*>(owner)),
              method_(BytesOf(method)),
              call_(std::move(call)) {}
        Handler(std::weak_ptr<void> life, std::function<void(Arguments...)> call)
            : life_(std::move(life)), call_(std::move(call)) {}

        bool HasEnded() const { return life_.expired(); }
        void End() { life_.reset(); }
        void operator()(Arguments... arguments) const { call_(arguments...); }
        bool operator==(const Handler& other) const {
            return object_ != nullptr && object_ == other.object_ && method_ == other.method_;
        }

      private:
        using MethodBytes = std::array<std::byte, 2 * sizeof(void*)>;

        template <class Method>
        static MethodBytes BytesOf(Method method) {
            static_assert(sizeof(method) <= sizeof(MethodBytes));
            MethodBytes bytes{};
            std::memcpy(bytes.data(), &method, sizeof(method));
            return bytes;
        }

        std::weak_ptr<void> life_;
        const void* object_ = nullptr;
        MethodBytes method_{};
        std::function<void(Arguments...)> call_;
    };

    void Add(Handler handler) { Append(std::move(handler)); }
    template <class Owner, class Class>
    void Add(Owner* owner, void (Class::*method)(Arguments...)) {
        Append(Handler(owner, method));
    }

    // Takes out the last one that is equal; without one nothing happens.
    void Remove(const Handler& handler) {
        if (!handlers_) return;
        auto found = std::find_if(handlers_->rbegin(), handlers_->rend(),
                                  [&](const auto& old) { return *old == handler && !old->HasEnded(); });
        if (found != handlers_->rend()) (*found)->End();
    }
    template <class Owner, class Class>
    void Remove(Owner* owner, void (Class::*method)(Arguments...)) {
        Remove(Handler(owner, method));
    }

    Subscription Add(std::function<void(Arguments...)> call) {
        auto life = std::make_shared<char>();
        Append(Handler(life, std::move(call)));
        return Subscription(life);
    }

    // Adds a handler that lasts as long as the owner.
    template <class Owner>
    void Add(Owner* owner, std::function<void(Arguments...)> call) {
        Append(Handler(owner->Life(), std::move(call)));
    }

    // Calls each handler that was there when the call began and still is. An error of a handler leaves here.
    void Send(Arguments... arguments) const {
        SendEach([](const auto& call) { call(); }, arguments...);
    }
    // The same, but each call goes through `edge`, which decides what becomes of an error.
    template <class Edge>
    void SendEach(Edge&& edge, Arguments... arguments) const {
        auto handlers = handlers_;  // a handler may destroy the signal itself
        if (!handlers) return;
        for (const auto& handler : *handlers) {
            if (!handler->HasEnded()) edge([&] { (*handler)(arguments...); });
        }
    }

    bool IsEmpty() const {
        return !handlers_ || std::all_of(handlers_->begin(), handlers_->end(),
                                         [](const auto& handler) { return handler->HasEnded(); });
    }
    // Also ends the handlers that a running Send() has not reached yet.
    void Clear() {
        if (!handlers_) return;
        for (const auto& handler : *handlers_) handler->End();
        handlers_.reset();
    }

  private:
    using Handlers = std::vector<std::shared_ptr<Handler>>;

    // Makes a new list: the old one may still be walked by a Send(), and what ends with it may come here
    // again.
    void Append(Handler handler) {
        auto old = std::exchange(handlers_, std::make_shared<Handlers>());
        if (old) {
            std::copy_if(old->begin(), old->end(), std::back_inserter(*handlers_),
                         [](const auto& each) { return !each->HasEnded(); });
        }
        handlers_->push_back(std::make_shared<Handler>(std::move(handler)));
    }

    std::shared_ptr<Handlers> handlers_;
};

}  // namespace Vellmoor
