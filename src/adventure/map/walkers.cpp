/*
 * Works out where somebody stands on his road, and what part of it still lies ahead. ShareWalked
 * turns the remaining days into a share of the journey, which is then measured along the length of
 * the way's points. PlaceOfWalker and WayAhead use the same share, so the path ahead begins where
 * the walker stands.
 */
#include "adventure/map/walkers.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"

namespace Vellmoor {

using engine::Vector3;

namespace {

float LengthOf(const std::vector<Vector3>& way) {
    float length = 0;
    for (size_t i = 1; i < way.size(); ++i) length += (way[i] - way[i - 1]).Length();
    return length;
}

// How much of his way he has behind him.
float ShareWalked(const XXMapInteractionSP& interaction, const XXMapNavData& way, float dayProgress) {
    auto row = TableOf(interaction);
    // At least one day, so that the division holds. With 4 days, 3 remaining and half of today
    // gone, the share is (4 - 3 + 0.5) / 4 = 0.375. It may fall outside 0 to 1; whoever uses it
    // clamps it.
    auto days = static_cast<float>(std::max(1, row && row->Duration() > 0 ? row->Duration() : way.spend));
    return (days - static_cast<float>(interaction.RemainingTime) + dayProgress) / days;
}

}  // namespace

// The way must have at least one point. With pieces of 3 and 1, a share of 0.5 leaves 2, two
// thirds along the first piece. A full share ends at the last point, with no direction.
WalkerPlace PlaceOnWay(const std::vector<Vector3>& way, float share) {
    float left = LengthOf(way) * std::clamp(share, 0.0f, 1.0f);
    for (size_t i = 1; i < way.size(); ++i) {
        float piece = (way[i] - way[i - 1]).Length();
        if (left < piece) return {Between(way[i - 1], way[i], left / piece), (way[i] - way[i - 1]).Flat()};
        left -= piece;
    }
    return {way.back(), {}};
}

std::optional<WalkerPlace> PlaceOfWalker(const XXMapInteractionSP& interaction, float dayProgress) {
    const auto* start = TagOf(interaction.StartLocation.Get());
    if (start == nullptr) return {};
    const auto* way = NearestWay(interaction.StartLocation.Get(), interaction.EndLocation.Get());
    // With no road to follow he stands at his start, facing nowhere.
    if (way == nullptr) return WalkerPlace{XXMapGuides().GetPos(SquareOf(*start)), {}};
    return PlaceOnWay({way->navPoint.begin(), way->navPoint.end()},
                      ShareWalked(interaction, *way, dayProgress));
}

std::vector<Vector3> WayAhead(const XXMapInteractionSP& interaction, float dayProgress) {
    const auto* way = NearestWay(interaction.StartLocation.Get(), interaction.EndLocation.Get());
    if (way == nullptr) return {};
    std::vector<Vector3> ahead(way->navPoint.begin(), way->navPoint.end());
    float left = LengthOf(ahead) * std::clamp(ShareWalked(interaction, *way, dayProgress), 0.0f, 1.0f);
    size_t passed = 0;
    for (; passed + 1 < ahead.size(); ++passed) {
        float piece = (ahead[passed + 1] - ahead[passed]).Length();
        if (left < piece) {
            // The last point passed is moved to where he stands, and the erase below then drops
            // those before it. At the end of the road only the last point remains.
            ahead[passed] = Between(ahead[passed], ahead[passed + 1], left / piece);
            break;
        }
        left -= piece;
    }
    ahead.erase(ahead.begin(), ahead.begin() + static_cast<ptrdiff_t>(passed));
    return ahead;
}

}  // namespace Vellmoor
