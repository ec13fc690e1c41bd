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

// Nobody turns a page for a single line: the last one of all, mostly a farewell, joins those before it.
int UIAVGPagedMenu::PagesFor(int count) {
    return std::max(1, (count + itemsPerPage - 2) / itemsPerPage);
}

void UIAVGPagedMenu::DisplyPaper(int page) {
    auto items = items_.All("items");
    int count = static_cast<int>(items.size()), pages = PagesFor(count);
    curIndex_ = page;
    for (int i = 0; i < count; ++i)
        items[static_cast<size_t>(i)]->GetNode().SetActive(std::min(i / itemsPerPage + 1, pages) == page);
    btnGos->SetActive(pages > 1);
    preBtn->SetInteractable(page > 1);
    nextBtn->SetInteractable(page < pages);
    Show();
}

}  // namespace Vellmoor
