#include "attic/state_machines/zr_fsm_manager.h"

namespace Vellmoor {

std::vector<ZRFsmBase*> ZRFsmManager::GetAllFsms() const {
    std::vector<ZRFsmBase*> all;
    for (const auto& [key, fsm] : fsms_) all.push_back(fsm.get());
    return all;
}

bool ZRFsmManager::DestroyFsm(const std::string& key) {
    auto found = fsms_.extract(key);
    if (found.empty()) return false;
    found.mapped()->Shutdown();
    ApplicationPart::End(std::move(found.mapped()));
    return true;
}

// A state may make and destroy machines: a new one is stepped from the next frame on.
void ZRFsmManager::Update(float elapseSeconds, float realElapseSeconds) {
    for (ZRFsmBase* fsm : GetAllFsms()) {
        if (!fsm->IsDestroyed()) fsm->Update(elapseSeconds, realElapseSeconds);
    }
}

void ZRFsmManager::Destroy() {
    while (!fsms_.empty()) DestroyFsm(fsms_.begin()->first);
}

}  // namespace Vellmoor
