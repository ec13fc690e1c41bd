// The sect takes what a member owns into its warehouse. Whoever liked the thing is the less loyal for it.
#pragma once

#include <cstdint>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

bool CanConfiscate(ArticleInstanceSP& article);  // some things stay with their owner whatever comes

// Of a material, one piece. Says by how much his loyalty changed.
int32_t Confiscate(RoleSP& role, const Shared<ArticleInstanceSP>& article);

}  // namespace Vellmoor
