#include "ui/screens/xing_xia/map/label_room.h"

#include <algorithm>

namespace Vellmoor {

using engine::Area;
using engine::Vector2;

std::optional<Vector2> LabelRoom::Find(const Area& wanted, Way way, float farthest) {
    constexpr float gap = 0.02f;  // so that it doesn't touch what it has just left
    Area label = Inside(wanted);
    float start = label.y;
    while (const Area* covered = Below(label)) {
        label.y = way == Way::Up ? covered->Top() + gap : covered->y - label.height - gap;
        if (std::abs(label.y - start) > farthest || Inside(label) != label) return {};
    }
    Keep(label);
    return Vector2(label.x - wanted.x, label.y - wanted.y);
}

Vector2 LabelRoom::Insist(const Area& wanted) {
    Area label = Inside(wanted);
    Keep(label);
    return {label.x - wanted.x, label.y - wanted.y};
}

Area LabelRoom::Inside(Area label) const {
    label.x = std::max(whole_.x, std::min(label.x, whole_.Right() - label.width));
    label.y = std::max(whole_.y, std::min(label.y, whole_.Top() - label.height));
    return label;
}

const Area* LabelRoom::Below(const Area& label) const {
    auto found = std::ranges::find_if(taken_, [&](const Area& taken) {
        auto both = taken.Intersection(label);
        return both.width > 0 && both.height > 0;
    });
    return found == taken_.end() ? nullptr : &*found;
}

}  // namespace Vellmoor
