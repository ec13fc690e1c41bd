// Contests of skill within a story: a hero's attribute, and his luck with five dice, against a target.
#pragma once

#include <string>

#include "app/core/systems/zr_game_system.h"
#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

NAMED_ENUM(CompetitionMode, None, Story, Quick);

class CompetitionSystem : public ZRGameSystem {
  public:
    static constexpr int32_t ComputeCompetitionTargetValue(int32_t lv, int32_t attr) { return lv * 3 + attr; }

    // A contest on a card is set up first, and begins when the player chooses that card.
    void ResetInit();
    void ConfigCompetitionInfo(CompetitionMode mode, std::string_view targetAttribute, float targetValue,
                               std::string_view targetTag);
    void CofigExp(int32_t execution, float factor);
    void BindSelectRole(const Shared<RoleSP>& role);

    // At once: "attribute,tag,target points,own points,result", where "1" has won.
    std::string QuickCompetition(std::string_view attribute, float targetValue, std::string_view tag,
                                 const Shared<RoleSP>& role);
};

}  // namespace Vellmoor
