#include "ui/screens/land/trees/node_tree.h"

#include <algorithm>
#include <array>

namespace Vellmoor {

using engine::Vector2;

namespace {

constexpr int fewestCells = 6;
constexpr std::array howClear{0.2f, 0.35f, 1.f, 0.35f};  // what is locked one can only guess

int OddFrom(int cells) {
    return cells % 2 == 0 ? cells + 1 : cells;
}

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
            auto found = std::ranges::find(nodes, parent, &TreeNodeLook::key);
            if (found != nodes.end()) AddLine(node, *found);
        }
    }
    nodeContent->MoveToFront();  // the lines lie behind
    for (const auto& node : nodes) {
        auto& shown = dynamic_cast<UIExploreTreeNode&>(widgets_.Add(nodePrefab, nodeContent, "nodes"));
        engine::Rect::Of(shown.GetNode())->SetPosition(PlaceOf(node));
        shown.Bind(node, [touched, key = node.key] { touched(key); });
    }
}

// Counted from the middle of the upper edge, or from the upper left corner.
Vector2 NodeTree::PlaceOf(const TreeNodeLook& node) const {
    float left = isCentred ? treeContent->Width() / 2 : cell.x / 2;
    return {left + static_cast<float>(node.column) * cell.x, -(static_cast<float>(node.row) + 0.5f) * cell.y};
}

void NodeTree::Measure(const std::vector<TreeNodeLook>& nodes) {
    int rows = 0, columns = 0;
    for (const auto& node : nodes) {
        rows = std::max(rows, node.row);
        columns = std::max(columns, std::abs(node.column));
    }
    int high = isCentred ? OddFrom(std::max(fewestCells, rows + 2)) : rows + 1;
    int wide = isCentred ? OddFrom(std::max(fewestCells, 2 * columns)) : columns + 1;
    treeContent->SetSize({static_cast<float>(wide) * cell.x, static_cast<float>(high) * cell.y});
}

void NodeTree::AddLine(const TreeNodeLook& from, const TreeNodeLook& to) {
    auto& line = dynamic_cast<UIConnectingLine&>(
        widgets_.Add(linePrefab, engine::Handle<engine::Node>(&treeContent->GetNode()), "lines"));
    Vector2 start = PlaceOf(from), end = PlaceOf(to);
    float rise = from.row == to.row ? 0 : lineRise;
    int point = 0;
    for (Vector2 place : {start, Vector2{start.x, start.y + rise}, Vector2{end.x, start.y + rise}, end})
        line.SetPoints(point++, place);
    line.BuildLine();
}

}  // namespace Vellmoor
