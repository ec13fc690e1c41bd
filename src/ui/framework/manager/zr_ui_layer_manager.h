// The layers on which windows stand, from back to front: the game's own displays, fixed bars, normal windows,
// the top bar and pop-ups. What opened last lies in front of the others of its layer.
#pragma once

#include "engine/scene/links.h"
#include "engine/scene/node.h"
#include "ui/framework/windows/zr_ui_base.h"

namespace Vellmoor {

class ZRUILayerManager final : public engine::Component {
  public:
    COMPONENT_FIELDS(ZRUILayerManager);

    void SetLayer(ZRUIBase& ui) const;
    engine::Node& LayerOf(ZRUIType type) const;
    // All that can be seen, from back to front, also those that the manager doesn't keep.
    std::vector<engine::Handle<ZRUIBase>> ShownWindows() const;

  private:
    FIELD(engine::Handle<engine::Node>, m_GameUILayerParent);
    FIELD(engine::Handle<engine::Node>, m_FixedLayerParent);
    FIELD(engine::Handle<engine::Node>, m_NormalLayerParent);
    FIELD(engine::Handle<engine::Node>, m_TopbarLayerParent);
    FIELD(engine::Handle<engine::Node>, m_PopUpLayerParent);
};

}  // namespace Vellmoor
