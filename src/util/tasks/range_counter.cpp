/*
 * Writes a set of costs as text: mean, counts between bounds, and largest values. Both DoWork
 * overloads share one template and differ in wording and in the type that sums. Sorting a private
 * copy lets the counts come from binary searches and the largest be read from the back. The bounds
 * must rise, since each search starts where the one before ended.
 */
#include "util/tasks/range_counter.h"

#include <numeric>

#include "base/format.h"

namespace Vellmoor {

namespace {

struct Wording {
    std::string_view mean, below, above, heading, largest;
};
constexpr Wording forIntegers = {"AVG [{0:n0}]", "[<{0} : {1:n0}], ", "[>{0} : {1:n0}], ",
                                 "Maxs: ", "{0:n0}, "};
constexpr Wording forReals = {"均值 [{0:0.0}]", "[<{0:0.0} : {1:n0}], ", "[>{0:0.0} : {1:n0}], ",
                              "最大: ", "{0:0.0}, "};

template <class T, class Sum>
void Describe(std::string& text, std::vector<T> costs, const std::vector<T>& ranges, int maxCount, Sum sum,
              const Wording& wording) {
    if (ranges.empty()) throw IndexError("the costs need at least one bound");
    std::sort(costs.begin(), costs.end());

    // The type of `sum` sets the arithmetic: int64_t holds totals too large for int32_t, and its
    // mean loses the fraction.
    sum = std::accumulate(costs.begin(), costs.end(), sum);
    text += Format(wording.mean, {costs.empty() ? Sum() : sum / static_cast<Sum>(costs.size())});

    auto counted = costs.begin();
    for (T bound : ranges) {
        auto end = std::lower_bound(counted, costs.end(), bound);
        // Counts are per interval, not cumulative: costs 1, 5, 5, 12 with bounds 5 and 10 give 1
        // and 2, leaving 1 above. A cost equal to a bound falls in the next interval.
        text += Format(wording.below, {bound, end - counted});
        counted = end;
    }
    text += Format(wording.above, {ranges.back(), costs.end() - counted});

    text += wording.heading;
    // Held at 0 before the cast, as a negative number would become a huge size_t.
    auto shown = std::min(costs.size(), static_cast<size_t>(std::max(maxCount - 1, 0)));
    for (auto cost = costs.rbegin(); cost != costs.rbegin() + static_cast<std::ptrdiff_t>(shown); ++cost) {
        text += Format(wording.largest, {*cost});
    }
}

}  // namespace

void SimpleRangeCounter::DoWork(std::string& text, std::vector<int32_t> costs,
                                const std::vector<int32_t>& ranges, int maxCount) {
    Describe(text, std::move(costs), ranges, maxCount, int64_t(), forIntegers);
}

void SimpleRangeCounter::DoWork(std::string& text, std::vector<float> costs, const std::vector<float>& ranges,
                                int maxCount) {
    Describe(text, std::move(costs), ranges, maxCount, double(), forReals);
}

}  // namespace Vellmoor
