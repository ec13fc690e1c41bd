// An effect that an article, a trait or a martial art has for as long as it is there, as a line of script:
//     TRGT1roleBaseAttrAdd:外功,5
// A condition may stand before it, parted by "*"; the effect then counts only while that holds.
#pragma once

#include "base/shared.h"
#include "script/game_script.h"

namespace Vellmoor {

class GameScriptTrigger : public GameScript {
  public:
    explicit GameScriptTrigger(std::string_view line);

    std::string ActiveConditionScript;
    bool EnableActive = true;  // whether the condition held when it was last judged

    std::string GameScriptToString() const;

    // A numeric effect names what it changes and by how much, "外功,3", or only how much: "3".
    std::string WhatItChanges() const { return AmountAt() > 0 ? GetParamString(0) : ""; }
    size_t AmountAt() const { return Argvs().size() > 1 ? 1 : 0; }

    // As the player reads it. Empty for what is not told.
    std::string ToDescText() const;
    std::string ConditionDesc() const;
};

// Numeric effects ("TRGT1") on the same thing can be added up. Nothing, with a warning, where two can't be.
using Trigger = Shared<GameScriptTrigger>;
bool EnableMergeTriggerSame_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2);
Trigger MergeTriggerSame_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2);
Trigger MergeTriggerSame_TRGT1(const std::vector<Trigger>& triggers);
// Whatever their conditions are.
bool EnableMergeTriggerOpposite_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2);
Trigger MergeTriggerOpposite_TRGT1(const GameScriptTrigger& t1, const GameScriptTrigger& t2);
Trigger MergeTriggerOpposite_TRGT1(const std::vector<Trigger>& triggers);

}  // namespace Vellmoor
