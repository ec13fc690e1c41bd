// Who somebody is, in the few lines beside his face.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

struct RoleProfile {
    std::string left, right;
};
RoleProfile ProfileOf(RoleSP& role);

}  // namespace Vellmoor
