/*
 * Collects effects by script name and answers what they add up to. Lines are parsed into effects,
 * stored in one list per name and summed on request, and the sums are remembered until an effect
 * is added, the conditions are refreshed or all is cleared. Summing does not judge conditions:
 * RefreshTriggetActive sets a flag on each effect, and the sums read it. That refresh has to run
 * after conditional effects were added, or when what their conditions ask about has changed.
 */
#include "script/effects/game_script_trigger_machine.h"
#include "script/conditions.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "base/random.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/game_script_system.h"

namespace Vellmoor {

namespace {

// Lets GetTriggerList return a reference even for a name that has no effects.
const GameScriptTriggerMachine::Triggers noTriggers;

// An effect with too few arguments simply doesn't match, so callers may pass any index.
bool HasArgument(const GameScriptTrigger& trigger, size_t index, std::string_view text) {
    return index < trigger.Argvs().size() && trigger.Argvs()[index] == text;
}

}  // namespace

void GameScriptTriggerMachine::Clear() {
    triggerMap_ = {};
    triggerSumCache_.clear();
}

void GameScriptTriggerMachine::AddTrigger(std::string_view line) {
    AddTrigger(GameScriptTrigger(line));
}

void GameScriptTriggerMachine::AddTriggerLines(const std::vector<std::string>& lines) {
    for (const auto& line : lines) AddTrigger(line);
}

// The copied flag may stem from another owner's judgement, so it is set back to active until the
// next RefreshTriggetActive. Sums remembered so far lack the new effect and are dropped.
void GameScriptTriggerMachine::AddTrigger(const GameScriptTrigger& trigger) {
    auto* triggers = triggerMap_.Find(trigger.ScriptName);
    if (triggers == nullptr) triggers = &triggerMap_.Add(trigger.ScriptName, MakeShared<Triggers>());
    (*triggers)->push_back(MakeShared<GameScriptTrigger>(trigger));
    (*triggers)->back()->EnableActive = true;
    triggerSumCache_.clear();
}

void GameScriptTriggerMachine::AddTriggers(const Triggers& triggers) {
    for (const auto& trigger : triggers) AddTrigger(*trigger);
}

void GameScriptTriggerMachine::ImporTriggerMachine(const GameScriptTriggerMachine& machine) {
    for (const auto& [name, triggers] : machine.triggerMap_) {
        if (auto* own = triggerMap_.Find(name)) {
            (*own)->insert((*own)->end(), triggers->begin(), triggers->end());
        } else {
            triggerMap_.Add(name, triggers);
        }
    }
}

GameScriptTriggerMachine GameScriptTriggerMachine::MergeGameScriptTriggerMachine(
    const std::vector<const GameScriptTriggerMachine*>& machines) {
    GameScriptTriggerMachine merged;
    for (const auto* machine : machines) {
        // Going through AddTriggers copies each effect, so the merged machine can be refreshed for
        // another role without touching the flags of its sources. All of them count until that
        // refresh.
        for (const auto& [name, triggers] : machine->triggerMap_) merged.AddTriggers(*triggers);
    }
    return merged;
}

bool GameScriptTriggerMachine::HasTrigget(std::string_view name) const {
    return !GetTriggerList(name).empty();
}

// Compares the whole argument text, where HasTriggetMatchMainKey looks at one argument.
bool GameScriptTriggerMachine::HasTrigget(std::string_view name, std::string_view argvs) const {
    return std::ranges::any_of(GetTriggerList(name),
                               [&](const auto& trigger) { return trigger->ArgvsString() == argvs; });
}

bool GameScriptTriggerMachine::HasTriggetMatchMainKey(std::string_view name, size_t index,
                                                      std::string_view key) const {
    return std::ranges::any_of(GetTriggerList(name),
                               [&](const auto& trigger) { return HasArgument(*trigger, index, key); });
}

// What is returned is the stored list itself: later additions show in it, and it must not be kept
// across Clear().
const GameScriptTriggerMachine::Triggers& GameScriptTriggerMachine::GetTriggerList(
    std::string_view name) const {
    const auto* triggers = triggerMap_.Find(name);
    return triggers == nullptr ? noTriggers : **triggers;
}

GameScriptTriggerMachine::Triggers GameScriptTriggerMachine::GetTriggerListMatchKey(
    std::string_view name, size_t keyIndex, std::string_view key) const {
    Triggers matching;
    for (const auto& trigger : GetTriggerList(name)) {
        if (HasArgument(*trigger, keyIndex, key)) matching.push_back(trigger);
    }
    return matching;
}

double GameScriptTriggerMachine::GetTriggersSumDouble(std::string_view name, size_t paramindex) {
    return Sum(name, std::nullopt, paramindex, &GameScript::GetParamDouble);
}

double GameScriptTriggerMachine::GetTriggersSumDouble(std::string_view name, size_t keyIndex,
                                                      std::string_view matchKey, size_t paramindex) {
    return Sum(name, Match{keyIndex, matchKey}, paramindex, &GameScript::GetParamDouble);
}

int32_t GameScriptTriggerMachine::GetTriggersSumInt(std::string_view name, size_t paramindex) {
    return TruncateToInt(Sum(name, std::nullopt, paramindex, &GameScript::GetParamInt));
}

int32_t GameScriptTriggerMachine::GetTriggersSumInt(std::string_view name, size_t keyIndex,
                                                    std::string_view matchKey, size_t paramindex) {
    return TruncateToInt(Sum(name, Match{keyIndex, matchKey}, paramindex, &GameScript::GetParamInt));
}

// The member pointer picks whether an amount is read as a whole or a real number; both are added
// up as double, and the Int callers truncate the total. With active effects "外功,5", "外功,3" and
// "内功,2", matching "外功" at index 0 and adding index 1 gives 8.
template <class Number>
double GameScriptTriggerMachine::Sum(std::string_view name, std::optional<Match> match, size_t paramindex,
                                     Number (GameScript::*amount)(size_t) const) {
    const auto& triggers = GetTriggerList(name);
    if (triggers.empty()) return 0;  // so it is with most, and nothing to remember
    std::string cacheKey(name);
    if (match) cacheKey.append("$").append(match->key);
    cacheKey.append("$").append(std::to_string(paramindex));
    if (auto known = triggerSumCache_.find(cacheKey); known != triggerSumCache_.end()) return known->second;

    double sum = 0;
    for (const auto& trigger : triggers) {
        // Effects that are switched off stay in the list and are left out here.
        bool counts = trigger->EnableActive && (!match || HasArgument(*trigger, match->index, match->key));
        if (counts) sum += ((*trigger).*amount)(paramindex);
    }
    return triggerSumCache_[cacheKey] = sum;
}

double GameScriptTriggerMachine::GetTriggersSumDoubleWithProbability(std::string_view name,
                                                                     size_t probabilityindex,
                                                                     size_t valueindex) const {
    double sum = 0;
    for (const auto& trigger : GetTriggerList(name)) {
        // Rolls anew for each effect on every call, so the sum can vary and is not cached. A
        // probability of 25 becomes a chance of 0.25.
        if (SharedRandom().Chance(trigger->GetParamDouble(probabilityindex) / 100))
            sum += trigger->GetParamDouble(valueindex);
    }
    return sum;
}

void GameScriptTriggerMachine::RefreshTriggetActive(const Shared<RoleSP>& role) {
    // Conditions may ask for sums while they are judged, and those must not come from before the
    // refresh.
    triggerSumCache_.clear();
    for (const auto& [name, triggers] : triggerMap_) {
        for (const auto& trigger : *triggers) {
            const auto& condition = trigger->ActiveConditionScript;
            // Without a condition an effect is always switched on. One that can't be judged is
            // switched off, since JudgeConditionExcute turns errors into false.
            trigger->EnableActive = condition.empty() || JudgeConditionExcute(condition, role);
            if (!trigger->EnableActive)
                GameDebug::Log("词条条件不满足激活：" + (role ? role->Name() : "") + "：" +
                               trigger->InitString);
        }
    }
    // A condition may have asked for sums in which effects counted that are off by now.
    triggerSumCache_.clear();
}

// Lists effects that are switched off as well.
std::string GameScriptTriggerMachine::ToDetailString() const {
    std::string text;
    for (const auto& [name, triggers] : triggerMap_) {
        text += "【" + name + "】：";
        for (const auto& trigger : *triggers) text += trigger->InitString + " — ";
        text += "\n";
    }
    return text;
}

}  // namespace Vellmoor
