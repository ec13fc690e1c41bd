// What is said at the gate when the leader leaves and the chest is empty.
#include "story/wage_day.h"

#include "game/leader.h"
#include "role/purse/personal_money.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "story/read_scenes.h"

namespace Vellmoor {
namespace {

// Plays SpeakOfWages at a chosen balance of the sect's money and checks what the talk costs in
// loyalty, members and silver. Leave sets the balance, lays down one answer, runs the routine to
// its end and returns what was seen. What one call changes stays for the next, so the order of the
// calls within a test is part of what it checks.
class WageDay : public ReadScenes {
  protected:
    // What he hears before he can go.
    std::vector<std::string> Leave(int purse, const std::string& answer = "") {
        System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, purse);
        seen_.clear();
        answers_ = {answer};
        auto leaving = engine::StartRoutine(SpeakOfWages());
        Finish();
        // Ten steps of 0.1 at most, so a talk that goes on waiting fails the test instead of
        // hanging it.
        for (int i = 0; i < 10 && leaving.IsRunning(); ++i) Pass(0.1f);
        EXPECT_FALSE(leaving.IsRunning()) << answer;
        return seen_;
    }
    static int Loyalty() {
        int sum = 0;
        for (const auto& member : Members())
            if (member != Leader()) sum += XiaKeExtension::GetRelationNumberWithSb(*member, Leader()->Key);
        return sum;
    }
    static std::vector<Shared<RoleSP>> Members() { return System<XiaKeSystem>().GetXiaKeMembers(); }
};

TEST_F(WageDay, CostsTrustUntilSomebodyLeavesAndIsForgivenOnceThereIsMoney) {
    EXPECT_TRUE(Leave(500).empty()) << "nobody speaks of money that is there";
    auto members = Members().size();
    int loyalty = Loyalty();
    auto first = Leave(-50, "下回一起补"), second = Leave(-50, "下回一起补");
    EXPECT_NE(first, second);
    EXPECT_LT(Loyalty(), loyalty);

    Leave(-50, "把账本翻开");
    EXPECT_EQ(Members().size(), members) << "he could be asked to stay";
    Leave(-50, "路上当心");
    EXPECT_EQ(Members().size(), members - 1);

    loyalty = Loyalty();
    EXPECT_FALSE(Leave(500).empty());
    EXPECT_GT(Loyalty(), loyalty);
    EXPECT_TRUE(Leave(500).empty()) << "it is forgotten";
    EXPECT_NE(Leave(-50, "下回一起补"), first) << "the same words again";
}

TEST_F(WageDay, LetsTheLeaderPayFromHisOwnPurse) {
    XiaKeExtension::ChangePersonalMoney(*Leader(), Sign::Becomes, 30);
    Leave(-10, "把自己的钱袋倒出来");
    // His 30 cover the missing 10, and the other 20 go to the chest as well, because he empties
    // the whole purse.
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, 20);
    EXPECT_EQ(XiaKeExtension::GetPersonalMoneyLiang(*Leader()), 0);
    Leave(-10, "下回一起补");
    // With 0 left in the purse, the same answer now has to turn up in closed_.
    EXPECT_THAT(closed_, testing::Contains("把自己的钱袋倒出来"));
}

}  // namespace
}  // namespace Vellmoor
