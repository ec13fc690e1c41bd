// Holds the sprite that a component's key names, loaded when it is first seen: a layout or a copy fills in
// only the key.
#pragma once

#include "engine/pictures/sprite.h"

namespace Vellmoor::engine {

class SpriteSlot {
  public:
    // Null for an empty key and for one that cannot be loaded.
    const SpriteRef& Get(const std::string& key) {
        if (key_ != key) Set(key, key.empty() ? nullptr : LoadSprite(key));
        return sprite_;
    }
    void Set(std::string key, SpriteRef sprite) {
        key_ = std::move(key);
        sprite_ = std::move(sprite);
    }

  private:
    std::string key_;
    SpriteRef sprite_;
};

}  // namespace Vellmoor::engine
