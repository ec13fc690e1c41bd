// Base of everything that lives in a scene. Others hold it by Handle, which turns empty when the object is
// destroyed; using an empty handle raises an error instead of touching memory that is gone.
#pragma once

#include <memory>
#include <string>
#include <typeinfo>

#include "base/errors.h"

namespace Vellmoor::engine {

class Object {
  public:
    Object() = default;
    Object(const Object&) = delete;
    virtual ~Object() = default;

    // Ends when the object is destroyed, which may be earlier than its memory is given back.
    std::weak_ptr<void> Life() const { return life_; }
    bool IsDestroyed() const { return life_ == nullptr; }

  protected:
    void EndLife() { life_.reset(); }

  private:
    std::shared_ptr<char> life_ = std::make_shared<char>();
};

// For one that may be ending inside a call of its own: its memory is given back when no call can be in it.
void FreeAtFrameEnd(std::unique_ptr<Object> object);

[[noreturn]] void ThrowEmptyReference(const std::type_info& target);

// Main thread only.
template <class T>
class Handle {
  public:
    Handle() = default;
    Handle(std::nullptr_t) {}
    Handle(T* object) : object_(object) {
        if (object != nullptr) life_ = object->Life();
    }
    template <class Derived>
        requires std::convertible_to<Derived*, T*>
    Handle(const Handle<Derived>& other) : Handle(other.Get()) {}

    // Null when there is no object or it was destroyed.
    T* Get() const { return life_.expired() ? nullptr : object_; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* object = Get()) return *object;
        ThrowEmptyReference(typeid(T));
    }
    explicit operator bool() const { return Get() != nullptr; }
    bool IsLost() const {
        return object_ != nullptr && life_.expired();
    }  // it had an object that was destroyed
    template <class Other>
    bool operator==(const Handle<Other>& other) const {
        return Get() == other.Get();
    }
    bool operator==(std::nullptr_t) const { return Get() == nullptr; }

  private:
    T* object_ = nullptr;
    std::weak_ptr<void> life_;
};

}  // namespace Vellmoor::engine
