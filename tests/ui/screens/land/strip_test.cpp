// The strip of places: what is on it, and where the player stays when the land changes.
#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "places/territory_messages.h"
#include "resource/resource_loader.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "story/story_notes.h"
#include "territory/building/building_system.h"
#include "territory/happenings/unseen_events.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/land/strip/place_in_picture.h"
#include "ui/screens/land/strip/place_strip.h"
#include "ui/screens/played_screens.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;
using testing::Not;

// Builds a small land out of bare records, opens the building view on it, and checks which place
// is looked at, which page is open and which picture is used. Group hangs places into the scene
// that the constructor made, Open asks for the view and waits, and LookedAt asks the strip itself.
// Where a test changes a record under an open view, a message sent with Tell often has to announce
// it, and Pass gives the view time to follow.
class Strip : public PlayedScreens {
  protected:
    static constexpr char bar[] = "UITerritoryBuildToolBarPanel";

    // Group and the tests use the scene at index 0, so this one has to be the first in the list.
    Strip() {
        auto scene = MakeShared<TerritoryLocationSceneSP>();
        scene->SceneKey = "HallvarScene";
        GameRuntimeData::Instance()->TerritorySceneList.push_back(scene);
    }

    Shared<TerritoryLocationGroupSP> Group(const char* key, TerritoryLocationGroupState state,
                                           const std::vector<const char*>& buildings) {
        auto group = MakeShared<TerritoryLocationGroupSP>();
        group->GroupKey = key;
        group->State = state;
        for (const char* building : buildings) {
            auto place = MakeShared<TerritoryLocationSP>();
            place->SceneKey = "HallvarScene";
            place->GroupKey = key;
            place->BuildEntityKey = building;
            // Places on the home ground get a team that built them; the test about builders relies
            // on it to know which team is offered first.
            if (std::string_view(key) == GameTerritorySystem::HALLVAR_GROUP_KEY)
                place->CurrentBuildTeamKey = "岭下木匠";
            group->TerritoryMapList.push_back(place);
        }
        GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList.push_back(group);
        return group;
    }
    // Without a place the request leaves it to the view where to look first.
    void Open(const Shared<TerritoryLocationSP>& place = nullptr) {
        Ask(LookAtBuild{.sceneKey = "HallvarScene", .place = place});
        Pass(1);
    }
    static Shared<TerritoryLocationSP> LookedAt() {
        // The strip lives inside the bar, so the bar has to be open before this is called.
        return Windows().GetUI(bar)->GetNode().GetBelow<PlaceStrip>()->LookedAt();
    }
    static std::string All(const std::string& window) {
        return DescribeControls(Windows().GetUI(window)->GetNode());
    }
};

TEST_F(Strip, MarksNoNoteThatIsOverByNow) {
    Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"鹤鸣殿"});
    auto flags = System<GameRecordSystem>().GameFlags();
    flags.AddGameFlagNormal("药单·限期", 1);
    AddGameStoryNote("秋庄主的药单", "");
    Open();
    auto mark = Windows().GetUI(bar)->GetNode().Find("noteNewTag");
    EXPECT_TRUE(mark->IsActive());
    // Nothing takes the note away. This flag is what makes it count as over, and the message below
    // has the strip look at it again.
    flags.AddGameFlagNormal("药单·送到", 1);
    Tell(GameStoryNoteChange());
    EXPECT_FALSE(mark->IsActive());
}

TEST_F(Strip, KnowsWhereThePlayerHasNotLookedYet) {
    auto home =
        Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"客舍", "鹤鸣殿"});
    auto inn = home->TerritoryMapList[0], hall = home->TerritoryMapList[1];
    AddTerritoryLocationInteraction(*inn, "借剑的少年");
    // Opening the view on the hall does not count as a look at the inn, so the event there stays
    // unseen until the inn itself is opened.
    Open(hall);
    EXPECT_TRUE(HasUnseenEvent(*inn));
    EXPECT_TRUE(HasUnseenEvent());
    Open(inn);
    EXPECT_FALSE(HasUnseenEvent());
    // A look covers only what was there at the time. This one arrives while the inn is still in
    // view and is new again, but for the inn alone.
    AddTerritoryLocationInteraction(*inn, "殿前的脚印");
    EXPECT_TRUE(HasUnseenEvent(*inn));
    EXPECT_FALSE(HasUnseenEvent(*hall));
}

TEST_F(Strip, ShowsTheHallWithHolesInItsRoofUntilItIsEnlarged) {
    auto home = Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"鹤鸣殿"});
    auto hall = home->TerritoryMapList[0];
    AddTerritoryLocationInteraction(*hall, "殿前的脚印");
    // Opens the view anew on each call, so the picture always follows the records as they are at
    // that moment.
    auto picture = [&] {
        Open(hall);
        auto place =
            Windows().GetUI("UITerritoryBuildInteractionPanel")->GetNode().GetBelow<PlaceInPicture>();
        return place->GetNode().Find("house")->Get<engine::Image>()->GetSprite();
    };
    auto painted = [&](const char* state) {
        return ResourceLoader::LoadAsset<engine::Sprite>(PictureOf(*hall, state));
    };
    EXPECT_EQ(picture(), painted("-leaking"));

    auto work = MakeShared<BuildingPlanSP>();
    // The plan is tied to the hall by its id; without that the hall would not count as being
    // worked on.
    work->LocationRecord = hall->Id();
    work->ScaleNumber = 5;
    auto& plans = GameRuntimeData::Instance()->CurrentBuildPlanList;
    plans.push_back(work);
    // The hall has its new size already, yet the open plan keeps the old picture. Only when the
    // plan is cleared does the whole roof appear.
    hall->CurrentScaleLv = 15;
    EXPECT_EQ(picture(), painted("-leaking")) << "they are still on the roof";
    plans.clear();
    EXPECT_EQ(picture(), painted(""));
}

TEST_F(Strip, ShowsEachStoreyOfTheTowerFromFar) {
    auto tower = Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"见江楼"})
                     ->TerritoryMapList[0];
    // A set drops duplicates, so a size of 6 proves that the six counts from 0 to 5 have six
    // different pictures.
    std::set<std::string> pictures;
    for (int storeys = 0; storeys <= 5; storeys++) {
        tower->CurrentExtensionCount = storeys;
        pictures.insert(SmallPictureOf(*tower));
    }
    EXPECT_EQ(pictures.size(), 6);
}

TEST_F(Strip, ShowsAFortThatWasTaken) {
    auto gorge = Group("断雁峡", TerritoryLocationGroupState::Disply, {"断雁寨"});
    auto fort = gorge->TerritoryMapList[0];
    std::set<std::string> pictures{SmallPictureOf(*fort), PictureOfGroup(*gorge)};
    fort->SetEnableGarrison(true);
    pictures.insert({SmallPictureOf(*fort), PictureOfGroup(*gorge)});
    // Two pictures before and two after the garrison: four in the set means that the fort and its
    // group both changed, and that no two are alike.
    EXPECT_EQ(pictures.size(), 4);
    for (const auto& picture : pictures) EXPECT_TRUE(ResourceLoader::ExistPath(picture)) << picture;
}

TEST_F(Strip, StaysWhereThePlayerLooksWhenNewLandIsFound) {
    auto home =
        Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"客舍", "鹤鸣殿"});
    // Land in this state is not on the strip yet, which the check after opening confirms.
    auto gorge = Group("断雁峡", TerritoryLocationGroupState::Discovery, {"断雁寨"});
    Open(home->TerritoryMapList[1]);
    EXPECT_EQ(LookedAt(), home->TerritoryMapList[1]);
    EXPECT_THAT(All(bar), Not(HasSubstr("断雁峡")));

    gorge->State = TerritoryLocationGroupState::Disply;
    Tell(TerritoryLocationMapUIRefresh());
    Pass(1);
    EXPECT_THAT(All(bar), HasSubstr("断雁峡"));
    // The new land adds entries to the strip, so the view has to hold on to the place itself and
    // not to a position or the first entry.
    EXPECT_EQ(LookedAt(), home->TerritoryMapList[1]);
}

TEST_F(Strip, OpensOnAPageWhereSomethingCanBeDone) {
    auto home = Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None,
                      {"鹤鸣殿", "客舍", "灶房"});
    auto hall = home->TerritoryMapList[0], inn = home->TerritoryMapList[1],
         kitchen = home->TerritoryMapList[2];
    // The hall and the kitchen get something to do and the inn between them gets nothing, so the
    // walk from one to the next has to leave the page and come back to it.
    AddTerritoryLocationInteraction(*hall, "殿前的脚印");
    AddTerritoryLocationInteraction(*kitchen, "殿前的脚印");
    auto lookAt = [&](const Shared<TerritoryLocationSP>& place) {
        Windows().GetUI(bar)->GetNode().GetBelow<PlaceStrip>()->LookAt(place);
        Pass(1);
    };
    Open(hall);
    EXPECT_TRUE(IsOpen("UITerritoryBuildInteractionPanel"));
    lookAt(inn);
    EXPECT_FALSE(IsOpen("UITerritoryBuildInteractionPanel")) << "there is nothing on it";
    // Another page stands in where the wanted one would be empty, but this does not replace the
    // player's wish, as the kitchen shows next.
    EXPECT_TRUE(IsOpen("UITerritoryBuildConstructionTreePanel"));
    lookAt(kitchen);
    EXPECT_TRUE(IsOpen("UITerritoryBuildInteractionPanel")) << "the page that the player wanted";

    // This is a choice of page by hand. From here on the hall opens on the information page,
    // although it has something to do.
    On(bar, "detailToggle[0]").Get<engine::Toggle>()->SetOn(true);
    Pass(1);
    lookAt(hall);
    EXPECT_TRUE(IsOpen("UITerritoryBuildInfoPanel")) << "he has chosen another meanwhile";
}

TEST_F(Strip, OffersBuildersWhoHaveDaysToSpare) {
    auto inn = Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"客舍"})
                   ->TerritoryMapList[0];
    const std::string page = "UITerritoryBuildConstructionTreePanel";
    auto isChosen = [&](const char* team) {
        return On(page, "teamContent[~" + std::string(team) + "]").Get<engine::Toggle>()->IsOn();
    };
    auto& building = System<BuildingSystem>();
    // Both teams have to be active, so that there is another to turn to when the first has no days
    // left.
    for (const char* team : {"岭下木匠", "柳溪石匠"}) building.SetTeamBuildActive(team, true);
    Open(inn);
    EXPECT_TRUE(isChosen("岭下木匠")) << "they have built the house";
    int days = building.GetBuildTeamCurrentChanNeng("岭下木匠");
    // Books as many days as the team has: with a capacity of 10, 10 are taken and none is left to
    // spare.
    GameRuntimeData::Instance()->KeyValues->Set("HallvarTeamBuild_ChanNeng:岭下木匠", days);
    Tell(TerritoryLocationUIRefresh());
    Pass(1);
    EXPECT_TRUE(isChosen("柳溪石匠"));
    EXPECT_FALSE(isChosen("岭下木匠"));
}

TEST_F(Strip, LooksElsewhereWhenAPlaceIsGone) {
    auto home =
        Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"客舍", "鹤鸣殿"});
    Open(home->TerritoryMapList[1]);
    // The place stays in the list and is only hidden. The inn is the one place still shown, so the
    // view must turn to it.
    home->TerritoryMapList[1]->SetEnableDisply(false);
    Tell(TerritoryLocationDisplyStateChange());
    Pass(1);
    EXPECT_EQ(LookedAt(), home->TerritoryMapList[0]);
}

TEST_F(Strip, WithoutLandNothingIsLookedAt) {
    Open();
    // The view opens even without a single place; the strip then answers with null, and the
    // information page is shown.
    EXPECT_EQ(LookedAt(), nullptr);
    EXPECT_TRUE(IsOpen("UITerritoryBuildInfoPanel"));
}

TEST_F(Strip, AnEntryGoesWithItsRecordNotWithItsRow) {
    auto home = Group(GameTerritorySystem::HALLVAR_GROUP_KEY, TerritoryLocationGroupState::None, {"鹤鸣殿"});
    auto& place = *home->TerritoryMapList[0];
    for (const char* disciple : {"甲", "乙"}) {
        auto member = MakeShared<RoleSP>();
        member->Key = Text(disciple);
        GameRuntimeData::Instance()->XiaKeMembers.push_back(member);
        // Both entries have the same key and differ only in the disciple, so an entry can be told
        // from the other by its role alone.
        AddTerritoryLocationInteraction(place, "打铁", disciple);
    }
    Open(home->TerritoryMapList[0]);
    auto shown = [] {
        // Only rows that are switched on are counted, since a list may keep unused rows in place.
        return std::ranges::count_if(On("UITerritoryBuildInteractionPanel", "itemContent").Children(),
                                     [](const auto& row) { return row->IsActiveSelf(); });
    };
    // Taken as a starting number, because the page may show rows besides these two.
    auto all = shown();
    // The first of the two goes, so the other moves up in the records; one row must vanish and one
    // entry must remain.
    RemoveInteractionMatchRoleKey("甲");
    Pass(1);
    EXPECT_EQ(place.InteractionTables.size(), 1u);
    EXPECT_EQ(shown(), all - 1);
}

}  // namespace
}  // namespace Vellmoor
