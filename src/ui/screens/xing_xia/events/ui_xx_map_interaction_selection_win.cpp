/*
 * Lists the interactions it is given, one item each, and replies with the key of the one that is
 * chosen. Interactions without a table row are left out, and the close button picks none.
 */
#include "ui/screens/xing_xia/events/ui_xx_map_interaction_selection_win.h"

#include "adventure/map/map_interactions.h"

namespace Vellmoor {

namespace {

std::string IconOf(const std::string& name) {
    auto folder = name.starts_with("Interaction") ? "InteractionIcon/" : "articleIcons/";
    return "Assets/BuildSource/GameUI/" + std::string(folder) + name + ".png";
}

}  // namespace

// Needs an interaction that has a table row, as the row is used unchecked; the window's Bind sees
// to that.
void UISelectItem::Bind(const XXMapInteractionSP& interaction) {
    auto row = TableOf(interaction);
    typeText->SetText(row->typeIcon);
    // Without an icon the picture is hidden, and no path is built from an empty name.
    icon->GetNode().SetActive(!row->icon.empty());
    if (!row->icon.empty()) icon->SetSprite(IconOf(row->icon));
    titleText->SetText(row->title);
    infoText->SetText(row->desc);
}

void UIXXMapInteractionSelectionWin::Bind(const SelectXXMapInteraction& asked,
                                          const ReplyTo<SelectXXMapInteraction>& reply) {
    DestroyAllWidget<UISelectItem>();
    for (const auto& interaction : asked.interactions) {
        if (!TableOf(*interaction)) continue;
        auto& item = AddWidget<UISelectItem>(itemPrefab, itemRect);
        item.Bind(*interaction);
        // The interaction is captured by copy, since the loop's reference is gone by the time of
        // the click.
        WhileInUse(item.selectBtn->clicked,
                   [=, this] { CloseWith(reply, std::string(interaction->Key.Get())); });
    }
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

}  // namespace Vellmoor
