/*
 * Checks the functions that turn values into the Chinese texts a player sees, and those that find
 * the value for a text. The first test calls them without starting a game; the second starts a
 * small one with configured texts and looks these up in both directions. What happens to unknown
 * input differs from function to function: it may throw, give an error text or fall back to a
 * default value, and the tests pin down which.
 */
#include "game/texts/display_texts.h"

#include "game/config/small_game.h"

namespace Vellmoor {
namespace {

using namespace VellmoorGameUtility;

TEST(DisplayTexts, ShowValuesAndWhatIsNone) {
    EXPECT_EQ(ArticleTypeToChinese(ArticleType::Weapon), "武器");
    EXPECT_EQ(ArticleTypeToChinese(ArticleType::Erron), "物品");
    // A type may also be given by its name. A name that isn't known throws instead of showing some
    // default.
    EXPECT_EQ(ArticleTypeToChinese("Other"), "其他");
    EXPECT_THROW(ArticleTypeToChinese("Sword"), FormatError);
    EXPECT_EQ(XiaKeHallvarPostToChineseText(XiaKeHallvarPost::ZhiKe), "知客执事");
    EXPECT_EQ(XiaKeHallvarPostToChineseText(XiaKeHallvarPost::None), "无职");
    EXPECT_EQ(IdentityLevelToChinese(0), "无");
    EXPECT_EQ(IdentityLevelToChinese(9), "长老");
    EXPECT_EQ(WuXueTypeToChinese("QingGong"), "轻功");
    EXPECT_EQ(WuXueTypeToChinese("All"), "外功");
    EXPECT_EQ(RoleTraiteTypetoChinese(RoleTraitType::State), "状态");
    EXPECT_EQ(TransactionCurrencyTypeToChinese(CurrencyType::RenQing), "人情");
    EXPECT_EQ(BehaviorChineseText(XiaKeBehavior::Imprison), "监禁");
    // A behavior without a text of its own gives an error text. The other way round, an unknown
    // text quietly becomes Rest.
    EXPECT_EQ(BehaviorChineseText(XiaKeBehavior::Common), "错误行为");
    EXPECT_EQ(BehaviorChineseTextToType("行侠"), XiaKeBehavior::XingXia);
    EXPECT_EQ(BehaviorChineseTextToType("x"), XiaKeBehavior::Rest);
    // The numbers lie around the edges of the grades: 2 is still 丁 and 3 already 丙, 6 is 乙 and 7
    // is 甲, and from 9 on it is 绝 without an upper end, as 20 shows.
    for (auto [aptitude, grade] : std::map<int, const char*>{{0, "丁"},
                                                             {2, "丁"},
                                                             {3, "丙"},
                                                             {4, "丙"},
                                                             {6, "乙"},
                                                             {7, "甲"},
                                                             {8, "甲"},
                                                             {9, "绝"},
                                                             {20, "绝"}})
        EXPECT_EQ(XiaKeAptitudeNumberToLvChinese(aptitude), grade) << aptitude;
    EXPECT_EQ(TextToTerrainType("Wood"), TerrainType::Wood);
    // Names are compared with their case, so "wood" isn't found and falls back to Ground. An
    // element type is given by its number written as text.
    EXPECT_EQ(TextToTerrainType("wood"), TerrainType::Ground);
    EXPECT_EQ(TextToTerrainElementType("3"), ElementType::Battle);
}

class ConfiguredTexts : public SmallGame {};

TEST_F(ConfiguredTexts, StandForTheirValues) {
    // The last argument gives the texts that the lookups below go by, one attribute for each
    // value.
    Start("defaultTestScreenPly='first'>", {},
          "Relation_Child='子女' Relation_Lover='恋人' Relation_Enemy='仇敌' Plain='平地' Gorge='峡谷' "
          "ZhouBian='周边' "
          "XingYun='幸运'");
    EXPECT_EQ(ParentChildRelationShipsChineseToType("子女"), ParentChildRelationShips::Child);
    EXPECT_EQ(LoveRelationShipsChineseToType("恋人"), LoveRelationShips::Lover);
    // The text is configured, but for a child and not for love, so the lookup for love doesn't
    // find it.
    EXPECT_EQ(LoveRelationShipsChineseToType("子女"), LoveRelationShips::None);
    EXPECT_EQ(FriendRelationShipsChineseToType("仇敌"), FriendRelationShips::Enemy);
    EXPECT_EQ(TerritoryTerrainChineseToType("峡谷"), TerritoryTerrainType::Gorge);
    // Not among the configured terrains, so it falls back to Plain.
    EXPECT_EQ(TerritoryTerrainChineseToType("城墙"), TerritoryTerrainType::Plain);
    EXPECT_EQ(TerritoryTerrainTypeToChinese(TerritoryTerrainType::Gorge), "峡谷");
    EXPECT_EQ(TerritoryPropertyChineseToType("周边"), TerritoryPropertyType::ZhouBian);
    EXPECT_EQ(GodTypeRelationToAttrChinese(RoleGodType::God_Luck), "幸运");
    // The attributes above give no text for knowledge, yet it has one, unlike luck, whose text is
    // the configured one.
    EXPECT_EQ(GodTypeRelationToAttrChinese(RoleGodType::God_Knowledge), "知识");
}

}  // namespace
}  // namespace Vellmoor
