// A command to the driver that may well fail: the control isn't there, or something lies before it.
#pragma once

#include <optional>
#include <string>

#include "base/errors.h"
#include "driver/driver.h"

namespace Vellmoor {

// What it answers.
inline std::optional<std::string> Attempt(Driver& driver, const std::string& command) {
    try {
        return driver.Do(command);
    } catch (const Error&) {
        return {};
    }
}

}  // namespace Vellmoor
