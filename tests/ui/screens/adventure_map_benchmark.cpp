// The longest frame of the adventure map with eight people on its roads, as it opens and at each view that
// the sect's fame gives.
//     build/release/adventure_map_benchmark
#include "adventure/map/map_interactions.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "round/new_game.h"
#include "sect/hallvar_system.h"
#include "ui/screens/measured_screens.h"
#include "ui/screens/xing_xia/bars/ui_xing_xia_go_menu_bar_panel.h"
#include "ui/screens/xing_xia/map/xing_xia_mgr.h"
#include "world/game_world_system.h"

namespace Vellmoor {

class AdventureMapFrames : public MeasuredScreens {
  public:
    // The opening is measured first. Each change of fame then gets a second of its own before its
    // five seconds are measured, so that the change itself doesn't appear as the longest frame of
    // the view.
    static void Visit() {
        isMeasured = true;
        AdventureMapFrames map;
        map.Measure("it opens", 2, [] {
            Windows().OpenUI<XingXiaMgr>();
            Windows().OpenUI<UIXingXiaGoMenuBarPanel>().ShowMapView(true);
        });
        for (int fame : {3, 60, 150, 400, 800, 2000}) {
            System<HallvarSystem>().ChangeShengWang(fame, true, false);
            map.Pass(1);
            map.Measure("at fame " + std::to_string(fame), 5, {});
        }
    }

  private:
    // The new game and its faction roles have to be there before interactions are created from the
    // table.
    AdventureMapFrames() {
        ConfigNewGameData();
        System<GameWorldSystem>().UpdateAllFactionRolesList();
        auto& map = System<XingXiaGoSystem>();
        for (const auto& row : ConfigTable::GetAll<XXMapInteractionTable>()) {
            // Stops at eight. The table may yield fewer, which is why the number reached is
            // printed at the end.
            if (map.GetXXMapInteractions().size() == 8) break;
            auto interaction = map.CreateXXMapInteraction(row->key, 0, false);
            bool isWalker = TypeOf(*interaction) == XXMapInteractionType::Role;
            // Tried for walkers alone, because of the short circuit, and one is added only if it
            // could be given a target. The others are dropped and don't count towards the eight.
            if (isWalker && map.ConfigInteractionTarget(interaction)) map.AddXXMapInteraction(interaction);
        }
        map.UpdateXXMapInteraction();
        std::cout << map.GetXXMapInteractions().size() << " are on their way\n";
    }
};

}  // namespace Vellmoor

int main() {
    Vellmoor::AdventureMapFrames::Visit();
}
