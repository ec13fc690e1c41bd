/*
 * Answers what the effects on a role add up to by asking its trigger machine for sums, those that
 * add minus those that take away. Nothing is stored here, so each answer follows the machine as it
 * stands at that moment. Most getters only choose a pair of effect names and perhaps a key, and
 * leave the arithmetic to Balance. Base attributes go through BaseAttribute, which also applies a
 * percentage.
 */
#include "role/attributes/xia_ke_attribute.h"

#include "game/config/game_string_key_config.h"
#include "script/effects/trigger_sums.h"
#include "util/common/zr_utility.h"

namespace Vellmoor {

namespace {

const GameStringKeyConfig& Keys() {
    return GameStringKeyConfig::StringKey();
}

// 25 becomes 0.25, and a negative balance becomes a negative share.
float AsShare(int32_t percent) {
    return static_cast<float>(percent) * 0.01f;
}

}  // namespace

// Nothing is clamped: 8 added and 11 taken away give -3, so callers must be ready for a negative
// number.
int32_t XiaKeAttribute::Balance(const char* add, const char* decrease) const {
    return machine_.GetTriggersSumInt(add) - machine_.GetTriggersSumInt(decrease);
}

int32_t XiaKeAttribute::Balance(const char* add, const char* decrease, std::string_view name) const {
    return machine_.GetTriggersSumInt(add, 0, name, 1) - machine_.GetTriggersSumInt(decrease, 0, name, 1);
}

// --- Base attributes ---

float XiaKeAttribute::BaseAttribute(std::string_view name) const {
    // The percentage scales the balance of the flat effects, not the role's own level. With 12
    // added, 2 taken away and 20 percent on top, the result is 1.2 * 10 = 12.
    auto add = static_cast<float>(Get_TRGT1roleBaseAttrAdd_Number(machine_, name) -
                                  Get_TRGT1roleBaseAttrDecr_Number(machine_, name));
    int32_t percent = Balance("TRGT1roleBaseAttrAddPer", "TRGT1roleBaseAttrDecrPer", name);
    return ZRUtility::ZRMath::FloatKeepOnePointFloat((1 + AsShare(percent)) * add);
}

float XiaKeAttribute::GetWaiGong() const {
    return BaseAttribute(Keys().WaiGong);
}
float XiaKeAttribute::GetNeiGong() const {
    return BaseAttribute(Keys().NeiGong);
}
float XiaKeAttribute::GetQingGong() const {
    return BaseAttribute(Keys().QingGong);
}
float XiaKeAttribute::GetZhiHui() const {
    return BaseAttribute(Keys().ZhiHui);
}
float XiaKeAttribute::GetGuanLi() const {
    return BaseAttribute(Keys().GuanLi);
}

float XiaKeAttribute::GetXiaKeBaseAttributeAddition(std::string_view attribute) const {
    // Both spellings are accepted, but the machine is asked under the configured name alone, so
    // effects have to be written with that one.
    if (attribute == "waigong" || attribute == Keys().WaiGong) return GetWaiGong();
    if (attribute == "neigong" || attribute == Keys().NeiGong) return GetNeiGong();
    if (attribute == "qinggong" || attribute == Keys().QingGong) return GetQingGong();
    if (attribute == "zhihui" || attribute == Keys().ZhiHui) return GetZhiHui();
    if (attribute == "guanli" || attribute == Keys().GuanLi) return GetGuanLi();
    // An unknown name adds nothing and raises no error.
    return 0;
}

// --- Other numbers ---

int32_t XiaKeAttribute::GetMaxExecution() const {
    // A change to the maximum, not the maximum itself. GetXiaKeMaxExecution adds it to the points
    // from aptitude and post, and sets the limits there.
    return Balance("TRGT1roleHeightAttrAdd", "TRGT1roleHeightAttrDecr", Keys().MaxExection);
}
int32_t XiaKeAttribute::GetXiaYi() const {
    return Balance("TRGT1roleHeightAttrAdd", "TRGT1roleHeightAttrDecr", Keys().XiaYi);
}
int32_t XiaKeAttribute::GetMood() const {
    return Balance("TRGT1roleHeightAttrAdd", "TRGT1roleHeightAttrDecr", Keys().Mood);
}
int32_t XiaKeAttribute::GetTiZhi() const {
    return Balance("TRGT1roleSpecialAttrAdd", "TRGT1roleSpecialAttrDecr", Keys().TiZhi);
}
int32_t XiaKeAttribute::GetXingYun() const {
    return Balance("TRGT1roleSpecialAttrAdd", "TRGT1roleSpecialAttrDecr", Keys().XingYun);
}
int32_t XiaKeAttribute::GetYinYuan() const {
    return Balance("TRGT1roleSpecialAttrAdd", "TRGT1roleSpecialAttrDecr", Keys().YinYuan);
}
// This and GetDrugResistance sum percent effects but return them as whole numbers: 25 percent
// comes back as 25, not as 0.25.
int32_t XiaKeAttribute::GetSatiation() const {
    return Balance("TRGT1roleSpecialAttrAddPer", "TRGT1roleSpecialAttrDecrPer", Keys().Satiation);
}
int32_t XiaKeAttribute::GetDrugResistance() const {
    return Balance("TRGT1roleSpecialAttrAddPer", "TRGT1roleSpecialAttrDecrPer", Keys().DrugResistance);
}
int32_t XiaKeAttribute::GetSoldierCount() const {
    return Balance("TRGT1roleSoldierCountAdd", "TRGT1roleSoldierCountDecr");
}
// Holds the flat part only. The percentage for the same matter comes from GetXingXiaCdSpendPer,
// and neither includes the other.
int32_t XiaKeAttribute::GetXingXiaCdSpend() const {
    return Balance("TRGT1roleXingXiaCdAdd", "TRGT1roleXingXiaCdDecr");
}

// --- Behaviour and company ---

int32_t XiaKeAttribute::GetBehaviorWeight(std::string_view key) const {
    // Weights by key and by tag are separate sums. Whoever wants both has to ask for both.
    return Balance("TRGT1BehaviorWeightAdd", "TRGT1BehaviorWeightDecr", key);
}
int32_t XiaKeAttribute::GetBehaviorTagWeight(std::string_view tag) const {
    return Balance("TRGT1BehaviorTagWeightAdd", "TRGT1BehaviorTagWeightDecr", tag);
}
bool XiaKeAttribute::IsBehaviorDisable(std::string_view key) const {
    // Not a balance: one matching effect is enough to forbid the behaviour, and no weight added
    // elsewhere offsets it here.
    return machine_.HasTriggetMatchMainKey("TRGT2roleBehaviorDisable", 0, key);
}
// Counts the effects tied to this trait. Those that concern everybody are in
// RelationWithAllSbReward and aren't included.
int32_t XiaKeAttribute::RelationWithTraitReward(std::string_view trait) const {
    return Balance("TRGT1roleRelationWithTraitAdd", "TRGT1roleRelationWithTraitDecr", trait);
}
int32_t XiaKeAttribute::RelationWithAllSbReward() const {
    return Balance("TRGT1roleRelationWithAllSbAdd", "TRGT1roleRelationWithAllSbDecr");
}
int32_t XiaKeAttribute::RelationFromAllSbReward() const {
    return Balance("TRGT1roleRelationFromAllSbAdd", "TRGT1roleRelationFromAllSbDecr");
}

// --- Shares ---

float XiaKeAttribute::GetWagePer() const {
    // Wage and GetTanWuPer share one pair of effect names and differ by the key alone. The keys
    // are written out here instead of coming from Keys(), so a word changed in the effects must be
    // changed here too.
    return AsShare(Balance("TRGT1roleResAttrAddPer", "TRGT1roleResAttrDecrPer", "俸禄"));
}
float XiaKeAttribute::GetTanWuPer() const {
    return AsShare(Balance("TRGT1roleResAttrAddPer", "TRGT1roleResAttrDecrPer", "贪污率"));
}
float XiaKeAttribute::GetXingXiaCdSpendPer() const {
    return AsShare(Balance("TRGT1roleXingXiaCdAddPer", "TRGT1roleXingXiaCdDecrPer"));
}
// A change to the chance, not the chance itself: 10 percent more and 25 percent less give -0.15.
float XiaKeAttribute::GetSoldierDeathProb() const {
    return AsShare(Balance("TRGT1soldierDeathProbAddPer", "TRGT1soldierDeathProbDecrPer"));
}
// The name is passed on as it is. Unlike GetXiaKeBaseAttributeAddition, this doesn't turn
// "waigong" into the configured name, so the caller must use the one that the effects use.
float XiaKeAttribute::GetBaseAttrExpRewardEfficiency(std::string_view attribute) const {
    return AsShare(Balance("TRGT1roleBaseAttrExpAdd", "TRGT1roleBaseAttrExpDecr", attribute));
}
float XiaKeAttribute::GetWuXuePracticeExpRewardEfficiency(std::string_view tag) const {
    return AsShare(Balance("TRGT1roleWuXuePracticeExpAdd", "TRGT1roleWuXuePracticeExpDecr", tag));
}
float XiaKeAttribute::GetSkillPracticeExpRewardEfficiency(std::string_view tag) const {
    return AsShare(Balance("TRGT1roleSkillPracticeExpAdd", "TRGT1roleSkillPracticeExpDecr", tag));
}

}  // namespace Vellmoor
