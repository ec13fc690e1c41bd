/*
 * Lays out a tree of cells inside a scroll area and joins each node to its parents with bent
 * lines. Show() first gives all widgets back to their pools, then measures the tree, then adds the
 * lines and at last the nodes. Measure() has to come before both, since it sets the firstColumn_
 * from which PlaceOf() counts.
 */
#include "ui/screens/land/trees/node_tree.h"

#include <algorithm>
#include <array>
#include <ranges>

#include "engine/widgets/scroll_area.h"

namespace Vellmoor {

using engine::Vector2;

namespace {

constexpr float wordsBelow = 34;                         // what the last row has below its cells
// Indexed by the number of the TreeNodeState, so the order has to stay Locked, Offered, Reached,
// Closed.
constexpr std::array howClear{0.2f, 0.35f, 1.f, 0.35f};  // what is locked one can only guess

}  // namespace

void UIExploreTreeNode::Bind(const TreeNodeLook& look, std::function<void()> touched) {
    key_ = look.key;
    titleText->SetText(look.title);
    priceText->SetText(look.price);
    price->SetActive(!look.price.empty());
    icon->GetNode().SetActive(!look.picture.empty());
    if (!look.picture.empty()) icon->SetSprite(look.picture);
    icon->SetColor(engine::Color().WithAlpha(howClear[int(look.state)]));
    reached->SetActive(look.state == TreeNodeState::Reached);
    offered->SetActive(look.state == TreeNodeState::Offered);
    locked->SetActive(look.state == TreeNodeState::Locked);
    closed->SetActive(look.state == TreeNodeState::Closed);
    touch->SetInteractable(look.canBeTouched);
    WhileInUse(touch->clicked, std::move(touched));
}

void NodeTree::Show(const std::vector<TreeNodeLook>& nodes,
                    const std::function<void(const std::string&)>& touched) {
    widgets_.ReturnAll("nodes");
    widgets_.ReturnAll("lines");
    Measure(nodes);
    for (const auto& node : nodes) {
        for (const auto& parent : node.parents) {
            // A parent that the caller left out of the list simply gets no line.
            auto found = std::ranges::find(nodes, parent, &TreeNodeLook::key);
            if (found != nodes.end()) AddLine(node, *found);
        }
    }
    nodeContent->MoveToFront();  // the lines lie behind
    for (const auto& node : nodes) {
        auto& shown = dynamic_cast<UIExploreTreeNode&>(widgets_.Add(nodePrefab, nodeContent, "nodes"));
        engine::Rect::Of(shown.GetNode())->SetPosition(PlaceOf(node));
        // The click comes long after this call, when the caller's list may be gone, so the
        // callback keeps copies of the key and of touched.
        shown.Bind(node, [touched, key = node.key] { touched(key); });
    }
}

Vector2 NodeTree::PlaceOf(const TreeNodeLook& node) const {
    // The middle of the cell, with y going down as negative. With firstColumn_ -1 and a cell of
    // 100 by 80, column 1 in row 2 lies at (250, -200).
    return Vector2{static_cast<float>(node.column - firstColumn_) + 0.5f,
                   -(static_cast<float>(node.row) + 0.5f)} *
           cell;
}

void NodeTree::Measure(const std::vector<TreeNodeLook>& nodes) {
    // The smallest and largest of an empty range are undefined. The former size and first column
    // stay.
    if (nodes.empty()) return;
    auto [left, right] = std::ranges::minmax(nodes | std::views::transform(&TreeNodeLook::column));
    // Rows count from 0, whatever the first one in use is, while columns count from the leftmost,
    // which may be negative.
    int rows = 1 + std::ranges::max(nodes | std::views::transform(&TreeNodeLook::row));
    firstColumn_ = left;
    treeContent->SetSize(
        {static_cast<float>(right - left + 1) * cell.x, static_cast<float>(rows) * cell.y + wordsBelow});
    auto& area = *GetNode().Get<engine::ScrollArea>();
    area.SetScrolled(area.Scrolled());
}

void NodeTree::AddLine(const TreeNodeLook& from, const TreeNodeLook& to) {
    auto& line = dynamic_cast<UIConnectingLine&>(
        widgets_.Add(linePrefab, engine::Handle<engine::Node>(&treeContent->GetNode()), "lines"));
    Vector2 start = PlaceOf(from), end = PlaceOf(to);
    float rise = from.row == to.row ? 0 : lineRise;
    int point = 0;
    // Up from the child, across, then on to the parent. Within one row the rise is 0 and the line
    // runs straight, but it still has four points.
    for (Vector2 place : {start, Vector2{start.x, start.y + rise}, Vector2{end.x, start.y + rise}, end})
        line.SetPoints(point++, place);
    line.BuildLine();
}

}  // namespace Vellmoor
