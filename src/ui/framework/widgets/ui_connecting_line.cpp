/*
 * Draws a path through a list of points by stretching and turning one straight piece between each
 * pair of neighbours. The points are collected first, then BuildLine() shows as many pieces as are
 * needed, and RefreshLine() only moves those.
 */
#include "ui/framework/widgets/ui_connecting_line.h"

#include <numbers>

namespace Vellmoor {

using engine::Vector2;

void UILine::SetPonts(Vector2 start, Vector2 end) {
    Vector2 way = end - start;
    // From (0, 0) to (0, 10) the piece becomes 10 long and is turned by 90 degrees.
    float degrees = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
    line->GetRect().SetSize({way.Length(), with});
    line->GetRect().SetPosition(start);
    line->GetNode().SetLocalRotation(engine::Rotation::FromAngles({0, 0, degrees}));
}

void UIConnectingLine::OnSpawn() {
    points_.clear();
    ResetLine();
}

void UIConnectingLine::SetPoints(int index, Vector2 point) {
    auto place = static_cast<size_t>(index);
    if (index >= 0 && place < points_.size())
        points_[place] = point;
    else
        points_.push_back(point);
}

void UIConnectingLine::BuildLine() {
    ResetLine();
    if (points_.empty()) return;
    Show();
    for (size_t i = 1; i < points_.size(); ++i) {
        UILine& line = GetOrCreateLine();
        line.Show();
        line.SetPonts(points_[i - 1], points_[i]);
    }
}

void UIConnectingLine::RefreshLine() {
    // Needs a piece for each pair already: at() throws where points were added beyond them.
    for (size_t i = 1; i < points_.size(); ++i) lines_.at(i - 1)->SetPonts(points_[i - 1], points_[i]);
}

void UIConnectingLine::ResetLine() {
    for (const auto& line : lines_) line->Hide();
}

UILine& UIConnectingLine::GetOrCreateLine() {
    for (const auto& line : lines_) {
        // After ResetLine() the first hidden piece is the next in order, so lines_[i - 1] ends at
        // point i, as RefreshLine() expects.
        if (!line->GetNode().IsActiveSelf()) return *line;
    }
    auto node = LinePrefab->GetNode().Copy(&GetNode());
    node->SetActive(false);
    lines_.push_back(node->Get<UILine>());
    return *lines_.back();
}

}  // namespace Vellmoor
