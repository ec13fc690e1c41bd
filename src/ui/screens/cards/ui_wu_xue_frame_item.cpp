/*
 * Shows a martial art by its key and passes on a press on its picture. Reset() locks the inputs
 * and forgets the art; Bind() looks up its row and draws it, and BindClick() unlocks the button.
 */
#include "ui/screens/cards/ui_wu_xue_frame_item.h"

#include "arts/martial_arts.h"
#include "base/format.h"
#include "resource/paths/picture_paths.h"

namespace Vellmoor {

void UIWuXueFrameItem::Reset() {
    EndUse();
    selectToggle->SetInteractable(false);
    iconButton->SetInteractable(false);
    bottomInfo->SetActive(false);
    key_.clear();
    table_ = {};
}

void UIWuXueFrameItem::Bind(std::string_view key) {
    using namespace VellmoorPathSetting;
    key_ = key;
    table_ = WuXueTable::GetTable(key);
    nameText->SetText(table_ ? std::string(table_->showName) : "");
    iconImage->GetNode().SetActive(static_cast<bool>(table_));
    if (table_) iconImage->SetSprite(Format(WuXueIconFilePath, {table_->pic}));
    // An unknown key gives no name and no icon, but still a frame, that of level 1.
    int level = table_ ? LevelOf(*table_) : 1;
    frameImage->SetSprite(Format(WuXueFrameFileFormat, {level}));
    frameLightImage->SetSprite(Format(WuXueLightFrameFileFormat, {level}));
}

void UIWuXueFrameItem::BindClick(Callback callback) {
    EndUse();
    iconButton->SetInteractable(true);
    // The key is read at the press, so a later Bind() counts. The callback gets a copy, which
    // outlasts a Reset() during the call.
    WhileInUse(iconButton->clicked, [this, callback] { callback(std::string(key_)); });
}

void UIWuXueFrameItem::DisplyBottomInfo(const std::string& txt) {
    bottomInfo->SetActive(true);
    bottomText->SetText(txt);
}

WuXueType UIWuXueFrameItem::WuxueType() const {
    return table_ ? TypeOf(*table_) : WuXueType::None;
}

}  // namespace Vellmoor
