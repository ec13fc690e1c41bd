// A tree of steps, one cell each, with lines to those that lead there. Campaigns, finds and buildings grow
// so.
//     tree->Show({{.key = "水门", .title = "水门", .row = 1, .column = -1, .parents = {"望楼"}}}, [this](auto
//     key) {});
#pragma once

#include "engine/geometry.h"
#include "ui/framework/widgets/ui_connecting_line.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

NAMED_ENUM(TreeNodeState, Locked, Offered, Reached, Closed);

struct TreeNodeLook {
    std::string key, title, picture, price;
    int row = 0, column = 0;
    TreeNodeState state = TreeNodeState::Locked;
    bool canBeTouched = true;
    std::vector<std::string> parents = {};
};

class UIExploreTreeNode final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIExploreTreeNode);

    void Bind(const TreeNodeLook& look, std::function<void()> touched);
    const std::string& Key() const { return key_; }

  private:
    FIELD(Handle<Button>, touch);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Node>, reached);
    FIELD(Handle<Node>, offered);
    FIELD(Handle<Node>, locked);
    FIELD(Handle<Node>, closed);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Node>, price);
    FIELD(Handle<Label>, priceText);

    std::string key_;
};

class NodeTree final : public engine::Component {
  public:
    COMPONENT_FIELDS(NodeTree);
    template <class T>
    using Handle = engine::Handle<T>;

    void Show(const std::vector<TreeNodeLook>& nodes,
              const std::function<void(const std::string& key)>& touched);

  private:
    engine::Vector2 PlaceOf(const TreeNodeLook& node) const;
    // As large as the tree itself, so that nobody drags it out of sight.
    void Measure(const std::vector<TreeNodeLook>& nodes);
    void AddLine(const TreeNodeLook& from, const TreeNodeLook& to);

    FIELD(Handle<engine::Rect>, treeContent);
    FIELD(Handle<engine::Node>, nodeContent);
    FIELD(Handle<engine::Node>, nodePrefab);
    FIELD(Handle<engine::Node>, linePrefab);
    FIELD(engine::Vector2, cell);
    FIELD(float, lineRise, 74.f);  // how far up a line goes before it turns

    int firstColumn_ = 0;

    WidgetPools widgets_;
};

}  // namespace Vellmoor
