// The widgets of one window, by group. A widget that is given back waits for the next one that is wanted, so
// a list that is filled anew makes no new rows.
#pragma once

#include <deque>
#include <map>
#include <string>
#include <vector>

#include "engine/scene/node.h"
#include "ui/framework/windows/zr_ui_widget.h"

namespace Vellmoor {

class WidgetPools {
  public:
    using Widgets = std::vector<engine::Handle<ZRUIWidget>>;

    // The one that has waited longest, or a copy of the original. It stands last in the content.
    ZRUIWidget& Add(const engine::Handle<engine::Node>& original, const engine::Handle<engine::Node>& content,
                    const std::string& group);
    // Those in use, in the order in which they were added.
    Widgets All(const std::string& group) const;
    // One that isn't in use here is left alone.
    void Return(ZRUIWidget& widget);
    void ReturnAll(const std::string& group);
    void Forget() { groups_.clear(); }

  private:
    struct Group {
        Widgets inService;
        std::deque<engine::Handle<ZRUIWidget>> idle;
    };
    static void End(ZRUIWidget& widget);

    std::map<std::string, Group, std::less<>> groups_;
};

}  // namespace Vellmoor
