// One line of the script language, taken apart:
//     [$Ret]=!Command:argument,argument@[$Whom]
// An action holds whole lines as its arguments and parts them by other signs: Command*argument#argument
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/enum_names.h"
#include "base/errors.h"
#include "base/value.h"

namespace Vellmoor {

// A line that can't be read or done, in the words of the log.
class ScriptError : public Error {
  public:
    using Error::Error;
};
[[noreturn]] void RaiseScriptError(const std::string& text);  // and logs it

NAMED_ENUM(GameScriptType, None, NormalCommand, TriggerCommand, ActionCommand);

class GameScript {
  public:
    // A line whose head can't be read raises a ScriptError. A trigger is read by its own class.
    GameScript(std::string_view text, GameScriptType type);

    std::string InitString;      // as it was written
    std::string ScriptName;      // of the command
    std::string ReturnValueKey;  // where the command may leave a value; often empty
    std::string TargetValueKey;  // names the role that it is about; often empty
    bool HasReverseTag = false;  // a condition that must not hold

    GameScriptType ScriptType() const { return type_; }
    std::string ArgvsString() const;
    const std::vector<std::string>& Argvs() const { return argvs_; }
    // "Name:" has none, although it can be read as one empty text.
    size_t ArgumentCount() const { return argvs_.size() == 1 && argvs_[0].empty() ? 0 : argvs_.size(); }
    // These raise a ScriptError for what isn't there or can't be read.
    const std::string& GetParamString(size_t index) const;
    int32_t GetParamInt(size_t index) const;
    float GetParamFloat(size_t index) const;
    double GetParamDouble(size_t index) const;
    void ChangeArgvAt(std::string_view value, size_t index);

    // The line again.
    std::string GameScriptToString() const;
    // What the player reads about it.
    std::string ToDescText() const;
    std::string ToDescText(const Values& values) const;

  protected:
    std::string FillWithArguments(std::string text) const;

  private:
    void TakeName(const std::string& head);
    void TakeArguments(const std::vector<std::string>& pieces);
    [[noreturn]] void RefuseArgument() const;

    GameScriptType type_;
    std::vector<std::string> argvs_;
};

}  // namespace Vellmoor
