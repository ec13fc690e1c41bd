// Everything that is special about the version that runs, in one text for the screen. Whoever switches
// something unusual on adds a word. Each call gives the whole text.
#pragma once

#include <string>

namespace Vellmoor {

class KTSpecialVersionInfo {
  public:
    static std::string Info();
    static std::string Add(const std::string& newDesc);
    static std::string Replace(const std::string& oldDesc, const std::string& newDesc);
};

}  // namespace Vellmoor
