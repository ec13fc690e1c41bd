// Opens each of the windows that all screens share, so that they can be looked at and played.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class WindowSamples final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(WindowSamples);

  private:
    void OnOpen() override;
    void ShowTips();
    void ShowNews();
    void FloatTip(float x, float y);
    void AskForName();
    engine::Routine Load();

    FIELD(Handle<Button>, tips);
    FIELD(Handle<Button>, news);
    FIELD(Handle<Button>, name);
    FIELD(Handle<Button>, wait);
    FIELD(Handle<Button>, load);
    FIELD(Handle<Button>, plan);
    FIELD(Handle<Button>, build);
    FIELD(std::vector<Handle<Button>>, corner);
    FIELD(Handle<Label>, answer);
    FIELD(Handle<Button>, closeBtn);
};

}  // namespace Vellmoor
