// The land of a new game, as its groups describe it.
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "territory/land.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Generates groups of places from their descriptions and checks what stands there, who it belongs
// to and which jobs come with it. Buildings lists a group's keys in the order of its places, so
// the comparison covers order as well as content. The later tests leave the groups aside and look
// at two places of one building, and at growth by experience.
class NewLand : public Land {
  protected:
    static std::vector<std::string> Buildings(std::string_view group) {
        std::vector<std::string> keys;
        for (const auto& place : Map().GetTerritoryLocationGroup(group)->TerritoryMapList)
            keys.push_back(place->BuildEntityKey.Get());
        return keys;
    }
};

TEST_F(NewLand, PutsATownTogetherFromItsStreetsAndFactions) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    EXPECT_THAT(Buildings("柳溪镇"), ElementsAre("柳溪杂货铺", "柳溪茶馆", "顺远镖局", "秋氏药庄"));
    for (const auto& place : Map().GetTerritoryMapList())
        EXPECT_EQ(FinalScaleLv(*place), 15) << place->ShowName();
}

TEST_F(NewLand, GivesAFactionWhatLiesAroundIt) {
    GenerateTerritoryGroup("HallvarScene", "断雁峡", "断雁峡");
    EXPECT_EQ(At("芦花荡")->ParentLocationKey.Get(), "断雁寨");
    EXPECT_EQ(At("芦花荡")->StructureType, TerritoryStructureType::FactionChild);
    EXPECT_EQ(Map().GetLoactionListMatchParentKey("断雁寨").size(), 2u);
    // The same group once more: the seat that is already there must not get a second one beside
    // it.
    GenerateTerritoryGroup("HallvarScene", "断雁峡", "断雁峡");
    EXPECT_EQ(Map().GetFactionLocationList().size(), 1u) << "a faction has one seat";
    Errors();
}

TEST_F(NewLand, BringsJobsToARuin) {
    GenerateTerritoryGroup("HallvarScene", "望鹤岭前山", "HallvarGroup");
    auto ruin = At("讲武堂");
    EXPECT_EQ(ruin->ShowName(), "长草的练武场");
    auto lessons = Work().GetWorkeProject("带早课", *ruin);
    ASSERT_TRUE(lessons);
    EXPECT_EQ(Work().GetWorkerProjectFinalPosition(*lessons), 2);
    EXPECT_THAT(ruin->GetExtensionTableRecord(), testing::Contains("【讲武堂】立桩"));
    Errors();
}

TEST_F(NewLand, KnowsASecondPlaceOfTheSameBuilding) {
    auto first = Add("铁匠棚"), second = Add("铁匠棚");
    // Both forges share one id, so a job has to be told apart by more than LocationID. It is added
    // to the second and must not be found at the first.
    ASSERT_EQ(first->LocationID(), second->LocationID());
    Work().AddWorkProject("巡山", *second, 1, -1, 1);
    EXPECT_TRUE(Work().GetWorkeProject("巡山", *second));
    EXPECT_FALSE(Work().GetWorkeProject("巡山", *first));
    EXPECT_EQ(Map().LocationOf(*Work().GetWorkeProject("巡山")), second);
}

// A level with its experience, the change, and the level and experience expected after it.
struct Growth {
    int level, exp, change, levelAfter, expAfter;
};

TEST_F(NewLand, GrowsAndShrinksByExperience) {
    // Level 5 takes 120: 30 + 200 = 230 leaves 110 on level 6. Falling back starts one point below
    // the full level: 110 - 150 is 40 short, and 119 - 40 = 79. Reaching exactly 0 already costs
    // the level, so 2 with 50 less 50 becomes 1 with 99. At level 0 the rest is cut off at 0.
    for (auto [level, exp, change, levelAfter, expAfter] : std::vector<Growth>{{5, 30, 200, 6, 110},
                                                                               {1, 0, 100, 2, 0},
                                                                               {6, 110, -150, 5, 79},
                                                                               {2, 50, -50, 1, 99},
                                                                               {0, 10, -500, 0, 0}}) {
        auto place = MakeShared<TerritoryLocationSP>();
        place->CurrentScaleLv = level;
        place->ScaleUpgradeExp = exp;
        // The reducing call gets the negative number as it is, not its size.
        if (change > 0)
            Map().AddLocationScaleExp(*place, change);
        else
            Map().ReduceLocationScaleExp(*place, change);
        EXPECT_EQ(place->CurrentScaleLv, levelAfter) << level << " by " << change;
        EXPECT_EQ(place->ScaleUpgradeExp, expAfter) << level << " by " << change;
    }
}

}  // namespace
}  // namespace Vellmoor
