// A value of one type for good, which can be read and written without knowing that type.
#pragma once

#include "base/value.h"

namespace Vellmoor {

class Variable {
  public:
    virtual ~Variable() = default;

    virtual const std::type_info& Type() const = 0;
    virtual Vellmoor::Value GetValue() const = 0;
    // A value of another type raises a CastError, and the old one stays.
    virtual void SetValue(const Vellmoor::Value& value) = 0;
    virtual void Reset() = 0;

    std::string ToText() const { return GetValue().IsMissing() ? "<Null>" : GetValue().ToText(); }
};

// Texts are held as Text, which can be missing.
template <class T>
class VariableOf : public Variable {
  public:
    VariableOf() = default;
    explicit VariableOf(T value) : Value(std::move(value)) {}

    const std::type_info& Type() const override { return typeid(T); }
    Vellmoor::Value GetValue() const override { return Value; }
    void SetValue(const Vellmoor::Value& value) override { Value = value.IsMissing() ? T() : value.As<T>(); }
    void Reset() override { Value = T(); }

    T Value{};
};

}  // namespace Vellmoor
