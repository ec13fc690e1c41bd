// Keeps a widget over something in the world, wherever that goes: a name, a bar, a number that rises. The
// widget ends with what it follows, and isn't seen while that is hidden.
#pragma once

#include "engine/scene/node.h"

namespace Vellmoor::engine {

class Overhead final : public Component {
  public:
    COMPONENT_FIELDS(Overhead);

    // `above` is added to the node's place, in units of the world.
    void Follow(Handle<Node> target, Vector3 above = {});

    // Once a frame, when everything else has found its place.
    static void PlaceAll();

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    void Place();

    FIELD_AS("above", Vector3, above_);
    Handle<Node> target_;
};

}  // namespace Vellmoor::engine
