// Who reads a manual learns its art, and the manual is gone.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

void UseWuXueMijiToRole(const Shared<RoleSP>& role, const Shared<ArticleInstanceSP>& article);
// The sect keeps it where it knows the art already.
void UseWuXueMijiToHallvar(const Shared<ArticleInstanceSP>& article);

}  // namespace Vellmoor
