/*
 * Takes a script line apart and gives typed access to its arguments. The constructor cuts off the
 * name first, and TakeName draws the return key and the reverse sign from it; TakeArguments then
 * looks for a target and splits the rest. The signs depend on the type, which is stored before
 * either runs. The GetParam methods refuse what they can't read with a ScriptError, and the
 * ToDescText methods fill the arguments or given values into a format found by name.
 */
#include "script/game_script.h"

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "script/tables/game_script_format.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

constexpr const char* indescribable = "不可描述";

// An action holds whole lines, in which the signs of a command already have their meaning.
std::string_view NameEnd(GameScriptType type) {
    return type == GameScriptType::ActionCommand ? "*" : ":";
}
std::string_view ArgumentEnd(GameScriptType type) {
    return type == GameScriptType::ActionCommand ? "#" : ",";
}

}  // namespace

void RaiseScriptError(const std::string& text) {
    GameDebug::LogError(text);
    throw ScriptError(text);
}

GameScript::GameScript(std::string_view text, GameScriptType type) : InitString(text), type_(type) {
    auto pieces = Split(text, NameEnd(type));
    TakeName(pieces[0]);
    TakeArguments(pieces);
}

void GameScript::TakeName(const std::string& head) {
    ScriptName = head;
    if (type_ == GameScriptType::TriggerCommand) return;
    // In "[$Ret]=!Command" the left side becomes the return key and the right side, "!Command",
    // goes on to the test for '!' below, unless it is an action. A head with no '=' or more than
    // one stays whole as the name.
    if (auto sides = Split(head, "="); sides.size() == 2) {
        if (!VellmoorGameUtility::IsMemeoryDataTag(sides[0]))
            RaiseScriptError("返回值格式定义错误：" + InitString);
        ReturnValueKey = sides[0];
        ScriptName = sides[1];
    }
    if (type_ == GameScriptType::ActionCommand) return;
    HasReverseTag = ScriptName.find('!') != std::string::npos;
    // Takes off all the leading signs, so "!!Name" becomes Name and is reversed just once.
    ScriptName.erase(0, ScriptName.find_first_not_of('!'));
}

// Of "Name:arguments@target". What follows a second colon is lost, and then there is no target either.
void GameScript::TakeArguments(const std::vector<std::string>& pieces) {
    std::string arguments = pieces.size() > 1 ? pieces[1] : "";
    bool mayHaveTarget = pieces.size() == 2 && type_ != GameScriptType::ActionCommand;
    // "a,b@[$Whom]" gives the arguments a and b and the target [$Whom]; a text with two @ is left
    // whole.
    if (auto sides = Split(arguments, "@"); mayHaveTarget && sides.size() == 2) {
        arguments = sides[0];
        TargetValueKey = sides[1];
    }
    argvs_ = Split(arguments, ArgumentEnd(type_));
}

std::string GameScript::ArgvsString() const {
    return Join(argvs_, ArgumentEnd(type_));
}

const std::string& GameScript::GetParamString(size_t index) const {
    // RefuseArgument throws and never returns, so the access below sees only valid indexes.
    if (index >= argvs_.size()) RefuseArgument();
    return argvs_[index];
}

int32_t GameScript::GetParamInt(size_t index) const {
    auto number = ParseInt(GetParamString(index));
    if (!number) RefuseArgument();
    return *number;
}

double GameScript::GetParamDouble(size_t index) const {
    auto number = ParseReal(GetParamString(index));
    if (!number) RefuseArgument();
    return *number;
}

float GameScript::GetParamFloat(size_t index) const {
    return static_cast<float>(GetParamDouble(index));
}

void GameScript::RefuseArgument() const {
    RaiseScriptError("某个GameScript参数解释错误:" + GameScriptToString());
}

void GameScript::ChangeArgvAt(std::string_view value, size_t index) {
    if (index < argvs_.size()) {
        argvs_[index] = value;
    } else {
        GameDebug::LogWarning("改变参数失败：" + std::string(value) + "：" + std::to_string(index));
    }
}

std::string GameScript::GameScriptToString() const {
    auto text = (HasReverseTag ? "!" : "") + ScriptName + ":" + ArgvsString();
    if (!ReturnValueKey.empty()) text = ReturnValueKey + "=" + text;
    if (!TargetValueKey.empty()) text += "@" + TargetValueKey;
    return text;
}

std::string GameScript::ToDescText() const {
    auto format = GameScriptFormat::GetScriptCommandFormat(ScriptName);
    return format ? FillWithArguments(format->effectText) : indescribable;
}

std::string GameScript::ToDescText(const Values& values) const {
    auto format = GameScriptFormat::GetScriptCommandFormat(ScriptName);
    if (!format) return indescribable;
    try {
        return Format(format->effectText, values);
    } catch (const Error&) {
        return "???";
    }
}

std::string GameScript::FillWithArguments(std::string text) const {
    // Splitting at "{0}" and joining with the argument replaces it wherever it stands: "x{0}y{0}"
    // with 5 becomes x5y5.
    for (size_t i = 0; i < argvs_.size(); ++i)
        text = Join(Split(text, "{" + std::to_string(i) + "}"), argvs_[i]);
    return text;
}

}  // namespace Vellmoor
