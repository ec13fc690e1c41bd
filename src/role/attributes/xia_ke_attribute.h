// What the effects on one role come to: of its traits, equipment and arts, and of the sect's states and
// buildings. All of it is added to what the role is by itself:
//     XiaKeExtension::XiaKeAttr(role).GetMaxExecution()
#pragma once

#include <cstdint>
#include <string_view>

namespace Vellmoor {

class GameScriptTriggerMachine;

class XiaKeAttribute {
  public:
    // The machine outlives it.
    explicit XiaKeAttribute(GameScriptTriggerMachine& machine) : machine_(machine) {}

    // To base attributes, with one decimal.
    float GetWaiGong() const;
    float GetNeiGong() const;
    float GetQingGong() const;
    float GetZhiHui() const;
    float GetGuanLi() const;
    float GetXiaKeBaseAttributeAddition(std::string_view attribute) const;

    int32_t GetMaxExecution() const;
    int32_t GetXiaYi() const;  // to both ends of its range, as GetMood
    int32_t GetMood() const;
    int32_t GetTiZhi() const;
    int32_t GetXingYun() const;
    int32_t GetYinYuan() const;
    int32_t GetSatiation() const;
    int32_t GetDrugResistance() const;
    int32_t GetSoldierCount() const;
    int32_t GetXingXiaCdSpend() const;

    // What the role would rather do, and what it never does.
    int32_t GetBehaviorWeight(std::string_view key) const;
    int32_t GetBehaviorTagWeight(std::string_view tag) const;
    bool IsBehaviorDisable(std::string_view key) const;

    // How it gets on with others: with somebody who has that trait, with all, and all with it.
    int32_t RelationWithTraitReward(std::string_view trait) const;
    int32_t RelationWithAllSbReward() const;
    int32_t RelationFromAllSbReward() const;

    // Shares: 0.25 is a quarter more.
    float GetWagePer() const;
    float GetTanWuPer() const;
    float GetXingXiaCdSpendPer() const;
    float GetSoldierDeathProb() const;
    float GetBaseAttrExpRewardEfficiency(std::string_view attribute) const;
    float GetWuXuePracticeExpRewardEfficiency(std::string_view tag) const;
    float GetSkillPracticeExpRewardEfficiency(std::string_view tag) const;

  private:
    float BaseAttribute(std::string_view name) const;
    // What the effects "...Add" bring and "...Decr" take, in all or for one name.
    int32_t Balance(const char* add, const char* decrease) const;
    int32_t Balance(const char* add, const char* decrease, std::string_view name) const;

    GameScriptTriggerMachine& machine_;
};

}  // namespace Vellmoor
