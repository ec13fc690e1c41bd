// Nobody leaves without a word, and whoever is sent off with money gets it.
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/member_orders.h"
#include "story/read_scenes.h"

namespace Vellmoor {
namespace {

class Farewells : public ReadScenes {
  protected:
    // What the leader decides, and what he says when he hears the other out.
    void SendOff(const std::string& order, const std::string& answer) {
        seen_.clear();
        answers_ = {answer};
        CarryOutOrder(hero, order);
        Finish();
    }
    static int Money() { return System<HallvarSystem>().GetHallvarMoney().liang; }
    bool IsHere() const { return System<XiaKeSystem>().HasXiaKeMember(hero->Key); }

    Shared<RoleSP> hero = System<XiaKeSystem>().GetXiaKeMembers().back();
};

TEST_F(Farewells, CostTwentyLiangThatMustBeThere) {
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 19);
    SendOff("赠银送别", "慢走");
    EXPECT_TRUE(seen_.empty());
    EXPECT_TRUE(IsHere());

    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 20);
    SendOff("赠银送别", "把人叫住");
    EXPECT_FALSE(seen_.empty());
    EXPECT_TRUE(IsHere());
    EXPECT_EQ(Money(), 20);

    SendOff("赠银送别", "慢走");
    EXPECT_FALSE(IsHere());
    EXPECT_EQ(Money(), 0);
}

TEST_F(Farewells, LetTheLeaderThinkAgain) {
    SendOff("逐出师门", "把人叫住");
    EXPECT_TRUE(IsHere());
    SendOff("逐出师门", "划去名字");
    EXPECT_FALSE(IsHere());
}

}  // namespace
}  // namespace Vellmoor
