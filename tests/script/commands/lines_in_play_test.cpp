// Lines of script in a new game: what they change, and what the player reads.
#include "game/records/game_runtime_data.h"
#include "game/running_game.h"
#include "round/new_game.h"
#include "script/conditions.h"
#include "script/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class LinesInPlay : public RunningGame {
  protected:
    LinesInPlay() { ConfigNewGameData(); }

    static GameScriptSystem& Scripts() { return System<GameScriptSystem>(); }
    // What the player reads.
    std::string Run(std::string_view line) {
        EXPECT_TRUE(Scripts().ExcuteGameScript(line)) << Scripts().CurrentExcuteResult()->ToDesc();
        return Scripts().CurrentExcuteResult()->GetEffectDesc();
    }
    static bool HasFlag(std::string_view key) {
        return System<GameRecordSystem>().GameFlags().HasGameFlagKey(key);
    }
};

TEST_F(LinesInPlay, ChangeHowOthersSeeTheSect) {
    auto relation = [] { return System<GameWorldSystem>().GetFaction("断雁寨")->RelationNumber.Get(); };
    EXPECT_EQ(relation(), -20);
    EXPECT_EQ(Run("ChangeFactionRelation:断雁寨,+,5"), "断雁寨关系+5");
    EXPECT_EQ(relation(), -15);
}

TEST_F(LinesInPlay, LetFlagsLastForDaysAndMonths) {
    auto& world = System<GameWorldSystem>();
    world.SetCurrentGameTime(1, 1, 29);
    Run("AddGameFlagAfterDay:D,3");
    Run("AddGameFlagAfterMonth:M,1");
    world.DayPass(1);
    EXPECT_TRUE(HasFlag("D") && HasFlag("M"));
    world.MonthPass(1);
    EXPECT_TRUE(HasFlag("D") && !HasFlag("M"));
    world.DayPass(1);
    EXPECT_FALSE(HasFlag("D"));
}

// A delayed line that takes time itself doesn't come due again by that.
TEST_F(LinesInPlay, RunLaterOnce) {
    auto& sect = System<HallvarSystem>();
    sect.ChangeLocationInteracionCount(HallvarSystem::mainScene, Sign::Becomes, 5);
    Run("AddDelayGameScript*茶凉#Hour#2#ChangeLocationInteractionPoint:-,2");
    Run("ChangeLocationInteractionPoint:-,2");
    EXPECT_EQ(sect.GetLocationInteracionCount(), 1);
    EXPECT_TRUE(GameRuntimeData::Instance()->GameScriptDelayMachineList.empty());
}

}  // namespace
}  // namespace Vellmoor
