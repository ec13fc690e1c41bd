#include "world/story_car_picture.h"

#include "engine/pictures/sprite.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"
#include "world/in_season.h"

namespace Vellmoor {

engine::SpriteRef GetStoryCarPicture(const std::string& name) {
    if (name.empty()) return nullptr;
    return ResourceLoader::LoadAsset<engine::Sprite>(InSeason(ConStr::StoryCarPicturePath + name + ".png"));
}

}  // namespace Vellmoor
