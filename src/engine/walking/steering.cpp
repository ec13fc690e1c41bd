#include "engine/walking/steering.h"

#include <numbers>

namespace Vellmoor::engine {

namespace {

float Dot(Vector2 a, Vector2 b) {
    return a.x * b.x + a.y * b.y;
}

Vector2 Unit(Vector2 way) {
    float length = way.Length();
    return length > 0 ? way * (1 / length) : Vector2{};
}

}  // namespace

void Steering::WalkTo(const WalkMap& map, Vector2 from, Vector2 to) {
    way_ = map.FindWay(from, to);
    std::reverse(way_.begin(), way_.end());
    stuckFor_ = 0;
    newWays_ = 0;
}

void Steering::Stop() {
    way_.clear();
    velocity_ = {};
}

Vector2 Steering::Step(const WalkMap& map, Vector2 place, std::span<const Body> others, float seconds) {
    if (seconds <= 0 || HasArrived(place)) return place;
    Turn(Evade(place, Unit(way_.back() - place), others), seconds);
    Vector2 next = Next(map, place, others, seconds);
    velocity_ = (next - place) * (1 / seconds);
    NoticeWhenStuck(map, next, (next - place).Length(), seconds);
    return next;
}

// Corners are passed at some distance, the end only at its own.
bool Steering::HasArrived(Vector2 place) {
    while (way_.size() > 1 && (way_.back() - place).Length() < radius) way_.pop_back();
    if (way_.size() == 1 && (way_.back() - place).Length() <= stopDistance) Stop();
    return way_.empty();
}

// Who comes near is passed on the side on which he isn't. Two who walk straight into each other both go left.
Vector2 Steering::Evade(Vector2 place, Vector2 wish, std::span<const Body> others) const {
    constexpr float care = 0.9f;  // units between two bodies from which they take notice
    Vector2 sum = wish;
    for (const auto& other : others) {
        Vector2 away = other.place - place;
        float gap = away.Length() - radius - other.radius;
        if (gap > care || Dot(away, wish) <= 0) continue;
        Vector2 left{-wish.y, wish.x};
        float side = Dot(away, left) > 0.05f ? -1.f : 1.f;
        sum = sum + left * (side * (1 - std::max(gap, 0.f) / care) * 1.2f);
    }
    return Unit(sum);
}

void Steering::Turn(Vector2 wish, float seconds) {
    float angle = std::atan2(heading_.x * wish.y - heading_.y * wish.x, Dot(heading_, wish));
    float most = turning * seconds * std::numbers::pi_v<float> / 180;
    angle = std::clamp(angle, -most, most);
    float cosine = std::cos(angle), sine = std::sin(angle);
    heading_ = {heading_.x * cosine - heading_.y * sine, heading_.x * sine + heading_.y * cosine};
}

// Slower while it still turns, past others without touching them, and never off the ground.
Vector2 Steering::Next(const WalkMap& map, Vector2 from, std::span<const Body> others, float seconds) const {
    float ahead = std::max(0.1f, Dot(heading_, Unit(way_.back() - from)));
    Vector2 to = from + heading_ * std::min(speed * ahead * seconds, (way_.back() - from).Length());
    for (const auto& other : others) {
        Vector2 away = to - other.place;
        float overlap = radius + other.radius - away.Length();
        if (overlap > 0) to = to + Unit(away) * (overlap / 2);
    }
    // Who stands too close to something may go on over it, but nobody leaves the ground who isn't beside it
    // already.
    bool isFree = map.IsFree(from), isOnGround = map.IsGround(from);
    for (Vector2 place : {to, Vector2{to.x, from.y}, Vector2{from.x, to.y}}) {
        if (map.IsFree(place) || !isOnGround || (!isFree && map.IsGround(place))) return place;
    }
    return from;
}

// Something new stands in the way, or somebody took the place: it looks for another way, and in the end
// stays.
void Steering::NoticeWhenStuck(const WalkMap& map, Vector2 place, float progress, float seconds) {
    constexpr float patience = 0.6f;
    constexpr int mostNewWays = 3;
    stuckFor_ = progress < speed * seconds * 0.25f ? stuckFor_ + seconds : 0;
    if (stuckFor_ < patience) return;
    if (newWays_ >= mostNewWays) return Stop();
    int tried = newWays_ + 1;
    WalkTo(map, place, way_.front());
    newWays_ = tried;
}

}  // namespace Vellmoor::engine
