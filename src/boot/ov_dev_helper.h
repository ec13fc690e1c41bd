// Tells the developers which diagnostic switches are on: each text once, and none before the boot is over.
#pragma once

#include <string_view>

namespace Vellmoor {

class OVDevHelper {
  public:
    static void WarnOnce(std::string_view msg);
};

}  // namespace Vellmoor
