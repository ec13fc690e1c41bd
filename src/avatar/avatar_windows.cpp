/*
 * Makes the portrait's components known to the layouts and registers the windows that deal with
 * portraits, all in one call at start-up.
 */
#include "avatar/avatar_windows.h"

#include "avatar/clothed_body.h"
#include "avatar/creator/head_avata_panel_ui.h"
#include "avatar/custom_outlooking.h"
#include "avatar/editor/ui_head_avata_editor_panel.h"
#include "avatar/editor/ui_nei_lian_material_item.h"
#include "avatar/editor/ui_nei_lian_pre_set_item.h"
#include "avatar/living_head.h"
#include "avatar/ui_image_animation.h"
#include "resource/paths/template_paths.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

void AddAvatarWindows() {
    engine::AddToLayouts<HeadAvata, LivingHead, ClothedBody, UIImageAnimation, CustomOutlooking>();
    engine::AddToLayouts<BaseSideBar, SelectMenu>();
    AddWindow<HeadAvataPanelUI>("Assets/layouts/Debug/HeadAvataPanelUI.xml");
    // Three classes go together under the one text "Main", whereas the panel above is registered
    // alone with its own layout path.
    AddWindow<UIHeadAvataEditorPanel, UINeiLianMaterialItem, UINeiLianPreSetItem>("Main");
}

}  // namespace Vellmoor
