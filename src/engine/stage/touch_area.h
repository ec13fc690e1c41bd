// Where a finger finds something in the world, once no widget is in its way: a rectangle or an ellipse around
// its node, which lies as the node lies.
//     TouchArea& touch = place.Add<TouchArea>();
//     touch.clicked.Add(this, &Map::OnPlace);
#pragma once

#include "base/signal.h"
#include "engine/stage/camera.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class TouchArea final : public Component {
  public:
    COMPONENT_FIELDS(TouchArea);

    Signal<PointerEvent&> pressed, released, clicked;  // only the foremost under the finger hears of it

    void SetSize(Vector2 size) { size_ = size; }          // in units of the world
    void SetMiddle(Vector2 middle) { middle_ = middle; }  // from the node
    void SetRound(bool isRound) { isRound_ = isRound; }
    void SetFacesCamera(bool faces) { facesCamera_ = faces; }
    void SetOrder(int order) { order_ = order; }
    int Order() const { return order_; }

    Vector2 MiddleOnScreen(const Camera& camera) const;
    bool IsUnder(Vector2 pixel, const Camera& camera) const;
    // All that are there, from front to back; where a layer is named, only those whose node is on it.
    static std::vector<Handle<TouchArea>> At(Vector2 pixel, std::string_view layer = {});

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    static constexpr Vector2 unit{1, 1};

    FIELD_AS("size", Vector2, size_, unit);
    FIELD_AS("middle", Vector2, middle_);
    FIELD_AS("round", bool, isRound_);
    FIELD_AS("facesCamera", bool, facesCamera_);
    FIELD_AS("order", int32_t, order_);
};

}  // namespace Vellmoor::engine
