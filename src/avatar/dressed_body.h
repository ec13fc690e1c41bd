// The drawings of somebody who does something, in clothes of his own colours and without a head. Whoever is
// seen doing it often shares them.
#pragma once

#include "avatar/people_looks.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor {

struct BodyStep {
    engine::PictureRef picture;
    engine::Vector2 neck;  // from the middle of the lower edge
};

// One drawing, in these colours. Null where there is none.
engine::PictureRef DressedPicture(const std::string& file, const Clothes& clothes);

// One after the other, as he moves. Empty where that pose isn't drawn.
std::vector<BodyStep> DressedBody(std::string_view pose, const Clothes& clothes);

}  // namespace Vellmoor
