// The longest frame of the land while the player walks through a large one: 60 places, 300 things to do that
// have conditions, and 30 people who stand in the pictures; and of a shop with 200 goods.
//     taskset -c 0 build/release/land_benchmark
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "game/added_rows.h"
#include "game/records/game_runtime_data.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/shops.h"
#include "story/scenes/scene_windows.h"
#include "territory/interactions/location_interactions.h"
#include "territory/places/game_territory_system.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/land/strip/place_strip.h"
#include "ui/screens/measured_screens.h"

namespace Vellmoor {

// The constructor fills the land, then Walk goes through it twice, so the second round shows what
// the first has already paid for. places_ ties the two together: AddGroup fills it in order, and
// Walk picks places out of it by index.
class LargeLand : public MeasuredScreens {
  public:
    LargeLand() {
        // A copy of the row is changed, so 打铁 itself keeps its own conditions. The copy is
        // registered before the groups, whose places ask for it by its new key.
        auto row = MakeShared<TerritoryLocationInteractionTable>(
            *TerritoryLocationInteractionTable::GetTable("打铁"));
        row->key = "打铁，如果";
        row->conditions = "CDTShengWangLevel:>=,1\nCDTHasArticleWhere:WareHouse,柴刀|CDTShengWangLevel:>=,1";
        AddRow(row);
        for (int group = 0; group < 6; ++group) AddGroup(group);
    }

    void Walk() {
        Measure("behind the loading cover", 5, [] {
            // The routine starts inside the first measured frame and goes on in the later ones, so
            // a slow step of it shows up as the longest frame.
            engine::StartRoutine(MakeAhead({"UITerritoryBuildBackgroundPanel", "UITerritoryBuildToolBarPanel",
                                            "UITransactionPopUpWin"}));
        });
        for (const char* time : {"for the first time", "again"}) {
            std::cout << time << ":" << std::endl;
            Measure("opening the land", 2, [] { Ask(LookAtBuild{.sceneKey = "HallvarScene"}); });
            // Looked up after the land has had two seconds, because the window must be open before
            // its strip can be reached.
            auto& strip = *Windows().GetUI("UITerritoryBuildToolBarPanel")->GetNode().GetBelow<PlaceStrip>();
            // Index 12 is the third place of the second group (12 / 10 = 1, 12 % 10 = 2). 13 is
            // its neighbour, so the next step stays within the same group.
            Measure("unrolling a group", 1, [&] { strip.LookAt(places_[12]); });
            Measure("going from place to place", 3, [&] { strip.LookAt(places_[13]); });
            // Made before the measurement, so generating 200 goods doesn't count as part of
            // opening the shop.
            auto shop = Shop();
            Measure("a shop with 200 goods", 2, [&] { Ask(TradeWith{.shop = shop}); });
            Windows().CloseAllUI(false);
            Pass(1);
        }
    }

  private:
    void AddGroup(int number) {
        auto group = MakeShared<TerritoryLocationGroupSP>();
        group->GroupKey = number == 0 ? GameTerritorySystem::HALLVAR_GROUP_KEY : "柳溪镇";
        group->State = TerritoryLocationGroupState::Disply;
        for (int i = 0; i < 10; ++i) {
            auto place = MakeShared<TerritoryLocationSP>();
            place->SceneKey = "HallvarScene";
            place->BuildEntityKey = i % 2 == 0 ? "柳溪茶馆" : "铁匠棚";
            place->CurrentBuildTeamKey = "岭下木匠";
            place->CurrentScaleLv = 60;
            group->TerritoryMapList.push_back(place);
            places_.push_back(place);
            for (int doing = 0; doing < 5; ++doing) AddTerritoryLocationInteraction(*place, "打铁，如果");
        }
        // The first group makes the scene if the game has none. Later groups then find it, and the
        // index 0 below is valid.
        if (GameRuntimeData::Instance()->TerritorySceneList.empty()) {
            auto scene = MakeShared<TerritoryLocationSceneSP>();
            scene->SceneKey = "HallvarScene";
            GameRuntimeData::Instance()->TerritorySceneList.push_back(scene);
        }
        GameRuntimeData::Instance()->TerritorySceneList[0]->TerritoryGroupList.push_back(group);
    }

    Shared<TransactionTableSP> Shop() {
        auto shop = CreateTransaction("柳溪杂货铺", "柳溪茶馆");
        for (int i = 0; i < 200; ++i) PutawayGoods(*shop, "杂货", GenerateNativeAriticle("柴刀"), 14);
        return shop;
    }

    std::vector<Shared<TerritoryLocationSP>> places_;
};

}  // namespace Vellmoor

int main() {
    Vellmoor::LargeLand().Walk();
}
