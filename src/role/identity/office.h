// What somebody is called by his office in the sect.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

namespace XiaKeExtension {

// His post, or 管事 where he only looks after a place.
std::string OfficeOf(const RoleSP& role);

}  // namespace XiaKeExtension

}  // namespace Vellmoor
