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

    void Bind(int number, HeadPart part, const HeadMenuEntry& entry, bool isPresent, Callback callback);

  private:
    void OnDespawn() override;

    FIELD(Handle<Toggle>, selectToggle);
    FIELD(Handle<HeadAvata>, icon);
    FIELD(Handle<Label>, numberText);
};

}  // namespace Vellmoor
