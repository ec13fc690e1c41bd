/*
 * Switches on the picture whose position equals the index, and the others off.
 */
#include "ui/framework/popups/ui_common_background_panel.h"

namespace Vellmoor {

void UICommonBackgroundPanel::SetBg(int index) {
    for (size_t i = 0; i < bgGos.size(); ++i) bgGos[i]->SetActive(static_cast<int>(i) == index);
}

}  // namespace Vellmoor
