#include "sect/learning/leaders_lessons.h"

#include "game/leader.h"
#include "game/running_game.h"
#include "role/attributes/base_attributes.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "script/conditions.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class LeadersLessons : public RunningGame {
  protected:
    LeadersLessons() {
        ConfigNewGameData();
        pupil_ = System<XiaKeSystem>().CreateRoleInstanceFromXml("宋小满");  // learns as everybody does
    }

    // As it counts, whatever his talents and his post add.
    static void Become(RoleSP& role, float number) {
        ForceSetXiaKeBaseAttribute(role, "智慧", number);
        ForceSetXiaKeBaseAttribute(role, "智慧", 2 * number - GetXiaKBaseAttributeFinalNumber(role, "智慧"));
    }
    // `hours` of them make a whole point.
    std::string ProgressOf(float pupils, float leaders, int hours) {
        Become(*pupil_, pupils);
        Become(*Leader(), leaders);
        return LearnFromLeader(*pupil_, "智慧", ExpOfOnePoint(*pupil_, "智慧") / hours + 1).progress;
    }
    bool HasJustGrown() const { return ConditionsHold("CDTHasRoleFlag:刚长进", pupil_); }

    Shared<RoleSP> pupil_;
};

TEST_F(LeadersLessons, TellHowFarItIsStill) {
    EXPECT_EQ(ProgressOf(4, 9, 5), "再教四回就到5");
    EXPECT_EQ(ProgressOf(4.5f, 9, 5), "再教两回就到5");
    EXPECT_EQ(ProgressOf(4, 9, 50), "离5还早");
    EXPECT_FALSE(HasJustGrown());
    EXPECT_EQ(ProgressOf(4.9f, 9, 5), "到5了");
    EXPECT_TRUE(HasJustGrown());
    EXPECT_EQ(ProgressOf(4, 4.5f, 5), "再教两回就跟你一样") << "he can't lead further than he has come";
    EXPECT_FALSE(HasJustGrown()) << "that was the last time";
    EXPECT_TRUE(LeaderKnowsMoreOf(*pupil_, "智慧"));
    EXPECT_EQ(ProgressOf(4, 4.2f, 5), "跟你一样了");
    EXPECT_FALSE(LeaderKnowsMoreOf(*pupil_, "智慧"));
}

}  // namespace
}  // namespace Vellmoor
