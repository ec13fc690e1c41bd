/*
 * Writes the word and picks its frame: purple only when the text is exactly "珍宝", red for
 * everything else.
 */
#include "ui/framework/widgets/text_items.h"

#include "resource/paths/picture_paths.h"

namespace Vellmoor {

void UIArticleFeatureTag::SetTxt(const std::string& txt) {
    text->SetText(txt);
    frameImage->SetSprite(txt == "珍宝" ? ConStr::FeatureTagFramePurple : ConStr::FeatureTagFrameRed);
}

}  // namespace Vellmoor
