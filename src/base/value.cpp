/*
 * Reads the one alternative that a Value holds. Each getter tries the types it accepts and
 * otherwise ends in Refuse, which throws; numbers convert between integer and real, but a truth
 * value and a number never stand in for each other.
 */
#include "base/value.h"

namespace Vellmoor {

bool Value::Bool() const {
    if (auto* truth = std::get_if<bool>(&content_)) return *truth;
    Refuse("truth value");
}

int64_t Value::Integer() const {
    if (auto* number = std::get_if<int64_t>(&content_)) return *number;
    if (auto* number = std::get_if<double>(&content_)) return TruncateToLong(*number);
    Refuse("integer");
}

double Value::Real() const {
    if (auto* number = std::get_if<double>(&content_)) return *number;
    if (auto* number = std::get_if<int64_t>(&content_)) return static_cast<double>(*number);
    Refuse("number");
}

void Value::Refuse(const char* wanted) const {
    // ToText gives "" for a missing value, so the message says "nothing" instead.
    throw CastError("wanted " + std::string(wanted) + ", got " + (IsMissing() ? "nothing" : ToText()));
}

std::string Value::ToText() const {
    if (auto* truth = std::get_if<bool>(&content_)) return *truth ? "True" : "False";
    if (auto* number = std::get_if<int64_t>(&content_)) return std::to_string(*number);
    if (auto* number = std::get_if<double>(&content_)) {
        // A float was widened when stored: 0.1f printed as a double would show the digits of
        // 0.100000001490116. Narrowing it again restores the float exactly.
        return isFloat_ ? Vellmoor::ToText(static_cast<float>(*number)) : Vellmoor::ToText(*number);
    }
    if (auto* text = std::get_if<std::string>(&content_)) return *text;
    if (auto* object = std::get_if<std::any>(&content_)) return object->type().name();
    return "";
}

}  // namespace Vellmoor
