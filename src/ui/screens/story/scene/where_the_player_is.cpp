/*
 * Finds the picture for the start of a scene from the window that is open: the land's tool bar
 * gives the place looked at, otherwise the hall panel gives its yard.
 */
#include "ui/screens/story/scene/where_the_player_is.h"

#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/guan_li/hall/ui_gam_li_hallvar_panel.h"
#include "ui/screens/land/strip/place_in_picture.h"
#include "ui/screens/land/ui_territory_build_tool_bar_panel.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

namespace {

engine::SpriteRef PictureOf(const Shared<TerritoryLocationSP>& location) {
    auto house = location ? location->GetBuildEntity() : nullptr;
    // A taken location has a picture of its own: "mill" becomes "mill-taken".
    return house ? GetStoryCarPicture(house->pic + (IsTaken(*location) ? "-taken" : "")) : nullptr;
}

}  // namespace

engine::SpriteRef WhereThePlayerIs() {
    auto& windows = ZRUIManager::Instance();
    // An open land window decides alone: if its place has no picture, the yard is not asked.
    if (auto land = windows.GetUI<UITerritoryBuildToolBarPanel>()) return PictureOf(land->LookedAt());
    if (auto yard = windows.GetUI<UIGamLiHallvarPanel>()) return yard->PictureOfYard();
    return nullptr;
}

}  // namespace Vellmoor
