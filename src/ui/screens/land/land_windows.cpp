/*
 * Registers the windows of the land, and the components that their layouts use. AddLandWindows is
 * the entry from outside: it adds the shared components and two windows itself and leaves the rest
 * to one helper for each topic. In AddWindow the first type is the window, and the types after it
 * are the item widgets that go with it. Answers ties a request type to the window, so that code
 * elsewhere can send the request without knowing the window's class.
 */
#include "ui/screens/land/land_windows.h"

#include "territory/happenings/territory_requests.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/land/building/ui_build_construction_feature_pop_up_win.h"
#include "ui/screens/land/building/ui_build_plan_construction_pop_up_win.h"
#include "ui/screens/land/building/ui_build_team_detail_pop_up_win.h"
#include "ui/screens/land/building/ui_construction_team_select_pop_up_win.h"
#include "ui/screens/land/building/ui_territory_build_construction_panel.h"
#include "ui/screens/land/building/ui_territory_build_construction_tree_panel.h"
#include "ui/screens/land/country_in_season.h"
#include "ui/screens/land/pages/ui_collect_resources_panel.h"
#include "ui/screens/land/pages/ui_repor_list_pop_up_win_a.h"
#include "ui/screens/land/pages/ui_territory_build_features_panel.h"
#include "ui/screens/land/pages/ui_territory_build_info_panel.h"
#include "ui/screens/land/pages/ui_territory_build_interaction_panel.h"
#include "ui/screens/land/pages/ui_territory_build_report_panel.h"
#include "ui/screens/land/pages/ui_territory_build_work_project_panel.h"
#include "ui/screens/land/pages/ui_worker_report_pop_up_win.h"
#include "ui/screens/land/people_in_picture.h"
#include "ui/screens/land/strip/place_in_picture.h"
#include "ui/screens/land/strip/strip_items.h"
#include "ui/screens/land/trade/article_views.h"
#include "ui/screens/land/trade/ui_look_article_detail_pop_up_win.h"
#include "ui/screens/land/trade/ui_manufacture_pop_up_win.h"
#include "ui/screens/land/trade/ui_select_articl_detail_popu_win.h"
#include "ui/screens/land/trade/ui_submit_articles.h"
#include "ui/screens/land/trade/ui_transaction_pop_up_win.h"
#include "ui/screens/land/travel/carriage_windows.h"
#include "ui/screens/land/travel/stable_windows.h"
#include "ui/screens/land/trees/ui_location_explore_tree_panel.h"
#include "ui/screens/land/trees/ui_strategy_tree_panel.h"
#include "ui/screens/land/ui_territory_build_background_panel.h"
#include "ui/screens/land/ui_territory_build_tool_bar_panel.h"

namespace Vellmoor {

namespace {

// None of these answers a request, so code that wants one names its class, as
// UICollectResourcesPanel does when it opens UIReporListPopUpWinA. The item types matter to the
// pages that build their rows at run time: the features page, for example, makes a FeatureItem for
// each row with AddWidget.
void AddPages() {
    AddWindow<UITerritoryBuildInfoPanel>("GuanLi");
    AddWindow<UITerritoryBuildFeaturesPanel, FeatureItem>("GuanLi");
    AddWindow<UITerritoryBuildReportPanel, UIReportMessageItem>("GuanLi");
    AddWindow<UITerritoryBuildInteractionPanel, UITerritoryBuildInteractionItem>("GuanLi");
    AddWindow<UITerritoryBuildWorkProjectPanel, UIWorkProjectItem, UIWorkerItem>("GuanLi");
    AddWindow<UIWorkerReportPopUpWin>("GuanLi");
    AddWindow<UICollectResourcesPanel>("GuanLi");
    AddWindow<UIReporListPopUpWinA, ReportItem>("Common");
}

// UITerritoryBuildConstructionTreePanel lists no items of its own here: the tree that it holds is
// a NodeTree, which AddTrees registers.
void AddBuilding() {
    AddWindow<UITerritoryBuildConstructionPanel, BuildTeamToggleItem, ConstructionPlanItem>("GuanLi");
    AddWindow<UITerritoryBuildConstructionTreePanel>("GuanLi");
    AddWindow<UIBuildConstructionFeaturePopUpWin, ExtensionProject>("GuanLi");
    AddWindow<UIBuildPlanConstructionPopUpWin, UIFeatureItem>("GuanLi");
    AddWindow<UIBuildTeamDetailPopUpWin>("GuanLi");
    AddWindow<UIConstructionTeamSelectPopUpWin>("GuanLi");
}

void AddMarket() {
    // A component that layouts can use and not a window, hence the call to the engine instead of
    // AddWindow.
    engine::AddToLayouts<ArticleChooser>();
    AddWindow<UITransactionPopUpWin>("GuanLi").Answers<TradeWith>();
    AddWindow<UIManufacturePopUpWin, UIFormulaItem>("Common").Answers<Manufacture>();
    // Answers can be chained, so one window serves two requests: LookAtArticle and TradeArticle
    // both lead here.
    AddWindow<UILookArticleDetailPopUpWin>("Common").Answers<LookAtArticle>().Answers<TradeArticle>();
    AddWindow<UISubmitArticles, UISubmitBox>("Common").Answers<HandInArticles>();
    AddWindow<UISelectArticlDetailPopuWin>("Common").Answers<PickArticle>();
}

void AddTravelServices() {
    AddWindow<UIStablePopUpWin, StallItem>("GuanLi").Answers<ShowStable>();
    AddWindow<UICarriagePopUpWin>("GuanLi").Answers<ShowCarriages>();
    AddWindow<UISelectHorsePopUpWin, SelectItem>("GuanLi");
    AddWindow<UISelectLinkLocationPopUpWin>("GuanLi");
}

void AddTrees() {
    // NodeTree is not only for the windows below. The construction tree panel, added in
    // AddBuilding, has one too, so this line has to stay even if these windows go.
    engine::AddToLayouts<NodeTree, UIExploreTreeNode>();
    AddWindow<UILocationExploreTreePanel>("Common").Answers<ExploreLocation>();
    AddWindow<UIStrategyTreePanel>("GuanLi").Answers<LookAtStrategyTree>();
    AddWindow<UIExplorerTreeAutoTriggerWin>("Common").Answers<ExploreNodeFound>();
}

}  // namespace

void AddLandWindows() {
    // PlaceInPicture is needed well beyond one window: PlacePage has a handle to one, and so has
    // the construction tree panel.
    engine::AddToLayouts<CountryInSeason, PeopleInPicture, PersonInPicture, Spot, PlaceInPicture,
                         PlaceStrip>();
    AddWindow<UITerritoryBuildBackgroundPanel>("GuanLi");
    // LookAtBuild also defines the Page values by which pages_of_place decides what is offered, so
    // a new page has to be known there as well as registered here.
    AddWindow<UITerritoryBuildToolBarPanel, TerritoryLocationGroupItem, TerritoryLocationItem>("GuanLi")
        .Answers<LookAtBuild>();
    AddPages();
    AddBuilding();
    AddMarket();
    AddTrees();
    AddTravelServices();
}

}  // namespace Vellmoor
