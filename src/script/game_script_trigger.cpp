/*
 * Takes a trigger line apart once, in the constructor, and answers from the parts afterwards.
 * ReadCall separates name, arguments and target, while the condition stays a text that is read
 * only when ConditionDesc describes it. What the player reads comes from the effectText of the
 * command's format, in which Fill puts the arguments.
 */
#include "script/game_script_trigger.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor {

namespace {

struct Call {
    std::string name, target;
    std::vector<std::string> arguments;
};

Call ReadCall(std::string_view text) {
    auto pieces = Split(text, ":");
    Call call{.name = pieces[0]};
    std::string arguments = pieces.size() > 1 ? pieces[1] : "";
    auto aimed = Split(arguments, "@");
    // A target is taken only with exactly one colon and one @: "X:a,b@c" gives the arguments a and
    // b and the target c. With two @ they stay in the arguments.
    if (pieces.size() == 2 && aimed.size() == 2) {
        arguments = aimed[0];
        call.target = aimed[1];
    }
    call.arguments = Split(arguments, ",");
    return call;
}

std::string Fill(std::string text, const std::vector<std::string>& arguments) {
    for (size_t i = 0; i < arguments.size(); ++i)
        text = Join(Split(text, "{" + std::to_string(i) + "}"), arguments[i]);
    return text;
}

}  // namespace

GameScriptTrigger::GameScriptTrigger(std::string_view line) {
    auto parts = Split(line, "*");
    if (parts.size() > 1) ActiveConditionScript = parts[0];
    auto call = ReadCall(parts.size() > 1 ? parts[1] : parts[0]);
    ScriptName = std::move(call.name);
    TargetValueKey = std::move(call.target);
    argvs_ = std::move(call.arguments);
}

const std::string& GameScriptTrigger::GetParamString(size_t index) const {
    if (index >= argvs_.size()) throw IndexError(ScriptName + " has no argument " + std::to_string(index));
    return argvs_[index];
}

double GameScriptTrigger::GetParamDouble(size_t index) const {
    auto number = ParseReal(GetParamString(index));
    if (!number) throw FormatError(ScriptName + ": \"" + GetParamString(index) + "\" is no number");
    return *number;
}

std::string GameScriptTrigger::ToDescText() const {
    auto format = GameScriptFormat::GetScriptCommandFormat(ScriptName);
    if (!format || format->effectText.empty()) return "";
    return ConditionDesc() + Fill(format->effectText, argvs_);
}

std::string GameScriptTrigger::ConditionDesc() const {
    if (ActiveConditionScript.empty()) return "";
    auto condition = ReadCall(ActiveConditionScript);
    auto name = std::string_view(condition.name);
    // Leading ! signs aren't part of the command's name. For a name of nothing else the search
    // gives npos, which min cuts down to the size, so that remove_prefix stays in range.
    name.remove_prefix(std::min(name.find_first_not_of('!'), name.size()));
    auto format = GameScriptFormat::GetScriptCommandFormat(name);
    return format ? Fill(format->effectText, condition.arguments) : "不可描述";
}

}  // namespace Vellmoor
