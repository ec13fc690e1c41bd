/*
 * Reads one scenario from XML and asks it for entries that it has and for some that it lacks.
 * Missing texts come back empty, a missing month as a null pointer, and a missing terrain as a
 * default pool, so callers need a null check for the month alone.
 */
#include "game/config/game_screen_play_config.h"

#include <gmock/gmock.h>

#include "util/common/xml_record.h"

namespace Vellmoor {
namespace {

TEST(Scenario, AnswersFromItsEntriesAndWithoutThem) {
    auto scenario = ReadXml<GameScreenPlayConfig>(R"(
        <GameScreenPlayConfig xxMapLocationConfig="望鹤岭 柳溪镇">
            <gameGodRoles type="God_Luck" roleKey="转蓬翁"/>
            <gameGodRoles type="God_Luck" roleKey="后来者"/>
            <xxStoryEventExtractionSets type="NeiWu" setsKey="内务@2"/>
            <XunStoryEventExtractConfigs type="NeiWu" minWenDing="-5" maxWenDing="5"/>
            <screenProgressConfgDatas year="1" month="3" monthPart2GL="false"/>
            <travelTerrainElementTypeWeightSets terrainType="Wood">
                <elementWeightSets elementType="Battle" weight="4"/>
                <elementWeightSets elementType="Collect" weight="1"/>
            </travelTerrainElementTypeWeightSets>
        </GameScreenPlayConfig>)");
    EXPECT_THAT(scenario->xxMapLocationConfig, testing::ElementsAre("望鹤岭", "柳溪镇"));
    // Of two entries for the same type the first counts.
    EXPECT_EQ(scenario->GetGodKey(RoleGodType::God_Luck), "转蓬翁");
    EXPECT_EQ(scenario->GetGodKey(RoleGodType::God_Marriage), "");
    EXPECT_EQ(scenario->GetMatchStoryTypeXXStorySets(StoryEventConstructionType::NeiWu), "内务@2");
    EXPECT_EQ(scenario->GetMatchStoryTypeXXStorySets(StoryEventConstructionType::Ostrel), "");

    const auto& rule = scenario->XunStoryEventExtractConfigs[0];
    // Both ends of the range belong to it: -5 and 5 fit, -6 and 6 don't.
    for (auto [stability, fits] : std::map<int, bool>{{-6, false}, {-5, true}, {5, true}, {6, false}})
        EXPECT_EQ(rule.MatchWenDing(StoryEventConstructionType::NeiWu, stability), fits);
    EXPECT_FALSE(rule.MatchWenDing(StoryEventConstructionType::Ostrel, 0));

    const auto* month = scenario->GetMatchScreenProgress(1, 3);
    ASSERT_NE(month, nullptr);
    EXPECT_EQ(scenario->GetMatchScreenProgress(1, 4), nullptr);
    // A month has the parts 1 to 3. The XML switches off part 2, the parts it doesn't name stay
    // on, and numbers outside the range are never enabled.
    for (auto [part, enabled] : std::map<int, bool>{{0, false}, {1, true}, {2, false}, {3, true}, {4, false}})
        EXPECT_EQ(month->EnableXunGuanLi(part), enabled);

    auto pool = scenario->GetTravelTerrainElementTypeWeightSets(TerrainType::Wood);
    EXPECT_EQ(pool.GetElement("Battle")->weight, 4);
    EXPECT_EQ(pool.GetElementCount(), 2);
    // The XML has no entry for City, so its pool is the default one with six elements.
    EXPECT_EQ(scenario->GetTravelTerrainElementTypeWeightSets(TerrainType::City).GetElementCount(), 6);
}

}  // namespace
}  // namespace Vellmoor
