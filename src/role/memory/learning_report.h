// What somebody has practised until he could do it is told to whoever sent him to practise, and that he
// doesn't use it yet.
#pragma once

namespace Vellmoor {

class RoleSP;
class WuXueSP;

void RememberLearning(RoleSP& role, const WuXueSP& art);

}  // namespace Vellmoor
