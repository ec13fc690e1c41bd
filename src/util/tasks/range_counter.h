// Tells in one line how a set of measured costs is spread: their mean, how many fall below each bound, and
// the largest. SimpleRangeCounter writes the line; the counters keep a window of recent samples for it.
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "util/tasks/fixed_circular_queue.h"

namespace Vellmoor {

class SimpleRangeCounter {
  public:
    // The ranges are rising bounds, at least one. Of the largest costs, maxCount - 1 are written.
    static void DoWork(std::string& text, std::vector<int32_t> costs, const std::vector<int32_t>& ranges,
                       int maxCount);
    static void DoWork(std::string& text, std::vector<float> costs, const std::vector<float>& ranges,
                       int maxCount);
};

template <class T>
class RangeCounter {
  public:
    // A full window drops its oldest sample, or with stopOnOverflow the new one.
    RangeCounter(size_t windowSize, bool stopOnOverflow)
        : samples_(windowSize), windowSize_(windowSize), stopOnOverflow_(stopOnOverflow) {}

    void NewData(T data) {
        if (stopOnOverflow_ && samples_.Count() >= windowSize_) return;
        samples_.Enqueue(data);
    }

    std::string GetResult(const std::string& pre, const std::vector<T>& ranges, int maxCount) const {
        if (ranges.empty()) return pre + ": Empty";
        std::string text = pre;
        SimpleRangeCounter::DoWork(text, {samples_.begin(), samples_.end()}, ranges, maxCount);
        return text;
    }

  private:
    FixedCircularQueue<T> samples_;
    size_t windowSize_;
    bool stopOnOverflow_;
};

using IntRangeCounter = RangeCounter<int32_t>;
using FloatRangeCounter = RangeCounter<float>;

}  // namespace Vellmoor
