// Strokes of a brush to choose from, four at a time, or five where only one would be left. The last one of
// all, by which one leaves, stands below each page.
#pragma once

#include "ui/framework/windows/widget_pools.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIAVGPagedMenu : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGPagedMenu);

    void ClearMenu();
    void DisplyPaper(int page);  // counted from 1
    float Height() const { return IsActive() ? paper->Height() : 0; }

    FIELD(Handle<Button>, logBtn);  // only where something was said before

  protected:
    void OnCreate() override;

    void MarkLastAsNew();  // so that whoever doesn't see its page knows of it

    template <std::derived_from<ZRUIWidget> Item>
    Item& AddItem() {
        return dynamic_cast<Item&>(items_.Add(itemTemplate, itemContent, "items"));
    }

  private:
    static constexpr int itemsPerPage = 4;
    static int PagesFor(int count);
    static int PageOf(int item, int pages);

    FIELD(Handle<Rect>, paper);
    FIELD(Handle<Node>, itemContent);
    FIELD(Handle<Node>, itemTemplate);
    FIELD(Handle<Node>, btnGos);
    FIELD(Handle<Button>, preBtn);
    FIELD(Handle<Button>, nextBtn);
    FIELD(Handle<Node>, newBehind);

    WidgetPools items_;
    int lastNew_ = -1;  // counted from 0
    int curIndex_ = 1;
};

}  // namespace Vellmoor
