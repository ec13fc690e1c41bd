#include "role/wuxue/training.h"

#include "arts/records/wu_xue_sp.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"

namespace Vellmoor {

void XiaKeExtension::BeginWuXueTraining(RoleSP& role, std::string_view wuxueKey) {
    SetLearningWuXue(role, wuxueKey);
    SetXiaKeBehaviorState(role, XiaKeBehaviorState::WuXue);
    LearnWuXue(role, wuxueKey, 0);
}

void XiaKeExtension::EndWuXueTraining(RoleSP& role) {
    SetLearningWuXue(role, "");
    SetXiaKeBehaviorState(role, XiaKeBehaviorState::None);
}

void XiaKeExtension::ChangeMainWuXue(RoleSP& role, std::string_view wuxueKey) {
    ResetWuXueIdle(role, WuXueSPState::SecondPos);
    ResetWuXueIdle(role, WuXueSPState::ThirdPos);
    SetEquipWuXueState(role, wuxueKey, WuXueSPState::FirstPos);
}

}  // namespace Vellmoor
