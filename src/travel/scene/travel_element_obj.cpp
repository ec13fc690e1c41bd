/*
 * Shows one thing met on the way, still or moving, and fades it out when it is removed; Init comes
 * first, since it provides the SpriteView that Remove fades.
 */
#include "travel/scene/travel_element_obj.h"

#include "engine/scene/node.h"
#include "engine/stage/figure.h"
#include "engine/stage/sprite_view.h"
#include "travel/scene/road_pictures.h"

namespace Vellmoor {

using namespace engine;

void TravelElementObj::Init(const TravelElementObjConfig& thing) {
    GetNode().Add<Figure>();
    bool isStill = thing.type == TravelElementObjType::Sprite;
    ShowRoadPicture(GetNode(), (isStill ? "met-" : "moves-") + thing.instance);
}

void TravelElementObj::Remove() {
    if (removing_) return;
    removing_ = true;
    constexpr float seconds = 0.5f;
    FadeTo(*GetNode().Get<SpriteView>(), 0, seconds);
    // As long as the fade, so the node outlasts it.
    GetNode().Destroy(seconds);
}

}  // namespace Vellmoor
