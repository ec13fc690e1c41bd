// All windows of the game, by the name of their class. Each needs one line at start-up, with the path key of
// its template and the widgets that only it shows:
//     AddWindow<UICommonFeedbackPopuWin, UIFeedbackPopUpTextItem>(ConStr::UICommonFeedbackPopuWin);
// A window that is asked for by name before it has its line is shown as one that is still to be built.
#pragma once

#include <map>
#include <string>

#include "base/process_wide.h"
#include "engine/layout/component_names.h"
#include "ui/framework/windows/zr_ui_base.h"

namespace Vellmoor {

struct WindowPaths : std::map<std::string, std::string, std::less<>> {};

template <std::derived_from<ZRUIBase> Window, std::derived_from<ZRUIWidget>... Widgets>
void AddWindow(std::string pathKey) {
    engine::AddToLayouts<Window, Widgets...>();
    ProcessWide<WindowPaths>()[PlainClassName(typeid(Window))] = std::move(pathKey);
}

}  // namespace Vellmoor
