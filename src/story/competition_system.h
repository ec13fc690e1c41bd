// Contests of skill within a story: a hero's attribute, and his luck with five dice, against a target.
#pragma once

#include <string>

#include "app/core/systems/zr_game_system.h"
#include "base/enum_names.h"
#include "base/shared.h"
#include "story/contests/dice.h"

namespace Vellmoor {

class RoleSP;

NAMED_ENUM(CompetitionMode, None, Story, Quick);

class CompetitionSystem : public ZRGameSystem {
  public:
    static constexpr int32_t changDicSpendPower = 1;  // action points for better dice
    static constexpr int32_t ComputeCompetitionTargetValue(int32_t lv, int32_t attr) { return lv * 3 + attr; }

    void OnInit() override { ResetInit(); }

    // A contest on a card is announced first, and begins when the player has drawn that card away.
    void ResetInit();
    void ConfigCompetitionInfo(CompetitionMode mode, std::string_view targetAttribute, float targetValue,
                               std::string_view targetTag);
    void CofigExp(int32_t execution, float factor);
    void BindSelectRole(const Shared<RoleSP>& role);
    void RunCompetition();

    // --- For the card ---

    bool CanChangeDicLv() const;
    void ChangeDicLv();
    void RollDicPoint();
    const std::string& CompetitionResult() const { return now_.result; }  // "-1": it hasn't been played yet
    const std::string& CompetitionResultLv() const {
        return now_.resultLv;
    }  // "1" and "2" for great victories
    const std::string& ResultDesc() const { return now_.resultDesc; }
    float ResultProgress() const { return now_.progress; }
    int32_t TargetCount() const { return now_.targetCount; }
    int32_t OurPointCount() const { return now_.pointCount; }
    const std::array<int32_t, diceCount>& DiceLvs() const { return now_.diceLvs; }
    const std::array<int32_t, diceCount>& OurPoints() const { return now_.points; }
    std::array<DicePointRange, diceCount> DiceRanges() const;
    const std::string& TargetAttributeName() const { return now_.attribute; }
    float SrcValue() const { return now_.ourValue; }
    float TargetValue() const { return now_.targetValue; }
    const Shared<RoleSP>& SelectRole() const { return now_.role; }

    // At once: "attribute,tag,target points,own points,result", where "1" has won.
    std::string QuickCompetition(std::string_view attribute, float targetValue, std::string_view tag,
                                 const Shared<RoleSP>& role);

  private:
    // All of it ends with the contest.
    struct Contest {
        CompetitionMode mode = CompetitionMode::None;
        std::string attribute, tag;
        float targetValue = 0, ourValue = 0;
        int32_t targetCount = 0, exp = 0;
        Shared<RoleSP> role;

        std::array<int32_t, diceCount> diceLvs = {}, points = {};
        int32_t pointCount = 0;
        float progress = 0;
        std::string result = "-1", resultLv, resultDesc;
    } now_;
};

}  // namespace Vellmoor
