/*
 * Shows the offer of a patch and calls back with the player's choice. Bind keeps a copy of the
 * offer, whose two callbacks the buttons use, and hides the rows that have nothing to tell.
 */
#include "ui/screens/system/ui_hot_fix_panel.h"

#include "engine/platform/device.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

void UIHotFixPanel::OnOpen() {
    WhileInUse(cancelBtn->clicked, [this] { offer_.cancel(); });
    WhileInUse(confirmBtn->clicked, [this] {
        // Copied out before closing, so that the call doesn't lean on offer_ once the panel is
        // gone.
        auto confirm = offer_.confirm;
        Close();
        confirm();
    });
    WhileInUse(historyBtn->clicked, [this] { engine::OpenLink(historyUrl_); });
}

void UIHotFixPanel::Bind(const HotFixOffer& offer, const std::string& historyUrl) {
    constexpr float highest = 900;
    offer_ = offer;
    historyUrl_ = historyUrl;
    messageText->SetText(offer.message);
    contentTitle->SetText(offer.newContentText);
    contentText->SetText(offer.content);
    confirmText->SetText(offer.confirmText);
    cancelText->SetText(offer.cancelText);
    historyText->SetText(offer.oldContentText);

    bool tellsMore = StringExt::Visible(offer.content);
    contentRow->SetActive(tellsMore);
    contentArea->GetNode().SetActive(tellsMore);
    // Measured after the text is set. The area is as high as its text up to 900: a text of 400
    // gets 400, and one of 1500 gets 900 and has to be scrolled.
    contentArea->GetRect().SetHeight(std::min(contentText->PreferredHeight(), highest));
    historyRow->SetActive(!historyUrl.empty());
}

}  // namespace Vellmoor
