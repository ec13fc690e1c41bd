// An error in words, for the end of a log line: its class, its message, and what had caused it.
#pragma once

#include <exception>
#include <string>

namespace Vellmoor {

std::string DescribeError(std::exception_ptr error);
// The text with the error behind it, if there is one.
std::string WithError(const std::string& text, std::exception_ptr error);

}  // namespace Vellmoor
