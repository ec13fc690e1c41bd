// Roles, articles and other records are held by lists, battles and callbacks at once and outlive their
// removal from any of them. Shared counts its holders and raises an error when it is used empty; upward links
// are Weak.
#pragma once

#include <memory>
#include <typeinfo>

#include "base/errors.h"

namespace Vellmoor {

template <class T>
class Shared {
  public:
    Shared() = default;
    Shared(std::nullptr_t) {}
    Shared(std::shared_ptr<T> object) : object_(std::move(object)) {}
    template <class Derived>
        requires std::convertible_to<Derived*, T*>
    Shared(const Shared<Derived>& other) : object_(other.Pointer()) {}

    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!object_) throw EmptyReferenceError(typeid(T).name());
        return *object_;
    }
    explicit operator bool() const { return object_ != nullptr; }
    T* Get() const { return object_.get(); }
    const std::shared_ptr<T>& Pointer() const { return object_; }

    // The same object seen as a derived class, or empty when it is none.
    template <class Derived>
    Shared<Derived> As() const {
        return std::dynamic_pointer_cast<Derived>(object_);
    }

    template <class Other>
    bool operator==(const Shared<Other>& other) const {
        return Get() == other.Get();
    }
    bool operator==(std::nullptr_t) const { return object_ == nullptr; }

  private:
    std::shared_ptr<T> object_;
};

template <class T>
class Weak {
  public:
    Weak() = default;
    Weak(const Shared<T>& object) : object_(object.Pointer()) {}

    // Empty once the last holder has let go.
    Shared<T> Lock() const { return object_.lock(); }

  private:
    std::weak_ptr<T> object_;
};

template <class T, class... Arguments>
Shared<T> MakeShared(Arguments&&... arguments) {
    return std::make_shared<T>(std::forward<Arguments>(arguments)...);
}

}  // namespace Vellmoor

template <class T>
struct std::hash<Vellmoor::Shared<T>> {
    size_t operator()(const Vellmoor::Shared<T>& object) const { return std::hash<T*>()(object.Get()); }
};
