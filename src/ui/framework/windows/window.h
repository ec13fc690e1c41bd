// All that the class of a window or of a widget needs: the bases of both, and whatever stands on them.
#pragma once

#include "engine/widgets/button.h"
#include "engine/widgets/drop_down.h"
#include "engine/widgets/group.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/text_input.h"
#include "engine/widgets/toggle.h"
#include "ui/framework/windows/zr_ui_base.h"
#include "ui/framework/windows/zr_ui_widget.h"
