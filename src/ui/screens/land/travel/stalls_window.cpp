/*
 * Switches between a row of stalls and the details of one. ShowStalls rebuilds the row from Taken
 * and StallCount, which the derived window supplies; LookAt remembers one stall, and GiveUp acts
 * on it and goes back to a fresh row.
 */
#include "ui/screens/land/travel/stalls_window.h"

#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void StallItem::Bind(const Stall* taken, std::function<void()> pressed) {
    normal->SetActive(taken != nullptr);
    addSign->SetActive(!taken);
    nameText->SetText(taken ? taken->name : "空着");
    if (taken && !taken->picture.empty()) icon->SetSprite(taken->picture);
    WhileInUse(stallBtn->clicked, std::move(pressed));
}

void StallsWindow::OnOpen() {
    WhileInUse(changeBtn->clicked, [this] { GiveUp(true); });
    WhileInUse(deleteBtn->clicked, [this] { GiveUp(false); });
    WhileInUse(returnBtn->clicked, &StallsWindow::ShowStalls);
    WhileInUse(confirmBtn->clicked, [this] {
        OnConfirm();
        Close();
    });
    ShowStalls();
}

void StallsWindow::ShowStalls() {
    stallsView->SetActive(true);
    detailView->SetActive(false);
    titleText->SetText(Title());
    DestroyAllWidget<StallItem>();
    auto taken = Taken();
    // The handler keeps a copy of the stall, since the list is gone once ShowStalls returns.
    for (const auto& stall : taken)
        AddWidget<StallItem>(stallPrefab, stallContent).Bind(&stall, [this, stall] { LookAt(stall); });
    // With 2 taken of 6 this adds 4 free ones; with as many taken as there are places, or more,
    // none.
    for (size_t i = taken.size(); i < StallCount(); ++i) {
        AddWidget<StallItem>(stallPrefab, stallContent).Bind(nullptr, [this] {
            AskForNew([this] { ShowStalls(); });
        });
    }
    OnShown();
}

void StallsWindow::LookAt(const Stall& stall) {
    looked_ = stall;
    stallsView->SetActive(false);
    detailView->SetActive(true);
    detailNameText->SetText(stall.name);
    detailDescText->SetText(stall.desc);
    detailIcon->GetNode().SetActive(!stall.picture.empty());
    if (!stall.picture.empty()) detailIcon->SetSprite(stall.picture);
}

// The new one comes first: who then chooses none keeps what he has.
void StallsWindow::GiveUp(bool forAnother) {
    if (!looked_.giveUp) return;
    if (auto verdict = looked_.canGiveUp(); !verdict) return UIUtility::DisplyPopUpText(verdict.Why());
    // The stall is copied because this may run later, after a choice in another window, and must
    // still give up the same one.
    auto giveUp = [this, stall = looked_] {
        stall.giveUp();
        ShowStalls();
    };
    forAnother ? AskForNew(giveUp) : giveUp();
}

}  // namespace Vellmoor
