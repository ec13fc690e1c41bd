/*
 * Keeps the entries of a menu as children of one content node, and shows the menu with an optional
 * way to cancel. There is no second list of entries: AddItem hangs them under the node, Find walks
 * its children and Clear destroys them. Content and Panel look up their nodes at first use and
 * keep the handles.
 */
#include "avatar/kit/select_menu.h"

#include "engine/widgets/arrangement.h"

namespace Vellmoor {

const engine::Handle<engine::Node>& SelectMenu::Content() {
    if (!content_) content_ = GetNode().FindPath("SelectPanel/SelectContent");
    return content_;
}

engine::ScrollArea& SelectMenu::Panel() {
    if (!panel_) panel_ = GetNode().FindPath("SelectPanel")->Get<engine::ScrollArea>();
    return *panel_;
}

void SelectMenu::Show(std::function<void()> cancelCallback) {
    // Replaced each time, so a Show without a callback also drops the last one.
    cancelCallback_ = std::move(cancelCallback);
    GetNode().SetActive(true);
    auto button = GetNode().FindPath("CancelButton");
    if (cancelCallback_ && button) button->SetActive(true);
}

void SelectMenu::ShowWithSpacing(float spacing, std::function<void()> cancelCallback) {
    if (auto column = Content()->Get<engine::Column>()) column->SetGap(spacing);
    Show(std::move(cancelCallback));
}

void SelectMenu::CancelButtonClicked() {
    if (cancelCallback_) cancelCallback_();
}

void SelectMenu::AddItem(const Handle<Node>& entry) {
    entry->SetParent(Content());
    entry->SetLocalPosition({});
    entry->SetLocalScale({1, 1, 1});
    entry->SetActive(true);
}

void SelectMenu::Clear() {
    Content()->DestroyChildren();
}

engine::Handle<engine::Node> SelectMenu::Find(const std::function<bool(Node&)>& isWanted) {
    for (const auto& entry : Content()->Children()) {
        if (isWanted(*entry)) return entry.get();
    }
    return {};
}

void SelectMenu::ScrollIntoViewY(int index) {
    auto cells = Content()->Get<engine::Grid>();
    // Zero columns would break the division below.
    if (!cells || cells->Columns() == 0) return;
    int row = index / cells->Columns();
    // With 3 columns, cells 100 high and gaps of 10, index 7 lies in row 2, and the panel scrolls
    // to 220.
    float height = std::trunc((cells->Cell().y + cells->Gap().y) * static_cast<float>(row));
    Panel().SetScrolled({Panel().Scrolled().x, height});
}

void SelectMenu::SetHorizontal() {
    Panel().SetDirections(true, false);
}

}  // namespace Vellmoor
