// Widgets that many windows show have a template of their own. This is its hidden original, which the window
// copies into its lists:
//     AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articles).NormalBind(...);
#pragma once

#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"
#include "ui/framework/windows/zr_ui_widget.h"

namespace Vellmoor {

template <std::derived_from<ZRUIWidget> T>
engine::Handle<engine::Node> OriginalOf(const std::string& group = "Common") {
    static const std::string name = PlainClassName(typeid(T));
    return ResourceLoader::LoadTemplateCached(ConStr::WindowPath(group, name));
}

}  // namespace Vellmoor
