/*
 * Starts and ends the study of an art and sets up the arts in use, by calls to the functions for
 * martial arts.
 */
#include "role/wuxue/training.h"

#include "arts/records/wu_xue_sp.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "role/wuxue/martial_arts.h"

namespace Vellmoor {

void XiaKeExtension::TeachFirstArts(RoleSP& role) {
    constexpr int32_t notBegun = -1;
    for (const char* art : {"乾金剑法", "乾金心法", "乾金步"})
        GainWuXue(role, art, WuXueSPState::FirstPos, notBegun);
}

void XiaKeExtension::BeginWuXueTraining(RoleSP& role, std::string_view wuxueKey) {
    SetLearningWuXue(role, wuxueKey);
    SetXiaKeBehaviorState(role, XiaKeBehaviorState::WuXue);
    // No points, but it begins an art not yet held. It comes last, so that an art already
    // practised enough can end the study just set.
    LearnWuXue(role, wuxueKey, 0);
}

void XiaKeExtension::EndWuXueTraining(RoleSP& role) {
    SetLearningWuXue(role, "");
    SetXiaKeBehaviorState(role, XiaKeBehaviorState::None);
}

void XiaKeExtension::ChangeMainWuXue(RoleSP& role, std::string_view wuxueKey) {
    ResetWuXueIdle(role, WuXueSPState::SecondPos);
    ResetWuXueIdle(role, WuXueSPState::ThirdPos);
    // Last, because only this step recomputes techniques and effects; the role must have the art.
    SetEquipWuXueState(role, wuxueKey, WuXueSPState::FirstPos);
}

}  // namespace Vellmoor
