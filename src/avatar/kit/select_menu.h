// Entries to choose from, in rows or cells that scroll. They stand under "SelectPanel/SelectContent".
#pragma once

#include <functional>

#include "base/enum_names.h"
#include "engine/scene/node.h"
#include "engine/widgets/scroll_area.h"

namespace Vellmoor {

NAMED_ENUM(SelectMenuMode, Vertical, Grid, Horizontal);

class SelectMenu final : public engine::Component {
  public:
    COMPONENT_FIELDS(SelectMenu);
    using Node = engine::Node;
    template <class T>
    using Handle = engine::Handle<T>;

    // With something to call, the child "CancelButton" is offered too.
    void Show(std::function<void()> cancelCallback = {});
    void ShowWithSpacing(float spacing, std::function<void()> cancelCallback = {});
    void Hide() { GetNode().SetActive(false); }
    void CancelButtonClicked();

    void AddItem(const Handle<Node>& entry);
    void DeleteItem(const Handle<Node>& entry) { entry->Destroy(); }
    void Clear();
    // The first entry that is wanted, or none.
    Handle<Node> Find(const std::function<bool(Node&)>& isWanted);
    // Entries in cells: the row of that one comes to the top.
    void ScrollIntoViewY(int index);
    void SetHorizontal();

    const Handle<Node>& Content();

  private:
    engine::ScrollArea& Panel();

    FIELD(SelectMenuMode, Mode);

    Handle<Node> content_;
    Handle<engine::ScrollArea> panel_;
    std::function<void()> cancelCallback_;
};

}  // namespace Vellmoor
