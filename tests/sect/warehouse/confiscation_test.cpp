// What the sect takes from its people, and what they think of it.
#include "sect/warehouse/confiscation.h"

#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "role/members.h"
#include "role/people.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;

class Confiscations : public People {
  protected:
    Confiscations() {
        leader_ = Join("游侠出身", RoleControlType::UserRole);
        SetXiaKeHallvarPost(*leader_, XiaKeHallvarPost::ZhangMen);
        hero_ = Join("石敢", RoleControlType::Member);
    }
    static Shared<RoleSP> Join(const char* key, RoleControlType type) {
        auto role = key == std::string("石敢") ? Make(key) : roles().CreateRoleInstanceRandomCustom(key);
        AddXiaKeMember(role);
        SetRoleCtrlType(*role, type);
        return role;
    }
    static Shared<ArticleInstanceSP> Give(RoleSP& role, const char* key) {
        auto article = GenerateNativeAriticle(key);
        article->SetIsPrivate(true);
        AddArticle(role, article);
        return article;
    }
    int32_t LoyaltyLostFor(const char* key) { return Confiscate(*hero_, Give(*hero_, key)); }

    Shared<RoleSP> leader_, hero_;
};

TEST_F(Confiscations, BringItToTheWarehouseForEverybody) {
    auto sword = Give(*hero_, "松纹剑");
    EXPECT_LT(Confiscate(*hero_, sword), 0);
    EXPECT_FALSE(sword->IsPrivate());
    EXPECT_TRUE(System<ArticleSystem>().HasArticleInWareHouseMatchSourceKey("松纹剑"));
    EXPECT_FALSE(HasArticleMatchSourceKey(*hero_, "松纹剑"));
}

TEST_F(Confiscations, TakeOnePieceOfAStack) {
    auto iron = Give(*hero_, "生铁");
    iron->SetArticleCount(3);
    Confiscate(*hero_, iron);
    EXPECT_EQ(iron->ArticleCount(), 2);
    EXPECT_EQ(System<ArticleSystem>().GetArticleInWareHouseMatchSourceKey("生铁")->ArticleCount(), 1);
}

TEST_F(Confiscations, CostNoLoyaltyOfTheLeaderHimself) {
    EXPECT_EQ(Confiscate(*leader_, Give(*leader_, "松纹剑")), 0);
}

// Neither somebody who is paid nothing nor the most loyal of all likes to be robbed.
TEST_F(Confiscations, AreNeverLiked) {
    SetWage(*hero_, {0, 0});
    EXPECT_LT(LoyaltyLostFor("松纹剑"), 0);
    for (int32_t loyalty : {100, 150}) {
        ChangeRelationNumber(*hero_, leader_->Key.Get(), loyalty, true);
        EXPECT_LE(LoyaltyLostFor("松纹剑"), 0) << loyalty;
    }
}

}  // namespace
}  // namespace Vellmoor
