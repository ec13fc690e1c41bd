// Reads lines of script as far as the checker needs it: which command they call, and whether what they give
// it fits one of the forms that the command's row in the table of script formats names.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/bean_dict.h"
#include "script/game_script.h"

namespace Vellmoor {

class ScriptLines {
  public:
    // Says what is wrong with a text that should have a form.
    using Judge = std::function<std::vector<std::string>(const std::string& form, std::string_view text)>;

    // The formats must outlive it.
    ScriptLines(const BeanTable& formats, Judge judge) : formats_(formats), judge_(std::move(judge)) {}

    // Each says what is wrong with the line, or nothing.
    std::string FaultOfScript(std::string_view line) const;
    // Alternatives, parted by |
    std::string FaultOfCondition(std::string_view row) const;
    // It may have a condition of its own before it.
    std::string FaultOfEffect(std::string_view line) const;
    static bool IsEffect(std::string_view line);

  private:
    std::string FaultOfLine(std::string_view line, GameScriptType type) const;
    std::string FaultOfCall(const GameScript& script) const;
    std::string Meant(std::string_view command) const;
    static std::string Tell(const std::vector<std::string>& faults, const std::vector<std::string>& forms);

    const BeanTable& formats_;
    const Judge judge_;
};

}  // namespace Vellmoor
