#include "adventure/map/walkers.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"

namespace Vellmoor {

using engine::Vector3;

WalkerPlace PlaceOnWay(const std::vector<Vector3>& way, float share) {
    float length = 0;
    for (size_t i = 1; i < way.size(); ++i) length += (way[i] - way[i - 1]).Length();
    float left = length * std::clamp(share, 0.0f, 1.0f);
    for (size_t i = 1; i < way.size(); ++i) {
        float piece = (way[i] - way[i - 1]).Length();
        if (left < piece) return {Between(way[i - 1], way[i], left / piece), (way[i] - way[i - 1]).Flat()};
        left -= piece;
    }
    return {way.back(), {}};
}

std::vector<Vector3> WayOfWalker(const XXMapInteractionSP& interaction) {
    std::vector<Vector3> points;
    const auto* way = NearestWay(interaction.StartLocation.Get(), interaction.EndLocation.Get());
    if (way != nullptr) points.assign(way->navPoint.begin(), way->navPoint.end());
    return points;
}

std::optional<WalkerPlace> PlaceOfWalker(const XXMapInteractionSP& interaction, float dayProgress) {
    const auto* start = TagOf(interaction.StartLocation.Get());
    if (start == nullptr) return {};
    const auto* way = NearestWay(interaction.StartLocation.Get(), interaction.EndLocation.Get());
    if (way == nullptr) return WalkerPlace{XXMapGuides().GetPos(SquareOf(*start)), {}};
    auto row = TableOf(interaction);
    auto days = static_cast<float>(std::max(1, row && row->Duration() > 0 ? row->Duration() : way->spend));
    float passed = days - static_cast<float>(interaction.RemainingTime) + dayProgress;
    return PlaceOnWay({way->navPoint.begin(), way->navPoint.end()}, passed / days);
}

}  // namespace Vellmoor
