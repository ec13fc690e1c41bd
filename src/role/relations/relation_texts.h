// How a relation is told: in a few words that fit both of them, and in numbers for whoever asks why.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

class RoleSP;

// The row that describes what the role is to the other; -1 when none fits.
int32_t SelectRelationDescID(RoleSP& role, std::string_view targetKey);
// What the one remembers of the other, the latest first. Who hasn't met him has nothing to tell.
std::string TellWhatLiesBetween(RoleSP& role, const RoleSP& other);
// The last of it alone, without its day; empty where there is none.
std::string TellLatestBetween(const RoleSP& role, const RoleSP& other);

// They can't stand each other, or what was last between them was a quarrel.
bool IsAtOdds(RoleSP& role, const RoleSP& other);

}  // namespace Vellmoor
