/*
 * Hands a picture, or a change of visibility, to every canvas whose node carries a PlaceBeside, so
 * that callers need no reference to one.
 */
#include "ui/framework/manager/place_beside.h"

#include "engine/widgets/canvas.h"

namespace Vellmoor {

void PlaceBeside::Show(const engine::SpriteRef& picture) {
    for (engine::Canvas* canvas : engine::Canvas::All()) {
        if (auto beside = canvas->GetNode().Get<PlaceBeside>()) beside->place->SetSprite(picture);
    }
}

void PlaceBeside::GiveWay(bool toTheWorld) {
    for (engine::Canvas* canvas : engine::Canvas::All()) {
        if (!canvas->GetNode().Get<PlaceBeside>()) continue;
        // Only the children are switched; the node with the component keeps its own state.
        for (const auto& part : canvas->GetNode().Children()) part->SetActive(!toTheWorld);
    }
}

}  // namespace Vellmoor
