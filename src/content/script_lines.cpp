#include "content/script_lines.h"

#include "base/utf8.h"
#include "content/nearest_name.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor {

namespace {

// What stands before the separator, and what after it.
std::pair<std::string_view, std::string_view> Cut(std::string_view text, char separator) {
    auto at = text.find(separator);
    if (at == std::string_view::npos) return {text, {}};
    return {text.substr(0, at), text.substr(at + 1)};
}

// Without the key that keeps its result, and the mark that turns it round.
std::string_view CommandIn(std::string_view head) {
    if (auto equals = head.find('='); equals != std::string_view::npos) head.remove_prefix(equals + 1);
    if (head.starts_with('!')) head.remove_prefix(1);
    return head;
}

constexpr const char* itTakes = "; it takes ";

}  // namespace

std::string ScriptLines::FaultOfScript(std::string_view line) const {
    bool isAction = line.find('*') != std::string_view::npos;
    if (!isAction && line.find(':') == std::string_view::npos)
        return '"' + std::string(line) + "\" is no script";
    return FaultOfCall(line, isAction ? '*' : ':');
}

std::string ScriptLines::FaultOfCondition(std::string_view row) const {
    for (const auto& line : Split(row, "|")) {
        if (auto fault = FaultOfCall(line, ':'); !fault.empty()) return fault;
    }
    return "";
}

bool ScriptLines::IsEffect(std::string_view line) {
    return line.substr(line.find('*') + 1).starts_with("TRGT");
}

std::string ScriptLines::FaultOfEffect(std::string_view line) const {
    auto star = line.find('*');
    if (star != std::string_view::npos) {
        if (auto fault = FaultOfCondition(line.substr(0, star)); !fault.empty()) return fault;
        line.remove_prefix(star + 1);
    }
    return FaultOfCall(line, ':');
}

std::string ScriptLines::Meant(std::string_view command) const {
    std::vector<std::string_view> commands;
    for (const auto& [key, row] : formats_) commands.push_back(key);
    return WhatWasMeant(command, commands);
}

std::string ScriptLines::FaultOfCall(std::string_view call, char separator) const {
    auto [head, arguments] = Cut(call, separator);
    auto command = CommandIn(head);
    auto* found = formats_.Find(command);
    if (found == nullptr) return "there is no command \"" + std::string(command) + '"' + Meant(command);
    if (arguments.find(separator) != std::string_view::npos)
        return '"' + std::string(arguments) + "\" is only read up to the " + separator;
    auto [ownArguments, target] = Cut(arguments, '@');
    if (auto faults = target.empty() ? std::vector<std::string>() : judge_("{role}", target); !faults.empty())
        return std::string(command) + "@: " + faults[0];
    auto format = found->As<GameScriptFormat>();
    std::vector<std::string> forms, faults;
    for (const auto& form : {format->format1, format->format2, format->format3, format->format4}) {
        if (form.empty()) continue;
        auto found = judge_(form, ownArguments);
        if (found.empty()) return "";
        forms.push_back(form);
        faults.push_back(found[0]);
    }
    return forms.empty() ? "" : std::string(command) + ": " + Tell(faults, forms);
}

// What is wrong by the first way that it could have been meant, and all ways where that says too little.
std::string ScriptLines::Tell(const std::vector<std::string>& faults, const std::vector<std::string>& forms) {
    auto isOtherwiseWritten = [](const auto& fault) { return fault.find("is not written as") != fault.npos; };
    auto nearest = std::find_if_not(faults.begin(), faults.end(), isOtherwiseWritten);
    auto fault = nearest == faults.end() ? faults[0] : *nearest;
    bool isEnough = fault.ends_with('?') || fault.find(itTakes) != fault.npos ||
                    (forms.size() == 1 && isOtherwiseWritten(fault));
    return isEnough ? fault : fault + itTakes + Join(forms, " or ");
}

}  // namespace Vellmoor
