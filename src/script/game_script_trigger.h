// An effect that an article, a trait or a martial art has for as long as it is there, as a line of script:
//     TRGT1roleBaseAttrAdd:外功,5
// A condition may stand before it, parted by "*"; the effect then counts only while that holds.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class GameScriptTrigger {
  public:
    explicit GameScriptTrigger(std::string_view line);

    std::string ActiveConditionScript;
    std::string ScriptName;
    std::string TargetValueKey;

    const std::vector<std::string>& Argvs() const { return argvs_; }
    // An argument that isn't there, or is no number, raises an error.
    const std::string& GetParamString(size_t index) const;
    double GetParamDouble(size_t index) const;

    // As the player reads it. Empty for what is not told.
    std::string ToDescText() const;
    std::string ConditionDesc() const;

  private:
    std::vector<std::string> argvs_;
};

}  // namespace Vellmoor
