/*
 * Shows and hides a view by switching its node on and off.
 */
#include "ui/framework/windows/reused_view.h"

#include "engine/scene/node.h"

namespace Vellmoor {

void ReusedView::Show() {
    GetNode().SetActive(true);
}

void ReusedView::Hide() {
    GetNode().SetActive(false);
}

}  // namespace Vellmoor
