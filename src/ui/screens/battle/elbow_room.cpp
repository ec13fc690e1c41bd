#include "ui/screens/battle/elbow_room.h"

#include <algorithm>
#include <cmath>

namespace Vellmoor {

namespace {

constexpr float wide = 1.45f, deep = 3;  // so much room one takes up as he is seen
constexpr float farthest = 1.1f;
constexpr float pushes = 3, goesBack = 0.8f;  // a second, for each unit too near or too far

// How far the left one has to go to the left, and the right one to the right.
float Crowding(const Jostled& left, const Jostled& right) {
    float behind = std::abs(left.place.y - right.place.y) / deep;
    float between = right.place.x + right.aside - left.place.x - left.aside;
    return std::max(0.f, wide * (1 - behind * behind) - between) / 2;
}

}  // namespace

void MakeElbowRoom(std::span<Jostled> people, float seconds) {
    auto byPlace = [](const Jostled& a, const Jostled& b) {
        return a.place.x + a.aside < b.place.x + b.aside;
    };
    std::vector<float> ways(people.size());
    for (size_t i = 0; i < people.size(); ++i) {
        for (size_t j = i + 1; j < people.size(); ++j) {
            bool isInOrder = !byPlace(people[j], people[i]);
            size_t left = isInOrder ? i : j, right = isInOrder ? j : i;
            float way = Crowding(people[left], people[right]);
            ways[left] -= way;
            ways[right] += way;
        }
    }
    for (size_t i = 0; i < people.size(); ++i) {
        float& aside = people[i].aside;
        float way = ways[i] * pushes - aside * goesBack;
        aside = std::clamp(aside + way * std::min(seconds, 0.1f), -farthest, farthest);
    }
}

}  // namespace Vellmoor
