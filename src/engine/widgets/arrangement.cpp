/*
 * Measures children and gives each a room within the inner area. Asking for a wanted size and
 * arranging go through the same sums, so that the height asked for fits the widths handed out
 * later. Rows and columns turn each child into a part with a length and a share of what is left,
 * and ShareOut() makes places of them; a grid reckons from its cell size alone. Each setter asks
 * for a new layout.
 */
#include "engine/widgets/arrangement.h"

#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

void Arrangement::SetPadding(const Margins& padding) {
    padding_ = padding;
    NeedsLayout();
}

std::vector<Rect*> Arrangement::Children() const {
    return GetRect().ArrangedChildren();
}

void Line::SetGap(float gap) {
    gap_ = gap;
    NeedsLayout();
}

// Whoever has no wish takes what the others leave.
Line::Part Line::Wish(const Rect& child, std::optional<float> length) {
    // A length of 50 without Grow() gives 50 and no share; no length and no Grow() gives 0 and a
    // share of 1. With Grow() set, the child keeps its length as a base and takes its share on
    // top.
    return {length.value_or(0), child.Grow() > 0 ? child.Grow() : length ? 0.f : 1.f};
}

void Line::ShareOut(std::vector<Part>& parts, float room) const {
    if (parts.empty()) return;
    // What is left after lengths and gaps. In a room of 300 with a gap of 10, parts of 100 and 50
    // leave 140; if only the second grows, it becomes 190.
    float grow = 0, left = room - gap_ * static_cast<float>(parts.size() - 1);
    for (const auto& part : parts) {
        left -= part.length;
        grow += part.grow;
    }
    float start = 0, gap = gap_;
    if (grow > 0) {
        // With too little room the rest is negative, and the growing parts shrink by their shares,
        // down to 0 at the least. As they use up the rest, gather_ matters only where nobody
        // grows.
        for (auto& part : parts) part.length = std::max(0.f, part.length + left * part.grow / grow);
    } else if (gather_ == Gather::Center) {
        // If the parts are too long, the start turns negative and they stick out equally at both
        // ends.
        start = left / 2;
    } else if (gather_ == Gather::End) {
        start = left;
    } else if (gather_ == Gather::Spread && parts.size() > 1) {
        // Widens the gaps but never narrows them. A single part has no gap to widen and stays at
        // the start.
        gap += std::max(0.f, left / static_cast<float>(parts.size() - 1));
    }
    for (auto& part : parts) {
        part.start = start;
        start += part.length + gap;
    }
}

// --- Row ---

std::vector<Line::Part> Row::Parts(std::span<Rect* const> children, float width) const {
    std::vector<Part> parts;
    for (Rect* child : children) parts.push_back(Wish(*child, child->WantedWidth()));
    ShareOut(parts, width);
    return parts;
}

void Row::Arrange(std::span<Rect* const> children, const Area& inside) {
    auto parts = Parts(children, inside.width);
    for (size_t i = 0; i < parts.size(); ++i) {
        children[i]->PlaceIn({inside.x + parts[i].start, inside.y, parts[i].length, inside.height}, true);
    }
}

std::optional<float> Row::WantedWidth() {
    auto children = Children();
    // Made a float before the 1 is taken off, since an unsigned 0 would wrap round. Without
    // children there is no gap.
    float width = padding_.Wide() + gap_ * std::max(0.f, static_cast<float>(children.size()) - 1);
    for (Rect* child : children) width += child->WantedWidth().value_or(0);
    return width;
}

std::optional<float> Row::WantedHeight(float width) {
    auto children = Children();
    // How high a child wants to be can depend on its width, so the widths are shared out first,
    // just as Arrange() does it.
    auto parts = Parts(children, width - padding_.Wide());
    float height = 0;
    for (size_t i = 0; i < parts.size(); ++i) {
        height = std::max(height, children[i]->WantedHeight(parts[i].length).value_or(0));
    }
    return height + padding_.High();
}

// --- Column ---

void Column::Arrange(std::span<Rect* const> children, const Area& inside) {
    std::vector<Part> parts;
    for (Rect* child : children) parts.push_back(Wish(*child, child->WantedHeight(inside.width)));
    ShareOut(parts, inside.height);
    for (size_t i = 0; i < parts.size(); ++i) {
        // Parts are counted from the top downwards, while y grows upwards: with the top at 100, a
        // start of 20 and a length of 30 put the bottom at 50.
        float bottom = inside.Top() - parts[i].start - parts[i].length;
        children[i]->PlaceIn({inside.x, bottom, inside.width, parts[i].length}, true);
    }
}

std::optional<float> Column::WantedWidth() {
    float width = 0;
    for (Rect* child : Children()) width = std::max(width, child->WantedWidth().value_or(0));
    return width + padding_.Wide();
}

std::optional<float> Column::WantedHeight(float width) {
    auto children = Children();
    float height = padding_.High() + gap_ * std::max(0.f, static_cast<float>(children.size()) - 1);
    for (Rect* child : children) height += child->WantedHeight(width - padding_.Wide()).value_or(0);
    return height;
}

// --- Grid ---

void Grid::SetColumns(int columns) {
    columns_ = columns;
    NeedsLayout();
}

void Grid::SetCell(Vector2 cell) {
    cell_ = cell;
    NeedsLayout();
}

void Grid::SetGap(Vector2 gap) {
    gap_ = gap;
    NeedsLayout();
}

int Grid::ColumnsIn(float width) const {
    if (columns_ > 0) return columns_;
    // A row has one gap fewer than cells, so one is added to the width: 320 with cells of 100 and
    // gaps of 10 gives 330 / 110, 3 columns. The lower bounds keep the divisor above zero and
    // leave at least one column.
    return std::max(1, static_cast<int>((width + gap_.x) / std::max(1.f, cell_.x + gap_.x)));
}

void Grid::Arrange(std::span<Rect* const> children, const Area& inside) {
    int columns = ColumnsIn(inside.width);
    float count = static_cast<float>(columns);
    float width = cell_.x > 0 ? cell_.x : (inside.width - gap_.x * (count - 1)) / count;
    // Centres the block of columns. Where they share the room, nothing is left over and it starts
    // at the inner edge.
    float left = inside.x + (inside.width - width * count - gap_.x * (count - 1)) / 2;
    for (size_t i = 0; i < children.size(); ++i) {
        float column = static_cast<float>(static_cast<int>(i) % columns);
        float row = static_cast<float>(static_cast<int>(i) / columns);
        children[i]->PlaceIn({left + column * (width + gap_.x),
                              inside.Top() - row * (cell_.y + gap_.y) - cell_.y, width, cell_.y},
                             true);
    }
}

std::optional<float> Grid::WantedWidth() {
    // Without a fixed number of columns and cell width, the grid follows the width it is given and
    // has none to ask for.
    if (columns_ <= 0 || cell_.x <= 0) return std::nullopt;
    return padding_.Wide() + static_cast<float>(columns_) * (cell_.x + gap_.x) - gap_.x;
}

std::optional<float> Grid::WantedHeight(float width) {
    auto count = static_cast<int>(Children().size());
    int columns = ColumnsIn(width - padding_.Wide());
    // Rounded up, so that a row begun counts in full: 7 children in 3 columns need 3 rows.
    int rows = (count + columns - 1) / columns;
    // No rows would come to minus one gap, hence the 0.
    return padding_.High() + std::max(0.f, static_cast<float>(rows) * (cell_.y + gap_.y) - gap_.y);
}

}  // namespace Vellmoor::engine
