/*
 * Reads incoming JSON messages into a queue and sets up the component that holds it; until Init()
 * has made that component, the manager's numeric questions give 0.
 */
#include "attic/platform/platform_msg_manager.h"

#include "engine/platform/log.h"
#include "util/json/kt_smart_json_extensions.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

void PlatformScript::OnMessage(std::string_view param) {
    msgQueue_.push_back(KTSmartJsonExtensions::KTSmartFromJson<PlatformMsg>(param));
}

void PlatformMsgManager::Init() {
    if (mPlatformScript_) return;
    mPlatformScript_ = &KTUtilsEx::CreateAlwayMB<PlatformScript>("PlatformObject");
    engine::Log("Platform Init");
}

std::string PlatformMsgManager::GetChannelId() const {
    // The fixed name stands in both before Init() and whenever the platform's text is empty.
    auto id = mPlatformScript_ ? GameHelper::GetStringFromPlatform(8) : "";
    return id.empty() ? "tallowmere" : id;
}

}  // namespace Vellmoor
