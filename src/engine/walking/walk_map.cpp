/*
 * Lays a grid of squares over the areas, counts for each square the circles that cover it, and
 * searches among the open ones. A way starts as a chain of neighbouring squares from Search(),
 * which Straightened() then reduces to the corners that are needed. Search() and Flood() are const
 * but write to the same notes in steps_, told apart by the number in searches_, so they must run
 * one after the other. Block() and Unblock() have to come in pairs with equal circles, or the
 * counts no longer fit.
 */
#include "engine/walking/walk_map.h"

namespace Vellmoor::engine {

namespace {

// Counts the edges that lie to the right of the place at its height: an odd number means inside.
// This holds for hollow shapes too, and in whichever direction the corners run.
bool IsInside(const WalkMap::Corners& corners, Vector2 place) {
    bool isInside = false;
    for (size_t i = 0, before = corners.size() - 1; i < corners.size(); before = i++) {
        Vector2 a = corners[i], b = corners[before];
        // An edge counts only if its ends lie on different sides of this height. That also leaves
        // out level edges, for which the division below would be by zero.
        if ((a.y > place.y) == (b.y > place.y)) continue;
        if (place.x < a.x + (b.x - a.x) * (place.y - a.y) / (b.y - a.y)) isInside = !isInside;
    }
    return isInside;
}

}  // namespace

WalkMap::WalkMap(const std::vector<Corners>& areas, float square) : square_(square) {
    Vector2 low{INFINITY, INFINITY}, high{-INFINITY, -INFINITY};
    for (const auto& area : areas) {
        for (Vector2 corner : area) {
            low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
            high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
        }
    }
    // Without any extent there are no squares: columns_ stays 0, and the searches find nowhere.
    if (!(low.x < high.x && low.y < high.y)) return;
    // A very wide land gets larger squares rather than more of them.
    constexpr float mostSquares = 100'000;
    // Land of 100 by 100 units gets squares of about 0.32 instead of 0.25, the root of 10,000 /
    // 100,000.
    square_ = std::max(square_, std::sqrt((high.x - low.x) * (high.y - low.y) / mostSquares));
    corner_ = low;
    // One more than fits, so that the far edge still falls into a square: 10 units at 0.25 make 41
    // columns.
    columns_ = static_cast<int>((high.x - low.x) / square_) + 1;
    rows_ = static_cast<int>((high.y - low.y) / square_) + 1;

    size_t count = static_cast<size_t>(columns_) * rows_;
    blocks_.resize(count);
    steps_.resize(count);
    isGround_.resize(count);
    for (size_t i = 0; i < count; ++i) {
        isGround_[i] = std::any_of(areas.begin(), areas.end(), [&](const auto& area) {
            return IsInside(area, MiddleOf(static_cast<int>(i)));
        });
    }
}

// --- Squares ---

int WalkMap::SquareOf(Vector2 place) const {
    Vector2 away = (place - corner_) * (1 / square_);
    // Tested before the cast, which would round -0.5 to column 0. Put this way round, it turns
    // away NaN as well.
    if (!(away.x >= 0 && away.y >= 0 && away.x < columns_ && away.y < rows_)) return nowhere;
    return static_cast<int>(away.y) * columns_ + static_cast<int>(away.x);
}

Vector2 WalkMap::MiddleOf(int square) const {
    return corner_ + Vector2{square % columns_ + 0.5f, square / columns_ + 0.5f} * square_;
}

bool WalkMap::IsGround(Vector2 place) const {
    int square = SquareOf(place);
    return square != nowhere && isGround_[static_cast<size_t>(square)] != 0;
}

bool WalkMap::IsFree(Vector2 place) const {
    int square = SquareOf(place);
    return square != nowhere && IsOpen(square);
}

void WalkMap::Count(const Circle& circle, int change) {
    auto index = [&](float place, float corner, int most) {
        // Clamped to the grid, so a circle beyond the edge still looks at the squares there; the
        // distance test below sorts them out.
        return std::clamp(static_cast<int>(std::floor((place - corner) / square_)), 0, most - 1);
    };
    if (columns_ == 0) return;
    // What was reachable may have changed, so the next RandomPlace() has to flood again.
    reachedFrom_ = nowhere;
    auto [middle, radius] = circle;
    for (int y = index(middle.y - radius, corner_.y, rows_); y <= index(middle.y + radius, corner_.y, rows_);
         ++y) {
        for (int x = index(middle.x - radius, corner_.x, columns_);
             x <= index(middle.x + radius, corner_.x, columns_); ++x) {
            int square = y * columns_ + x;
            if ((MiddleOf(square) - middle).Length() <= radius) blocks_[square] += change;
        }
    }
}

// In ever wider frames around the place.
int WalkMap::NearestOpen(Vector2 place) const {
    if (columns_ == 0) return nowhere;
    Vector2 away = (place - corner_) * (1 / square_);
    int x = static_cast<int>(std::clamp(away.x, 0.f, columns_ - 1.f));
    int y = static_cast<int>(std::clamp(away.y, 0.f, rows_ - 1.f));
    int best = nowhere;
    float bestDistance = INFINITY;
    // The first frame with an open square ends the search, and within it the nearest middle wins.
    // A place outside the grid starts from the closest square at the edge.
    for (int reach = 0; reach < std::max(columns_, rows_) && best == nowhere; ++reach) {
        for (int row = std::max(0, y - reach); row <= std::min(rows_ - 1, y + reach); ++row) {
            bool isEdge = std::abs(row - y) == reach;
            // The upper and lower row of a frame are walked in full, the rows between only at
            // their two ends: with a reach of 2, columns x - 2 and x + 2.
            for (int column = x - reach; column <= x + reach;
                 column += isEdge || reach == 0 ? 1 : 2 * reach) {
                if (column < 0 || column >= columns_) continue;
                int square = row * columns_ + column;
                float distance = (MiddleOf(square) - place).Length();
                if (!IsOpen(square) || distance >= bestDistance) continue;
                best = square;
                bestDistance = distance;
            }
        }
    }
    return best;
}

bool WalkMap::IsStraight(Vector2 from, Vector2 to) const {
    // At least two samples for each square's length: 1 unit over squares of 0.25 gives 9. The
    // start itself isn't tested, so whoever needs it free asks IsFree() first.
    int steps = static_cast<int>((to - from).Length() / square_ * 2) + 1;
    for (int i = 1; i <= steps; ++i) {
        if (!IsFree(Between(from, to, static_cast<float>(i) / static_cast<float>(steps)))) return false;
    }
    return true;
}

// Aslant only where both squares beside the corner are open.
template <class Visit>
void WalkMap::VisitNeighbours(int square, Visit visit) const {
    int x = square % columns_, y = square / columns_;
    std::array<bool, 4> isOpen{x + 1 < columns_ && IsOpen(square + 1),
                               y + 1 < rows_ && IsOpen(square + columns_), x > 0 && IsOpen(square - 1),
                               y > 0 && IsOpen(square - columns_)};
    // In the order of a turn, so that each direction and the next one enclose a corner. Each
    // slanting neighbour thus comes up once, and lies within the grid because both squares beside
    // it do.
    std::array<int, 4> steps{1, columns_, -1, -columns_};
    for (size_t i = 0; i < 4; ++i) {
        if (!isOpen[i]) continue;
        visit(square + steps[i], 1.f);
        size_t next = (i + 1) % 4;
        int aslant = square + steps[i] + steps[next];
        if (isOpen[next] && IsOpen(aslant)) visit(aslant, 1.41421356f);
    }
}

// --- Ways ---

std::vector<Vector2> WalkMap::FindWay(Vector2 from, Vector2 to) const {
    int goal = NearestOpen(to);
    if (goal == nowhere) return {};
    Vector2 last = IsFree(to) ? to : MiddleOf(goal);
    if (IsFree(from) && IsStraight(from, last)) return {last};
    // There is an open square, since one was found for the goal, so this one can't be nowhere.
    int start = NearestOpen(from);
    int end = Search(start, goal);
    std::vector<Vector2> way;
    for (int square = end; square != nowhere; square = steps_[square].before) way.push_back(MiddleOf(square));
    std::reverse(way.begin(), way.end());
    // The exact place replaces the square's middle only if the goal was reached; otherwise the way
    // ends at the nearest square that could be.
    if (end == goal) way.back() = last;
    return Straightened(from, std::move(way));
}

// Always goes on from the square that promises the shortest way; it need not be the very shortest.
int WalkMap::Search(int from, int to) const {
    struct Open {
        float promise;
        int square;
        // Turned round, because the heap functions bring the greatest to the front and the
        // smallest promise is wanted.
        bool operator<(const Open& other) const { return promise > other.promise; }
    };
    int goalX = to % columns_, goalY = to / columns_;
    auto rest = [&](int square) {
        auto x = static_cast<float>(std::abs(square % columns_ - goalX));
        auto y = static_cast<float>(std::abs(square / columns_ - goalY));
        // The length over open ground, in squares: 3 across and 4 along make 3 slanting steps and
        // 1 straight one, about 5.24.
        return std::max(x, y) + 0.41421356f * std::min(x, y);
    };
    // Counting the rest double draws the search towards the goal. It looks at fewer squares, and
    // may miss the shortest way for that.
    constexpr float haste = 2;

    // A new number makes all older notes void without clearing them.
    ++searches_;
    std::vector<Open> open{{0, from}};
    steps_[from] = {searches_, nowhere, 0, false};
    int nearest = from;
    while (!open.empty()) {
        std::pop_heap(open.begin(), open.end());
        int square = open.back().square;
        open.pop_back();
        // A square is pushed again whenever a shorter way to it turns up; only its first turn
        // counts, the later ones are skipped.
        if (std::exchange(steps_[square].isDone, true)) continue;
        // Remembered in case the goal can't be reached: then the way leads here.
        if (rest(square) < rest(nearest)) nearest = square;
        if (square == to) break;
        float spent = steps_[square].spent;
        VisitNeighbours(square, [&](int next, float length) {
            auto& step = steps_[next];
            // What is done stays done: a shorter way to it would have to be followed all over again.
            if (step.search == searches_ && (step.isDone || step.spent <= spent + length)) return;
            step = {searches_, square, spent + length, false};
            open.push_back({step.spent + rest(next) * haste, next});
            std::push_heap(open.begin(), open.end());
        });
    }
    return nearest;
}

// Leaves out every corner that can be cut.
std::vector<Vector2> WalkMap::Straightened(Vector2 from, std::vector<Vector2> way) const {
    std::vector<Vector2> corners;
    for (size_t i = 0; i + 1 < way.size(); ++i) {
        // A corner is dropped while the one after it can be seen from the last corner kept. Once
        // it can't, this one is kept and the view goes on from here.
        if (IsStraight(from, way[i + 1])) continue;
        corners.push_back(way[i]);
        from = way[i];
    }
    if (!way.empty()) corners.push_back(way.back());
    return corners;
}

Vector2 WalkMap::RandomPlace(Vector2 from, Random& random) const {
    int start = NearestOpen(from);
    if (start == nowhere) return from;
    // Flooded only if the start lies in another square than last time, or something was blocked or
    // unblocked since.
    if (std::exchange(reachedFrom_, start) != start) Flood(start);
    int last = static_cast<int>(reached_.size()) - 1;
    return MiddleOf(reached_[random.Integer(0, last)]);
}

void WalkMap::Flood(int start) const {
    ++searches_;
    reached_ = {start};
    steps_[start].search = searches_;
    // The list is queue and result in one: it grows while it is walked, hence the index, as
    // iterators wouldn't survive the growth.
    for (size_t i = 0; i < reached_.size(); ++i) {
        VisitNeighbours(reached_[i], [&](int next, float) {
            if (std::exchange(steps_[next].search, searches_) != searches_) reached_.push_back(next);
        });
    }
}

}  // namespace Vellmoor::engine
