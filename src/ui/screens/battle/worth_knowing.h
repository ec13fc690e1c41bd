// What the player had better know of a fight while it runs: what is ready, whom it would reach, who is in
// danger, and what the enemy is about to do. Read from the field at each frame, and changes nothing.
#pragma once

#include <string>

#include "engine/geometry.h"

namespace Vellmoor {

class BattleField;
class BattleUnit;
struct BattleSkillModel;

struct WorthKnowing {
    std::string text;
    engine::Color color;
};

// He has waited for it, and there is enough rage.
bool IsReady(BattleField& field, const BattleSkillModel& skill);
// So many would feel it if he used it now on whom he fights; none for what only helps.
size_t CountReached(BattleUnit& hero, const BattleSkillModel& skill);
// Of one hero, in a word or two: that he won't stand long, or what he could do.
WorthKnowing AtAGlance(BattleUnit& hero);
// For whoever leads now, in a sentence.
WorthKnowing ForWhoeverLeads(BattleField& field);

}  // namespace Vellmoor
