// Rules over everything inside a node at once: in which light it stands, how opaque it is, whether it can be
// touched or used, and whether it ends at the edges of the node.
#pragma once

#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class Group final : public Widget {
  public:
    COMPONENT_FIELDS(Group);

    float Alpha() const { return alpha_; }
    void SetAlpha(float alpha);
    void SetLight(const Color& light);
    // Where it does not block input, the pointer reaches what lies behind.
    bool BlocksInput() const { return blocksInput_; }
    void SetBlocksInput(bool blocks) { blocksInput_ = blocks; }
    // Controls inside a group that is not interactable are shown as such and do nothing.
    bool IsInteractable() const { return interactable_; }
    void SetInteractable(bool interactable);

    Color Tint() const override { return light_.WithAlpha(alpha_); }
    bool Clips() const override { return clips_; }

  private:
    FIELD_AS("alpha", float, alpha_, 1.f);
    FIELD_AS("light", Color, light_);
    FIELD_AS("blocksInput", bool, blocksInput_, true);
    FIELD_AS("interactable", bool, interactable_, true);
    FIELD_AS("clips", bool, clips_, false);
};

}  // namespace Vellmoor::engine
