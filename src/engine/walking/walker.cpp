#include "engine/walking/walker.h"

#include <numbers>

#include "engine/loop/clock.h"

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

void Walker::WalkTo(Vector3 place) {
    way_ = TheGround().Map().FindWay(Place(), OnGround(place));
    std::reverse(way_.begin(), way_.end());
    stuckFor_ = 0;
    newWays_ = 0;
}

void Walker::Stop() {
    way_.clear();
    velocity_ = {};
}

std::vector<Vector3> Walker::Way() const {
    std::vector<Vector3> way;
    for (auto corner = way_.rbegin(); corner != way_.rend(); ++corner)
        way.emplace_back(corner->x, 0.f, corner->y);
    return way;
}

void Walker::OnEnable() {
    TheGround().walkers_.push_back(this);
}

void Walker::OnDisable() {
    std::erase(TheGround().walkers_, this);
    Stop();
}

void Walker::OnFrame() {
    float seconds = TheClock().FrameTime();
    if (seconds <= 0 || HasArrived()) return;
    Vector2 place = Place(), wish = Evade(Unit(way_.back() - place));
    Turn(wish, seconds);
    Vector2 next = Step(place, seconds);
    velocity_ = (next - place) * (1 / seconds);
    auto now = GetNode().Position();
    GetNode().SetPosition({next.x, now.y, next.y});
    NoticeWhenStuck((next - place).Length(), seconds);
}

// Corners are passed at some distance, the end only at its own.
bool Walker::HasArrived() {
    while (way_.size() > 1 && (way_.back() - Place()).Length() < radius_) way_.pop_back();
    if (way_.size() == 1 && (way_.back() - Place()).Length() <= stopDistance_) Stop();
    return way_.empty();
}

// Who comes near is passed on the side on which he isn't. Two who walk straight into each other both go left.
Vector2 Walker::Evade(Vector2 wish) const {
    constexpr float care = 0.9f;  // units between two bodies from which they take notice
    Vector2 place = Place(), sum = wish;
    for (const Walker* other : TheGround().Walkers()) {
        if (other == this) continue;
        Vector2 away = other->Place() - place;
        float gap = away.Length() - radius_ - other->radius_;
        if (gap > care || Dot(away, wish) <= 0) continue;
        Vector2 left{-wish.y, wish.x};
        float side = Dot(away, left) > 0.05f ? -1.f : 1.f;
        sum = sum + left * (side * (1 - std::max(gap, 0.f) / care) * 1.2f);
    }
    return Unit(sum);
}

void Walker::Turn(Vector2 wish, float seconds) {
    float angle = std::atan2(heading_.x * wish.y - heading_.y * wish.x, Dot(heading_, wish));
    float most = turning_ * seconds * std::numbers::pi_v<float> / 180;
    angle = std::clamp(angle, -most, most);
    float cosine = std::cos(angle), sine = std::sin(angle);
    heading_ = {heading_.x * cosine - heading_.y * sine, heading_.x * sine + heading_.y * cosine};
}

// Slower while it still turns, past others without touching them, and never off the ground.
Vector2 Walker::Step(Vector2 from, float seconds) const {
    float ahead = std::max(0.1f, Dot(heading_, Unit(way_.back() - from)));
    Vector2 to = from + heading_ * std::min(speed_ * ahead * seconds, (way_.back() - from).Length());
    for (const Walker* other : TheGround().Walkers()) {
        if (other == this) continue;
        Vector2 away = to - other->Place();
        float overlap = radius_ + other->radius_ - away.Length();
        if (overlap > 0) to = to + Unit(away) * (overlap / 2);
    }
    const auto& map = TheGround().Map();
    if (map.IsFree(to) || !map.IsFree(from)) return to;
    for (Vector2 along : {Vector2{to.x, from.y}, Vector2{from.x, to.y}}) {
        if (map.IsFree(along)) return along;
    }
    return from;
}

// Something new stands in the way, or somebody took the place: it looks for another way, and in the end
// stays.
void Walker::NoticeWhenStuck(float progress, float seconds) {
    constexpr float patience = 0.6f;
    constexpr int mostNewWays = 3;
    stuckFor_ = progress < speed_ * seconds * 0.25f ? stuckFor_ + seconds : 0;
    if (stuckFor_ < patience) return;
    if (newWays_ >= mostNewWays) return Stop();
    int tried = newWays_ + 1;
    Vector2 end = way_.front();
    WalkTo({end.x, 0, end.y});
    newWays_ = tried;
}

}  // namespace Vellmoor::engine
