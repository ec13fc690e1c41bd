// All effects of one owner: a hero, a place, an article, a state of the sect. It adds up what they come to:
//     machine.AddTrigger("TRGT1roleBaseAttrAdd:外功,5");
//     Get_TRGT1roleBaseAttrAdd_Number(machine, "外功")
// Sums by name and key are declared in trigger_sums.h.
#pragma once

#include <optional>
#include <unordered_map>

#include "script/effects/game_script_trigger.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

class RoleSP;

class GameScriptTriggerMachine {
  public:
    using Triggers = std::vector<Shared<GameScriptTrigger>>;

    // By name, in the order in which they came.
    const OrderedMap<Shared<Triggers>>& TriggerMap() const { return triggerMap_; }
    void Clear();

    void AddTrigger(std::string_view line);
    void AddTriggerLines(const std::vector<std::string>& lines);
    // A copy, so that this owner judges its condition for himself.
    void AddTrigger(const GameScriptTrigger& trigger);
    void AddTriggers(const Triggers& triggers);
    // Shares the other's effects. Only for a machine of which no sum was asked yet.
    void ImporTriggerMachine(const GameScriptTriggerMachine& machine);
    static GameScriptTriggerMachine MergeGameScriptTriggerMachine(
        const std::vector<const GameScriptTriggerMachine*>& machines);

    // Whether they count at the moment or not.
    bool HasTrigget(std::string_view name) const;
    bool HasTrigget(std::string_view name, std::string_view argvs) const;
    bool HasTriggetMatchMainKey(std::string_view name, size_t index, std::string_view key) const;
    const Triggers& GetTriggerList(std::string_view name) const;
    Triggers GetTriggerListMatchKey(std::string_view name, size_t keyIndex, std::string_view key) const;

    // What counts at the moment, by name, or only where one argument is the key.
    double GetTriggersSumDouble(std::string_view name, size_t paramindex = 0);
    double GetTriggersSumDouble(std::string_view name, size_t keyIndex, std::string_view matchKey,
                                size_t paramindex);
    int32_t GetTriggersSumInt(std::string_view name, size_t paramindex = 0);
    int32_t GetTriggersSumInt(std::string_view name, size_t keyIndex, std::string_view matchKey,
                              size_t paramindex);
    // Each counts only by its own chance, in percent.
    double GetTriggersSumDoubleWithProbability(std::string_view name, size_t probabilityindex,
                                               size_t valueindex) const;

    // Judges all conditions anew, for the role, who may be empty.
    void RefreshTriggetActive(const Shared<RoleSP>& role = nullptr);

    std::string ToDetailString() const;

  private:
    struct Match {
        size_t index;  // of the argument
        std::string_view key;
    };
    template <class Number>
    double Sum(std::string_view name, std::optional<Match> match, size_t paramindex,
               Number (GameScript::*amount)(size_t) const);

    OrderedMap<Shared<Triggers>> triggerMap_;
    std::unordered_map<std::string, double> triggerSumCache_;  // whole and real sums alike
};

}  // namespace Vellmoor
