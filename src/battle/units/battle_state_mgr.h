// What lies on a fighter for a while: buffs that run out, auras of his own and those that reach him. Each is
// a name with lines of effects; together they are what BattleAtrribute reckons with beside his own.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/geometry.h"
#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

class BattleUnit;

namespace BattleStateKey {
inline constexpr std::string_view CBF_XUAN_YUN = "CBF击晕", CBF_DING_SHEN = "CBF定身", BF_ZHONG_DU = "BF中毒",
                                  BF_JIAN_SU = "BF减速", BF_GE_DANG = "BF格挡";
}
// A technique of his is announced, and can still be broken off.
inline constexpr char gatheringState[] = "起手";

struct BattleState {
    enum class Kind { Buff, Halo, ReachedByHalo };

    std::string name;
    Kind kind = Kind::Buff;
    std::vector<std::string> triggerScripts;
    GameScriptTriggerMachine triggerMachine;  // of these alone
    int duration = 0;                         // seconds that a buff still lasts
    std::string effectName = {};              // what is seen of it while it lasts, at `effectPos`
    engine::Vector3 effectPos = {};

    // Of an aura: how far it reaches, and from whom. One that doesn't reach him now is there, and does
    // nothing.
    float distance = 0;
    BattleUnit* source = nullptr;
    bool isActive = true;
    int activeCount = 0;  // whom it reaches, beside its source

    std::string ToDesc() const;
};

class BattleStateMgr {
  public:
    explicit BattleStateMgr(BattleUnit& unit) : unit_(unit) {}

    // One that is there already only lasts longer. `effect` is name#...#x,y,z, or the name alone; it is seen
    // until the buff ends.
    void AddBuff(const std::string& name, int seconds, const std::string& lines,
                 const std::string& effect = "");
    void RemoveBuff(std::string_view name);
    const BattleState* GetBuff(std::string_view name) const;
    void AddHalo(const std::string& name, float distance, const std::string& lines,
                 const std::vector<BattleUnit*>& reaches);
    void RemoveHalo(std::string_view name);  // also from those whom it reaches
    void Clear();

    // What blows inflict.
    void SysCBF_XuanYun();
    void SysCBF_DingShen();
    void SysCBF_JianSu();
    void SysCBF_GeDan();
    void SysCBF_ZhongDu();

    bool HasBSE(std::string_view key) const;  // of his states alone
    enum class Of { Moving, Striking };
    // A share: 0.5 is half.
    float GetBF_EffectValue(std::string_view key, Of action = Of::Moving) const;
    int32_t ComputeHitDamagePerState(int32_t damage, std::string_view key);

    void UpdateState();  // once a second of his time
    const std::vector<std::unique_ptr<BattleState>>& States() const { return states_; }
    std::map<std::string, engine::Vector3> Effects() const;  // those that are seen now, and where on him
    std::string StateDesc() const;

  private:
    void Inflict(const char* name, int seconds, std::string_view key);
    BattleState& Add(std::unique_ptr<BattleState> state);
    bool LoseWhatIsOver();
    void UpdateReach(BattleState& halo);
    void RefreshTriggerMachine();
    void UpdateBSE();

    BattleUnit& unit_;
    std::vector<std::unique_ptr<BattleState>> states_;
};

}  // namespace Vellmoor
