/*
 * Fills one table row whose cells are reused. Each cell has three faces (text, icon button, text
 * button), and ShowOnly switches one on and the others off. A binding call goes through ShowOnly
 * first and then Offer, which connects the press to the row index held at that moment.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_row_info_item.h"

namespace Vellmoor {

void RegulatorCell::DisplyLabel(const std::string& txt) {
    ShowOnly(*text);
    text->SetText(txt);
}

void RegulatorCell::DisplyIconBtn(const std::string& picture, int rowIndex, const Callback& callback) {
    ShowOnly(*IconBtn);
    icon->SetSprite("Assets/art/icons/" + picture + ".svg");
    Offer(*IconBtn, rowIndex, callback);
}

void RegulatorCell::DisplyLabelBtn(const std::string& txt, int rowIndex, const Callback& callback) {
    ShowOnly(*LabelBtn);
    Title->SetText(txt);
    Offer(*LabelBtn, rowIndex, callback);
}

void RegulatorCell::ShowOnly(const engine::Component& face) {
    // Drops what the cell listened to before, so a reused cell can't call an earlier row's
    // callback. It must run before Offer, or the new connection would go too.
    EndUse();
    for (const auto* node : {&text->GetNode(), &IconBtn->GetNode(), &LabelBtn->GetNode()})
        const_cast<Node*>(node)->SetActive(node == &face.GetNode());
}

void RegulatorCell::Offer(Button& button, int rowIndex, const Callback& callback) {
    button.SetInteractable(static_cast<bool>(callback));
    if (callback)
        WhileInUse(button.clicked, [rowIndex, callback] {
            auto call = callback;  // the row may go back to its pool meanwhile
            call(rowIndex);
        });
}

void UIGuanLiRegulatorRowInfoItem::OnSpawn() {
    for (const auto& cell : colPos) cell->DisplyLabel("");
}

void UIGuanLiRegulatorRowInfoItem::OnDespawn() {
    for (const auto& cell : colPos) cell->EndUse();
}

void UIGuanLiRegulatorRowInfoItem::DisplyColor(int row) {
    rowIndex_ = row;
    // Row 0 is white, row 1 black, row 2 white again.
    blackImg->SetActive(row % 2 != 0);
    whitImg->SetActive(row % 2 == 0);
}

}  // namespace Vellmoor
