/*
 * Makes windows and widgets that the game's screens share known to the UI, by type and in a single
 * call. Windows are added one by one, widgets to the layouts in groups.
 */
#include "ui/framework/common_windows.h"

#include "resource/paths/template_paths.h"
#include "ui/framework/guide/zr_ui_guide_ctrl.h"
#include "ui/framework/popups/ui_common_background_panel.h"
#include "ui/framework/popups/ui_common_feedback_popu_win.h"
#include "ui/framework/popups/ui_flotage_tips_win.h"
#include "ui/framework/popups/ui_game_state_loading_panel.h"
#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/popups/ui_waiting_loading_panel.h"
#include "ui/framework/widgets/quiet.h"
#include "ui/framework/widgets/text_items.h"
#include "ui/framework/widgets/toggle_color_change.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/widgets/ui_connecting_line.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

void AddCommonWindows() {
    AddWindow<UISystemPopUpTipsPanel>("Common");
    // This one goes in with a path from UIResourcesPath, where the others have a plain word.
    AddWindow<UISystemPopUpTipsPanelLocalRes>(UIResourcesPath::UISystemPopUpTipsPanelLocalRes);
    AddWindow<UICommonFeedbackPopuWin, UIFeedbackPopUpTextItem>("Common");
    AddWindow<UIFlotageTipsWin>("Common");
    AddWindow<UIGameStateLoadingPanel>("Loading");
    AddWindow<UICommonBackgroundPanel>("Common");
    AddWindow<UITextInputPopUpWin>("Common");
    AddWindow<UIWaitingLoadingPanel>("Common");

    // These are not added as windows but as parts for layouts, so they go in by type alone,
    // without a text beside them.
    engine::AddToLayouts<UIArticleItem, UIArticleFeatureTag, UIEffectInfoItem, UIConnectingLine, UILine>();
    engine::AddToLayouts<Quiet, ToggleColorChange, ZRUICircleGuideCtrl, ZRUIRectGuideCtrl>();
}

}  // namespace Vellmoor
