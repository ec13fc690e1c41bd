#include "content/script_lines.h"

#include "base/utf8.h"
#include "content/nearest_name.h"
#include "script/effects/game_script_trigger.h"
#include "script/game_script_system.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor {

namespace {

constexpr const char* itTakes = "; it takes ";

bool Asks(std::string_view line) {
    return line.starts_with("CDT") || line.starts_with("!CDT");
}

}  // namespace

std::string ScriptLines::FaultOfScript(std::string_view line) const {
    auto type = GameScriptSystem::CheackAndGetScriptType(line);
    if (type == GameScriptType::None) return '"' + std::string(line) + "\" is no script";
    return FaultOfLine(line, type);
}

std::string ScriptLines::FaultOfCondition(std::string_view row) const {
    for (const auto& line : Split(row, "|")) {
        if (auto fault = FaultOfLine(line, GameScriptType::NormalCommand); !fault.empty()) return fault;
        if (!Asks(line)) return '"' + line + "\" does something: it is no condition";
    }
    return "";
}

bool ScriptLines::IsEffect(std::string_view line) {
    return GameScriptTrigger(line).ScriptName.starts_with("TRGT");
}

std::string ScriptLines::FaultOfEffect(std::string_view line) const {
    GameScriptTrigger effect(line);
    const auto& condition = effect.ActiveConditionScript;
    auto fault = condition.empty() ? "" : FaultOfCondition(condition);
    return fault.empty() ? FaultOfCall(effect) : fault;
}

std::string ScriptLines::FaultOfLine(std::string_view line, GameScriptType type) const {
    constexpr std::string_view takesWholeLine = "EveryWorkerRunCommand*";
    if (line.starts_with(takesWholeLine)) return FaultOfScript(line.substr(takesWholeLine.size()));
    auto script = GameScriptSystem::CreateGameScriptFromString(line, type);
    if (!script) return '"' + std::string(line) + "\" can't be read";
    auto pieces = Split(line, type == GameScriptType::ActionCommand ? "*" : ":");
    if (pieces.size() > 2) return '"' + std::string(line) + "\" is only read up to " + pieces[1];
    return FaultOfCall(*script);
}

std::string ScriptLines::Meant(std::string_view command) const {
    std::vector<std::string_view> commands;
    for (const auto& [key, row] : formats_) commands.push_back(key);
    return WhatWasMeant(command, commands);
}

std::string ScriptLines::FaultOfCall(const GameScript& script) const {
    const auto& command = script.ScriptName;
    auto* found = formats_.Find(command);
    if (found == nullptr) return "there is no command \"" + command + '"' + Meant(command);
    const auto& target = script.TargetValueKey;
    if (auto faults = target.empty() ? std::vector<std::string>() : judge_("{role}", target); !faults.empty())
        return command + "@: " + faults[0];
    auto arguments = script.ArgvsString();
    auto format = found->As<GameScriptFormat>();
    std::vector<std::string> forms, faults;
    for (const auto& form : {format->format1, format->format2, format->format3, format->format4}) {
        if (form.empty()) continue;
        auto found = judge_(form, arguments);
        if (found.empty()) return "";
        forms.push_back(form);
        faults.push_back(found[0]);
    }
    return forms.empty() ? "" : command + ": " + Tell(faults, forms);
}

// What is wrong by the first way that it could have been meant, and all ways where that says too little.
// Whoever has written a comma hasn't meant the way that is one text.
std::string ScriptLines::Tell(const std::vector<std::string>& faults, const std::vector<std::string>& forms) {
    auto isOtherwiseWritten = [](const auto& fault) { return fault.find("is not written as") != fault.npos; };
    auto isAnotherWay = [&](const auto& fault) {
        return isOtherwiseWritten(fault) || fault.ends_with("is no text without a comma");
    };
    auto nearest = std::find_if_not(faults.begin(), faults.end(), isAnotherWay);
    auto fault = nearest == faults.end() ? faults[0] : *nearest;
    bool isEnough = fault.ends_with('?') || fault.find(itTakes) != fault.npos ||
                    (forms.size() == 1 && isOtherwiseWritten(fault));
    return isEnough ? fault : fault + itTakes + Join(forms, " or ");
}

}  // namespace Vellmoor
