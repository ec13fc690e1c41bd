// A window of the gallery that shows the world behind it. Everything else is hidden meanwhile, and the scene
// ends with the window.
#pragma once

#include "engine/stage/camera.h"
#include "engine/stage/sprite_view.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

class WorldSample : public ZRUIBase {
  public:
    void OnOpen() override;
    void OnClose() override;

  protected:
    static constexpr std::string_view stage = "Assets/art/stage/stage.sheet#";

    virtual void BuildScene() = 0;

    const Handle<Node>& Scene() const { return scene_; }
    engine::Camera& Camera() const { return *camera_; }
    // Stands at that place of the scene; its node can be scaled and turned.
    engine::SpriteView& Put(std::string_view sprite, engine::Vector3 place, float scale = 1) const;
    // One of those who have a name in the game, as he is when he first comes.
    static Shared<RoleSP> KnownHero(size_t number);

    FIELD(Handle<Button>, closeBtn);

  private:
    Handle<Node> scene_;
    Handle<engine::Camera> camera_;
};

}  // namespace Vellmoor
