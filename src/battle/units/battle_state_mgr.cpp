/*
 * Keeps the buffs and auras that lie on one fighter and turns them into trigger lines for his
 * attributes. States enter through Add, and whenever the set or its active part changes,
 * RefreshTriggerMachine rebuilds the shared machine that HasBSE and GetBF_EffectValue ask. An aura
 * lies on its bearer and as a copy on each unit it reaches, tied together by source and name.
 * UpdateState drives the passing of time: it ends buffs, tests distances, and then lets stun and
 * poison work.
 */
#include "battle/units/battle_state_mgr.h"

#include <algorithm>
#include <cmath>

#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "battle/field/battle_field.h"

namespace Vellmoor {

namespace {

constexpr char stateEffect[] = "TRGT1BattleStateEffect";

// The text needs three numbers, "x,y,z"; with fewer, at() throws.
engine::Vector3 PlaceFrom(std::string_view text) {
    auto numbers = Split(text, ",");
    return {FromText<float>(numbers.at(0)), FromText<float>(numbers.at(1)), FromText<float>(numbers.at(2))};
}

}  // namespace

std::string BattleState::ToDesc() const {
    switch (kind) {
        case Kind::Buff:
            return Format("【状态】{0}：{1}", {name, duration});
        case Kind::Halo:
            // The count covers the others whom the aura reaches, so the bearer is added: 2 others
            // are shown as 3.
            return Format("【光环】{0}：{1}人", {name, activeCount + 1});
        case Kind::ReachedByHalo:
            return "【光环】" + name;
    }
    return name;
}

// --- Buffs ---

const BattleState* BattleStateMgr::GetBuff(std::string_view name) const {
    auto found = std::ranges::find(states_, name, [](const auto& state) { return state->name; });
    return found != states_.end() && (*found)->kind == BattleState::Kind::Buff ? found->get() : nullptr;
}

void BattleStateMgr::AddBuff(const std::string& name, int seconds, const std::string& lines,
                             const std::string& effect) {
    if (const auto* known = GetBuff(name)) {
        // A buff doesn't stack. The trigger lines and the effect of the first one stay, which is
        // why no refresh is needed here.
        const_cast<BattleState*>(known)->duration = seconds;
        return;
    }
    auto parts = Split(effect, "#");
    auto buff = std::make_unique<BattleState>();
    buff->name = name;
    buff->duration = seconds;
    buff->triggerScripts = Split(lines, "\n");
    buff->effectName = parts[0];
    // The effect has the form "name#seconds#x,y,z". The seconds aren't used here, as the buff's
    // own duration decides.
    if (parts.size() > 2) buff->effectPos = PlaceFrom(parts[2]);
    Add(std::move(buff));
}

void BattleStateMgr::RemoveBuff(std::string_view name) {
    const auto* buff = GetBuff(name);
    if (buff == nullptr) return;
    std::erase_if(states_, [buff](const auto& state) { return state.get() == buff; });
    RefreshTriggerMachine();
}

void BattleStateMgr::Inflict(const char* name, int seconds, std::string_view key) {
    // The strength is fixed at 1, which GetBF_EffectValue turns into a share.
    AddBuff(name, seconds, std::string(stateEffect) + ":" + std::string(key) + ",1");
}

void BattleStateMgr::SysCBF_XuanYun() {
    Inflict("【攻击特效】眩晕", 1, BattleStateKey::CBF_XUAN_YUN);
}
void BattleStateMgr::SysCBF_DingShen() {
    Inflict("【攻击特效】定身", 2, BattleStateKey::CBF_DING_SHEN);
}
void BattleStateMgr::SysCBF_JianSu() {
    Inflict("【攻击特效】减速", 4, BattleStateKey::BF_JIAN_SU);
}
void BattleStateMgr::SysCBF_GeDan() {
    Inflict("【攻击特效】格挡", 1, BattleStateKey::BF_GE_DANG);
}
void BattleStateMgr::SysCBF_ZhongDu() {
    Inflict("【攻击特效】中毒", 4, BattleStateKey::BF_ZHONG_DU);
}

// --- Auras ---

void BattleStateMgr::AddHalo(const std::string& name, float distance, const std::string& lines,
                             const std::vector<BattleUnit*>& reaches) {
    auto lay = [&](BattleUnit& unit, BattleState::Kind kind) {
        auto halo = std::make_unique<BattleState>();
        halo->name = name;
        halo->kind = kind;
        halo->triggerScripts = Split(lines, "\n");
        halo->distance = distance;
        // The copy on another unit points back to the bearer, and LoseWhatIsOver follows that
        // pointer. The bearer must therefore outlive his copies, or take them back with RemoveHalo
        // or Clear.
        halo->source = &unit_;
        // Somebody out of reach gets the aura too, but inactive; it wakes when he comes close
        // enough.
        halo->isActive = unit.Distance(unit_) <= distance;
        unit.States().Add(std::move(halo));
    };
    lay(unit_, BattleState::Kind::Halo);
    for (auto* other : reaches) {
        if (other != &unit_) lay(*other, BattleState::Kind::ReachedByHalo);
    }
}

void BattleStateMgr::RemoveHalo(std::string_view name) {
    for (auto* other : unit_.Field().GetBattleUnits()) {
        auto& states = other->States();
        size_t count = std::erase_if(states.states_, [&](const auto& state) {
            // The name alone wouldn't do, since another fighter may have laid an aura of the same
            // name.
            return state->source == &unit_ && state->name == name;
        });
        // Each unit has its own machine, so those who lost something must rebuild theirs, not just
        // the bearer.
        if (count > 0) states.RefreshTriggerMachine();
    }
}

void BattleStateMgr::UpdateReach(BattleState& halo) {
    halo.activeCount = 0;
    for (auto* other : unit_.Field().GetBattleUnits()) {
        for (const auto& state : other->States().states_) {
            bool isReached = state->kind == BattleState::Kind::ReachedByHalo && state->source == &unit_ &&
                             state->name == halo.name && state->isActive;
            if (isReached) ++halo.activeCount;
        }
    }
}

// --- All of them ---

BattleState& BattleStateMgr::Add(std::unique_ptr<BattleState> state) {
    states_.push_back(std::move(state));
    auto& added = *states_.back();
    // Every state also has a machine of its own, because ComputeHitDamagePerState needs the
    // percentages state by state, while the shared one mixes them.
    added.triggerMachine.AddTriggerLines(added.triggerScripts);
    RefreshTriggerMachine();
    return added;
}

void BattleStateMgr::Clear() {
    if (states_.empty()) return;
    // The names are gathered first because RemoveHalo erases from the lists of units, this one
    // possibly among them, and that would break a loop over states_.
    std::vector<std::string> halos;
    for (const auto& state : states_) {
        if (state->kind == BattleState::Kind::Halo) halos.push_back(state->name);
    }
    for (const auto& halo : halos) RemoveHalo(halo);
    states_.clear();
    RefreshTriggerMachine();
}

void BattleStateMgr::RefreshTriggerMachine() {
    auto& machine = unit_.Attributes().TriggerMachineTem();
    // Rebuilt from nothing, as adding to the old lines would count them twice. Whoever changes
    // states_ or an isActive must call this afterwards, or the attributes go on with the old
    // lines.
    machine.Clear();
    for (const auto& state : states_) {
        if (state->isActive) machine.AddTriggerLines(state->triggerScripts);
    }
    unit_.AttributesChanged();
    unit_.Field().Watcher().OnStates(unit_);
}

std::map<std::string, engine::Vector3> BattleStateMgr::Effects() const {
    std::map<std::string, engine::Vector3> effects;
    for (const auto& state : states_) {
        // When two states share an effect name, the first keeps its place, since emplace doesn't
        // overwrite.
        if (!state->effectName.empty()) effects.emplace(state->effectName, state->effectPos);
    }
    if (HasBSE(BattleStateKey::BF_ZHONG_DU)) effects.emplace("中毒", engine::Vector3());
    return effects;
}

std::string BattleStateMgr::StateDesc() const {
    std::vector<std::string> lines;
    for (const auto& state : states_) {
        if (state->isActive) lines.push_back(state->ToDesc());
    }
    return Join(lines, "\n");
}

bool BattleStateMgr::HasBSE(std::string_view key) const {
    // Inactive auras don't count, as their lines never enter this machine.
    return !states_.empty() &&
           unit_.Attributes().TriggerMachineTem().HasTriggetMatchMainKey(stateEffect, 0, key);
}

float BattleStateMgr::GetBF_EffectValue(std::string_view key, Of action) const {
    auto value = static_cast<float>(unit_.Attributes().Get_TRGT1BattleStateEffect(key));
    // From here on the value is at least 1. With 1, BF_GE_DANG gives 1/2, BF_JIAN_SU 1/2 for
    // moving and 1/4 otherwise, and BF_ZHONG_DU 0.01. The first two grow toward 1 without reaching
    // it; poison grows evenly.
    if (value < 1) return 0;
    if (key == BattleStateKey::BF_GE_DANG) return value / (value + 1);
    if (key == BattleStateKey::BF_JIAN_SU) return value / (value + (action == Of::Moving ? 1.f : 3.f));
    return key == BattleStateKey::BF_ZHONG_DU ? value * 0.01f : 0;
}

// Each state changes what the ones before it have left.
int32_t BattleStateMgr::ComputeHitDamagePerState(int32_t damage, std::string_view key) {
    for (const auto& state : states_) {
        auto& machine = state->triggerMachine;
        int32_t percent = machine.GetTriggersSumInt("TRGT1roleBattleAttrAddPer", 0, key, 1) -
                          machine.GetTriggersSumInt("TRGT1roleBattleAttrDecrPer", 0, key, 1);
        // Damage of 100 with states of +20 and -50 becomes 120 and then 60, where a sum of the
        // percentages would give 70. It is rounded after each state.
        if (percent != 0)
            damage = static_cast<int32_t>(
                std::lrint((static_cast<float>(percent) * 0.01f + 1) * static_cast<float>(damage)));
    }
    return damage;
}

// --- Once a second ---

void BattleStateMgr::UpdateState() {
    if (states_.empty()) return;
    // The refresh must come before UpdateBSE, which asks the machine; otherwise a stun or poison
    // that has just ended would work once more.
    if (LoseWhatIsOver()) RefreshTriggerMachine();
    UpdateBSE();
}

// A buff goes at the second after its last one.
bool BattleStateMgr::LoseWhatIsOver() {
    bool hasChanged = std::erase_if(states_, [](const auto& state) {
                          // The old value is compared and then lowered: a duration of 1 passes the
                          // first call, becomes 0, and the buff goes at the second. Auras fail the
                          // first test, so their duration isn't touched.
                          return state->kind == BattleState::Kind::Buff && state->duration-- < 1;
                      }) > 0;
    for (const auto& state : states_) {
        if (state->kind == BattleState::Kind::Halo) UpdateReach(*state);
        if (state->kind != BattleState::Kind::ReachedByHalo) continue;
        bool isActive = unit_.Distance(*state->source) <= state->distance;
        // Only crossing the edge of the reach counts as a change, so standing still inside or
        // outside doesn't cause a rebuild.
        if (std::exchange(state->isActive, isActive) != isActive) hasChanged = true;
    }
    return hasChanged;
}

void BattleStateMgr::UpdateBSE() {
    bool isStunned = unit_.CurrentAction == ActionEnum::INJURE_XUANYUN || unit_.Is(StateKeyEnum::IS_INJURE);
    // Somebody already stunned or injured isn't given the injury again, though the state may last
    // for further seconds.
    if (HasBSE(BattleStateKey::CBF_XUAN_YUN) && !isStunned)
        unit_.PendingInjuries.set(static_cast<size_t>(ActionEnum::INJURE_XUANYUN));
    if (!HasBSE(BattleStateKey::BF_ZHONG_DU)) return;
    float share = GetBF_EffectValue(BattleStateKey::BF_ZHONG_DU);
    // Poison takes its share of the full health, not of what is left: strength 1 with 5000 at most
    // costs 50 each time. No attacker is passed on with it.
    auto damage = static_cast<int32_t>(std::lrint(share * static_cast<float>(unit_.Attributes().GetMaxHp())));
    unit_.Injuries(nullptr, damage, 1);
}

}  // namespace Vellmoor
