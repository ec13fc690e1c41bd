/*
 * Keeps mood and XiaYi between two ends that lie 100 below and above the role's attribute. The Fit
 * methods write the clamped value back into the role, and the Final getters go through them, so
 * even a read can change what is stored. The Change methods send their message after storing.
 */
#include "role/condition/mood.h"

#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/role_messages.h"

namespace Vellmoor {

namespace {
constexpr int32_t most = 100;
}

int32_t XiaKeExtension::GetMoodiMax(RoleSP& role) {
    return XiaKeAttr(role).GetMood() + most;
}
int32_t XiaKeExtension::GetMoodMin(RoleSP& role) {
    return XiaKeAttr(role).GetMood() - most;
}
int32_t XiaKeExtension::GetMoodFinal(RoleSP& role) {
    return FitMoodRange(role);
}
// With an attribute of 20 the ends are -80 and 120: a stored -90 becomes -80, and stays so if the
// attribute drops later. No message is sent.
int32_t XiaKeExtension::FitMoodRange(RoleSP& role) {
    role.MoodValue = std::clamp(role.MoodValue.Get(), GetMoodMin(role), GetMoodiMax(role));
    return role.MoodValue;
}
// Clamped to the plain -100 to 100; the attribute comes in with the next FitMoodRange.
int32_t XiaKeExtension::ChangeMood(RoleSP& role, int32_t number, bool isSet) {
    role.MoodValue = std::clamp(isSet ? number : role.MoodValue + number, -most, most);
    Tell(RoleMoodChange{role});
    return role.MoodValue;
}

int32_t XiaKeExtension::GetXiaYiMax(RoleSP& role) {
    return XiaKeAttr(role).GetXiaYi() + most;
}
int32_t XiaKeExtension::GetXiaYiMin(RoleSP& role) {
    return XiaKeAttr(role).GetXiaYi() - most;
}
int32_t XiaKeExtension::GetXiaYiFinal(RoleSP& role) {
    return FitXiaYiRange(role);
}
int32_t XiaKeExtension::FitXiaYiRange(RoleSP& role) {
    role.XiaYiValue = std::clamp(role.XiaYiValue.Get(), GetXiaYiMin(role), GetXiaYiMax(role));
    return role.XiaYiValue;
}
// At 100 with an attribute of 10, adding 30 stores 110 but returns 130.
int32_t XiaKeExtension::ChangeXiaYi(RoleSP& role, int32_t xiayi, bool isSet) {
    int32_t wanted = isSet ? xiayi : role.XiaYiValue + xiayi;
    role.XiaYiValue = wanted;
    FitXiaYiRange(role);
    Tell(RoleXiaYiChange{role});
    return wanted;
}

}  // namespace Vellmoor
