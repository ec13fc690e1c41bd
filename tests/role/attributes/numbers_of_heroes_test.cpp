// What heroes are worth, worked out by hand from the rows of the real content.
#include "arts/records/wu_xue_sp.h"
#include "game/records/runtime_data.h"
#include "persist/save/save_facade.h"
#include "role/people.h"
#include "util/json/json_reader.h"

namespace Vellmoor {
namespace {

using namespace XiaKeExtension;
using NumbersOfHeroes = People;

TEST_F(NumbersOfHeroes, ComeFromTheirTemplateTraitsArtsAndEquipment) {
    auto hero = Make("顾长亭");
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*hero, "外功"), 12);
    EXPECT_EQ(GetXiaKBaseAttributeFinalNumber(*hero, "内功"), 16);
    // He starts in full health: the same 800 is his maximum below.
    EXPECT_EQ(hero->Hp.Get(), 800);
    EXPECT_EQ(hero->Exection.Get(), 5);
    EXPECT_EQ(GetLeaderSoliderCount(*hero), 2);

    auto& battle = BattleAttr(*hero);
    EXPECT_EQ(battle.GetMaxHp(), 800);
    std::map<std::string, int> present;
    for (const auto& key : BattleAtrribute::BattleAttributeKeys()) {
        // Collecting whatever is not zero makes the comparison work both ways. It fails when an
        // expected number is off and also when an attribute turns up that he should not have.
        if (int number = battle.GetAttributeMatchKey(key); number != 0) present[key] = number;
    }
    EXPECT_EQ(present, (std::map<std::string, int>{{"外劲", 32},
                                                   {"内劲", 22},
                                                   {"罡甲", 24},
                                                   {"身手", 33},
                                                   {"身法", 12},
                                                   {"移动速度", 34},
                                                   {"暴击伤害", 200},
                                                   {"攻击强度", 100},
                                                   {"攻击速度", 105},
                                                   {"攻击距离", 2},
                                                   {"暴击概率", 20},
                                                   {"闪避概率", 26},
                                                   {"命中概率", 9}}));
}

TEST_F(NumbersOfHeroes, GrowByASecondArtThatSharesAFeature) {
    auto hero = Make("顾长亭");
    // He has to be listed among the characters of the running game, or the save below would not
    // contain him and the lookup by key would find nobody.
    GameRuntimeData::Instance()->NPCRoles.push_back(hero);
    // Dodging was 26 with the first art alone, so the second one brings 2 more.
    SetEquipWuXueState(*hero, AddWuXue(*hero, "推云掌"), WuXueSPState::SecondPos);
    EXPECT_EQ(BattleAttr(*hero).GetShanBiProb(), 28);

    auto archive = ReadJson(Saveable::Facade::Save(*RuntimeData::Instance())).AsTable();
    // Loading builds new objects, and hero still points to the old one. That is why the loaded man
    // is looked up by his key. He must show 28 again: the second position survives the save, and
    // its bonus is neither lost nor counted twice.
    ASSERT_TRUE(RuntimeData::LoadRoot(RuntimeData::Read(archive)));
    EXPECT_EQ(BattleAttr(*roles().GetGlobalXiaKeForKey("顾长亭")).GetShanBiProb(), 28);
}

}  // namespace
}  // namespace Vellmoor
