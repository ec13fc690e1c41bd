/*
 * Prepares contests, improves and rolls the players' dice and keeps each result for the story.
 * ConfigCompetition fills rounds_ by key, and SelectCompetition points current_ at one of the
 * rounds. RollDicData and ComputeDiceLvUp work on that round, so one has to be selected before
 * them. Rolling writes the result into the round, where NextStoryKey and CompetitionOverCallback
 * read it.
 */
#include "story/com_competition_system.h"

#include <algorithm>

#include "app/core/requests/request.h"
#include "base/errors.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/config/running_config.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/script_names.h"
#include "script/script_values.h"
#include "story/contests/contest_chances.h"
#include "story/contests/contest_window.h"
#include "story/tables/competition_table.h"

namespace Vellmoor {

namespace {

// What each level of the result teaches.
std::array<int32_t, 3> ExpsOf(const CompetitionTable& row) {
    auto exp = static_cast<double>(ComputeCurrentShengWangLevelEveryExectionRewardExp());
    // With a base of 100, "0#0.5#1" gives 100, 150 and 200. An empty setting gives the base three
    // times; fewer than three factors make at() throw.
    auto factors = row.expConfigs.empty() ? std::vector<std::string>(3, "0") : Split(row.expConfigs, "#");
    std::array<int32_t, 3> exps;
    for (size_t i = 0; i < exps.size(); ++i)
        exps[i] = static_cast<int32_t>((ReadReal(factors.at(i)) + 1) * exp);
    return exps;
}

void ConfigTarget(ComCompetitionData& target, const CompetitionTable& row, int32_t lv) {
    // Only a target of another type is worked out from lv; a role is measured by its attribute
    // sum, as the players are.
    if (row.type != "Role") return ComputeTargetSum(target, row, lv);
    auto role = GetScriptTargetValueRole(row.target, false);
    if (!role) throw ScriptError("比拼对象为空：" + row.target);
    ComputeAttributeSum(target, row.attribute, {row.targetSkill, row.targetProjects}, role);
}

std::shared_ptr<ComCompetitionData> TakePart(const Shared<RoleSP>& role, const CompetitionTable& row,
                                             int32_t targetWinCount) {
    auto data = std::make_shared<ComCompetitionData>();
    ComputeAttributeSum(*data, row.attribute, {row.skills, row.projects}, role);
    ConfigDice(*data, *role);
    ComputeChances(*data, targetWinCount);
    return data;
}

ComCompetitionRoundData PrepareRound(const Row<CompetitionTable>& row,
                                     const std::vector<Shared<RoleSP>>& roles, int32_t lv) {
    ComCompetitionRoundData round{.comTable = row, .comExps = ExpsOf(*row)};
    ConfigTarget(round.targetReslutData, *row, lv);
    // The count to reach comes from the target's sum, so the target is set up before the players.
    round.targetWinCount = TargetCountOf(round.targetReslutData.attrSumNum);
    for (const auto& role : roles)
        round.ComCompetitionDataList.push_back(TakePart(role, *row, round.targetWinCount));
    return round;
}

}  // namespace

std::string ComCompetitionData::toWinTitleName() const {
    return Format("【{0}%】{1}", {InPercent(winPro), ownerName});
}

size_t ComCompetitionData::GetMinDiceIndex() const {
    size_t index = 0;
    for (size_t i = 0; i < diceCount; ++i) {
        // Of the dice at level 1 or lower this takes the lowest, and the last among equals: levels
        // 2, 1, 1 give index 2. Where none is that low, index 0 stays.
        if (diceLvs[i] <= std::min(1, diceLvs[index])) index = i;
    }
    if (diceLvs[index] < highestDiceLv) return index;
    // The chosen die can't rise any more, so the first of the lowest dice is taken instead.
    return static_cast<size_t>(std::ranges::min_element(diceLvs) - diceLvs.begin());
}

bool ComCompetitionData::CanDiceLvUp() const {
    return std::ranges::any_of(diceLvs, [](int32_t lv) { return lv < highestDiceLv; });
}

bool ComCompetitionData::IsDecided() const {
    // A chance of 0 isn't final while upWinPro.second is above 0.
    return winPro >= 1 || (winPro <= 0 && upWinPro.second <= 0);
}

std::string ComCompetitionRoundData::NextStoryKey() const {
    if (CompetitionResult != "1") return comTable->loseResult;
    const std::array results = {comTable->winResult1, comTable->winResult2, comTable->winResult3};
    // Level 0 leads to winResult1 and level 2 to winResult3; a level outside that range makes at()
    // throw.
    return results.at(static_cast<size_t>(CompetitionResultLv));
}

bool ComCompetitionRoundData::IsAgainstSomebody(const ComCompetitionData& player) const {
    const auto& opponent = targetReslutData.ownerKey;
    return !opponent.empty() && opponent != player.ownerKey;
}

void ComCompetitionSystem::Reset() {
    // current_ points into rounds_ and must not outlast them.
    current_ = nullptr;
    rounds_.clear();
}

void ComCompetitionSystem::ConfigCompetition(const std::vector<std::string>& keys,
                                             const std::vector<Shared<RoleSP>>& roles, int32_t lv) {
    Reset();
    for (const auto& key : keys) {
        auto row = CompetitionTable::GetTable(key);
        if (!row) continue;
        // Without this, emplace would quietly keep the first round of a repeated key.
        if (rounds_.contains(key)) throw ScriptError("比拼重复：" + key);
        rounds_.emplace(key, PrepareRound(row, roles, lv));
    }
}

float ComCompetitionSystem::ChanceToWin(std::string_view key, const Shared<RoleSP>& role, int32_t lv) const {
    auto row = CompetitionTable::GetTable(key);
    // The round is built only for this question; rounds_ and current_ stay as they are.
    return row ? PrepareRound(row, {role}, lv).ComCompetitionDataList[0]->winPro : 0;
}

const ComCompetitionRoundData* ComCompetitionSystem::GetRound(std::string_view key) const {
    auto round = rounds_.find(key);
    return round == rounds_.end() ? nullptr : &round->second;
}

void ComCompetitionSystem::SelectCompetition(std::string_view key) {
    auto round = rounds_.find(key);
    // An unknown key leaves the earlier selection in place.
    if (round == rounds_.end()) return GameDebug::LogError("没有指定的比拼：" + std::string(key));
    current_ = &round->second;
}

bool ComCompetitionSystem::SettleWithoutDice(ComCompetitionData& data) {
    auto role = FindRole(data.ownerKey);
    if (current_ == nullptr || !role) return false;
    // Without execution left nothing can be spent on better dice, so a chance of 0 stays 0 even
    // where upWinPro promises more.
    bool isHopeless = data.winPro <= 0 && XiaKeExtension::GetXiaKeExecution(*role) <= 0;
    if (!data.IsDecided() && !isHopeless) return false;
    RollDicData(data, *role);
    return true;
}

void ComCompetitionSystem::ConfigSimpleCompetition(const std::string& key, const Shared<RoleSP>& role,
                                                   int32_t lv,
                                                   std::function<void(const std::string& result)> callback) {
    ConfigCompetition({key}, {role}, lv);
    SelectCompetition(key);
    // ConfigCompetition has cleared current_, so null here means that the key has no row.
    if (current_ == nullptr) return;
    callback_ = std::move(callback);
    Ask(PlayContest{current_->ComCompetitionDataList[0]});
}

void ComCompetitionSystem::SpendEffort(ComCompetitionData& data, RoleSP& role) const {
    XiaKeExtension::ChangeXiaKeExecution(role, -1, false);
    ComputeDiceLvUp(data);
}

void ComCompetitionSystem::ComputeDiceLvUp(ComCompetitionData& data) const {
    const auto before = data.diceRanges;
    // A die never falls: at level 2 it stays there on a draw of 1 and rises to 3 on a draw of 3.
    for (size_t i = 0; i < diceCount; ++i) SetDiceLv(data, i, std::max(data.diceLvs[i], DrawDiceLv()));
    // Where little strength makes a better die show the same points, one level more isn't all he gets for it.
    while (data.diceRanges == before && data.CanDiceLvUp()) {
        // Each turn raises one die by one level, so the loop ends at the latest when all are at
        // the top.
        auto next = data.GetMinDiceIndex();
        SetDiceLv(data, next, data.diceLvs[next] + 1);
    }
    // The chances depend on the dice and would be out of date without this.
    ComputeChances(data, current_->targetWinCount);
}

void ComCompetitionSystem::RollDicData(ComCompetitionData& data, RoleSP& role) {
    data.pointCount = 0;
    for (size_t i = 0; i < diceCount; ++i)
        data.pointCount += data.dicePoints[i] = RollDice(data.diceRanges[i]);
    auto grade = GradeOf(data.pointCount, current_->targetWinCount);
    int32_t exp = current_->comExps[static_cast<size_t>(grade.lv)];
    current_->resultProgress = grade.progress;
    current_->CompetitionResult = grade.isWon ? "1" : "0";
    current_->CompetitionResultLv = grade.lv;
    current_->ResultDesc = DescribeGrade(grade, data.attrName, exp);
    // A lost contest teaches too, by the level of its grade.
    XiaKeExtension::ChangeXiaKeBaseAttributeExp(role, data.attrName, static_cast<float>(exp));
}

void ComCompetitionSystem::GiveUp() {
    if (current_ == nullptr) return;
    // This counts as lost at level 0, but without a roll, experience or a new description.
    current_->CompetitionResult = "0";
    current_->CompetitionResultLv = 0;
}

void ComCompetitionSystem::CompetitionOverCallback() {
    // Taken out before the call, so it runs once at most and can itself set up another contest
    // with a new callback.
    auto callback = std::exchange(callback_, {});
    if (callback && current_ != nullptr) callback(current_->CompetitionResult);
}

}  // namespace Vellmoor
