#include "ui/screens/story/scene/where_the_player_is.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/story_car_picture.h"
#include "territory/places/game_territory_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/guan_li/hall/ui_gam_li_hallvar_panel.h"
#include "ui/screens/xing_xia/ui_xing_xia_go_menu_bar_panel.h"

namespace Vellmoor {

engine::SpriteRef WhereThePlayerIs() {
    auto& windows = ZRUIManager::Instance();
    if (auto road = windows.GetUI<UIXingXiaGoMenuBarPanel>()) return road->PictureOfPlace();
    if (auto yard = windows.GetUI<UIGamLiHallvarPanel>()) return yard->PictureOfYard();
    auto location = System<GameTerritorySystem>().CurrentInteracationLocation();
    auto house = location ? location->GetBuildEntity() : nullptr;
    return house ? GetStoryCarPicture(house->pic) : nullptr;
}

}  // namespace Vellmoor
