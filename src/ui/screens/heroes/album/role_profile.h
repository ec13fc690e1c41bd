// Who somebody is, in the few lines beside his face.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

struct RoleProfile {
    std::string left, right;
};
RoleProfile ProfileOf(RoleSP& role);

// Why a member is unhappy, and whether he would go for it. Empty for whoever is content.
std::string WhatWeighsOn(RoleSP& role);

}  // namespace Vellmoor
