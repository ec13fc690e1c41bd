// How a relation is told: in a few words that fit both of them, and in numbers for whoever asks why.
#pragma once

#include <cstdint>
#include <string_view>

namespace Vellmoor {

class RoleSP;

// The row that describes what the role is to the other; -1 when none fits.
int32_t SelectRelationDescID(RoleSP& role, std::string_view targetKey);

}  // namespace Vellmoor
