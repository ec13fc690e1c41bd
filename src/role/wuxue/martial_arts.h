// The martial arts that a role practises, knows and uses. Of each type it can use three, one in each slot.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
class WuXueSP;
enum class WuXueSPState : int32_t;
enum class WuXueType : int32_t;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

// Empty when there is none.
Shared<WuXueSP> GetWuXue(const RoleSP& role, std::string_view key);
Shared<WuXueSP> GetWuXue(const RoleSP& role, WuXueType type, WuXueSPState state);
bool HasWuXue(const RoleSP& role, std::string_view key);
bool CanLearnWuXue(const Shared<RoleSP>& role, std::string_view key);

// False when the role has it already.
bool GainWuXue(RoleSP& role, std::string_view key, WuXueSPState state, int32_t exp);
// Learnt, whatever it was before.
Shared<WuXueSP> AddWuXue(RoleSP& role, std::string_view key);

struct Practice {
    int32_t exp;     // of the art by now
    int32_t gained;  // more or less than was given, by the role's traits
};
// An art that the role doesn't know yet is begun.
Practice LearnWuXue(RoleSP& role, std::string_view key, int32_t exp);
void RefreshWuXuePractice(RoleSP& role);  // whatever was practised enough is learnt

// The one that it studies; empty when there is none.
std::string GetLearningWuXue(RoleSP& role);
void SetLearningWuXue(RoleSP& role, std::string_view key);
int32_t ChangeLearningWuXueExp(RoleSP& role, int32_t exp);
void RefreshLearningWuXue(RoleSP& role);  // ends when the art is learnt

// In place of the art that is there. Idle takes it out of its slot. The second one of a type strengthens the
// features that it shares with the first.
void SetEquipWuXueState(RoleSP& role, std::string_view key, WuXueSPState state);
void SetEquipWuXueState(RoleSP& role, const Shared<WuXueSP>& art, WuXueSPState state);
void ResetWuXueIdle(RoleSP& role, WuXueSPState state);

}  // namespace Vellmoor::XiaKeExtension
