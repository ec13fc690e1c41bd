/*
 * Reads the log service's address and key pair from the environment, anew at each call, unless
 * other settings are registered in the container.
 */
#include "boot/cloud/cloud_log_settings.h"

#include <cstdlib>

#include "backend/request_signature.h"
#include "util/container/container.h"

namespace Vellmoor {

static std::string Variable(const char* name) {
    const char* value = std::getenv(name);
    // A std::string must not be made from a null pointer, which getenv returns for an unset
    // variable.
    return value == nullptr ? "" : value;
}

static Vellmoor::AccessKey KeyPair() {
    // What can't be read as a pair becomes a default one instead of an error; AreThere then judges
    // by its id.
    return AccessKey::From(Variable("VELLMOOR_LOG_KEY")).value_or(Vellmoor::AccessKey{});
}

Shared<IALiCloudBasicSettings> IALiCloudBasicSettings::Current() {
    auto registered = Container::TryResolve<IALiCloudBasicSettings>();
    return registered ? registered : MakeShared<DefaultALiCloudBasicSettings>();
}

bool DefaultALiCloudBasicSettings::AreThere() {
    return !Variable("VELLMOOR_LOG_SERVICE").empty() && !KeyPair().id.empty();
}

std::string DefaultALiCloudBasicSettings::EndPoint() const {
    return Variable("VELLMOOR_LOG_SERVICE");
}
std::string DefaultALiCloudBasicSettings::AccesskeyId() const {
    return KeyPair().id;
}
std::string DefaultALiCloudBasicSettings::AccessKey() const {
    return KeyPair().key;
}

}  // namespace Vellmoor
