// A hero's portrait on a window. Until heads can be painted it shows the name of the portrait in a frame.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class HeadAvata final : public ReusedView {
  public:
    COMPONENT_FIELDS(HeadAvata);

    // The name of a picture, or the text form of a composed head. An empty text changes nothing.
    void Bind(std::string_view content);

  private:
    FIELD(Handle<Label>, framedName);
    FIELD(Handle<Node>, figure);  // stands for a composed head, which has no name
};

}  // namespace Vellmoor
