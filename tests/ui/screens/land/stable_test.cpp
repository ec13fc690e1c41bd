// Horses in their stalls, and towns to which carriages go.
#include "articles/stable.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "engine/widgets/toggle.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "script/effects/global_triggers.h"
#include "sect/small_land.h"
#include "territory/happenings/territory_requests.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

// Opens the stable and the carriage window over land made by hand, and checks that touches change
// the records beneath. Each test lays out places, groups and their states first and asks for the
// window afterwards. PickFirst serves both choosers, since they use the same control names; it
// confirms the first entry and waits until the choice has taken effect.
class TravelServices : public PlayedScreens {
  protected:
    static constexpr char stable[] = "UIStablePopUpWin", picker[] = "UISelectHorsePopUpWin";

    void PickFirst(const std::string& window) {
        engine::Player(GetEngine()).Click(*On(window, "selectItemContent[0].toggle").Get<engine::Toggle>());
        Press(window, "confirmBtn");
        Pass(0.5f);
    }
};

TEST_F(TravelServices, AHorseRestsForAPeriodAndCanBeTakenOutThen) {
    auto place = AddPlace("马厩", 0);
    GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList[0]->GroupKey =
        GameTerritorySystem::HALLVAR_GROUP_KEY;
    for (const char* key : {"遛马坡", "单间"}) {
        auto feature = MakeShared<TerritoryBuildFeatureSP>();
        feature->FeatureKey = key;
        place->FeatureList.push_back(feature);
    }
    // The features were put into the list directly, so the triggers are refreshed by hand, after
    // the last feature and before the horse power is asked for.
    RefreshTriggerMachine(*place);
    AllTriggers().RefreshAllLocationBuildTriggersMachine();
    System<ArticleSystem>().AddArticleWareHouse("青骢马");
    int more = GetEquipedHorseMaxPower();

    Ask(ShowStable());
    Pass(0.5f);
    Press(stable, "stallContent[0].stallBtn");
    Pass(0.5f);
    PickFirst(picker);
    // The upper number includes what the place adds, so the test holds for any bonus: with 10 more
    // it would read 马力：30/40.
    auto power = [&](int now) { return "马力：" + std::to_string(now) + "/" + std::to_string(30 + more); };
    EXPECT_THAT(Shows(stable, "titleText"), HasSubstr(power(30)));

    Press(stable, "stallContent[0].stallBtn");
    Press(stable, "deleteBtn");
    EXPECT_EQ(GetEquipedHorseList().size(), 1u);  // not on the day on which it came
    Press(stable, "returnBtn");
    // The same two presses as before now succeed; the rest in between is the only difference.
    RestHorses();
    Press(stable, "stallContent[0].stallBtn");
    Press(stable, "deleteBtn");
    EXPECT_TRUE(GetEquipedHorseList().empty());
}

TEST_F(TravelServices, AnotherTownTakesThePlaceOfTheFirst) {
    AddPlace("府城牌楼", 0);
    // A reference to the list itself, so groups[0] can still be used after the ferry is added
    // below.
    auto& groups = GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList;
    groups[0]->GroupKey = "沧陵府";
    // LinkDisply marks a town that is linked and Discovery one that is only known, which is why
    // the title counts one of six.
    groups[0]->State = TerritoryLocationGroupState::LinkDisply;
    auto ferry = MakeShared<TerritoryLocationGroupSP>();
    ferry->GroupKey = "澜江渡口";
    ferry->State = TerritoryLocationGroupState::Discovery;
    GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList.push_back(ferry);

    constexpr char window[] = "UICarriagePopUpWin", towns[] = "UISelectLinkLocationPopUpWin";
    Ask(ShowCarriages());
    Pass(0.5f);
    EXPECT_EQ(Shows(window, "titleText"), "已连接城市：1/6");
    Press(window, "stallContent[0].stallBtn");
    Press(window, "changeBtn");
    Pass(0.5f);
    Press(towns, "closeBtn");  // he keeps the old one
    Pass(0.5f);
    EXPECT_EQ(groups[0]->State, TerritoryLocationGroupState::LinkDisply);
    Press(window, "changeBtn");
    Pass(0.5f);
    PickFirst(towns);
    // A swap and not an addition: the old town falls back to Discovery as the new one is linked.
    EXPECT_EQ(groups[0]->State, TerritoryLocationGroupState::Discovery);
    EXPECT_EQ(ferry->State, TerritoryLocationGroupState::LinkDisply);

    Press(window, "everywhereBtn");
    EXPECT_EQ(groups[0]->State, TerritoryLocationGroupState::LinkDisply);
    // With both towns linked the button is gone, and looking it up throws.
    EXPECT_THROW(On(window, "everywhereBtn"), Error) << "there is nowhere left to go";
}

}  // namespace
}  // namespace Vellmoor
