// What a wide window shows on both sides of the pages: the place where the player is. Until he is somewhere,
// the mountains of the game's mist.
#pragma once

#include "engine/scene/links.h"
#include "engine/widgets/backdrop.h"

namespace Vellmoor {

class PlaceBeside final : public engine::Component {
  public:
    COMPONENT_FIELDS(PlaceBeside);

    static void Show(const engine::SpriteRef& picture);
    // While the world itself fills the screen, nothing else is seen there.
    static void GiveWay(bool toTheWorld);

  private:
    FIELD(engine::Handle<engine::Backdrop>, place);
};

}  // namespace Vellmoor
