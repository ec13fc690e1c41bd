/*
 * Parses an effect line with an optional condition before it, describes it to the player and adds
 * up effects that change the same thing. Only the effect part goes to the base class, so the
 * script name and arguments leave the condition out. A merge first checks that two effects are of
 * one kind, then builds a new one from the first and writes the summed amount into it; the list
 * forms repeat this from left to right.
 */
#include "script/effects/game_script_trigger.h"

#include "base/utf8.h"
#include "log/game_debug.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor {

namespace {

std::string EffectIn(std::string_view line) {
    auto parts = Split(line, "*");
    return parts.size() > 1 ? parts[1] : parts[0];
}

// Equal argument counts also guarantee that AmountAt() gives the same index for both, which
// MergeIf relies on.
bool AreOfOneKind(const GameScriptTrigger& t1, const GameScriptTrigger& t2) {
    return t1.ScriptName == t2.ScriptName && t1.Argvs().size() == t2.Argvs().size() &&
           t1.ScriptName.find("TRGT1") != std::string::npos && t1.WhatItChanges() == t2.WhatItChanges();
}

Trigger MergeIf(bool mayMerge, const GameScriptTrigger& t1, const GameScriptTrigger& t2) {
    if (!mayMerge) {
        GameDebug::LogWarning("词条合并失败：" + t1.InitString + "  -  " + t2.InitString);
        return nullptr;
    }
    // Starts from the text of the first, so the result has that one's condition and neither input
    // is changed.
    auto merged = MakeShared<GameScriptTrigger>(t1.GameScriptToString());
    size_t at = t1.AmountAt();
    // For "外功,5" and "外功,3" the amount stands at index 1 and becomes 8; for bare "5" and "3" it
    // stands at 0.
    merged->ChangeArgvAt(std::to_string(t1.GetParamInt(at) + t2.GetParamInt(at)), at);
    return merged;
}

// From the first on. One that can't be added ends it without a result.
template <class Merge>
Trigger MergeAll(const std::vector<Trigger>& triggers, Merge merge) {
    // Stays null for an empty list. A list of one returns that very object, not a copy.
    Trigger merged;
    for (const auto& trigger : triggers) {
        merged = trigger == triggers.front() ? trigger : merge(*merged, *trigger);
        if (!merged) break;
    }
    return merged;
}

}  // namespace

GameScriptTrigger::GameScriptTrigger(std::string_view line)
    : GameScript(EffectIn(line), GameScriptType::TriggerCommand) {
    // Keeps the whole line with its condition, which logs and warnings print.
    InitString = line;
    if (auto parts = Split(line, "*"); parts.size() > 1) ActiveConditionScript = parts[0];
}

std::string GameScriptTrigger::GameScriptToString() const {
    auto effect = GameScript::GameScriptToString();
    return ActiveConditionScript.empty() ? effect : ActiveConditionScript + "*" + effect;
}

std::string GameScriptTrigger::ToDescText() const {
    auto format = GameScriptFormat::GetScriptCommandFormat(ScriptName);
    // An effect without a text is not told at all, and neither is its condition.
    if (!format || format->effectText.empty()) return "";
    return ConditionDesc() + FillWithArguments(format->effectText);
}

std::string GameScriptTrigger::ConditionDesc() const {
    if (ActiveConditionScript.empty()) return "";
    return GameScript(ActiveConditionScript, GameScriptType::NormalCommand).ToDescText();
}

bool EnableMergeTriggerSame_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2) {
    return AreOfOneKind(t1, t2) && t1.ActiveConditionScript == t2.ActiveConditionScript;
}

bool EnableMergeTriggerOpposite_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2) {
    return AreOfOneKind(t1, t2);
}

Trigger MergeTriggerSame_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2) {
    return MergeIf(EnableMergeTriggerSame_TRGT1(t1, t2), t1, t2);
}

Trigger MergeTriggerOpposite_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2) {
    return MergeIf(EnableMergeTriggerOpposite_TRGT1(t1, t2), t1, t2);
}

Trigger MergeTriggerSame_TRGT1(const std::vector<Trigger>& triggers) {
    return MergeAll(triggers, [](auto& t1, auto& t2) { return MergeTriggerSame_TRGT1(t1, t2); });
}

Trigger MergeTriggerOpposite_TRGT1(const std::vector<Trigger>& triggers) {
    return MergeAll(triggers, [](auto& t1, auto& t2) { return MergeTriggerOpposite_TRGT1(t1, t2); });
}

}  // namespace Vellmoor
