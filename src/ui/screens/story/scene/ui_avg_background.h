// What lies between a scene and the place where it happens.
#pragma once

#include "engine/loop/tween.h"
#include "story/scenes/scene_view.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIAVGBackground final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGBackground);

    void Init();
    void DisplayBackground(SceneBackground type);

  private:
    FIELD(engine::Color, BackColor);
    FIELD(engine::Color, WhitColor);
    FIELD(engine::Color, BackColorTranslucent);
    FIELD(engine::Color, WhitColorTranslucent);
    FIELD(Handle<Image>, backgroundImage);
    FIELD(Handle<Group>, canvas);

    engine::Tween fade_;
};

}  // namespace Vellmoor
