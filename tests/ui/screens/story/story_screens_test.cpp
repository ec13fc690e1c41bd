// Scenes on their panel, as the player touches it, and the trees of long stories.
#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "avatar/living_head.h"
#include "base/utf8.h"
#include "game/added_rows.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "sect/hallvar_system.h"
#include "story/game_avg_system.h"
#include "story/game_story_group_system.h"
#include "story/records/story_group_tree_record_sp.h"
#include "story/records/theater_sp.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_view.h"
#include "story/tables/story_group_node.h"
#include "story/tables/theater_movie_table.h"
#include "story/theater.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_sp.h"
#include "ui/screens/land/people_in_picture.h"
#include "ui/screens/played_screens.h"
#include "ui/screens/story/log/ui_game_story_log_panel.h"

namespace Vellmoor {
namespace {

// A scene can be written on the spot by Begin, which hands it to the scene system as a table row;
// what comes of it is read back from the controls of the open panel. The new game data are set up
// in the constructor, before any test adds a row or a person.
class StoryScreens : public PlayedScreens {
  protected:
    StoryScreens() { ConfigNewGameData(); }

    static GameAVGSystem& Scenes() { return System<GameAVGSystem>(); }
    // Joins the lines into one script and runs it under the key. The wait at the end is met at
    // once if the panel is still open from an earlier scene, so whoever follows one scene with
    // another must also look for the new words. A failed ASSERT leaves only this method, not the
    // test that called it.
    void Begin(const std::string& key, const std::vector<std::string>& lines) {
        auto row = MakeShared<StoryEventConstruction>();
        row->key = Text(key);
        row->storyType = Text("AVG");
        row->scripts = Text(Join(lines, "\n"));
        AddRow(row);
        Scenes().RunAVGStory(key, nullptr);
        ASSERT_TRUE(Play([] { return IsOpen(panel); }, 5));
    }
    // The beginning of the line is enough, so the test need not wait for the rest of it. IsSeen
    // goes first because without the control there is no text to read.
    bool IsSaid(const std::string& text) {
        return IsSeen("lineText") && Shows(panel, "lineText").starts_with(text);
    }
    // On throws an IndexError for a control it cannot find, and here that counts as an answer. Any
    // other exception still reaches the test.
    static bool IsSeen(std::string_view control) {
        try {
            On(panel, control);
            return true;
        } catch (const IndexError&) {
            return false;
        }
    }
    // Walks down the tree and gathers the roles in the order of the children. A hidden node cuts
    // off all that is below it, and a node with a person is not searched further. Somebody shown
    // twice is returned twice, so the matchers notice doubles too.
    static std::vector<Shared<RoleSP>> PeopleIn(const engine::Node& node) {
        if (!node.IsActive()) return {};
        if (auto person = node.Get<PersonInPicture>()) return {person->Role()};
        std::vector<Shared<RoleSP>> people;
        for (const auto& child : node.Children())
            std::ranges::move(PeopleIn(*child), std::back_inserter(people));
        return people;
    }
    // In the middle of the screen, right above that node.
    uint32_t ColorAbove(const engine::Node& node) {
        auto& rect = *engine::Rect::Of(node);
        int width = 0, height = 0;
        auto pixels = GetEngine().GetScreen().GetPainter().ReadPixels(width, height);
        // Three rows off the top edge, so that the edge itself and its rounding stay out of the
        // sample.
        auto row = static_cast<size_t>(rect.ToScreen({0, rect.Local().Top()}).y) - 3;
        // Four bytes make a pixel and the rows follow one another: in a picture 270 wide, row 100
        // gives (100 * 270 + 135) * 4 = 108540.
        auto at = (row * static_cast<size_t>(width) + static_cast<size_t>(width / 2)) * 4;
        // Packs the first three bytes into one number, so 16, 32, 48 becomes 0x102030. The fourth
        // byte is left out of the comparison.
        return pixels[at] << 16 | pixels[at + 1] << 8 | pixels[at + 2];
    }
    // A touch on a place where nothing else is.
    void TouchTheMiddle() {
        constexpr engine::Vector2 middle = {135, 100};
        engine::Player player(GetEngine());
        player.Press(middle);
        player.Release(middle);
    }

    static constexpr char panel[] = "UIAVGPanel";
};

// The first picture must hold every member, in whatever order, and the second none. That the
// second line appears after the touch also proves that the scene went on, so the empty picture is
// not just a closed one.
TEST_F(StoryScreens, ShowThePlayersOwnPeopleInThePicturesOfAllOfThem) {
    auto& people = System<XiaKeSystem>();
    for (int i = 0; i < 2; ++i) AddXiaKeMember(people.CreateRoleInstanceRandomCustom("山里少年"));
    Begin("登楼", {"AVGDescClick:登楼,都上来了。", "AVGDescClick:松树,前面全是松树。"});
    Pass(1);
    EXPECT_THAT(PeopleIn(Windows().GetUI(panel)->GetNode()),
                testing::UnorderedElementsAreArray(people.GetXiaKeMembers()));
    TouchTheMiddle();
    Pass(1);
    EXPECT_TRUE(IsSaid("前面全是松树"));
    EXPECT_THAT(PeopleIn(Windows().GetUI(panel)->GetNode()), testing::IsEmpty());
}

// Nobody is created here, so back() relies on the new game having members already. The choice is
// made before the scene begins, and ElementsAre fails if anyone is drawn beside the bather.
TEST_F(StoryScreens, ShowInTheHotSpringOnlyWhoHasBeenTakenThere) {
    auto bather = System<XiaKeSystem>().GetXiaKeMembers().back();
    AddSelectWokers({bather});
    Begin("水里", {"AVGDescClick:spring,水正好。"});
    Pass(1);
    EXPECT_THAT(PeopleIn(Windows().GetUI(panel)->GetNode()), testing::ElementsAre(bather));
}

// Both lines ask for 2 seconds. Left alone, the second is expected about 2.5 seconds after the
// first appears; with a touch at 0.2 it comes at 2 + 0.2 = 2.2. The touch therefore shortens the
// wait without taking away the 2 seconds.
TEST_F(StoryScreens, KeepALineAsLongAsItSays) {
    for (float touchedAfter : {0.f, 0.2f}) {
        // The number makes the key differ in each round, so the second scene does not come under
        // the key of the first.
        Begin("两句" + std::to_string(touchedAfter),
              {"AVGDesc:,2,0,第一句", "AVGDesc:,2,0,第二句", "AVGEnd:Over"});
        // Both lines begin with this character, so the clock starts as soon as either has begun to
        // show.
        ASSERT_TRUE(Play([&] { return IsSaid("第"); }, 2));
        float seconds = 0;
        constexpr float frame = 0.02f;
        // The limit of 5 seconds ends the loop if the second line never comes, and the upper bound
        // below then fails.
        for (; !IsSaid("第二") && seconds < 5; seconds += frame) {
            // Adding 0.02 again and again need not hit 0.2 exactly, so the touch falls in the one
            // frame that is less than half a frame away from it.
            if (touchedAfter > 0 && std::abs(seconds - touchedAfter) < frame / 2) TouchTheMiddle();
            Pass(frame);
        }
        float expected = touchedAfter > 0 ? 2 + touchedAfter : 2.5f;
        EXPECT_GE(seconds, expected - 0.06f) << touchedAfter;
        EXPECT_LE(seconds, expected + 0.26f) << touchedAfter;
        // The panel has to be gone before the next round, or Begin would take the old one for the
        // new.
        ASSERT_TRUE(Play([] { return !IsOpen(panel); }, 6));
    }
}

TEST_F(StoryScreens, LetWhoeverSpeaksStandOnThePaperBelowHim) {
    Scenes().RunInteractionMenuAVG("", "", "[MenuItem]#告辞#AVGEnd:Over", 1);
    ASSERT_TRUE(Play([] { return IsOpen(panel); }, 5));
    Ask(HideActions());
    // Without answers the speaker stands on the paper that holds the spoken line; with answers, on
    // the paper of the menu.
    auto paper = [](int answers) -> const engine::Node& {
        return answers > 0 ? On(panel, "avgdialogueMenu.paper") : *On(panel, "lineText").Parent();
    };
    // With a hat, an old man, a child, and nobody in particular.
    for (const char* portrait : {"C#0.5#1,1,10,1,1,1,1,0,1,9", "C#0.5#18,4,11,2,3,2,3,5,0,0",
                                 "E#0.5#C*12,3,C*10,2,2,1,1,0,0,0", "blackman"}) {
        Ask(HideForeground());
        Ask(DisplayDialogue{"我在这儿。"});
        // Round 0 tests the spoken line. From then on the dialogue is hidden and each round asks
        // for one more answer, so the head is tried above the menu at its different sizes.
        for (int answers = 0; answers < 6; ++answers) {
            if (answers > 0) Ask(HideDialogue()), Ask(AddSelectItem{.text = "下回吧", .key = "Over"});
            Ask(DisplayRoleHead{portrait, "谁"});
            Pass(1.5f);
            // The same pixel is read with the head and without it. If the head hung in the air,
            // the background would show right above the paper both times and the colors would be
            // equal.
            auto seen = ColorAbove(paper(answers));
            Ask(HideRoleHead());
            Pass(0.1f);
            EXPECT_NE(seen, ColorAbove(paper(answers))) << portrait << " above " << answers << " answers";
        }
    }
}

TEST_F(StoryScreens, LetPeopleHoldTheirHeadsAsTheyFeelOnceTheyHaveSpoken) {
    Begin("歇", {"AVGDescClick:天黑了"});
    ASSERT_TRUE(Play([&] { return IsSaid("天黑了"); }, 2));
    std::map<std::string, float> leans;
    // The map keeps one lean for each face, so where a face comes again the later value replaces
    // the earlier one.
    for (const char* face : {"大笑", "惊", "", "愁", "", ""}) {
        Ask(DisplayRoleHead{"C#0.5#1,1,10,1,1,1,1,0,0,0", "谁", face});
        // Early on the head must be moving up or down. Two seconds later its lean is noted, and
        // after one more second it must be exactly the same, which shows that it has come to rest.
        Pass(0.3f);
        const auto& head = *On(panel, "headAvata").Get<LivingHead>();
        EXPECT_NE(head.Bearing().rise, 0) << face;
        Pass(2);
        leans[face] = head.Bearing().lean;
        Pass(1);
        EXPECT_EQ(head.Bearing().lean, leans[face]) << face << " is over, but he still moves";
        if (*face == 0) EXPECT_EQ(head.Bearing().rise, 0);
    }
    // A greater lean means that the head is bowed, and one below zero that it is thrown back.
    EXPECT_GT(leans["愁"], leans[""]) << "whoever broods bows his head";
    EXPECT_LT(leans["大笑"], 0) << "whoever laughs throws it back";
}

// An ordinary line goes on at a touch in the middle, but a choice of people must not. Ten touches
// with short pauses give it time to close wrongly.
TEST_F(StoryScreens, StayWithTheStrangersWhateverIsTouchedBesideThem) {
    Begin("选人", {"AVGSimpleSelectXiaKe:2,0,All", "AVGEnd:Over"});
    ASSERT_TRUE(Play([] { return IsSeen("cancelSelectBtn"); }, 2));
    for (int i = 0; i < 10; ++i) TouchTheMiddle(), Pass(0.05f);
    EXPECT_NO_THROW(On(panel, "cancelSelectBtn"));
}

TEST_F(StoryScreens, AskNothingMoreOnceAnotherSceneHasBegun) {
    Begin("问", {"AVGSelect:走,Over"});
    ASSERT_TRUE(Play([] { return IsSeen("itemTemplate"); }, 2));
    // The panel is open already, so Begin does not wait here. Only the words of the second scene
    // show that it has taken over, and the old answers are looked for after that.
    Begin("另一场", {"AVGDescClick:换了一场"});
    ASSERT_TRUE(Play([&] { return IsSaid("换了"); }, 2));
    EXPECT_FALSE(IsSeen("itemTemplate"));
}

TEST_F(StoryScreens, SendAsManyToAPlayAsItHasSeatsFor) {
    auto location = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey("柳溪茶馆");
    auto theater = location->CreateTheater("柳溪戏台");
    theater->MovieSets = Text("柳溪戏单");
    theater->Name = Text("柳溪戏台");
    // The plays are drawn up from the set named just before. The check that follows keeps
    // GetMovies(*theater)[0] further down within bounds.
    RefreshTheaterMovie(*location, *theater);
    ASSERT_FALSE(GetMovies(*theater).empty());
    Ask(LookAtTheater{theater, nullptr});
    // The buttons are pressed only after the windows have finished moving in.
    ASSERT_TRUE(Play([] { return !Windows().CheackHasUIEnterOrEixtAnimationPlaying(); }, 5));

    constexpr char picker[] = "UISelectRoleToSeeMoviePopUpWin";
    auto money = [] { return System<HallvarSystem>().GetHallvarMoney().liang; };
    int before = money();
    Press("UITheaterPanel", "interactionBtn");
    EXPECT_FALSE(On(picker, "confirmBtn").Get<engine::Button>()->IsInteractable()) << "nobody goes yet";
    engine::Player(GetEngine()).Click(*On(picker, "multiSelectToggle").Get<engine::Toggle>());
    Pass(0.1f);
    // The bill must show the price of the first play, and exactly that sum must leave the treasury
    // on confirming.
    int price = TheaterMovieTable::GetTheaterMovieTable(GetMovies(*theater)[0].key)->price;
    EXPECT_EQ(Shows(picker, "infoTexts[3]"), "花费金额：" + std::to_string(price));
    Press(picker, "confirmBtn");
    EXPECT_EQ(money(), before - price);
    ASSERT_TRUE(Play([] { return IsOpen(panel); }, 5)) << "the play itself comes first";
    // The report has to wait until the scene is over. Skip ends the scene early, and only then may
    // the report open.
    EXPECT_FALSE(IsOpen("UIReporListPopUpWinA"));
    Scenes().Skip();
    ASSERT_TRUE(Play([] { return IsOpen("UIReporListPopUpWinA"); }, 10));
    Pass(1);
    EXPECT_NE(Shows("UIReporListPopUpWinA", "reportContent[0].text"), "") << "what he took home";
    EXPECT_FALSE(IsOpen("UITheaterPanel"));
}

// --- A long story ---

struct Result {
    std::string story, place, hint;
};
// Result i goes into the columns numbered i + 1, so at most three fit; with fewer, the remaining
// columns stay as they were made. The key serves as the title too, and head names the story or the
// result that the node hangs on.
void AddNode(const std::string& key, const std::string& head, StoryGroupNodeType type,
             StoryGroupNodeResultType resultType, const std::vector<Result>& results) {
    auto row = MakeShared<StoryGroupNode>();
    row->nodeEventKey = row->nodeTitle = Text(key);
    row->headNodeEventKey = Text(head);
    row->nodeType = Text(NameOf(type));
    row->resultType = Text(NameOf(resultType));
    Text* stories[] = {&row->story1, &row->story2, &row->story3};
    Text* places[] = {&row->uiNodePosition1, &row->uiNodePosition2, &row->uiNodePosition3};
    Text* hints[] = {&row->conditonTips1, &row->conditonTips2, &row->conditonTips3};
    row->happenTime1 = row->happenTime2 = row->happenTime3 = Text("nexMonth");
    for (size_t i = 0; i < results.size(); ++i) {
        *stories[i] = Text(results[i].story);
        *places[i] = Text(results[i].place);
        *hints[i] = Text(results[i].hint);
    }
    AddRow(row);
}

TEST_F(StoryScreens, ShowWhichWayALongStoryHasTaken) {
    using Type = StoryGroupNodeType;
    using Many = StoryGroupNodeResultType;
    // The root hangs on the story and offers A and B. A leads on to the second node with C, D and
    // E, and D leads to the last one.
    AddNode("根", "长故事", Type::Root, Many::And, {{"A", "1,0", ""}, {"B", "1,2", "等到入冬"}});
    AddNode("甲", "A", Type::Child, Many::Or, {{"C", "2,0", ""}, {"D", "2,1", ""}, {"E", "2,2", ""}});
    AddNode("丁", "D", Type::End, Many::None, {});
    auto& groups = System<GameStoryGroupSystem>();
    groups.OnInit();
    groups.AddStoryGroupRecord("长故事");
    for (const char* node : {"根", "甲", "丁"}) groups.AddStoryGroupNode("长故事", node);

    auto& log = Windows().OpenUI<UIGameStoryLogPanel>();
    log.SwitchDisplyTreeDetail(groups.GetStoryGroupRecord("长故事"));
    std::set<std::string> shown;
    for (const auto& node : log.GetWidgetList<UIStoryLogNode>()) {
        auto place = node->Position();
        // Rounding to whole numbers keeps tiny errors of the layout out of the text that is
        // compared.
        shown.insert(NameOf(node->CurrentState()) + " " + std::to_string(std::lround(place.x)) + "," +
                     std::to_string(std::lround(place.y)));
    }
    // The second number of a place counts 150 to the right and the first 200 down, starting from
    // the root at 0,-100. D at "2,1" thus stands at 150,-500, where the story ended. A was taken
    // and is finished, B shows its hint, and C and E are shut off.
    EXPECT_THAT(shown, testing::UnorderedElementsAre("Finish 0,-100", "Finish 0,-300", "Tips 300,-300",
                                                     "End 150,-500", "Disable 0,-500", "Disable 300,-500"));
}

}  // namespace
}  // namespace Vellmoor
