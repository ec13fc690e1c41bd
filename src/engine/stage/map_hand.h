// Lets the player push the land under this camera with a finger and zoom it with two, or with the wheel. What
// he holds stays under his fingers, and the edges of the land stay outside the screen.
#pragma once

#include "base/signal.h"
#include "engine/stage/camera.h"
#include "engine/widgets/input.h"

namespace Vellmoor::engine {

class MapHand final : public Component {
  public:
    COMPONENT_FIELDS(MapHand);

    // Half the height of what is seen, from near by and from afar.
    void SetSizes(float nearest, float farthest);
    // All there is to see, on the plane that the camera looks at: x and y, or the ground's x and z.
    void SetLand(const Area& land);

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    void Zoom(const ZoomEvent& event);
    void Push(Vector2 from, Vector2 to);
    void StayOnLand();
    Vector3 Under(Vector2 pixel) const;

    FIELD_AS("nearest", float, nearest_, 3.f);
    FIELD_AS("farthest", float, farthest_, 12.f);
    std::optional<Area> land_;
    Subscription pushes_, zooms_;
};

}  // namespace Vellmoor::engine
