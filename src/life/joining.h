// How somebody who was chosen joins the sect.
#pragma once

#include "app/core/requests/request.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// The player chooses what the new one has lived through. He joins when that is done.
struct SelectExperience {
    using Answer = bool;  // whether he stays with it
    Shared<RoleSP> role;
};

// With the first arts of the house, and with what he thinks of the others.
void TakeIntoSect(const Shared<RoleSP>& role);

}  // namespace Vellmoor
