/*
 * Keeps the martial arts of a role as records in its WuXueList, where one state value per art
 * tells whether it is practised, learnt or in a slot. Begin adds a record; points come in through
 * LearnWuXue, which turns Practice into Idle once there are enough, and SetEquipWuXueState moves
 * an art between Idle and the slots. The key of the studied art lies apart on the role, so
 * whatever ends practice has to settle that key too. A change of slot also recomputes secret
 * techniques and effects.
 */
#include "role/wuxue/martial_arts.h"

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/find.h"
#include "base/format.h"
#include "base/numbers.h"
#include "game/config/game_config_system.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/memory/learning_report.h"
#include "role/records/role_sp.h"
#include "role/wuxue/secret_techniques.h"
#include "script/conditions.h"
#include "script/flags/recent_news.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

using Art = Shared<WuXueSP>;

// Appends without looking for the key, so callers check first that the role lacks the art. A key
// that the table doesn't have throws before anything is added.
Art Begin(RoleSP& role, std::string_view key, WuXueSPState state) {
    if (!ConfigTable::Has<WuXueTable>(key)) throw IndexError("没有这门武学：" + std::string(key));
    auto art = MakeShared<WuXueSP>();
    art->InitBind();
    art->Key = Text(key);
    art->WuXueState = state;
    art->PracticeExp = 0;
    role.WuXueList.push_back(art);
    return art;
}

// Never for an art that content no longer has.
bool IsPractisedEnough(const WuXueSP& art) {
    auto row = ConfigTable::Get<WuXueTable>(art.Key);
    if (!row) return false;
    const auto& needs = GameConfigSystem::Instance().GameConfig().LearnWuXueLevelRequirementExp;
    // Levels count from 1 and the list from 0: an art of level 3 needs entry 2.
    return art.PracticeExp >= needs.at(static_cast<size_t>(row->level - 1));
}

// The bonus is a fraction, added up from the art's type, from "全系" and from each feature of the
// art; 0.25 stands for a quarter more.
float PracticeEfficiency(RoleSP& role, const WuXueSP& art) {
    const auto& sums = XiaKeAttr(role);
    float sum =
        sums.GetWuXuePracticeExpRewardEfficiency(VellmoorGameUtility::WuXueTypeToChinese(TypeOf(art))) +
        sums.GetWuXuePracticeExpRewardEfficiency("全系");
    for (const auto& feature : FeatureList(art)) sum += sums.GetWuXuePracticeExpRewardEfficiency(feature.Key);
    return sum;
}

}  // namespace

// --- What there is ---

Art XiaKeExtension::GetWuXue(const RoleSP& role, std::string_view key) {
    return FindByKey(role.WuXueList, key);
}
Art XiaKeExtension::GetWuXue(const RoleSP& role, WuXueType type, WuXueSPState state) {
    return FindFirst(role.WuXueList, [&](const WuXueSP& art) {
        return art.WuXueState.Get() == state && TypeOf(art) == type;
    });
}
bool XiaKeExtension::HasWuXue(const RoleSP& role, std::string_view key) {
    return static_cast<bool>(GetWuXue(role, key));
}

bool XiaKeExtension::CanLearnWuXue(const Shared<RoleSP>& role, std::string_view key) {
    auto known = GetWuXue(*role, key);
    // An art still in practice passes on to the conditions, so it can be taken up again; a learnt
    // or used one can't.
    if (known && known->WuXueState.Get() != WuXueSPState::Practice) return false;
    auto row = WuXueTable::GetTable(key);
    return row && JudgeConditionList(PracticeConditions(*row), role);
}

// --- Given ---

bool XiaKeExtension::GainWuXue(RoleSP& role, std::string_view key, WuXueSPState state, int32_t /*exp*/) {
    if (HasWuXue(role, key)) return false;
    // The art enters the list in Practice even when it is meant for a slot. SetEquipWuXueState
    // then moves it there, as that also clears the slot and recomputes what depends on it.
    auto art = Begin(role, key, state == WuXueSPState::Idle ? state : WuXueSPState::Practice);
    if (state == WuXueSPState::FirstPos || state == WuXueSPState::SecondPos)
        SetEquipWuXueState(role, art, state);
    RefreshLearningWuXue(role);
    return true;
}

Art XiaKeExtension::AddWuXue(RoleSP& role, std::string_view key) {
    auto art = GetWuXue(role, key);
    if (!art) return Begin(role, key, WuXueSPState::Idle);
    // Only practice is cut short here; an art in a slot keeps its slot.
    if (art->WuXueState.Get() == WuXueSPState::Practice) art->WuXueState = WuXueSPState::Idle;
    return art;
}

// --- Practised ---

Practice XiaKeExtension::LearnWuXue(RoleSP& role, std::string_view key, int32_t exp) {
    auto art = GetWuXue(role, key);
    if (!art) art = Begin(role, key, WuXueSPState::Practice);

    float more = PracticeEfficiency(role, *art);
    // Halves go to the even number: 10 points with a bonus of 0.25 make 12.5 and give 12, while a
    // bonus of 0.75 makes 17.5 and gives 18.
    int32_t gained = TruncateToInt(RoundHalfToEven((1 + more) * static_cast<float>(exp)));
    GameDebug::Log(
        Format("【武学经验获取】基础获取：{0}，获取加成：{1}%，最终获取：{2}", {exp, more * 100, gained}));
    art->PracticeExp += gained;
    // Points add up in every state, but only an art in Practice changes by them, so one in a slot
    // isn't thrown back to Idle.
    if (art->WuXueState.Get() == WuXueSPState::Practice && IsPractisedEnough(*art)) {
        art->WuXueState = WuXueSPState::Idle;
        RefreshLearningWuXue(role);
    }
    return {art->PracticeExp, gained};
}

void XiaKeExtension::RefreshWuXuePractice(RoleSP& role) {
    for (const auto& art : role.WuXueList) {
        if (art->WuXueState.Get() != WuXueSPState::Practice || !IsPractisedEnough(*art)) continue;
        art->WuXueState = WuXueSPState::Idle;
        // Clears the key alone; the behaviour, the thought and the report belong to
        // RefreshLearningWuXue.
        if (art->Key == role.LearningWuXue()) role.SetLearningWuXue("");
    }
}

std::string XiaKeExtension::GetLearningWuXue(RoleSP& role) {
    return role.LearningWuXue();
}
void XiaKeExtension::SetLearningWuXue(RoleSP& role, std::string_view key) {
    role.SetLearningWuXue(Text(key));
}
int32_t XiaKeExtension::ChangeLearningWuXueExp(RoleSP& role, int32_t exp) {
    // A copy of the key, because LearnWuXue may clear the role's own while it still works with
    // this one.
    auto studied = GetLearningWuXue(role);
    return studied.empty() ? 0 : LearnWuXue(role, studied, exp).gained;
}

void XiaKeExtension::RefreshLearningWuXue(RoleSP& role) {
    // Fetched before the key is cleared, since the report at the end still needs the art.
    auto art = GetWuXue(role, GetLearningWuXue(role));
    if (!art || art->WuXueState.Get() == WuXueSPState::Practice) return;
    SetLearningWuXue(role, "");
    role.BehaviorStateValue = XiaKeBehaviorState::None;
    StayOnMind(role, "练成了");
    RememberLearning(role, *art);
}

// --- Used ---

void XiaKeExtension::SetEquipWuXueState(RoleSP& role, std::string_view key, WuXueSPState state) {
    if (auto art = GetWuXue(role, key)) SetEquipWuXueState(role, art, state);
}

void XiaKeExtension::SetEquipWuXueState(RoleSP& role, const Art& art, WuXueSPState state) {
    // Keeps each slot to one art per type. The art itself may be among those set to Idle here, so
    // its new state has to be written after the loop. Having only one state, it leaves its former
    // slot by the same step.
    for (const auto& other : role.WuXueList) {
        if (other->WuXueState.Get() == state && TypeOf(*other) == TypeOf(*art))
            other->WuXueState = WuXueSPState::Idle;
    }
    art->WuXueState = state;
    RefreshWuXueAoYi(role);
    EffectsChanged(role);
}

// Works across all types and recomputes nothing; the caller has to follow it with something that
// does, as ChangeMainWuXue does.
void XiaKeExtension::ResetWuXueIdle(RoleSP& role, WuXueSPState state) {
    for (const auto& art : role.WuXueList) {
        if (art->WuXueState.Get() == state) art->WuXueState = WuXueSPState::Idle;
    }
}

}  // namespace Vellmoor
