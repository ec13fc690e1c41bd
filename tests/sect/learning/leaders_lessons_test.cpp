/*
 * Lets one role teach another and checks the sentence that comes back, which counts the lessons
 * still needed to the next whole point or to the teacher's own level. The fixture starts a new
 * game and makes a pupil without talents that would change his pace. ProgressOf sets both to given
 * numbers, sizes the lesson as a part of one point and gives back the sentence. The flag on the
 * pupil tells whether the last lesson carried him over a whole point. The worth of a class is
 * tested apart from all this.
 */
#include "sect/learning/leaders_lessons.h"

#include "game/leader.h"
#include "game/running_game.h"
#include "role/attributes/base_attributes.h"
#include "role/traits/traits.h"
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
        // The list is copied first, because RemoveTraits changes the one it comes from.
        RemoveTraits(*Leader(), Traits(GetRoleTraits(*Leader())));  // and so does he, without talents
    }

    // As it counts, whatever his talents and his post add.
    static void Become(RoleSP& role, float number) {
        // The first call shows what is added on top, the second takes it off beforehand. For 4
        // with 1.5 added: the first gives 5.5, then 2 * 4 - 5.5 = 2.5 is set, which counts as 4.
        ForceSetXiaKeBaseAttribute(role, "智慧", number);
        ForceSetXiaKeBaseAttribute(role, "智慧", 2 * number - GetXiaKBaseAttributeFinalNumber(role, "智慧"));
    }
    // `hours` of them make a whole point.
    std::string ProgressOf(float pupils, float leaders, int hours) {
        Become(*pupil_, pupils);
        Become(*Leader(), leaders);
        // The 1 on top makes up for what the division may cut off, so that `hours` lessons never
        // fall short of the point.
        return LearnFrom(*Leader(), *pupil_, "智慧", ExpOfOnePoint(*pupil_, "智慧") / hours + 1).progress;
    }
    bool HasJustGrown() const { return ConditionsHold("CDTHasRoleFlag:刚长进", pupil_); }

    Shared<RoleSP> pupil_;
};

TEST_F(LeadersLessons, TellHowFarItIsStill) {
    // The lesson itself counts first: a fifth of a point takes 4 to 4.2, and four more reach 5.
    // From 4.5 it goes to 4.7, so two are left. In steps of a fiftieth it is too far to give a
    // number.
    EXPECT_EQ(ProgressOf(4, 9, 5), "再教四回就到5");
    EXPECT_EQ(ProgressOf(4.5f, 9, 5), "再教两回就到5");
    EXPECT_EQ(ProgressOf(4, 9, 50), "离5还早");
    EXPECT_FALSE(HasJustGrown());
    EXPECT_EQ(ProgressOf(4.9f, 9, 5), "到5了");
    EXPECT_TRUE(HasJustGrown());
    // The leader's 4.5 comes before the next whole point and is the goal now: 4.2 after this
    // lesson, then 4.4, then there.
    EXPECT_EQ(ProgressOf(4, 4.5f, 5), "再教两回就跟你一样") << "he can't lead further than he has come";
    EXPECT_FALSE(HasJustGrown()) << "that was the last time";
    EXPECT_TRUE(LeaderKnowsMoreOf(*pupil_, "智慧"));
    EXPECT_EQ(ProgressOf(4, 4.2f, 5), "跟你一样了");
    EXPECT_FALSE(LeaderKnowsMoreOf(*pupil_, "智慧"));
}

// The better one teaches, whoever leads. The sentence is then told from the learner's side, 学 in
// place of 教, with the same count.
TEST_F(LeadersLessons, TurnRoundWhereThePupilIsAhead) {
    Become(*pupil_, 9);
    Become(*Leader(), 4);
    auto learnt = LearnFrom(*pupil_, *Leader(), "智慧", ExpOfOnePoint(*Leader(), "智慧") / 5 + 1);
    EXPECT_EQ(learnt.progress, "再学四回就到5");
}

TEST_F(LeadersLessons, AreWorthMoreToAClassAndLessToEach) {
    EXPECT_FLOAT_EQ(HeardInClassOf(1), 1);
    // Five pupils hear 0.6 each, 3 together.
    EXPECT_FLOAT_EQ(5 * HeardInClassOf(5), 3);
    // Another pupil always lowers the share of each and raises the sum of all, but the sum stays
    // below 6 however large the class.
    for (size_t pupils = 1; pupils < 30; ++pupils) {
        EXPECT_LT(HeardInClassOf(pupils + 1), HeardInClassOf(pupils));
        float worth = HeardInClassOf(pupils) * static_cast<float>(pupils);
        EXPECT_LT(worth, HeardInClassOf(pupils + 1) * static_cast<float>(pupils + 1));
        EXPECT_LT(worth, 6);
    }
}

}  // namespace
}  // namespace Vellmoor
