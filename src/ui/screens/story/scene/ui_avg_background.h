// The place where a scene happens, out of focus, and the shade that lies on it.
#pragma once

#include "engine/loop/tween.h"
#include "engine/widgets/backdrop.h"
#include "story/scenes/scene_view.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIAVGBackground final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGBackground);

    void Init();
    void DisplayBackground(SceneBackground type);
    // What was shown last stays while there is none.
    void ShowPlace(const engine::SpriteRef& picture);
    // In which somebody stands there: white by day.
    engine::Color Light() const;

  private:
    FIELD(engine::Color, BackColor);
    FIELD(engine::Color, WhitColor);
    FIELD(engine::Color, BackColorTranslucent);
    FIELD(engine::Color, WhitColorTranslucent);
    FIELD(Handle<engine::Backdrop>, place);
    FIELD(float, daylight, 1.f);  // how bright a place is by day, from 0 to 1
    FIELD(float, lightTaken);     // so much of the place's own light falls on people, from 0 to 1
    FIELD(Handle<Image>, backgroundImage);
    FIELD(Handle<Group>, canvas);

    engine::Tween fade_;
};

}  // namespace Vellmoor
