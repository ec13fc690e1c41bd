#include "ui/screens/land/country_in_season.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/scene/node.h"
#include "engine/widgets/image.h"
#include "places/game_territory_system.h"
#include "resource/resource_loader.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "world/in_season.h"

namespace Vellmoor {

namespace {

// What can be built anywhere near a village stands in its meadows.
constexpr const char* elsewhere = "柳溪镇";

std::string CountryNamed(std::string_view name) {
    return Format("Assets/art/land/countries/{0}.jpg", {name});
}

// A boat lies on the water, though the other houses of its landing stand on the bank.
std::string CountryAround(const TerritoryLocationSP& location) {
    std::vector<std::string> names;
    if (auto entity = location.GetBuildEntity()) names = Split(entity->locationIcon, "#");
    auto group = System<GameTerritorySystem>().GetTerritoryLocationGroup(location.SceneKey.Get(),
                                                                         location.GroupKey.Get());
    if (group) names.push_back(group->Pic());
    for (const auto& name : names) {
        if (!name.empty() && ResourceLoader::ExistPath(CountryNamed(name))) return CountryNamed(name);
    }
    return CountryNamed(elsewhere);
}

}  // namespace

void CountryInSeason::ShowAround(const TerritoryLocationSP& location) {
    GetNode().Get<engine::Image>()->SetSprite(InSeason(CountryAround(location)));
}

}  // namespace Vellmoor
