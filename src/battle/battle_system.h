// Leads into battles and back out of them.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class BattleFieldConfigTable;
class RoleSP;

class BattleSystem : public ZRGameSystem {
  public:
    using Team = std::vector<Shared<RoleSP>>;
    enum class Side { Ours = 100, Enemies = 300 };

    void OnInit() override { Init(); }

    void Init();
    struct Config {
        std::string battleKey;  // of its field
        int32_t level = 1, membersLevel = 1;
        Team ours;
        Team enemies = {};                               // where it is empty, the field brings its own
        std::string successKey, failureKey, retreatKey;  // one of them is what the callback gets
    };
    void ConfigBattle(const Config& config);
    void AddBattleOverCallback(std::function<void(const std::string& result)> callback);
    const Team& TeamOn(Side side) const { return side == Side::Ours ? config_.ours : config_.enemies; }
    Shared<RoleSP> GetBattleHeroMain(Side side) const;  // who leads it; empty when nobody does
    int32_t StrengthOf(Side side) const;                // of all who stand there, with their followers

    // Somebody stands in his way. Nobody has drawn yet, and perhaps nobody will.
    void StandAgainst(const Shared<RoleSP>& ours, const Shared<RoleSP>& stranger);
    void DrawSwords() { areSwordsDrawn_ = true; }
    bool AreSwordsDrawn() const { return areSwordsDrawn_; }

    // --- What is said of the last one, also when it is over ---

    int32_t StrengthInPercent() const;  // ours, of theirs
    // Of 外功, 内功 and 轻功, in which the leader of the stronger side was furthest ahead of the other.
    std::string_view DecidedBy() const;
    bool WasMissed(const RoleSP& member) const;  // the strongest whom the player hasn't sent there

    // The followers of a team that stands in battle, those of one kind together.
    std::vector<Team> GetSoliders(Side side, std::string_view teamId) const;

    void EnterBattle();
    // Nobody has drawn his sword yet. Only where the caller has said what follows.
    bool CanRetreat() const { return !config_.retreatKey.empty(); }
    void Retreat();

  private:
    void GoOnWith(const std::string& result);

    Config config_;
    bool areSwordsDrawn_ = true;
    std::function<void(const std::string& result)> whenOver_;
};

}  // namespace Vellmoor
