// The longest frame of each window of a large sect, opened for the first time and again: sixty members and
// places, a thousand articles, a shop with 200 goods. Then what the yard costs while nobody touches it.
//     build/release/large_sect_benchmark
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/home/loading_guan_li_procedure.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "engine/widgets/drop_down.h"
#include "engine/widgets/toggle.h"
#include "game/added_rows.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/members.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "round/new_game.h"
#include "round/settlement/settlement.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/sect_messages.h"
#include "story/scenes/scene_view.h"
#include "story/scenes/scene_windows.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/land/strip/place_strip.h"
#include "ui/screens/measured_screens.h"

namespace Vellmoor {

// Visit sets the flag, builds the sect in the constructor and then goes through four parts twice.
// The parts share the places and the shop that the constructor made, and each ends with LeaveAll,
// so the next has to open its own windows.
class LargeSect : public MeasuredScreens {
  public:
    static void Visit() {
        // Set before the sect exists, so the constructors of its base classes already find it set.
        isMeasured = true;
        LargeSect sect;
        // Started outside Measure, so the frames of the ten seconds that follow are not reported.
        engine::StartRoutine(
            MakeAhead(LoadingGuanLiProcedure::WindowsMadeAhead()));  // behind the loading cover
        sect.Pass(10);
        for (const char* time : {"for the first time", "again"}) {
            std::cout << time << ":\n";
            sect.LookAtTheSect();
            sect.LookAtHeroes();
            sect.LookAtTheLand();
            sect.Listen();
        }
        // The last part closed the windows, so the yard is opened anew and gets three seconds to
        // settle. The empty function makes Measure begin nothing, and what it prints is the cost
        // of resting.
        Windows().OpenUI<UIGuanLiHallvarMenuBarPanel>().ShowHallvarView(true);
        sect.Pass(3);
        sect.Measure("the yard at rest", 20, {});
    }

  private:
    static constexpr char album[] = "UIRoleDetailPanel", picker[] = "UISelectRoleToDoPopUpWin",
                          roster[] = "UIGuanLiRegulatorRolePanel";

    LargeSect() {
        // The new game's data come first: the steps below add to its members, its warehouse and
        // its first scene.
        ConfigNewGameData();
        ConfigGuanLi();
        auto& roles = System<XiaKeSystem>();
        // The count is asked again in each turn, so members the new game already has count toward
        // the sixty.
        while (roles.GetXiaKeMembers().size() < 60)
            AddXiaKeMember(roles.CreateRoleInstanceRandomCustom("山里少年"));
        auto rows = ConfigTable::GetAll<ArticleTable>();
        // The size of the warehouse list ends the loop, not i, so a row that adds no entry just
        // costs another turn. The rows repeat: with 300 of them, i = 300 takes row 0 again. There
        // has to be at least one row, or the remainder divides by zero.
        for (size_t i = 0; System<ArticleSystem>().GetWareHouseArticleList().size() < 1000; ++i)
            System<ArticleSystem>().AddArticleWareHouse(rows[i % rows.size()]->key);
        // Index 1 has to match the roleSelectItemContent[1] that LookAtHeroes clicks to open the
        // hero with the reports.
        WriteReports(*roles.GetXiaKeMembers()[1]);
        AddPlaces();
        shop_ = CreateTransaction("柳溪杂货铺", "柳溪茶馆");
        for (int i = 0; i < 200; ++i) PutawayGoods(*shop_, "杂货", GenerateNativeAriticle("柴刀"), 14);
    }

    static void WriteReports(RoleSP& role) {
        for (int i = 0; i < 500; ++i) {
            auto report = MakeShared<XiaKeBehaviorReport>();
            report->InitBind();
            // The last number runs from 1 to 30 and starts over: i = 29 gives 1/3/30 and i = 30
            // gives 1/3/1 again, so 16 or 17 reports share each date.
            report->StartTime = report->EndTime = Text("1/3/" + std::to_string(i % 30 + 1));
            report->Desc = Text("在后山练了一下午剑，剑穗换过三回，蝉换过两茬。" + std::to_string(i));
            role.BehaviorReportList.push_back(report);
        }
    }

    // In each of them, there are five things to do that have conditions.
    void AddPlaces() {
        auto row = MakeShared<TerritoryLocationInteractionTable>(
            *TerritoryLocationInteractionTable::GetTable("打铁"));
        row->key = "打铁，如果";
        row->conditions = "CDTShengWangLevel:>=,1\nCDTHasArticleWhere:WareHouse,柴刀|CDTShengWangLevel:>=,1";
        AddRow(row);
        for (int number = 0; number < 6; ++number) {
            auto group = MakeShared<TerritoryLocationGroupSP>();
            group->GroupKey = "柳溪镇";
            group->State = TerritoryLocationGroupState::Disply;
            for (int i = 0; i < 10; ++i) {
                auto place = MakeShared<TerritoryLocationSP>();
                place->SceneKey = "HallvarScene";
                place->BuildEntityKey = i % 2 == 0 ? "柳溪茶馆" : "铁匠棚";
                place->CurrentBuildTeamKey = "岭下木匠";
                place->CurrentScaleLv = 60;
                group->TerritoryMapList.push_back(place);
                // Kept in the order of making, so index 12 is the third place of the second group.
                places_.push_back(place);
                for (int doing = 0; doing < 5; ++doing) AddTerritoryLocationInteraction(*place, row->key);
            }
            // Takes the first scene of the new game, which must be there already, since nothing in
            // this method makes one.
            GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList.push_back(group);
        }
    }

    void LookAtTheSect() {
        // Opened before the first measurement, so the number for the hall leaves out this call.
        auto& bar = Windows().OpenUI<UIGuanLiHallvarMenuBarPanel>();
        Measure("the hall", 2, [&] { bar.ShowHallvarView(true); });
        Measure("its books", 2, [] { Tell(AutoDisplyHallvarStateWin()); });
        Measure("the heroes", 2, [&] { bar.ShowXiaKeView(true); });
        Measure("the warehouse", 3, [&] { bar.ShowItemView(true); });
        for (int kind = 1; kind < 5; ++kind) {
            auto toggle = "classifyToggles[" + std::to_string(kind) + "]";
            Measure("its goods of kind " + std::to_string(kind), 3,
                    [&] { TurnOn("UIGuanLiArticleListPanel", toggle); });
        }
        Measure("the rules", 1, [&] { bar.ShowRegularView(true); });
        Measure("the roster", 2, [] { Windows().OpenUI(roster); });
        auto& order = *On(roster, "dropdown").Get<engine::DropDown>();
        // Picks 2 when 1 is chosen and 1 otherwise, so the choice changes in both rounds, whatever
        // the first one left behind.
        Measure("the roster in another order", 1, [&] { order.Choose(order.Choice() == 1 ? 2 : 1); });
        LeaveAll();
    }

    void Listen() {
        auto say = [](size_t member, const char* face) {
            auto role = System<XiaKeSystem>().GetXiaKeMembers()[member];
            // The head of the one who spoke before goes first, then the new one comes with its
            // line, all within one measured frame.
            Ask(HideRoleHead());
            Ask(DisplayRoleHead{role->LiHuiData.Get(), role->Name(), face});
            Ask(DisplayDialogue{"鞋底薄，走路轻，掌门一来我先听，听出左脚少个钉。"});
        };
        auto opened = Ask(OpenScene());
        // Waits, unmeasured, until the scene is open, so its opening doesn't weigh on the first
        // speaker.
        Play([&] { return opened.IsDone(); });
        Ask(DisplayBackground());
        Measure("somebody speaks", 2, [&] { say(5, ""); });
        std::this_thread::sleep_for(std::chrono::milliseconds(300));  // so long a player looks, at least
        Measure("he laughs", 2, [&] { say(5, "大笑"); });
        Measure("another one is startled", 2, [&] { say(6, "惊"); });
        Measure("the player reads", 5, {});
        LeaveAll();
    }

    void LookAtHeroes() {
        auto members = System<XiaKeSystem>().GetXiaKeMembers();
        Measure("the album", 1, [&] { Ask(LookAtRoles{members}); });
        for (const char* page : {"ToggleTalent", "ToggleWuXue", "ToggleEquipment", "ToggleTeam"})
            Measure(std::string("its page ") + page, 0.5f, [&] { TurnOn(album, page); });
        Measure("another hero", 0.5f, [] { Click(album, "roleSelectItemContent[2].selectButton"); });
        // The page is turned on beforehand, so that the click on the hero is what brings up the
        // 500 reports, not the change of page.
        TurnOn(album, "ToggleBehavior");
        Pass(1);
        Measure("a hero with 500 reports", 0.5f,
                [] { Click(album, "roleSelectItemContent[1].selectButton"); });
        TurnOn(album, "ToggleAttribute");
        LeaveAll();

        PickRoles pick{.selectRoles = members, .maxSelectCount = 3, .isSortable = true};
        Measure("the role picker", 1, [&] { Ask(pick); });
        Measure("the role picker in another order", 1, [] { TurnOn(picker, "sortToggles[2]"); });
        LeaveAll();
    }

    void LookAtTheLand() {
        Measure("the land", 2, [] { Ask(LookAtBuild{.sceneKey = "HallvarScene"}); });
        auto& strip = *Windows().GetUI("UITerritoryBuildToolBarPanel")->GetNode().GetBelow<PlaceStrip>();
        Measure("a group of places", 1, [&] { strip.LookAt(places_[12]); });
        // Place 13 is in the same group as 12, so this measures a step within the group.
        Measure("another place", 1, [&] { strip.LookAt(places_[13]); });
        // The same shop serves both rounds, so the second opening meets goods that were shown
        // before.
        Measure("a shop with 200 goods", 2, [&] { Ask(TradeWith{.shop = shop_}); });
        LeaveAll();
    }

    void LeaveAll() {
        Windows().CloseAllUI(false);
        Pass(1);
    }
    // Without the frames that a touch takes.
    static void Click(const std::string& window, std::string_view control) {
        // Press would pass 0.1 seconds itself, and inside Measure those six or so frames would
        // count as one.
        On(window, control).Get<engine::Button>()->clicked.Send();
    }
    static void TurnOn(const std::string& window, std::string_view toggle) {
        On(window, toggle).Get<engine::Toggle>()->SetOn(true);
    }

    std::vector<Shared<TerritoryLocationSP>> places_;
    Shared<TransactionTableSP> shop_;
};

}  // namespace Vellmoor

int main() {
    Vellmoor::LargeSect::Visit();
}
