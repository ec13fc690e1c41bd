/*
 * Each method passes its name, and its arguments if it has some, to NotBuilt; those with a result
 * then return an empty interaction or false. Nothing is stored between calls, so callers must be
 * ready for the empty result each time.
 */
#include "adventure/xingxia_go_system.h"

#include "adventure/records/xx_map_interaction_sp.h"
#include "base/not_built.h"

namespace Vellmoor {

XingXiaGoSystem::Interaction XingXiaGoSystem::CurrentInteraction() const {
    NotBuilt("XingXiaGoSystem.CurrentInteraction");
    return nullptr;
}

XingXiaGoSystem::Interaction XingXiaGoSystem::GetXXMapInteraction(std::string_view key) const {
    NotBuilt("XingXiaGoSystem.GetXXMapInteraction", {key});
    return nullptr;
}

// Both overloads report under the same name; the number of arguments tells them apart, three with
// a day alone and five with a full date.
XingXiaGoSystem::Interaction XingXiaGoSystem::CreateXXMapInteraction(std::string_view key, int32_t day,
                                                                     bool extraction) {
    NotBuilt("XingXiaGoSystem.CreateXXMapInteraction", {key, day, extraction});
    return nullptr;
}

XingXiaGoSystem::Interaction XingXiaGoSystem::CreateXXMapInteraction(std::string_view key, int32_t year,
                                                                     int32_t month, int32_t day,
                                                                     bool extraction) {
    NotBuilt("XingXiaGoSystem.CreateXXMapInteraction", {key, year, month, day, extraction});
    return nullptr;
}

// Needs an interaction that isn't empty, because its Key is read for the report.
bool XingXiaGoSystem::ConfigInteractionTarget(const Interaction& interaction) {
    NotBuilt("XingXiaGoSystem.ConfigInteractionTarget", {interaction->Key});
    return false;
}

// Here too the Key is read, so an empty interaction must not be passed.
void XingXiaGoSystem::AddXXMapInteraction(const Interaction& interaction) {
    NotBuilt("XingXiaGoSystem.AddXXMapInteraction", {interaction->Key});
}

void XingXiaGoSystem::RemoveXXMapInteraction(std::string_view key) {
    NotBuilt("XingXiaGoSystem.RemoveXXMapInteraction", {key});
}

void XingXiaGoSystem::SetXXMapInteractionLoseEfficacy(std::string_view key) {
    NotBuilt("XingXiaGoSystem.SetXXMapInteractionLoseEfficacy", {key});
}

}  // namespace Vellmoor
