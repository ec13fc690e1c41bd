// After a journey the sect gets back what its members carry, but for what they wear or own.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

void CheackXiaKeGiveBackArticle();  // everybody's
void CheackXiaKeGiveBackArticle(const Shared<RoleSP>& role);

}  // namespace Vellmoor
