/*
 * Places rectangles one after another so that they keep clear of those already taken. Find tries
 * each way by pushing the label past whatever it covers until it lies free, and takes the shortest
 * result. Find and Insist record the place they give, so the order of calls decides who has to
 * give way.
 */
#include "ui/screens/xing_xia/map/label_room.h"

#include <algorithm>

namespace Vellmoor {

using engine::Area;
using engine::Vector2;

namespace {

// Just so far that it doesn't touch what it has covered.
void MoveOff(Area& label, const Area& covered, LabelRoom::Way way) {
    // Without a gap the label would end up edge to edge with what it left. To the right of
    // something that ends at 5 it starts at 5.02.
    constexpr float gap = 0.02f;
    switch (way) {
        case LabelRoom::Way::Up:
            label.y = covered.Top() + gap;
            break;
        case LabelRoom::Way::Down:
            label.y = covered.y - label.height - gap;
            break;
        case LabelRoom::Way::Left:
            label.x = covered.x - label.width - gap;
            break;
        case LabelRoom::Way::Right:
            label.x = covered.Right() + gap;
            break;
    }
}

Vector2 Between(const Area& from, const Area& to) {
    return {to.x - from.x, to.y - from.y};
}

}  // namespace

std::optional<Vector2> LabelRoom::Find(const Area& wanted, std::initializer_list<Way> ways, float farthest) {
    std::optional<Area> nearest;
    for (Way way : ways) {
        auto free = Free(Inside(wanted), way, farthest);
        // Only a strictly shorter move wins, so of equal ones the way named first is kept. A label
        // that is free from the start takes the first way without being pushed.
        bool isNearer =
            free && (!nearest || Between(wanted, *free).Length() < Between(wanted, *nearest).Length());
        if (isNearer) nearest = free;
    }
    // A failed search takes no room, and the caller can still insist.
    if (!nearest) return {};
    Keep(*nearest);
    return Between(wanted, *nearest);
}

std::optional<Area> LabelRoom::Free(Area label, Way way, float farthest) const {
    const Area start = label;
    // One push may lead onto the next taken area, so it goes on in the same direction. It ends
    // when nothing is covered, or when the label has gone too far or over the edge.
    while (const Area* covered = Below(label)) {
        MoveOff(label, *covered, way);
        if (Between(start, label).Length() > farthest || Inside(label) != label) return {};
    }
    return label;
}

Vector2 LabelRoom::Insist(const Area& wanted) {
    Area label = Inside(wanted);
    Keep(label);
    return Between(wanted, label);
}

Area LabelRoom::Inside(Area label) const {
    // On land from 0 to 10 a label 3 wide that wants 9 gets 7. The lower bound is applied last, so
    // a label wider than the land begins at its left edge.
    label.x = std::max(whole_.x, std::min(label.x, whole_.Right() - label.width));
    label.y = std::max(whole_.y, std::min(label.y, whole_.Top() - label.height));
    return label;
}

const Area* LabelRoom::Below(const Area& label) const {
    auto found = std::ranges::find_if(taken_, [&](const Area& taken) {
        auto both = taken.Intersection(label);
        // Areas that merely touch share no width or no height and don't count as covered.
        return both.width > 0 && both.height > 0;
    });
    // Points into taken_, so it holds only until the next Keep.
    return found == taken_.end() ? nullptr : &*found;
}

}  // namespace Vellmoor
