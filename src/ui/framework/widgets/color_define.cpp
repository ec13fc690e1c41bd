/*
 * Adds the component type to the layouts before it asks for the file's template, then returns the
 * component found there.
 */
#include "ui/framework/widgets/color_define.h"

#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"

namespace Vellmoor {

const ColorDefine& ColorDefine::Instance() {
    constexpr const char* file = "Assets/UIPrefabs/ColorDefine.xml";
    engine::AddToLayouts<ColorDefine>();
    return *engine::LayoutTemplate(file)->Get<ColorDefine>();
}

}  // namespace Vellmoor
