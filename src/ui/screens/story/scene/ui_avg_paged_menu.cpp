#include "ui/screens/story/scene/ui_avg_paged_menu.h"

#include <algorithm>

namespace Vellmoor {

void UIAVGPagedMenu::OnCreate() {
    preBtn->clicked.Add(this, [this] { DisplyPaper(curIndex_ - 1); });
    nextBtn->clicked.Add(this, [this] { DisplyPaper(curIndex_ + 1); });
}

void UIAVGPagedMenu::ClearMenu() {
    items_.ReturnAll("items");
    Hide();
}

// Nobody turns a page for a single line: it joins those before it.
int UIAVGPagedMenu::PagesFor(int count) {
    return std::max(1, (count + itemsPerPage - 2) / itemsPerPage);
}

void UIAVGPagedMenu::DisplyPaper(int page) {
    auto items = items_.All("items");
    int farewell = static_cast<int>(items.size()) - 1, pages = PagesFor(farewell);
    curIndex_ = page;
    for (int i = 0; i <= farewell; ++i) {
        bool isHere = i == farewell || std::min(i / itemsPerPage + 1, pages) == page;
        items[static_cast<size_t>(i)]->GetNode().SetActive(isHere);
    }
    btnGos->SetActive(pages > 1);
    preBtn->SetInteractable(page > 1);
    nextBtn->SetInteractable(page < pages);
    Show();
}

}  // namespace Vellmoor
