/*
 * Lends widgets to a window and takes them back, group by group. Add() moves a widget from the
 * idle queue, or a fresh copy, into service; Return() and ReturnAll() end its use and queue it
 * again. A widget in service is shown before its OnSpawn() and hidden after its OnDespawn().
 */
#include "ui/framework/windows/widget_pools.h"

#include "engine/platform/log.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

// The copy's OnCreate runs at once, also where the window that it comes onto is hidden.
Handle<ZRUIWidget> MakeWidget(const Node& original, const Handle<Node>& content) {
    // Under a hidden content the copy is made without a parent, and Add() moves it there
    // afterwards.
    auto node = original.Copy(content && content->IsActive() ? content : nullptr);
    auto widget = node->Get<ZRUIWidget>();
    if (!widget) {
        node->Destroy();
        throw Error("the original " + original.Name() + " has no widget class at its root");
    }
    node->SetActive(true);
    return widget;
}

// Whoever used it before may have moved it.
void PutBack(Node& node, const Node& original) {
    auto *rect = engine::Rect::Of(node), *place = engine::Rect::Of(original);
    if (rect != nullptr && place != nullptr)
        rect->SetPosition(place->Position());
    else
        node.SetLocalPosition({});
}

}  // namespace

ZRUIWidget& WidgetPools::Add(const Handle<Node>& original, const Handle<Node>& content,
                             const std::string& groupName) {
    auto& group = groups_[groupName];
    Handle<ZRUIWidget> widget;
    // Handles of widgets that were destroyed while they waited are empty and are dropped here,
    // until a live one turns up or the queue runs out.
    while (!widget && !group.idle.empty()) {
        widget = group.idle.front();
        group.idle.pop_front();
    }
    bool isNew = !widget;
    if (isNew) widget = MakeWidget(*original, content);

    Node& node = widget->GetNode();
    if (content) {
        node.SetParent(content);
        node.MoveToFront();
        if (!isNew) PutBack(node, *original);
        node.SetLocalScale({1, 1, 1});
    }
    group.inService.push_back(widget);
    widget->groupName_ = groupName;
    widget->isInService_ = true;
    widget->Show();
    widget->OnSpawn();
    return *widget;
}

WidgetPools::Widgets WidgetPools::All(const std::string& groupName) const {
    auto group = groups_.find(groupName);
    if (group == groups_.end()) return {};
    Widgets all = group->second.inService;
    std::erase_if(all, [](const auto& widget) { return !widget; });
    return all;
}

void WidgetPools::End(ZRUIWidget& widget) {
    // OnDespawn() still finds the widget in service, with its subscriptions and kept things; these
    // go only afterwards.
    engine::Guarded("OnDespawn of " + widget.GetNode().Name(), [&] { widget.OnDespawn(); });
    widget.isInService_ = false;
    widget.EndUse();
    widget.Hide();
}

void WidgetPools::Return(ZRUIWidget& widget) {
    auto group = groups_.find(widget.GroupName());
    // The erase is also the test: a second Return(), or one out of the widget's own OnDespawn(),
    // finds nothing and stops, so no widget is queued twice.
    if (group == groups_.end() || std::erase(group->second.inService, Handle<ZRUIWidget>(&widget)) == 0)
        return;
    End(widget);
    group->second.idle.emplace_back(&widget);
}

void WidgetPools::ReturnAll(const std::string& groupName) {
    auto group = groups_.find(groupName);
    if (group == groups_.end()) return;
    // The list is emptied before the loop, so an OnDespawn() that adds or returns widgets of this
    // group can't disturb the iteration.
    for (const auto& widget : std::exchange(group->second.inService, {})) {
        if (!widget) continue;
        End(*widget);
        group->second.idle.push_back(widget);
    }
}

}  // namespace Vellmoor
