/*
 * Switches a slot between its filled and its empty look. Clear() goes through Fill() too, so
 * nothing of an earlier content stays behind.
 */
#include "ui/screens/cards/slot_box.h"

#include "base/format.h"
#include "resource/paths/picture_paths.h"

namespace Vellmoor {

void SlotBox::Fill(const Content& content) {
    frameImage->SetSprite(content.frame);
    iconImage->SetSprite(content.icon);
    iconImage->GetNode().SetActive(true);
    lockIcon->SetActive(content.isPrivate);
    plusSign->SetActive(false);
    emptyHint->SetActive(false);
    nameText->SetText(content.name);
    descText->SetText(content.desc);
}

void SlotBox::Clear(const std::string& name, const std::string& hint) {
    Fill({.frame = Format(VellmoorPathSetting::ArticleFrameFileFormat, {1}),
          .icon = "",
          .name = name,
          .desc = hint});
    // Fill() has just shown the icon and hidden the plus sign, so these lines must come after it.
    iconImage->GetNode().SetActive(false);
    plusSign->SetActive(true);
    emptyHint->SetActive(hint.empty());
}

}  // namespace Vellmoor
