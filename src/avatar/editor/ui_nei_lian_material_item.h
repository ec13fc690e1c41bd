// One drawing of a part to choose from, seen from near on the face where it belongs.
#pragma once

#include "avatar/editor/head_menu.h"
#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UINeiLianMaterialItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UINeiLianMaterialItem);
    using Callback = std::function<void(const HeadMenuEntry&)>;

    // Where a head can do without that part, a second touch takes it off: the callback gets variant 0.
    void Bind(int number, HeadPart part, const HeadMenuEntry& entry, Callback callback);
    // Whether this is the one that the head has.
    void Mark(const HeadMenuEntry& present) { selectToggle->SetOn(entry_ == present); }

  private:
    void OnDespawn() override;

    FIELD(Handle<Toggle>, selectToggle);
    FIELD(Handle<HeadAvata>, icon);
    FIELD(Handle<Label>, numberText);

    HeadMenuEntry entry_;
};

}  // namespace Vellmoor
