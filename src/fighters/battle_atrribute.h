// What somebody is worth in a fight. It is worked out from his base attributes and from all effects on him;
// the effects of battle states lie in a machine of their own and end with the next Init. Nothing is kept
// here, so a change of either machine counts at once.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

struct GameStringKeyConfig;
enum class XiaKeBattleIdentity : int32_t;

class BattleAtrribute {
  public:
    static constexpr int Waigong_HpValue = 25;  // hit points for each point of 外功
    static constexpr int BASE_MoveSpeed = 20;
    static constexpr int BaoJi_DamageValue = 200;  // in percent
    static constexpr int32_t noAttribute = -9999;

    // The machine outlives it.
    void Init(GameScriptTriggerMachine& machine, XiaKeBattleIdentity identity);
    void RefreshAttribute(float waigong, float neigong, float qinggong, float guanli, float zhihui,
                          float wuli, int32_t fixMaxHp);

    GameScriptTriggerMachine& TriggerMachine() const;
    GameScriptTriggerMachine& TriggerMachineTem() { return battleStates_; }

    // --- Base attributes, with one decimal ---

    float GetWaiGong();
    float GetNeiGong();
    float GetQingGong();
    float GetZhiHui();
    float GetGuanLi();
    float GetWuLi() const { return wuli_; }

    // --- Body and weapons ---

    int32_t GetMaxHp();
    int32_t GetWaiJin();
    int32_t GetNeiJin();
    int32_t GetGangJia();
    int32_t GetShenShou();
    int32_t GetShenFa();
    int32_t GetMoveSpeed();
    int32_t GetHuTi();
    int32_t GetGuDinJianShang();
    int32_t GetAttackSpeed();
    int32_t GetAttackStrength();
    float BareBlow();              // before luck, techniques and armour
    int32_t GetBaoJiDamage();      // in percent
    int32_t GetKangBaoJiDamage();  // in percent
    float GetAttackDistance();

    // --- Damage that is dealt and taken: 0.25 is a quarter more ---

    enum class Effects { All, Own, BattleStates };  // which of them count
    float GetDamagePer();
    float GetWarriorDamagePer();
    float GetShooterDamagePer();
    float GetAoYiDamagePer();
    float GetHitDamagePer(Effects effects);
    float GetHitWarriorDamagePer(Effects effects);
    float GetHitShooterDamagePer(Effects effects);
    float GetHitAoYiDamagePer(Effects effects);

    // --- Chances, in percent ---

    int32_t GetBaoJiProb();
    int32_t GetShanBiProb();
    int32_t GetMingZhonProb();
    int32_t GetLianJiProb();
    int32_t GetHuanZhanProb();
    int32_t GetGeDangProb();
    int32_t GetDaDuanProb();
    int32_t GetJiTuiProb();
    int32_t GetJiYunProb();
    int32_t GetDinShenProb();
    int32_t GetJianSuProb();
    int32_t GetZhonDuProb();
    int32_t GetKangBaoJiProb();
    int32_t GetKangDaDuanProb();
    int32_t GetKangLianJiProb();
    int32_t GetKangHuanZhanProb();
    int32_t GetKangGeDangProb();
    int32_t GetKangJiTuiProb();
    int32_t GetKangJiYunProb();
    int32_t GetKangDinShenProb();
    int32_t GetKangJianSuProb();
    int32_t GetKangZhonDuProb();
    // What an advantage of 1 or more over the other one gives on top.
    static int32_t GetBaoJiProb_ShenShou(int32_t advantage);
    static int32_t GetShanBiProb_ShenFa(int32_t advantage);

    // --- By the names that players read ---

    // The 34 that a hero's page lists, in its order.
    static std::vector<std::string> BattleAttributeKeys();
    // `noAttribute` for a name that none has.
    int32_t GetAttributeMatchKey(std::string_view key);

    // The soldiers who come to help.
    std::vector<std::string> GetBattleSoldierSupport() const;
    int32_t Get_TRGT1BattleStateEffect(std::string_view key);

  private:
    // The four sums of a kind of effects on one thing: what they add and take, as they are and in percent.
    struct Sums {
        int32_t flat;
        float factor;  // 1 where nothing changes it

        float Applied(int32_t number) const { return factor * static_cast<float>(number + flat); }
    };
    int32_t Sum(const char* effect, std::string_view key, Effects effects = Effects::All);
    double RealSum(const char* effect, std::string_view key);
    int32_t Percent(std::string_view key, Effects effects = Effects::All);
    Sums Derived(std::string_view key);
    Sums InBattle(std::string_view key);
    float BaseAttribute(std::string_view key, float number);
    int32_t Chance(std::string_view key);

    GameScriptTriggerMachine* machine_ = nullptr;
    GameScriptTriggerMachine battleStates_;
    XiaKeBattleIdentity identity_{};
    float waigong_ = 0, neigong_ = 0, qinggong_ = 0, guanli_ = 0, zhihui_ = 0, wuli_ = 0;
    int32_t fixMaxHp_ = 0;
};

}  // namespace Vellmoor
