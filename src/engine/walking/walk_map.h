// Finds ways over the ground, which is divided into small squares: one can walk where a square's middle lies
// in one of the areas and no round thing stands. Places are x and z of the world.
#pragma once

#include <vector>

#include "base/random.h"
#include "engine/geometry.h"

namespace Vellmoor::engine {

class WalkMap {
  public:
    using Corners = std::vector<Vector2>;
    struct Circle {
        Vector2 middle;
        float radius = 0;
    };

    explicit WalkMap(const std::vector<Corners>& areas, float square = 0.25f);

    // Circles may cover each other; each is taken away as it was put there.
    void Block(const Circle& circle) { Count(circle, 1); }
    void Unblock(const Circle& circle) { Count(circle, -1); }

    bool IsFree(Vector2 place) const;
    bool IsGround(Vector2 place) const;  // whoever stands there
    // The corners of a short way, with its end, or with the nearest place that can be reached. Empty where
    // there is no ground at all.
    std::vector<Vector2> FindWay(Vector2 from, Vector2 to) const;
    // Any place that can be reached from there, each as likely as the others.
    Vector2 RandomPlace(Vector2 from, Random& random = SharedRandom()) const;

  private:
    static constexpr int nowhere = -1;

    // What a search knows about a square; it counts only for the search of that number.
    struct Step {
        uint32_t search = 0;
        int before = nowhere;
        float spent = 0;
        bool isDone = false;
    };

    int SquareOf(Vector2 place) const;
    Vector2 MiddleOf(int square) const;
    bool IsOpen(int square) const { return isGround_[square] && blocks_[square] == 0; }
    int NearestOpen(Vector2 place) const;
    bool IsStraight(Vector2 from, Vector2 to) const;
    void Count(const Circle& circle, int change);
    int Search(int from, int to) const;  // gives where it ended
    void Flood(int start) const;
    template <class Visit>
    void VisitNeighbours(int square, Visit visit) const;
    std::vector<Vector2> Straightened(Vector2 from, std::vector<Vector2> way) const;

    float square_;
    Vector2 corner_;
    int columns_ = 0, rows_ = 0;
    std::vector<char> isGround_;
    std::vector<uint16_t> blocks_;  // how many circles cover it
    mutable std::vector<Step> steps_;
    mutable uint32_t searches_ = 0;
    // All that can be reached from there, until something stands elsewhere: who flees asks a hundred times.
    mutable int reachedFrom_ = nowhere;
    mutable std::vector<int> reached_;
};

}  // namespace Vellmoor::engine
