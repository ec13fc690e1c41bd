// Lines and tags that say something about an article, a role or a building.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

// One feature in a frame. Treasures have a frame of their own.
class UIArticleFeatureTag final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIArticleFeatureTag);
    void SetTxt(const std::string& txt);

  private:
    FIELD(Handle<Image>, frameImage);
    FIELD(Handle<Label>, text);
};

class UIEffectInfoItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIEffectInfoItem);
    void SetTxt(const std::string& txt) { infoText->SetText(txt); }

  private:
    FIELD(Handle<Label>, infoText);
};

}  // namespace Vellmoor
