#include "ui/framework/manager/zr_ui_layer_manager.h"

#include "engine/widgets/rect.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

Node& ZRUILayerManager::LayerOf(ZRUIType type) const {
    switch (type) {
        case ZRUIType::GameUI:
            return *m_GameUILayerParent;
        case ZRUIType::Fixed:
            return *m_FixedLayerParent;
        case ZRUIType::Normal:
            return *m_NormalLayerParent;
        case ZRUIType::TopBar:
            return *m_TopbarLayerParent;
        case ZRUIType::PopUp:
            return *m_PopUpLayerParent;
    }
    throw IndexError("there is no layer " + NameOf(type));
}

namespace {

// Most windows say themselves that they fill their layer; to place them anew would lay them out once too
// often.
bool FillsItsLayer(const Node& node, const engine::Rect& rect) {
    return rect.GetAnchors() == engine::Anchors::Fill() && rect.GetMargin() == engine::Margins() &&
           node.LocalPosition() == engine::Vector3();
}

}  // namespace

// What belongs to the game's own displays keeps its place there.
void ZRUILayerManager::SetLayer(ZRUIBase& ui) const {
    Node& node = ui.GetNode();
    node.SetParent(&LayerOf(ui.UIType()));
    node.SetLocalScale({1, 1, 1});
    if (ui.UIType() == ZRUIType::GameUI) return;
    auto rect = node.Get<engine::Rect>();
    if (!FillsItsLayer(node, *rect)) rect->Fill();
    node.MoveToFront();
}

std::vector<Handle<ZRUIBase>> ZRUILayerManager::ShownWindows() const {
    std::vector<Handle<ZRUIBase>> shown;
    for (const auto& type : NamesOf(ZRUIType()).Members()) {
        for (const auto& child : LayerOf(static_cast<ZRUIType>(type.number)).Children()) {
            auto window = child->Get<ZRUIBase>();
            if (window && child->IsActive()) shown.push_back(window);
        }
    }
    return shown;
}

}  // namespace Vellmoor
