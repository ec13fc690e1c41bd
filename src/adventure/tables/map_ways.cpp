/*
 * Works out every way between the places of the adventure map, with its days and the points to
 * draw it by. BuildNav lets Ways start at each place as an end and go backwards along the roads,
 * which can be used in both directions. Each road becomes a Bezier curve, and the curves are
 * strung together up to the end.
 */
#include "adventure/tables/map_ways.h"

#include <set>

#include "base/errors.h"

namespace Vellmoor {

using engine::Vector3;

namespace {

class Ways {
  public:
    Ways(const XXMapConfig& map, const XXMapGuides& guides) : map_(map), guides_(guides) {}

    Shared<XXMapNavDatas> Find() {
        for (const auto& end : map_.locations) {
            // Starts afresh for each end, which is itself barred so that no way runs through it.
            visited_ = {end.key};
            LeadTo(end, end, 0, {});
        }
        return found_;
    }

  private:
    // Compared exactly: a road whose end lies even slightly off the square of a place isn't joined
    // to it.
    static bool IsAt(const XXMapFile::Vector3& point, const XXMapLocationTag& tag) {
        return point.x == static_cast<float>(tag.x) && point.y == static_cast<float>(tag.y);
    }

    // All that lead to the end over `there`, from where it is so many days and those points away.
    void LeadTo(const XXMapLocationTag& end, const XXMapLocationTag& there, int days,
                const std::vector<XXMapFile::Vector3>& points) {
        for (const auto& from : map_.locations) {
            for (const auto& path : map_.paths) {
                bool isForth = IsAt(path.startPoint, from) && IsAt(path.endPoint, there);
                bool isBack = IsAt(path.endPoint, from) && IsAt(path.startPoint, there);
                // Barring places already on this way keeps it free of circles and ends the
                // recursion.
                if ((!isForth && !isBack) || visited_.contains(from.key)) continue;
                visited_.insert(from.key);
                XXMapNavData way;
                way.startlocationTag = from.key;
                way.endlocationTag = end.key;
                // If B lies 2 days from the end A and C lies 3 days from B, the way from B takes 2
                // and the one from C takes 5.
                way.spend = days + path.spendTimes;
                for (const auto& point : Curve(path, isForth)) way.navPoint.emplace_back(point);
                // The new road goes in front, since the search runs backwards while the points
                // must run from start to end.
                way.navPoint.insert(way.navPoint.end(), points.begin(), points.end());
                Add(way);
                LeadTo(end, from, way.spend, way.navPoint);
                // Freed again, so that other ways to the same end may pass through here. That
                // finds all of them, not just the shortest, and their number grows fast with each
                // loop in the map.
                visited_.erase(from.key);
            }
        }
    }

    std::vector<Vector3> Curve(const XXMapConfigLocationPath& path, bool isForth) const {
        constexpr int resolution = 20;
        auto place = [this](Vector3 square) { return guides_.GetPos(square.Flat()); };
        std::vector<Vector3> points{place(path.startPoint)};
        // The ends are given in squares and converted; the anchor points go in as they are, so
        // they have to be in units of the scene already.
        points.insert(points.end(), path.anchorPoints.begin(), path.anchorPoints.end());
        points.push_back(place(path.endPoint));
        // Turned round for the way back, so that the curve still begins where the traveller does.
        if (!isForth) std::ranges::reverse(points);
        return BezierCurveWithUnlimitPoints(points, resolution);
    }

    void Add(const XXMapNavData& way) {
        // A bound on time and memory. The error leaves Find before BuildNav assigns anything, so
        // the map keeps the navDatas it had.
        constexpr size_t most = 20000;
        if (found_->all.size() == most)
            throw Error("the map has too many loops: leave out some of its roads");
        found_->all.push_back(way);
    }

    const XXMapConfig& map_;
    const XXMapGuides& guides_;
    std::set<std::string, std::less<>> visited_;
    Shared<XXMapNavDatas> found_ = MakeShared<XXMapNavDatas>();
};

}  // namespace

void BuildNav(XXMapConfig& map, const XXMapGuides& guides) {
    map.navDatas = Ways(map, guides).Find();
}

std::vector<Vector3> BezierCurveWithUnlimitPoints(const std::vector<Vector3>& points, int resolution) {
    std::vector<Vector3> curve;
    float step = 1 / static_cast<float>(resolution);
    for (float t = 0; t <= 1; t += step) curve.push_back(UnlimitBezierCurve(points, t));
    // The steps are added up as floats and may miss 1 by a little, so the last point is set
    // outright. The list must not be empty.
    curve.push_back(points.back());
    return curve;
}

// Draws neighbours together until one point is left: three points become two, then one. It
// overwrites the list, hence the copy, and needs at least one point, as size() - 1 would wrap
// round on an empty list.
Vector3 UnlimitBezierCurve(std::vector<Vector3> points, float t) {
    for (size_t count = points.size() - 1; count > 0; --count) {
        for (size_t i = 0; i < count; ++i) points[i] = Between(points[i], points[i + 1], t);
    }
    return points.front();
}

}  // namespace Vellmoor
