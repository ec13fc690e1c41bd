// All windows of the game, by the name of their class. Each needs one line at start-up, with the path key of
// its template and the widgets that only it shows:
//     AddWindow<UICommonFeedbackPopuWin, UIFeedbackPopUpTextItem>("Common");
// One that answers a request of somebody below says so there, and gets it by Bind(request, reply):
//     AddWindow<UIPickHeroWin, HeroRow>("Common").Answers<PickHero>();
#pragma once

#include <map>
#include <string>

#include "app/core/requests/request.h"
#include "base/process_wide.h"
#include "engine/layout/component_names.h"
#include "resource/paths/template_paths.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

struct WindowPaths : std::map<std::string, std::string, std::less<>> {};

template <WindowClass Window>
struct AddedWindow {
    // However the window closes, the request ends with it. One without an answer is over then; the window
    // gets it by Bind(request), or not at all where it says nothing.
    template <Request R>
    AddedWindow Answers() const {
        AnswerTo<R>([](const R& request, const ReplyTo<R>& reply) {
            auto& window = ZRUIManager::Instance().OpenUI<Window>();
            window.KeepWhileInUse(reply.Deadline());
            if constexpr (!std::is_void_v<typename R::Answer>)
                window.Bind(request, reply);
            else if constexpr (!std::is_empty_v<R>)
                window.Bind(request);
        });
        return {};
    }
};

template <WindowClass Window, std::derived_from<ZRUIWidget>... Widgets>
AddedWindow<Window> AddWindow(const std::string& groupOrPath) {
    engine::AddToLayouts<Window, Widgets...>();
    auto name = PlainClassName(typeid(Window));
    bool isPath = groupOrPath.find('/') != std::string::npos;
    ProcessWide<WindowPaths>()[name] = isPath ? groupOrPath : ConStr::WindowPath(groupOrPath, name);
    return {};
}

}  // namespace Vellmoor
