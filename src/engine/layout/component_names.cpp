#include "engine/layout/component_names.h"

#include "engine/stage/animation.h"
#include "engine/stage/figure.h"
#include "engine/stage/line_view.h"
#include "engine/stage/map_hand.h"
#include "engine/stage/overhead.h"
#include "engine/stage/sprite_view.h"
#include "engine/stage/touch_area.h"
#include "engine/walking/walker.h"
#include "engine/widgets/arrangement.h"
#include "engine/widgets/backdrop.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/drop_down.h"
#include "engine/widgets/group.h"
#include "engine/widgets/image.h"
#include "engine/widgets/pointer_listener.h"
#include "engine/widgets/screen_wide.h"
#include "engine/widgets/scroll_area.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/text_input.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor::engine {

void AddEngineToLayouts() {
    AddToLayouts<Rect, Canvas, Group, Label, Image, Backdrop, Button, Toggle, ToggleGroup, Slider, DropDown,
                 TextInput, ScreenWide, ScrollArea, Row, Column, Grid, PointerListener, Camera, SpriteView,
                 LineView, Figure, Animation, TouchArea, Overhead, MapHand, WalkArea, RoundObstacle,
                 Walker>();
}

}  // namespace Vellmoor::engine
