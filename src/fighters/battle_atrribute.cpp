/*
 * Works out a fighter's numbers on demand. RefreshAttribute stores the raw base numbers, and each
 * getter then sums the matching effects by key and applies them. Most sums run over two machines:
 * the fighter's own, which Init points to, and the one for battle states held here. Base
 * attributes feed the derived ones, such as GetWaiGong into GetMaxHp, so an effect on a base
 * attribute reaches those too. Init comes first, as it zeroes base numbers and sums over the own
 * machine throw without it.
 */
#include "fighters/battle_atrribute.h"

#include "base/numbers.h"
#include "game/config/game_string_key_config.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/effects/trigger_sums.h"
#include "util/common/zr_utility.h"

namespace Vellmoor {

namespace {

const GameStringKeyConfig& Keys() {
    return GameStringKeyConfig::StringKey();
}

constexpr float percent = 0.01f;

int32_t AtLeast(int32_t lowest, float number) {
    return std::max(lowest, TruncateToInt(number));
}

// How somebody asks for a number by its name.
struct Named {
    // A member pointer rather than the text itself: the tables can be constant, and the name is
    // looked up in the configuration at each query.
    Text GameStringKeyConfig::*key;
    int32_t (*number)(BattleAtrribute&);
};
// Gives int and float getters the same plain function type, so one table can hold both. A float
// loses its decimals here: 12.7 is reported as 12.
template <auto getter>
int32_t Whole(BattleAtrribute& attributes) {
    return TruncateToInt((attributes.*getter)());
}
// Ties the key BattleAttr_X to the getter GetX, so both must carry the same ending. The base
// attributes below have keys without that prefix and are written out.
#define NAMED(name) \
    { &GameStringKeyConfig::BattleAttr_##name, &Whole<&BattleAtrribute::Get##name> }
// In the order of a hero's page.
constexpr Named listed[] = {
    NAMED(WaiJin),         NAMED(NeiJin),         NAMED(GangJia),         NAMED(ShenShou),
    NAMED(ShenFa),         NAMED(MoveSpeed),      NAMED(GuDinJianShang),  NAMED(AttackSpeed),
    NAMED(AttackStrength), NAMED(BaoJiDamage),    NAMED(KangBaoJiDamage), NAMED(AttackDistance),
    NAMED(BaoJiProb),      NAMED(ShanBiProb),     NAMED(MingZhonProb),    NAMED(LianJiProb),
    NAMED(HuanZhanProb),   NAMED(GeDangProb),     NAMED(DaDuanProb),      NAMED(JiTuiProb),
    NAMED(JiYunProb),      NAMED(DinShenProb),    NAMED(JianSuProb),      NAMED(ZhonDuProb),
    NAMED(KangBaoJiProb),  NAMED(KangDaDuanProb), NAMED(KangLianJiProb),  NAMED(KangHuanZhanProb),
    NAMED(KangGeDangProb), NAMED(KangJiTuiProb),  NAMED(KangJiYunProb),   NAMED(KangDinShenProb),
    NAMED(KangJianSuProb), NAMED(KangZhonDuProb)};
// These answer to their names too, but BattleAttributeKeys leaves them out.
constexpr Named others[] = {NAMED(MaxHp),
                            NAMED(HuTi),
                            {&GameStringKeyConfig::WaiGong, &Whole<&BattleAtrribute::GetWaiGong>},
                            {&GameStringKeyConfig::NeiGong, &Whole<&BattleAtrribute::GetNeiGong>},
                            {&GameStringKeyConfig::QingGong, &Whole<&BattleAtrribute::GetQingGong>},
                            {&GameStringKeyConfig::ZhiHui, &Whole<&BattleAtrribute::GetZhiHui>},
                            {&GameStringKeyConfig::GuanLi, &Whole<&BattleAtrribute::GetGuanLi>}};
#undef NAMED

}  // namespace

// Replacing the battle state machine is what ends its effects. The base numbers are zeroed as
// well, so RefreshAttribute has to follow, not precede.
void BattleAtrribute::Init(GameScriptTriggerMachine& machine, XiaKeBattleIdentity identity) {
    machine_ = &machine;
    identity_ = identity;
    battleStates_ = {};
    waigong_ = neigong_ = qinggong_ = guanli_ = zhihui_ = 0;
}

// Takes the numbers before effects; those are applied when a getter is called, so nothing has to
// be refreshed when an effect comes or goes. fixMaxHp joins the trained hit points in GetMaxHp and
// is scaled with them.
void BattleAtrribute::RefreshAttribute(float waigong, float neigong, float qinggong, float guanli,
                                       float zhihui, float wuli, int32_t fixMaxHp) {
    waigong_ = waigong;
    neigong_ = neigong;
    qinggong_ = qinggong;
    guanli_ = guanli;
    zhihui_ = zhihui;
    wuli_ = wuli;
    fixMaxHp_ = fixMaxHp;
}

GameScriptTriggerMachine& BattleAtrribute::TriggerMachine() const {
    // Before Init there is no machine. The throw keeps callers from going on with a null
    // reference.
    if (machine_ == nullptr) {
        GameDebug::LogError("_triggerMachine为空");
        throw EmptyReferenceError("BattleAtrribute::TriggerMachine");
    }
    return *machine_;
}

// --- Sums ---

int32_t BattleAtrribute::Sum(const char* effect, std::string_view key, Effects effects) {
    int32_t sum = 0;
    // Each test names the one choice that leaves its machine out, so All passes both. With
    // BattleStates the own machine is not even asked for, and so need not be set.
    if (effects != Effects::BattleStates) sum += TriggerMachine().GetTriggersSumInt(effect, 0, key, 1);
    if (effects != Effects::Own) sum += battleStates_.GetTriggersSumInt(effect, 0, key, 1);
    return sum;
}

double BattleAtrribute::RealSum(const char* effect, std::string_view key) {
    // Like Sum over both machines, but it keeps the decimals of the effects.
    return TriggerMachine().GetTriggersSumDouble(effect, 0, key, 1) +
           battleStates_.GetTriggersSumDouble(effect, 0, key, 1);
}

BattleAtrribute::Sums BattleAtrribute::Derived(std::string_view key) {
    // Percentages are added up before they become a factor; they do not multiply each other. With
    // 30 added and 10 taken, share is 20 and the factor 1.2. Flat amounts of 15 and 5 leave 10,
    // which Applied adds to the number before scaling.
    int32_t share = Sum("TRGT1roleDerivedAttrAddPer", key) - Sum("TRGT1roleDerivedAttrDecrPer", key);
    return {Sum("TRGT1roleDerivedAttrAdd", key) - Sum("TRGT1roleDerivedAttrDecr", key),
            1 + static_cast<float>(share) * percent};
}

BattleAtrribute::Sums BattleAtrribute::InBattle(std::string_view key) {
    // Same shape as Derived, but fed by the battle effects, whose percentages come from Percent.
    return {Sum("TRGT1roleBattleAttrAdd", key) - Sum("TRGT1roleBattleAttrDecr", key),
            1 + static_cast<float>(Percent(key)) * percent};
}

int32_t BattleAtrribute::Percent(std::string_view key, Effects effects) {
    // May be below zero; callers that need a lower limit set it themselves.
    return Sum("TRGT1roleBattleAttrAddPer", key, effects) - Sum("TRGT1roleBattleAttrDecrPer", key, effects);
}

int32_t BattleAtrribute::Chance(std::string_view key) {
    // Effects are the only source, so without any the chance is 0. There is a lower limit but no
    // upper one: the result can exceed 100.
    return std::max(0, Sum("TRGT1battleEffectProbAdd", key) - Sum("TRGT1battleEffectProbDecr", key));
}

// --- Base attributes ---

float BattleAtrribute::BaseAttribute(std::string_view key, float number) {
    // Flat effects come first, then the percentages scale the whole. From 80, with 10.5 added and
    // 0.5 taken, sum is 90; a share of 10 then makes about 99. The sum runs in double and is
    // narrowed once at the end. A negative result becomes 0 before it is cut to one decimal.
    auto sum = static_cast<float>(RealSum("TRGT1roleBaseAttrAdd", key) + static_cast<double>(number) -
                                  RealSum("TRGT1roleBaseAttrDecr", key));
    int32_t share = Sum("TRGT1roleBaseAttrAddPer", key) - Sum("TRGT1roleBaseAttrDecrPer", key);
    return ZRUtility::ZRMath::FloatKeepOnePointFloat(
        std::max(0.0f, (1 + static_cast<float>(share) * percent) * sum));
}

float BattleAtrribute::GetWaiGong() {
    return BaseAttribute(Keys().WaiGong, waigong_);
}
float BattleAtrribute::GetNeiGong() {
    return BaseAttribute(Keys().NeiGong, neigong_);
}
float BattleAtrribute::GetQingGong() {
    return BaseAttribute(Keys().QingGong, qinggong_);
}
float BattleAtrribute::GetZhiHui() {
    return BaseAttribute(Keys().ZhiHui, zhihui_);
}
float BattleAtrribute::GetGuanLi() {
    return BaseAttribute(Keys().GuanLi, guanli_);
}

// --- Body and weapons ---

int32_t BattleAtrribute::GetMaxHp() {
    // The body's share is added after the factor, so effects do not scale it. For a hero with
    // GetWaiGong 40 and fixMaxHp_ 100, trained is 100 + 40 * 25 = 1100. Effects of 100 flat and 50
    // percent make 1.5 * 1200 = 1800, and with the body 2300. At least 1 is left however strong
    // the deductions are.
    int32_t body = identity_ == XiaKeBattleIdentity::Hero ? 500 : 250;
    int32_t trained = fixMaxHp_ + TruncateToInt(GetWaiGong() * Waigong_HpValue);
    return std::max(1, body + TruncateToInt(Derived(Keys().BattleAttr_MaxHp).Applied(trained)));
}
int32_t BattleAtrribute::GetWaiJin() {
    int32_t body = identity_ == XiaKeBattleIdentity::Hero ? 20 : 10;
    // The base attribute loses its decimal before effects apply, so 40.9 counts as 40. The body's
    // share again stays outside the factor.
    return std::max(
        1, body + TruncateToInt(Derived(Keys().BattleAttr_WaiJin).Applied(TruncateToInt(GetWaiGong()))));
}
int32_t BattleAtrribute::GetNeiJin() {
    return AtLeast(0, Derived(Keys().BattleAttr_NeiJin).Applied(TruncateToInt(GetNeiGong())));
}
int32_t BattleAtrribute::GetGangJia() {
    return AtLeast(0, Derived(Keys().BattleAttr_GangJia).Applied(TruncateToInt(GetNeiGong())));
}
int32_t BattleAtrribute::GetShenShou() {
    return AtLeast(0, Derived(Keys().BattleAttr_ShenShou).Applied(TruncateToInt(GetQingGong())));
}
int32_t BattleAtrribute::GetShenFa() {
    return AtLeast(0, Derived(Keys().BattleAttr_ShenFa).Applied(TruncateToInt(GetQingGong())));
}
int32_t BattleAtrribute::GetMoveSpeed() {
    auto trained = Derived(Keys().BattleAttr_MoveSpeed).Applied(TruncateToInt(GetQingGong()));
    // BASE_MoveSpeed is added after scaling, so percentages touch only the trained part. The limit
    // of 1 keeps slowing effects from bringing the speed to zero.
    return std::max(1, TruncateToInt(trained) + BASE_MoveSpeed);
}
int32_t BattleAtrribute::GetHuTi() {
    // Nothing is trained here: the number starts at 0, and a percentage scales only what flat
    // effects have given. Without those the result is 0.
    return AtLeast(0, Derived(Keys().BattleAttr_HuTi).Applied(0));
}
int32_t BattleAtrribute::GetGuDinJianShang() {
    return AtLeast(0, InBattle(Keys().BattleAttr_GuDinJianShang).Applied(0));
}
int32_t BattleAtrribute::GetAttackSpeed() {
    return AtLeast(0, InBattle(Keys().BattleAttr_AttackSpeed).Applied(0));
}
int32_t BattleAtrribute::GetAttackStrength() {
    return AtLeast(0, InBattle(Keys().BattleAttr_AttackStrength).Applied(0));
}
float BattleAtrribute::BareBlow() {
    // Each point of GetNeiJin adds 5 percent to GetWaiJin, and the attack strength counts in
    // percent. With 20, 100 and 150 that is (1 + 1) * 100 * 1.5 = 300. Strength comes from effects
    // alone, so without any the blow is 0.
    return (5 * static_cast<float>(GetNeiJin()) * 0.01f + 1) * static_cast<float>(GetWaiJin()) *
           static_cast<float>(GetAttackStrength()) * 0.01f;
}
int32_t BattleAtrribute::GetBaoJiDamage() {
    // Percentages are added as points to the base, not multiplied with it: 30 added and 10 taken
    // make 220.
    return std::max(0, BaoJi_DamageValue + Percent(Keys().BattleAttr_BaoJiDamage));
}
int32_t BattleAtrribute::GetKangBaoJiDamage() {
    return std::max(0, Percent(Keys().BattleAttr_KangBaoJiDamage));
}
float BattleAtrribute::GetAttackDistance() {
    const auto& key = Keys().BattleAttr_AttackDistance;
    // What adds is summed with its decimals, what takes as whole numbers. With 2.5 added, 1 taken
    // and 100 percent more, the distance is 1.5 * 2 = 3. It does not fall below 1.
    auto distance = static_cast<float>(RealSum("TRGT1roleBattleAttrAdd", key)) -
                    static_cast<float>(Sum("TRGT1roleBattleAttrDecr", key));
    return std::max(1.0f, distance * (1 + static_cast<float>(Percent(key)) * percent));
}

// --- Damage ---

float BattleAtrribute::GetDamagePer() {
    // This and the getters below have no lower limit: effects of -25 give -0.25, a quarter less.
    return static_cast<float>(Percent(Keys().BattleAttr_DamagePer)) * percent;
}
float BattleAtrribute::GetWarriorDamagePer() {
    return static_cast<float>(Percent(Keys().BattleAttr_WarriorDamagePer)) * percent;
}
float BattleAtrribute::GetShooterDamagePer() {
    return static_cast<float>(Percent(Keys().BattleAttr_ShooterDamagePer)) * percent;
}
float BattleAtrribute::GetAoYiDamagePer() {
    return static_cast<float>(Percent(Keys().BattleAttr_AoYiDamagePer)) * percent;
}
float BattleAtrribute::GetHitDamagePer(Effects effects) {
    // The caller chooses whose effects count. As Percent is a plain difference of sums, the shares
    // for Own and BattleStates add up to that for All, apart from float rounding.
    return static_cast<float>(Percent(Keys().BattleAttr_HitDamagePer, effects)) * percent;
}
float BattleAtrribute::GetHitWarriorDamagePer(Effects effects) {
    return static_cast<float>(Percent(Keys().BattleAttr_HitWarriorDamagePer, effects)) * percent;
}
float BattleAtrribute::GetHitShooterDamagePer(Effects effects) {
    return static_cast<float>(Percent(Keys().BattleAttr_HitShooterDamagePer, effects)) * percent;
}
float BattleAtrribute::GetHitAoYiDamagePer(Effects effects) {
    return static_cast<float>(Percent(Keys().BattleAttr_HitAoYiDamagePer, effects)) * percent;
}

// --- Chances ---

int32_t BattleAtrribute::GetBaoJiProb() {
    return Chance(Keys().BattleAttr_BaoJiProb);
}
int32_t BattleAtrribute::GetShanBiProb() {
    return Chance(Keys().BattleAttr_ShanBiProb);
}
int32_t BattleAtrribute::GetMingZhonProb() {
    return Chance(Keys().BattleAttr_MingZhonProb);
}
int32_t BattleAtrribute::GetLianJiProb() {
    return Chance(Keys().BattleAttr_LianJiProb);
}
int32_t BattleAtrribute::GetHuanZhanProb() {
    return Chance(Keys().BattleAttr_HuanZhanProb);
}
int32_t BattleAtrribute::GetGeDangProb() {
    return Chance(Keys().BattleAttr_GeDangProb);
}
int32_t BattleAtrribute::GetDaDuanProb() {
    return Chance(Keys().BattleAttr_DaDuanProb);
}
int32_t BattleAtrribute::GetJiTuiProb() {
    return Chance(Keys().BattleAttr_JiTuiProb);
}
int32_t BattleAtrribute::GetJiYunProb() {
    return Chance(Keys().BattleAttr_JiYunProb);
}
int32_t BattleAtrribute::GetDinShenProb() {
    return Chance(Keys().BattleAttr_DinShenProb);
}
int32_t BattleAtrribute::GetJianSuProb() {
    return Chance(Keys().BattleAttr_JianSuProb);
}
int32_t BattleAtrribute::GetZhonDuProb() {
    return Chance(Keys().BattleAttr_ZhonDuProb);
}
int32_t BattleAtrribute::GetKangBaoJiProb() {
    return Chance(Keys().BattleAttr_KangBaoJiProb);
}
int32_t BattleAtrribute::GetKangDaDuanProb() {
    return Chance(Keys().BattleAttr_KangDaDuanProb);
}
int32_t BattleAtrribute::GetKangLianJiProb() {
    return Chance(Keys().BattleAttr_KangLianJiProb);
}
int32_t BattleAtrribute::GetKangHuanZhanProb() {
    return Chance(Keys().BattleAttr_KangHuanZhanProb);
}
int32_t BattleAtrribute::GetKangGeDangProb() {
    return Chance(Keys().BattleAttr_KangGeDangProb);
}
int32_t BattleAtrribute::GetKangJiTuiProb() {
    return Chance(Keys().BattleAttr_KangJiTuiProb);
}
int32_t BattleAtrribute::GetKangJiYunProb() {
    return Chance(Keys().BattleAttr_KangJiYunProb);
}
int32_t BattleAtrribute::GetKangDinShenProb() {
    return Chance(Keys().BattleAttr_KangDinShenProb);
}
int32_t BattleAtrribute::GetKangJianSuProb() {
    return Chance(Keys().BattleAttr_KangJianSuProb);
}
int32_t BattleAtrribute::GetKangZhonDuProb() {
    return Chance(Keys().BattleAttr_KangZhonDuProb);
}

int32_t BattleAtrribute::GetBaoJiProb_ShenShou(int32_t advantage) {
    auto more = static_cast<float>(advantage);
    // Rises steeply, then flattens towards 100: an advantage of 25 gives 25 / 50, so 50, and 75
    // gives 75. Keep to advantages of 1 or more, since -25 would divide by zero.
    return TruncateToInt(more / (more + 25) * 100);
}
int32_t BattleAtrribute::GetShanBiProb_ShenFa(int32_t advantage) {
    auto more = static_cast<float>(advantage);
    // The doubled advantage below the line makes this level off towards 50: 25 gives 25 / 75, cut
    // to 33, and 100 gives 100 / 225, cut to 44.
    return TruncateToInt(more / (2 * more + 25) * 100);
}

// --- By name ---

std::vector<std::string> BattleAtrribute::BattleAttributeKeys() {
    std::vector<std::string> names;
    for (const auto& each : listed) names.push_back(Keys().*each.key);
    return names;
}

int32_t BattleAtrribute::GetAttributeMatchKey(std::string_view key) {
    // The page's list is searched first, so if two entries shared a name, the earlier would
    // answer. Only the getter that matches is run.
    for (const auto& each : listed) {
        if (Keys().*each.key == key) return each.number(*this);
    }
    for (const auto& each : others) {
        if (Keys().*each.key == key) return each.number(*this);
    }
    // The getters in both tables stop at 0 or 1 from below, so this negative number cannot be
    // mistaken for a real value.
    return noAttribute;
}

std::vector<std::string> BattleAtrribute::GetBattleSoldierSupport() const {
    std::vector<std::string> soldiers;
    // Asks the fighter's own machine alone; battle states bring no soldiers. A soldier named by
    // several effects appears once for each.
    for (const auto& trigger : TRGT3BattleSoldierSupport(TriggerMachine()))
        soldiers.push_back(trigger->GetParamString(1));
    return soldiers;
}

int32_t BattleAtrribute::Get_TRGT1BattleStateEffect(std::string_view key) {
    // Counts both machines and returns the bare sum, with no limit at either end.
    return Sum("TRGT1BattleStateEffect", key);
}

}  // namespace Vellmoor
