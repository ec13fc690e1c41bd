/*
 * Spreads pooled entries over pages by switching their nodes on and off. Entries are added first,
 * then DisplyPaper lays them out and shows the menu; ClearMenu returns them all.
 */
#include "ui/screens/story/scene/ui_avg_paged_menu.h"

#include <algorithm>

namespace Vellmoor {

void UIAVGPagedMenu::OnCreate() {
    preBtn->clicked.Add(this, [this] { DisplyPaper(curIndex_ - 1); });
    nextBtn->clicked.Add(this, [this] { DisplyPaper(curIndex_ + 1); });
}

void UIAVGPagedMenu::ClearMenu() {
    items_.ReturnAll("items");
    lastNew_ = -1;
    Hide();
}

void UIAVGPagedMenu::MarkLastAsNew() {
    lastNew_ = static_cast<int>(items_.All("items").size()) - 1;
}

// Nobody turns a page for a single line: it joins those before it.
int UIAVGPagedMenu::PagesFor(int count) {
    // Without the last entry, 5 lines give 7 / 4 = 1 page and 6 give 2. None still gives 1.
    return std::max(1, (count + itemsPerPage - 2) / itemsPerPage);
}

int UIAVGPagedMenu::PageOf(int item, int pages) {
    // The cap puts a fifth line, index 4, on page 1 instead of 2.
    return std::min(item / itemsPerPage + 1, pages);
}

void UIAVGPagedMenu::DisplyPaper(int page) {
    auto items = items_.All("items");
    int farewell = static_cast<int>(items.size()) - 1, pages = PagesFor(farewell);
    curIndex_ = page;
    for (int i = 0; i <= farewell; ++i) {
        bool isHere = i == farewell || PageOf(i, pages) == page;
        items[static_cast<size_t>(i)]->GetNode().SetActive(isHere);
    }
    btnGos->SetActive(pages > 1);
    preBtn->SetInteractable(page > 1);
    nextBtn->SetInteractable(page < pages);
    // Lit only while the last new entry lies on a later page.
    newBehind->SetActive(lastNew_ >= 0 && PageOf(lastNew_, pages) > page);
    Show();
}

}  // namespace Vellmoor
