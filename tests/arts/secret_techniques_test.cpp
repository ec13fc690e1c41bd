// What the features of martial arts come to.
#include "arts/secret_techniques.h"

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "game/running_game.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class Techniques : public RunningGame {
  protected:
    // Puts the art straight into the role's list, so that a test can choose key and position
    // freely.
    void Learn(const char* key, WuXueSPState state) {
        auto art = MakeShared<WuXueSP>();
        art->Key = key;
        art->WuXueState = state;
        role_.WuXueList.push_back(art);
    }
    std::vector<std::string> Unlocked() {
        std::vector<std::string> names;
        for (const auto& technique : GetMatchAoYi(role_)) names.push_back(technique->name);
        return names;
    }

    RoleSP role_;
};

TEST_F(Techniques, AreUnlockedByTheArtsInUse) {
    EXPECT_THAT(Unlocked(), ElementsAre());
    Learn("鹤影剑法", WuXueSPState::FirstPos);
    Learn("断雁刀", WuXueSPState::SecondPos);
    // The two arts together unlock a single technique. The one that 听松诀 brings is added behind it.
    EXPECT_THAT(Unlocked(), ElementsAre("鹤唳长空"));
    Learn("听松诀", WuXueSPState::FirstPos);
    EXPECT_THAT(Unlocked(), ElementsAre("鹤唳长空", "听松护体"));
}

TEST_F(Techniques, OfAHeroAreThoseOfHisOwnArts) {
    // The hero comes with his arts already in his list, so nothing has to be learned here and
    // role_ stays out of it.
    auto hero = System<XiaKeSystem>().CreateRoleInstanceFromXml("顾长亭");
    std::vector<std::string> names;
    for (const auto& technique : GetMatchAoYi(*hero)) names.push_back(technique->name);
    EXPECT_THAT(names, ElementsAre("鹤唳长空", "听松护体", "人去衣空"));
}

TEST_F(Techniques, GrowWithASecondArtOfTheSameKind) {
    Learn("推云掌", WuXueSPState::FirstPos);
    Learn("鹤影剑法", WuXueSPState::SecondPos);
    const auto& first = *role_.WuXueList[0];
    EXPECT_EQ(GetFeatureListString(FeatureList(first)), "掌1、轻灵1");
    // Alone, 推云掌 has 轻灵1. Given the role as well, the list also counts 鹤影剑法, which raises 轻灵 to 2
    // and leaves 掌 at 1.
    EXPECT_EQ(GetFeatureListString(FeatureList(role_, first)), "掌1、轻灵2");
}

TEST(MartialArtFeature, HasALevelFromOneToFive) {
    // The number behind the # is held within the range: 7 becomes 5, and 0 becomes 1.
    EXPECT_EQ(WuXueFeature("剑#7", true).FinalLv(), 5);
    EXPECT_EQ(WuXueFeature("剑#0", true).FinalLv(), 1);
}

}  // namespace
}  // namespace Vellmoor
