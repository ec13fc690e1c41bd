/*
 * Pushes a word's rectangle into the field and, if something covers it there, tries the spots that
 * the edges of the taken areas yield and picks the nearest free one. Nothing is kept between
 * calls, so whoever places several words adds each result to the taken areas himself.
 */
#include "ui/screens/battle/room_for_words.h"

#include <algorithm>
#include <limits>
#include <vector>

namespace Vellmoor {

using engine::Area;

namespace {

// What only touches takes no room.
bool Covers(const Area& one, const Area& other) {
    constexpr float touching = 0.01f;
    auto both = one.Intersection(other);
    return both.width > touching && both.height > touching;
}

Area Within(Area word, const Area& field) {
    // The inner max keeps clamp's bounds in order when the word is wider than the field; it then
    // lies at the left edge.
    word.x = std::clamp(word.x, field.x, std::max(field.x, field.Right() - word.width));
    word.y = std::clamp(word.y, field.y, std::max(field.y, field.Top() - word.height));
    return word;
}

float Distance(const Area& from, const Area& to) {
    return (engine::Vector2{to.x, to.y} - engine::Vector2{from.x, from.y}).Length();
}

}  // namespace

// Room begins where something else ends: the nearest free place touches one thing beside it, and one above or
// below it.
Area FindRoom(Area word, std::span<const Area> taken, const Area& field) {
    word = Within(word, field);
    auto isFree = [&](const Area& place) {
        return std::ranges::none_of(taken, [&](const Area& other) { return Covers(place, other); });
    };
    if (isFree(word)) return word;
    // A word at x 10, 4 wide, against an area from 8 to 15 gets the columns 10, 4 and 15; in the
    // same row 15 wins, being 5 away and not 6.
    std::vector<float> columns{word.x}, rows{word.y};
    for (const auto& other : taken) {
        columns.insert(columns.end(), {other.x - word.width, other.Right()});
        rows.insert(rows.end(), {other.y - word.height, other.Top()});
    }
    Area nearest = word;
    float least = std::numeric_limits<float>::max();
    for (float x : columns) {
        for (float y : rows) {
            Area place{x, y, word.width, word.height};
            float way = Distance(word, place);
            // The cheap test comes first; at equal distance the earlier spot stays.
            if (way >= least || Within(place, field) != place || !isFree(place)) continue;
            nearest = place;
            least = way;
        }
    }
    return nearest;
}

}  // namespace Vellmoor
