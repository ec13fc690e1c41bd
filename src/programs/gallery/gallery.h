// Shows every widget at work. It stands in for the main menu until that is built.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class Gallery final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(Gallery);

  protected:
    void OnCreate() override;

  private:
    void OnCount();

    FIELD(Handle<Button>, count);
    FIELD(Handle<Button>, windows);  // to the window samples
    // To those of the world.
    FIELD(Handle<Button>, hillside);
    FIELD(Handle<Button>, battle);
    FIELD(Handle<Button>, landMap);
    FIELD(Handle<Button>, turningRoad);
    FIELD(Handle<Node>, row);
    int counted_ = 0;
};

}  // namespace Vellmoor
