/*
 * Puts together, once at construction, the text that names the system in each posted line; what is
 * registered later doesn't change it.
 */
#include "boot/cloud/cloud_log_source.h"

#include "env/kt_engine_env.h"
#include "util/common/string_ext.h"
#include "util/container/container.h"

namespace Vellmoor {

static std::string Registered(const char* name) {
    auto text = Container::TryResolveNamed<std::string>(name);
    return text && StringExt::Visible(*text) ? *text : "";
}

EngineALiCloudLogSourceAgent::EngineALiCloudLogSourceAgent() {
    auto extra = Registered(OSExtraKey), version = Registered(AppVersionKey);
    // Each optional part brings its own space: "beta" and "1.2" give "beta", platform, "1.2" and
    // build day, and without them no gap is left.
    os_ = (extra.empty() ? "" : extra + " ") + KTEngineEnv::PlatformShortName +
          (version.empty() ? "" : " " + version) + " " + KTEngineEnv::CurrentBuildMMDD();
}

std::string EngineALiCloudLogSourceAgent::ApplicationName() const {
    return KTEngineEnv::ProductName;
}

}  // namespace Vellmoor
