/*
 * Plays one contest for one hero: a number of points to reach, five dice for him, and a grade for
 * what they bring. Everything about it lies in now_, which each step fills for the next. The
 * attribute has to be configured before a role is bound, because his value is looked up by its
 * name, and RunCompetition has to come before the roll, since it draws the dice and sets the
 * points to reach. QuickCompetition goes through the same steps in one call and leaves now_ empty
 * again.
 */
#include "story/competition_system.h"

#include <algorithm>
#include <cmath>
#include <numeric>

#include "base/utf8.h"
#include "game/config/running_config.h"
#include "game/settings/common_setting.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

namespace {

// What stands for a roll while somebody tries out how a story goes on.
int32_t ForcedPoints(int32_t targetCount) {
    // One point above each tier, so that a forced result lands in its grade: a target of 25 gives
    // 26, 38 or 51 against tiers of 25, 37 and 50.
    auto times = [&](float factor) {
        return static_cast<int32_t>(factor * static_cast<float>(targetCount) + 1);
    };
    if (CommonSetting::GM_STORY_COMPETITION_RESULT_SUCCESS_ONE) return times(1);
    if (CommonSetting::GM_STORY_COMPETITION_RESULT_SUCCESS_TWO) return times(1.5f);
    if (CommonSetting::GM_STORY_COMPETITION_RESULT_SUCCESS_THREE) return times(2);
    return 0;
}

}  // namespace

void CompetitionSystem::ResetInit() {
    now_ = {};
}

void CompetitionSystem::ConfigCompetitionInfo(CompetitionMode mode, std::string_view targetAttribute,
                                              float targetValue, std::string_view targetTag) {
    now_.mode = mode;
    now_.attribute = targetAttribute;
    now_.targetValue = targetValue;
    now_.tag = targetTag;
}

void CompetitionSystem::CofigExp(int32_t /*execution*/, float factor) {
    now_.exp = static_cast<int32_t>(static_cast<float>(ComputeCurrentShengWangLevelEveryExectionRewardExp()) *
                                    factor);
    GameDebug::Log("比拼基础经验投放：" + std::to_string(now_.exp));
}

void CompetitionSystem::BindSelectRole(const Shared<RoleSP>& role) {
    now_.role = role;
    // Without a role the value is 0, so each die can show nothing but 0 and a normal roll is lost.
    now_.ourValue = role ? XiaKeExtension::GetXiaKeAttributeNumberForChinese(*role, now_.attribute) : 0;
}

void CompetitionSystem::RunCompetition() {
    for (auto& lv : now_.diceLvs) lv = DrawDiceLv();
    now_.points.fill(-1);
    now_.targetCount = TargetCountOf(now_.targetValue);
}

std::array<DicePointRange, diceCount> CompetitionSystem::DiceRanges() const {
    std::array<DicePointRange, diceCount> ranges;
    std::ranges::transform(now_.diceLvs, ranges.begin(),
                           [this](int32_t lv) { return GetDicePointRangeForLv(now_.ourValue, lv); });
    return ranges;
}

bool CompetitionSystem::CanChangeDicLv() const {
    return now_.role && XiaKeExtension::GetXiaKeExecution(*now_.role) >= changDicSpendPower;
}

void CompetitionSystem::ChangeDicLv() {
    // CanChangeDicLv has to be asked first, as neither the role nor his power is checked here.
    XiaKeExtension::ChangeXiaKeExecution(*now_.role, -changDicSpendPower, false);
    for (auto& lv : now_.diceLvs) lv = std::max(lv, DrawDiceLv());
}

void CompetitionSystem::RollDicPoint() {
    if (CommonSetting::NORMAL_COMPETITION_RESULT()) {
        for (size_t i = 0; i < diceCount; ++i)
            now_.points[i] = RollDice(GetDicePointRangeForLv(now_.ourValue, now_.diceLvs[i]));
        now_.pointCount = std::accumulate(now_.points.begin(), now_.points.end(), 0);
    } else {
        now_.points.fill(-1);
        now_.pointCount = ForcedPoints(now_.targetCount);
    }
    auto grade = GradeOf(now_.pointCount, now_.targetCount);
    constexpr std::array expFactors = {1.f, 2.f, 2.67f};
    // The base is overwritten, so it serves for one roll. A base of 30 becomes 30, 60 or 80. A
    // defeat has level 0 like a plain victory, and still earns him the 30.
    now_.exp = static_cast<int32_t>(static_cast<float>(now_.exp) * expFactors[static_cast<size_t>(grade.lv)]);
    now_.progress = grade.progress;
    now_.result = grade.isWon ? "1" : "0";
    now_.resultLv = grade.lv > 0 ? std::to_string(grade.lv) : "";
    now_.resultDesc = DescribeGrade(grade, now_.attribute, now_.exp);
    if (now_.role)
        XiaKeExtension::ChangeXiaKeBaseAttributeExp(*now_.role, now_.attribute, static_cast<float>(now_.exp));
}

std::string CompetitionSystem::QuickCompetition(std::string_view attribute, float targetValue,
                                                std::string_view tag, const Shared<RoleSP>& role) {
    ResetInit();
    ConfigCompetitionInfo(CompetitionMode::Quick, attribute, targetValue, tag);
    BindSelectRole(role);
    RunCompetition();
    int32_t sum = 0;
    // The fraction of the value is dropped here: 33.9 rolls as 33.
    for (int32_t lv : now_.diceLvs) sum += RollDice(GetDicePointRangeForLv(std::trunc(now_.ourValue), lv));
    auto result = Join({now_.attribute, now_.tag, std::to_string(now_.targetCount), std::to_string(sum),
                        sum >= now_.targetCount ? "1" : "0"},
                       ",");
    ResetInit();
    return result;
}

}  // namespace Vellmoor
