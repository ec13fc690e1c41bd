/*
 * Hands the component types of the cards to the engine's layouts in a single call. A new card
 * component needs its include above and its place in the list below.
 */
#include "ui/screens/cards/cards.h"

#include "engine/layout/component_names.h"
#include "ui/screens/cards/looked_at.h"
#include "ui/screens/cards/slot_box.h"
#include "ui/screens/cards/suggestion.h"
#include "ui/screens/cards/ui_battle_model_image.h"
#include "ui/screens/cards/ui_role_frame_item.h"
#include "ui/screens/cards/ui_wu_xue_frame_item.h"
#include "ui/screens/cards/ui_xia_ke_car_item.h"

namespace Vellmoor {

void AddCards() {
    engine::AddToLayouts<UIRoleFrameItem, UIWuXueFrameItem, LookedAt, SlotBox, Suggestion, UIBattleModelImage,
                         UIXiaKeCarItem>();
}

}  // namespace Vellmoor
