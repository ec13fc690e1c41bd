// A picture that fills its place from edge to edge, out of focus: what lies behind somebody who matters more.
#pragma once

#include <optional>

#include "engine/pictures/sprite_slot.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

class Backdrop final : public Widget {
  public:
    COMPONENT_FIELDS(Backdrop);

    // None: nothing is seen.
    void SetSprite(const SpriteRef& sprite);
    // The mean of the picture's colours. None until that has been read to be seen.
    std::optional<Color> MeanColor();

    void Draw(const Brush& brush) override;

  private:
    void Soften(PictureRef sharp, float softness);

    FIELD_AS("sprite", Text, key_);
    FIELD_AS("color", Color, color_);           // the light that lies on it
    FIELD_AS("softness", float, softness_, 0);  // so far its colours run into each other
    FIELD_AS("wide", bool, wide_, false);       // over the whole screen, also beside the windows
    FIELD_AS("rim", float, rim_, 0);  // so much of the picture's own edges isn't seen, where it has a frame

    SpriteSlot sprite_;
    PictureRef sharp_, soft_;
    std::optional<Color> meanColor_;  // of the sharp one
    float softnessOfPicture_ = 0;
};

}  // namespace Vellmoor::engine
