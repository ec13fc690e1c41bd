/*
 * Chooses a picture in two steps: the kitchen's state picks the plain or the mended file, then the
 * season may replace that one. So a mended picture can have its own autumn, as
 * 扫地-mended-autumn.png.
 */
#include "world/story_car_picture.h"

#include "engine/pictures/sprite.h"
#include "game/tables/element_sets.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"
#include "script/conditions.h"
#include "world/in_season.h"

namespace Vellmoor {

namespace {

constexpr char kitchenIsMended[] = "旧灶房补好了";

std::string WithKitchenAsItStands(const std::string& name) {
    auto path = ConStr::StoryCarPicturePath + name, mended = path + "-mended.png";
    auto conditions = ElementSets::GetElementSets(kitchenIsMended);
    // Conditions are judged last, and not at all for a picture without a mended twin.
    bool isMended = conditions && ResourceLoader::ExistPath(mended) && ConditionsHold(conditions->ValueStr());
    return isMended ? mended : path + ".png";
}

}  // namespace

engine::SpriteRef GetStoryCarPicture(const std::string& name) {
    if (name.empty()) return nullptr;
    return ResourceLoader::LoadAsset<engine::Sprite>(InSeason(WithKitchenAsItStands(name)));
}

}  // namespace Vellmoor
