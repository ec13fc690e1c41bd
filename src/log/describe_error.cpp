/*
 * Puts an exception and its chain of causes into one line, such as "A: x <- B: y", by rethrowing
 * each one to learn its type.
 */
#include "log/describe_error.h"

#include "base/fields.h"

namespace Vellmoor {

std::string DescribeError(std::exception_ptr error) {
    try {
        // Needs a pointer that isn't null; WithError checks that first.
        std::rethrow_exception(error);
    } catch (const std::exception& known) {
        auto text = PlainClassName(typeid(known)) + ": " + known.what();
        // std::throw_with_nested throws a type that also derives from nested_exception, which this
        // cast finds.
        auto* nested = dynamic_cast<const std::nested_exception*>(&known);
        bool hasCause = nested != nullptr && nested->nested_ptr() != nullptr;
        return hasCause ? text + " <- " + DescribeError(nested->nested_ptr()) : text;
    } catch (...) {
        return "unknown error";
    }
}

std::string WithError(const std::string& text, std::exception_ptr error) {
    return error ? text + " " + DescribeError(error) : text;
}

}  // namespace Vellmoor
