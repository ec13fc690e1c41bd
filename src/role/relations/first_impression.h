// Nobody likes or dislikes another at first sight without a reason.
#pragma once

#include <cstdint>
#include <string>

namespace Vellmoor {

class RoleSP;

// It stays the same for the two as long as the feeling does.
std::string TellFirstImpression(RoleSP& role, RoleSP& other, int32_t liking);

}  // namespace Vellmoor
