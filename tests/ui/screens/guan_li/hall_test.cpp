// The yard and its bars: how the sect stands, told by touches.
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "engine/widgets/image.h"
#include "game/added_rows.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "places/game_territory_system.h"
#include "role/attributes/base_attributes.h"
#include "role/condition/health.h"
#include "role/identity/identity.h"
#include "role/members.h"
#include "role/memory/behavior_reports.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "round/settlement/settlement.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "sect/small_land.h"
#include "sect/standing/hallvar_states.h"
#include "sect/standing/stability.h"
#include "sect/tables/hallvar_state_table.h"
#include "ui/screens/guan_li/hall/people_in_yard.h"
#include "ui/screens/guan_li/hall/seen_while.h"
#include "ui/screens/guan_li/hall/stability_gauge.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/land/people_in_picture.h"
#include "ui/screens/played_screens.h"
#include "world/calendar.h"

namespace Vellmoor {
namespace {

class Yard : public PlayedScreens {
  protected:
    static constexpr char topBar[] = "UIGuanLiHallvarTopBarPanel";
    static constexpr char yard[] = "UIGamLiHallvarPanel";

    // The head of the sect is one of the count, the first member, so at least one must be asked
    // for: front needs a list that isn't empty.
    static void AddMembers(size_t count) {
        auto& roles = System<XiaKeSystem>();
        for (size_t i = 0; i < count; ++i) AddXiaKeMember(roles.CreateRoleInstanceRandomCustom("山里少年"));
        auto head = roles.GetXiaKeMembers().front();
        head->Key = GameRuntimeData::userKeyTag;
        XiaKeExtension::SetXiaKeHallvarPost(*head, XiaKeHallvarPost::ZhangMen);
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*head, "管理", 5);
    }
    void ComeHome() {
        // Set before the window opens, so that the yard is shown as after a return. The half
        // second lets the opening finish before a test looks.
        GameRuntimeData::Instance()->SetIsJustHome(true);
        Windows().OpenUI<UIGuanLiHallvarMenuBarPanel>().ShowHallvarView(true);
        Pass(0.5f);
    }
    // What is seen of a bar, from 0 to 1.
    static float Fill(const std::string& bar) {
        // A bar that is switched off counts as 0, so a test needn't tell a hidden bar from an
        // empty one.
        auto& node = *Windows().GetUI(topBar)->GetNode().Find(bar);
        return node.IsActive() ? node.Get<engine::Image>()->Fill() : 0;
    }
};

TEST_F(Yard, TellsWhyTheSectIsAsSettledAsItIs) {
    AddMembers(10);
    auto run = GameRuntimeData::Instance();
    run->SetHallvarShengWangLevel(3);
    SetHallvarXiaYi(12);
    auto hall = AddPlace("鹤鸣殿", 1);
    hall->CurrentBuildTeamKey = "岭下木匠";
    hall->PropertyType = TerritoryPropertyType::Hallvar;
    // Puts the new place into the hall's own group. Other tests that need a hall in the yard do
    // the same.
    run->TerritorySceneList[0]->TerritoryGroupList[0]->GroupKey = GameTerritorySystem::HALLVAR_GROUP_KEY;
    while (ComputeLocationBaseWenDing(*hall) < 4) hall->CurrentScaleLv = hall->CurrentScaleLv + 1;
    auto calm = MakeShared<HallvarStateTable>();
    calm->key = calm->name = "同心";
    calm->series = "+";
    calm->overlayMode = "None";
    calm->constEffect = "TRGT1hallvarAttrAdd:基础稳定,7";
    // The row has to be in the table before the sect gains the state, which is named by its key.
    AddRow(calm);
    GainHallvarState("同心");
    // Away from the 2 at which the causes add up, so that there is a way to go and the text about
    // the next ten days has something to say.
    run->SetCurrentHallvarWenDing(-5);
    ComeHome();
    Press(topBar, "hallvarButton");
    Pass(0.5f);
    std::vector<std::string> lines;
    // Word and number of each line are joined, so one comparison covers the texts, the numbers and
    // their order.
    for (int i = 0; i < 6; ++i) {
        auto line = "stabilityContent[" + std::to_string(i) + "]";
        lines.push_back(Shows(topBar, line + ".wordText") + " " + Shows(topBar, line + ".numberText"));
    }
    // The last line is the sum of the five above it: -6 + 3 - 6 + 4 + 7 = 2.
    EXPECT_THAT(lines,
                testing::ElementsAre("声望 -6", "侠义 +3", "弟子 -6", "建筑 +4", "门派状态 +7", "底子 2"));
    EXPECT_EQ(Shows(topBar, "stabilityText"), "稳定 -5");
    // From -5 towards 2 the stability moves a single step, so -4 is announced and not the 2
    // itself.
    EXPECT_THAT(Shows(topBar, "stabilityContent[5].besideText"), testing::HasSubstr("下一旬到-4"));
    // A full bar stands for 100. One bar shows the 4 that will be left and the other the 5 of
    // today.
    EXPECT_FLOAT_EQ(Fill("redProgressN"), 0.04f);
    EXPECT_FLOAT_EQ(Fill("redProgressDec"), 0.05f);
}

TEST_F(Yard, DoesNotPromiseThatStabilityComesCloserDuringAPlague) {
    AddMembers(1);
    GainHallvarState("瘟疫过境");
    // The plague is gained first, so the value asked for here already includes whatever it does to
    // the base.
    GameRuntimeData::Instance()->SetCurrentHallvarWenDing(GetBaseHallvarWenDing());
    ComeHome();
    Press(topBar, "hallvarButton");
    Pass(0.5f);
    EXPECT_THAT(Shows(topBar, "stabilityContent[5].besideText"), testing::HasSubstr("眼下有事拖着"));
}

TEST_F(Yard, DoesNotSeeWhoLiesIllInBed) {
    AddMembers(3);
    AddPlace("鹤鸣殿", 1);
    GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList[0]->GroupKey =
        GameTerritorySystem::HALLVAR_GROUP_KEY;
    // Checked before anybody falls ill; otherwise a yard that was empty for another reason would
    // pass for the illness at work.
    ASSERT_EQ(PeopleInYard().size(), 2);
    auto ill = System<XiaKeSystem>().GetXiaKeMembers().back();
    XiaKeExtension::AddTrait(*ill, "风寒", RoleTraitPermission::Public);
    auto present = PeopleInYard();
    ASSERT_EQ(present.size(), 1);
    EXPECT_NE(present[0].role, ill);
}

// A large sect has more people than the yard shows.
TEST_F(Yard, HearsOnceWhatTwoHaveLivedThroughFromTheOneWhoIsThere) {
    // Five more than the yard takes, so some who share the story are certain not to be seen.
    AddMembers(mostPeopleInYard + 5);
    AddPlace("鹤鸣殿", 1);
    GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList[0]->GroupKey =
        GameTerritorySystem::HALLVAR_GROUP_KEY;
    auto present = PeopleInYard();
    ASSERT_EQ(present.size(), mostPeopleInYard);
    auto yesterday = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(1);
    // Everybody gets the same event on the same day, yet one person alone may have it to tell, and
    // it has to be one of those present.
    for (const auto& friends : System<XiaKeSystem>().GetXiaKeMembers())
        XiaKeExtension::AddBehaviorReport(*friends, {.event = "茶盘底下", .date = yesterday, .text = "喝茶"});
    // Asks for the people anew at each call, so the second count reflects what was told in between
    // and not the first list.
    auto news = [] {
        return std::ranges::count_if(PeopleInYard(), [](const auto& person) { return !!person.lately; });
    };
    EXPECT_EQ(news(), 1);
    // The minute that follows gives the yard time to let the story be told. After that nobody has
    // it left.
    ComeHome();
    Pass(60);
    EXPECT_EQ(news(), 0) << "it was told, and comes again";
}

// They stand above his accounts until he has read them, and above how the sect stands for as long as they are
// news.
TEST_F(Yard, BringsTheNewsOfItsPeopleFirst) {
    AddMembers(2);
    XiaKeExtension::AddBehaviorReport(*System<XiaKeSystem>().GetXiaKeMembers().back(),
                                      {.event = "茶盘底下",
                                       .date = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(1),
                                       .text = "喝茶",
                                       .isImportant = true});
    ComeHome();
    // Opens the bar by the given button, notes whether the news is there and closes it again. Each
    // call therefore starts from a closed bar, and what differs between calls is what the player
    // has already read.
    auto tellsNews = [&](const char* button) {
        Press(topBar, button);
        Pass(0.5f);
        bool isTold = Windows().GetUI(topBar)->GetNode().Find("news")->IsActive();
        Press(topBar, "closeBtn");
        Pass(0.5f);
        return isTold;
    };
    // The order counts: the first look at the accounts uses up the news there, the second shows
    // that it is gone, and the third that it still stands above how the sect stands.
    EXPECT_TRUE(tellsNews("purseButton"));
    EXPECT_FALSE(tellsNews("purseButton"));
    EXPECT_TRUE(tellsNews("unrollButton"));
}

TEST_F(Yard, ShowsWhereTheSectIsGoing) {
    AddMembers(1);
    ComeHome();
    struct Case {
        float current, change;
        // Names the bars that are to be seen and how full they are. Those left out must read 0.
        std::map<std::string, float> bars;
    };
    // Rising from 30 by 10 shows 0.3 and a longer 0.4 in blue. Rising from -30 shows what stays
    // red, 0.2, and the 0.3 of before. From -5 to 5 it crosses zero, so 0.05 is seen in each
    // colour.
    for (const auto& [current, change, bars] : std::vector<Case>{
             {30, 10, {{"blueProgressN", 0.3f}, {"blueProgressUp", 0.4f}}},
             {-30, 10, {{"redProgressN", 0.2f}, {"redProgressDec", 0.3f}}},
             {-5, 10, {{"redProgressDec", 0.05f}, {"blueProgressUp", 0.05f}}},
             {0, 0, {}},
         }) {
        Windows()
            .GetUI(topBar)
            ->GetNode()
            .Find("stability")
            ->Get<StabilityGauge>()
            ->SetWenDingDisply(current, change);
        // All six bars are read in every case. The cases use the same gauge, so a bar left over
        // from the one before would be noticed.
        for (std::string color : {"blue", "red"}) {
            for (std::string part : {"ProgressN", "ProgressUp", "ProgressDec"}) {
                auto bar = color + part;
                auto expected = bars.contains(bar) ? bars.at(bar) : 0;
                EXPECT_FLOAT_EQ(Fill(bar), expected) << current << " " << change << " " << bar;
            }
        }
    }
}

TEST_F(Yard, LetsPeopleBeBusyWhereThereIsRoomForIt) {
    AddMembers(4);
    AddPlace("鹤鸣殿", 1);
    GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList[0]->GroupKey =
        GameTerritorySystem::HALLVAR_GROUP_KEY;
    auto reader = System<XiaKeSystem>().GetXiaKeMembers().at(2);
    // Given before the yard opens, so the figures are set up with the reader already at his book.
    reader->RoleStateMachine->SetCurrentStateKey("弟子·看书");
    ComeHome();

    const PersonInPicture* seen = nullptr;
    std::vector<const Spot*> spots;
    // Figures and spots are children of the same node, so one walk collects both and the reader's
    // figure can then be matched with the spot beneath it.
    for (const auto& child : Windows().GetUI(yard)->GetNode().Find("people")->Children()) {
        if (auto person = child->Get<PersonInPicture>(); person && person->Role() == reader)
            seen = person.Get();
        if (auto spot = child->Get<Spot>()) spots.push_back(spot.Get());
    }
    ASSERT_TRUE(seen);
    EXPECT_EQ(seen->Pose(), "read");
    auto place = engine::Rect::Of(seen->GetNode())->Position();
    // Looks for a spot at exactly the figure's position. That one exists shows the figure was put
    // on a spot, and the last check that reading is possible there.
    auto spot = std::ranges::find(spots, place, &Spot::Place);
    ASSERT_NE(spot, spots.end());
    EXPECT_TRUE((*spot)->Suits("read"));
}

TEST_F(Yard, BooksTheWagesOfWhichThePlayerWasToldAtTheGate) {
    AddMembers(4);
    ComeHome();
    // Worked out before the round moves on, so the same sum can be compared with what is announced
    // at the gate and with what is booked afterwards.
    auto wages = std::to_string(XiaKeExtension::GetWagesOfMembers());
    Press(yard, "xingxiaButton");
    EXPECT_THAT(Answer("button2"), testing::HasSubstr("先发俸禄" + wages + "两"));
    // From here the test steps through the round itself, out and home again, and then lets the bar
    // report how the sect stands.
    ConfigXingXiaRoundLogic();
    ConfigGuanLi();
    Tell(AutoDisplyHallvarStateWin());
    Pass(0.5f);
    EXPECT_EQ(Shows(topBar, "outlayContent[0]"), "侠客俸禄 " + wages + " " + wages);
}

TEST_F(Yard, HangsASignWhereTheContentOpensAWay) {
    AddMembers(1);
    auto run = [](const char* line) { System<GameScriptSystem>().ExcuteGameScript(line); };
    // Switched off before the yard opens, so the sign is missing from the start and not removed
    // later.
    run("SetSystemFlag:SYS_GUANLI_LIUPAI_ENTER,0");
    ComeHome();
    EXPECT_FALSE(Windows().GetUI(yard)->GetNode().Find("liupaiButton")->IsActive());
    // Changed while the yard stands open. The sign has to follow within a tenth of a second,
    // without the window being opened again.
    run("SetSystemFlag:SYS_GUANLI_LIUPAI_ENTER,1");
    Pass(0.1f);
    Press(yard, "liupaiButton");
    EXPECT_EQ(Answer(), "目前没有开启任何流派");
}

TEST_F(Yard, ShowsWhetherThereIsSilverOrDebt) {
    AddMembers(1);
    ComeHome();
    // Looks among the siblings of the trace for an active node that shows the given picture. It
    // must also carry SeenWhile, so another node with the same picture doesn't count.
    auto isSeen = [](const std::string& thing) {
        auto picture = engine::LoadSprite("Assets/art/hall/" + thing + ".png");
        return std::ranges::any_of(Windows().GetUI(yard)->GetNode().Find("trace")->Parent()->Children(),
                                   [&](const auto& child) {
                                       // The lambda takes its child as auto, so the type is
                                       // dependent, and the word template tells the compiler that
                                       // a template argument list follows.
                                       return child->IsActive() && child->template Get<SeenWhile>() &&
                                              child->template Get<engine::Image>()->GetSprite() == picture;
                                   });
    };
    struct Case {
        const char* liang;
        bool larder, tally, creditor;
    };
    // With 900 the larder is full, and 100 shows nothing. A debt of 100 brings the tally, and one
    // of 200 the creditor beside it.
    for (auto [liang, larder, tally, creditor] : std::vector<Case>{
             {"900", true, false, false},
             {"100", false, false, false},
             {"-100", false, true, false},
             {"-200", false, true, true},
         }) {
        // Sets the sum instead of adding to it, so no case depends on the one before.
        System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, liang);
        EXPECT_EQ(isSeen("larder"), larder) << liang;
        EXPECT_EQ(isSeen("tally"), tally) << liang;
        EXPECT_EQ(isSeen("creditor"), creditor) << liang;
    }
}

TEST_F(Yard, ShowsEveryLevelOfFameAndWaitsOnlyAtTheLast) {
    AddMembers(1);
    ComeHome();
    auto& sect = System<HallvarSystem>();
    static constexpr char news[] = "UIShengWangUpgradePopupWin";
    sect.ChangeShengWang(130, true, true);
    Pass(0.5f);
    // Comes half a second after the first change, so several levels are announced one after the
    // other without anybody touching the screen.
    sect.ChangeShengWang(530, true, true);
    std::vector<engine::SpriteRef> seen;
    auto look = [&] {
        const auto& number =
            Windows().GetUI(news)->GetNode().Find("titleNumber")->Get<engine::Image>()->GetSprite();
        // Notes a picture only when it differs from the last one, so a number that stands for many
        // frames counts once.
        if (seen.empty() || seen.back() != number) seen.push_back(number);
    };
    // Looks every tenth of a second for 15 s, which is often enough to catch each number as it
    // changes. The window must stay open throughout, since it is used without a check.
    for (int i = 0; i < 150; ++i) look(), Pass(0.1f);
    EXPECT_EQ(seen.size(), 3u);
    Tell(AutoDisplyHallvarStateWin());
    Pass(0.5f);
    // The last announcement is still open and waits for a touch. Until then the bar can't be
    // closed.
    EXPECT_FALSE(Windows().GetUI(topBar)->GetNode().Find("closeBtn")->IsActive()) << "the books wait";
    // A touch on the cover behind the pop-up dismisses the announcement, and the close button of
    // the bar comes back.
    engine::Player(GetEngine())
        .Click(*Windows().uiOcclusionManager->GetNode().Find("popUpOcclusionBtn")->Get<engine::Button>());
    Pass(2);
    EXPECT_FALSE(IsOpen(news));
    EXPECT_TRUE(Windows().GetUI(topBar)->GetNode().Find("closeBtn")->IsActive());
    Press(topBar, "closeBtn");
}

TEST_F(Yard, HasAnAlbumThatShowsWhoIsFreeAndWhoIsBadlyHurt) {
    AddMembers(3);
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    // Everybody is raised by the same 100 first, so the loss of 90 that follows sets the second
    // member apart from the others.
    for (const auto& member : members) XiaKeExtension::ChangeHp(*member, Sign::Plus, 100, true);
    XiaKeExtension::ChangeHp(*members[1], Sign::Minus, 90, true);
    ComeHome();
    engine::Player(GetEngine())
        .Click(*On("UIGuanLiHallvarMenuBarPanel", "xiakeToggle").Get<engine::Toggle>());
    Pass(1);
    // The cards follow the order of the members, and each shows one thing: the post of the head,
    // the wound of the second, and that the third is free.
    EXPECT_EQ(Shows("UIGuanLiXiaKesPanel", "carContent[0]"), members[0]->Name() + " 掌门");
    EXPECT_EQ(Shows("UIGuanLiXiaKesPanel", "carContent[1]"), members[1]->Name() + " 伤得不轻");
    EXPECT_EQ(Shows("UIGuanLiXiaKesPanel", "carContent[2]"), members[2]->Name() + " 闲着");
}

TEST_F(Yard, TakesAwayWithATabWhatWasOpenedFromThere) {
    AddMembers(3);
    ComeHome();
    // Clicks a tab of the menu bar and gives the windows 0.3 s to change.
    auto turn = [&](const char* tab) {
        engine::Player(GetEngine()).Click(*On("UIGuanLiHallvarMenuBarPanel", tab).Get<engine::Toggle>());
        Pass(0.3f);
    };
    turn("regularToggle");
    EXPECT_FALSE(IsOpen(yard));
    Press("UIGuanLiRegulatorMenuPanel", "roleRegulatorBtn");
    // Opened from the role window, which was itself opened from the menu of the tab. Three windows
    // thus hang on the tab when it is left.
    Press("UIGuanLiRegulatorRolePanel", "rowItemContent[0].colPos[2].LabelBtn");
    EXPECT_TRUE(IsOpen("UIGuanLiRegulatorSalaryCtrWin"));
    turn("xiakeToggle");
    for (auto window :
         {"UIGuanLiRegulatorSalaryCtrWin", "UIGuanLiRegulatorRolePanel", "UIGuanLiRegulatorMenuPanel"})
        EXPECT_FALSE(IsOpen(window)) << window;
    EXPECT_TRUE(IsOpen("UIGuanLiXiaKesPanel"));
    // The windows being gone isn't enough: a cover left behind by the last of them would still
    // catch every touch.
    EXPECT_FALSE(IsCovered());
}

}  // namespace
}  // namespace Vellmoor
