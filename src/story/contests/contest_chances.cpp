/*
 * Works out a hero's prospects in a contest and writes them into his ComCompetitionData. The sum
 * of his attribute comes first, then ConfigDice picks dice by the attribute's name and derives
 * their ranges from that sum, and ComputeChances holds those ranges against the points to reach.
 * In another order, a step would work with names, sums or ranges that aren't there yet. The
 * amounts that count are told line by line in attrDetailInfo as they are added.
 */
#include "story/contests/contest_chances.h"

#include <algorithm>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/conditions.h"
#include "script/script_values.h"
#include "story/tables/competition_table.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;

constexpr char constitution[] = "体质", luck[] = "幸运", knowledge[] = "知识", charm[] = "魅力";
constexpr int32_t knowledgeLv = 2;

// A line without an amount is a set of them.
std::vector<std::vector<std::string>> ReadLines(const std::string& text) {
    std::vector<std::vector<std::string>> lines;
    for (const auto& line : Split(text, "\n")) {
        if (line.empty()) continue;
        if (line.find('#') != std::string::npos) {
            lines.push_back(Split(line, "#"));
            continue;
        }
        // The name of a set is replaced by the lines in it, to any depth, so a set must not lead
        // back to itself.
        for (auto& shared : ReadLines(ElementSets::GetElementSetsStrValue(line)))
            lines.push_back(std::move(shared));
    }
    return lines;
}

float ValueOf(RoleSP& role, const std::string& name, std::string_view flag) {
    // A value is read in three ways: the base number for flag 0, the final base number for the
    // five attributes that have dice, and a lookup by name for the rest.
    if (flag == "0") return GetXiaKeBaseAttributeNumber(role, name);
    constexpr std::array baseAttributes = {"外功", "内功", "轻功", "智慧", "管理"};
    if (std::ranges::find(baseAttributes, name) != baseAttributes.end())
        return GetXiaKBaseAttributeFinalNumber(role, name);
    return GetXiaKeAttributeNumberForChinese(role, name);
}

void Tell(ComCompetitionData& data, std::string_view what, float number) {
    if (!data.attrDetailInfo.empty()) data.attrDetailInfo += "\n";
    data.attrDetailInfo += Format("{0}：{1}", {what, number});
}

// Condition, amount and label. Returns what all that hold come to.
float AddProjects(ComCompetitionData& data, const std::string& projects, const Shared<RoleSP>& role) {
    float sum = 0;
    for (const auto& line : ReadLines(projects)) {
        if (line.size() < 3 || !JudgeConditionExcute(line[0], role)) continue;
        auto amount = static_cast<float>(ReadReal(line[1]));
        Tell(data, line[2], amount);
        sum += amount;
    }
    return sum;
}

float AddSkills(ComCompetitionData& data, const std::string& skills, const RoleSP& role) {
    float sum = 0;
    for (const auto& line : ReadLines(skills)) {
        auto trait = line.size() < 2 ? nullptr : GetSkillMatchSkillKey(role, line[0]);
        if (!trait) continue;
        // 锻造#2 brings 6 to somebody with level 3 in it.
        auto amount = static_cast<float>(SkillLevel(*trait) * ReadInt(line[1]));
        Tell(data, line[0], amount);
        sum += amount;
    }
    return sum;
}

// Short of a promise, nobody is told less than one in a hundred, or more than nine in ten.
float Foreseen(const ComCompetitionData& data, int32_t targetWinCount) {
    float chance = ChanceOf(data.diceRanges, targetWinCount);
    return chance <= 0 || chance >= 1 ? chance : std::clamp(chance, 0.01f, highestPromise);
}

// Until it shows other points.
void RaiseDie(ComCompetitionData& data, size_t index) {
    // Points are rounded up, so one level more may change nothing. With a sum of 1 a die shows 1
    // up to level 4, and this goes straight to 5, where 2 is possible. With a sum of 0 the loop
    // ends at the highest level.
    const auto before = data.diceRanges[index];
    while (data.diceRanges[index] == before && data.diceLvs[index] < highestDiceLv)
        SetDiceLv(data, index, data.diceLvs[index] + 1);
}

}  // namespace

void ComputeAttributeSum(ComCompetitionData& data, const std::string& attribute,
                         const ContestAdvantages& advantages, const Shared<RoleSP>& role) {
    auto [name, flag] = CutAt(attribute, '#');
    data.ownerKey = role->Key;
    data.ownerName = role->Name();
    data.attrName = name;
    data.attrNum = ValueOf(*role, data.attrName, flag);
    data.attrDetailInfo.clear();
    Tell(data, name, data.attrNum);
    float sum = data.attrNum + AddSkills(data, advantages.skills, *role);
    sum += AddProjects(data, advantages.projects, role);
    // ChanceOf uses points as indexes, so the sum must not fall below 0.
    data.attrSumNum = std::max(0.f, sum);
}

void ComputeTargetSum(ComCompetitionData& data, const CompetitionTable& row, int32_t lv) {
    data.attrName = CutAt(row.attribute, '#').first;
    data.attrNum = static_cast<float>(ReadInt(row.target));
    // A target of 20 at level 4 comes to 32 before the projects, whose conditions are judged
    // without a role.
    data.attrLvChangeNum = static_cast<float>(3 * lv);
    Tell(data, "目标属性", data.attrNum);
    Tell(data, "事件难度", data.attrLvChangeNum);
    data.attrSumNum =
        std::max(0.f, data.attrNum + data.attrLvChangeNum + AddProjects(data, row.targetProjects, nullptr));
}

int32_t ComputeDiceAttrLv(int32_t value) {
    return value < -19 ? 1 : value < 10 ? 2 : value < 40 ? 3 : value < 80 ? 4 : 5;
}

// Level and range change together. The range comes from attrSumNum, so if that sum changes later,
// the dice have to be set again.
void SetDiceLv(ComCompetitionData& data, size_t index, int32_t lv) {
    data.diceLvs[index] = lv;
    data.diceRanges[index] = GetDicePointRangeForLv(data.attrSumNum, lv);
}

void ConfigDice(ComCompetitionData& data, RoleSP& role) {
    data.dicAttrLvDic = {{constitution, {GetTiZhiNumber(role)}},
                         {luck, {GetLuckNumber(role)}},
                         {charm, {GetYinYuanNumber(role)}},
                         {knowledge, {}}};
    // Any other attribute leaves the list empty and the dice as they were.
    std::vector<const char*> sources;
    if (data.attrName == "外功" || data.attrName == "内功") {
        sources = {constitution, constitution, constitution, luck, knowledge};
    } else if (data.attrName == "轻功") {
        sources = {constitution, luck, luck, luck, knowledge};
    } else if (data.attrName == "智慧") {
        sources = {charm, luck, knowledge, knowledge, knowledge};
    } else if (data.attrName == "管理") {
        sources = {charm, charm, charm, luck, knowledge};
    }
    for (size_t i = 0; i < sources.size(); ++i) {
        auto& source = data.dicAttrLvDic.find(sources[i])->second;
        // Compares addresses, which works because the lists above hold these very constants and no
        // copies of their text.
        source.lv = sources[i] == knowledge ? knowledgeLv : ComputeDiceAttrLv(source.value);
        source.count += 1;
        SetDiceLv(data, i, source.lv);
    }
}

void ComputeChances(ComCompetitionData& data, int32_t targetWinCount) {
    float now = ChanceOf(data.diceRanges, targetWinCount);
    data.winPro = Foreseen(data, targetWinCount);
    auto gain = [&](const ComCompetitionData& better) {
        // Compares the true chances, since the foreseen ones may both stop at 0.9: going from 0.92
        // to 0.95 still counts as a gain of 0.01.
        if (ChanceOf(better.diceRanges, targetWinCount) <= now) return 0.f;
        return std::max(0.01f, Foreseen(better, targetWinCount) - data.winPro);
    };
    // An effort draws a level for each die. Where none is better than what lies there, one die rises by one.
    auto raised = data, best = data;
    RaiseDie(raised, data.GetMinDiceIndex());
    for (size_t i = 0; i < diceCount; ++i) SetDiceLv(best, i, std::max(data.diceLvs[i], highestDrawnLv));
    data.upWinPro = std::minmax({gain(raised), gain(best)});
    // The least lucky draw that helps improves a single die, and that can only be one below the
    // highest level a draw gives. Raising each of them by itself finds the smallest gain.
    for (size_t i = 0; i < diceCount; ++i) {
        if (data.diceLvs[i] >= highestDrawnLv) continue;
        auto luckless = data;
        RaiseDie(luckless, i);
        data.upWinPro.first = std::min(data.upWinPro.first, gain(luckless));
    }
}

}  // namespace Vellmoor
