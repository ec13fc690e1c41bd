/*
 * Adds effects that name an index and three skills, has schools generated from them and looks
 * these up by index or by name.
 */
#include "sect/learning/schools.h"

#include "game/running_game.h"
#include "script/effects/global_triggers.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"

namespace Vellmoor {
namespace {

class Schools : public RunningGame {
  protected:
    static void Build(const char* effect) {
        AllTriggers().AllLocationBuildTriggerMachine().AddTrigger(effect);
        CheackAndGenHallvarLiuPai();
    }
};

TEST_F(Schools, FindANameThatNobodyHasTaken) {
    Build("TRGT3WaiMenSoldierActive:1,推云掌,归潮劲,渡水身法");
    auto first = GetHallvarLiuPaiTemplate(1);
    ASSERT_TRUE(first);
    EXPECT_EQ(first->Name, "白虎堂");
    EXPECT_EQ(first->NeiGongKey, "归潮劲");

    // The new name takes away the one the second school would get, so that one has to be told
    // apart by 二.
    first->Name = "朱雀堂";
    Build("TRGT3WaiMenSoldierActive:2,断雁刀,归潮劲,渡水身法");
    auto second = GetHallvarLiuPaiTemplate("朱雀堂二");
    ASSERT_TRUE(second);
    EXPECT_EQ(second->LiuPaiIndex, 2);
    EXPECT_EQ(second->BattleModel, "m4");
    EXPECT_EQ(second->WaiGongKey, "断雁刀");
    // Running it again with the same effects must not make a third.
    CheackAndGenHallvarLiuPai();
    EXPECT_EQ(GetHallvarLiuPaiTemplates().size(), 2u);
}

}  // namespace
}  // namespace Vellmoor
