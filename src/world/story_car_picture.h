// The pictures that stories and places show, as the season has them.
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
