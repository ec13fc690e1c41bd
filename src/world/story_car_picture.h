// The pictures that stories and places show, as the season has them, and as the old kitchen stands: half of
// it has fallen, until meals are cooked there or the player has built a new one. Beside 扫地.jpg lies
// 扫地-mended.jpg.
#pragma once

#include <memory>
#include <string>

namespace Vellmoor {

namespace engine {
class Sprite;
}

// Empty where there is no such picture.
std::shared_ptr<const engine::Sprite> GetStoryCarPicture(const std::string& name);

}  // namespace Vellmoor
