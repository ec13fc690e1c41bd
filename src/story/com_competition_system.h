// Contests by dice, which any part of the game can call for. A row of the table is a round: an attribute and
// a target, and for each hero his dice, his chance, and what would make it better.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "persist/tables/base_bean.h"
#include "story/contests/dice.h"

namespace Vellmoor {

class CompetitionTable;
class RoleSP;

// Somebody who takes part, or what he has to beat.
struct ComCompetitionData {
    std::string ownerKey, ownerName;  // empty for a target that is nobody
    std::string attrName;
    float attrNum = 0;           // by itself
    float attrLvChangeNum = 0;   // what the level of the event adds
    float attrSumNum = 0;        // with all that counts
    std::string attrDetailInfo;  // how it came about, a line each

    // Where his dice come from: 体质, 幸运, 知识 and 魅力.
    struct Source {
        int32_t value = 0, count = 0, lv = 0;
    };
    std::map<std::string, Source, std::less<>> dicAttrLvDic;
    std::array<int32_t, diceCount> diceLvs = {};
    std::array<DicePointRange, diceCount> diceRanges = {};

    float winPro = 0;                       // 0 to 1
    std::pair<float, float> upWinPro = {};  // what one effort adds to it, at least and at most

    std::array<int32_t, diceCount> dicePoints = {};  // of the last roll
    int32_t pointCount = 0;

    std::string toWinTitleName() const;  // 【60%】顾长亭
    size_t GetMinDiceIndex() const;      // the die that gets better next
    bool CanDiceLvUp() const;
    bool IsDecided() const;  // whatever the dice show
};

struct ComCompetitionRoundData {
    Row<CompetitionTable> comTable;
    std::array<int32_t, 3> comExps = {};  // by the result's level
    int32_t targetWinCount = 0;
    std::vector<std::shared_ptr<ComCompetitionData>> ComCompetitionDataList;
    ComCompetitionData targetReslutData;

    float resultProgress = 0;
    std::string ResultDesc;
    std::string CompetitionResult = "0";  // "1": won
    int32_t CompetitionResultLv = 0;

    std::string NextStoryKey() const;  // the scene that belongs to the result
    // Where his match is only as good as he is himself, the row tells what it is.
    bool IsAgainstSomebody(const ComCompetitionData& player) const;
};

class ComCompetitionSystem : public ZRGameSystem {
  public:
    void OnInit() override { Reset(); }
    void Reset();

    // A round for each key of the table, for all of the roles. A key without a row has none.
    void ConfigCompetition(const std::vector<std::string>& keys, const std::vector<Shared<RoleSP>>& roles,
                           int32_t lv);
    // What he could expect of that round, from 0 to 1, without setting it up.
    float ChanceToWin(std::string_view key, const Shared<RoleSP>& role, int32_t lv) const;
    const ComCompetitionRoundData* GetRound(std::string_view key) const;  // null when there is none
    void SelectCompetition(std::string_view key);
    // A contest that can't be lost, or can't be won, needs no table: its result is there at once.
    bool SettleWithoutDice(ComCompetitionData& data);
    // The one that was selected; null before that.
    const ComCompetitionRoundData* CurrentRound() const { return current_; }

    // One round for one hero, in its own window.
    void ConfigSimpleCompetition(const std::string& key, const Shared<RoleSP>& role, int32_t lv,
                                 std::function<void(const std::string& result)> callback);

    // --- For the window ---

    void SpendEffort(ComCompetitionData& data, RoleSP& role) const;  // a point of his power for better dice
    void ComputeDiceLvUp(ComCompetitionData& data) const;
    void GiveUp();  // nobody can roll: it is lost
    void RollDicData(ComCompetitionData& data, RoleSP& role);
    void CompetitionOverCallback();

  private:
    std::map<std::string, ComCompetitionRoundData, std::less<>> rounds_;
    ComCompetitionRoundData* current_ = nullptr;
    std::function<void(const std::string& result)> callback_;
};

}  // namespace Vellmoor
