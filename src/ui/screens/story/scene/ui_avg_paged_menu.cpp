#include "ui/screens/story/scene/ui_avg_paged_menu.h"

namespace Vellmoor {

void UIAVGPagedMenu::OnCreate() {
    preBtn->clicked.Add(this, [this] { DisplyPaper(curIndex_ - 1); });
    nextBtn->clicked.Add(this, [this] { DisplyPaper(curIndex_ + 1); });
}

void UIAVGPagedMenu::ClearMenu() {
    items_.ReturnAll("items");
    Hide();
}

void UIAVGPagedMenu::DisplyPaper(int page) {
    auto items = items_.All("items");
    int count = static_cast<int>(items.size());
    curIndex_ = page;
    for (int i = 0; i < count; ++i)
        items[static_cast<size_t>(i)]->GetNode().SetActive(i / itemsPerPage == page - 1);
    btnGos->SetActive(count > itemsPerPage);
    preBtn->SetInteractable(page > 1);
    nextBtn->SetInteractable(page * itemsPerPage < count);
    Show();
}

}  // namespace Vellmoor
