// How many transfers there were, and of how many bytes; counted and read on any thread.
#pragma once

#include <atomic>
#include <cstdint>

namespace Vellmoor {

class DataSizeCounter {
  public:
    void SetLastSize(int64_t size) {
        size_ += size;
        ++count_;
    }
    int64_t Count() const { return count_; }
    int64_t Size() const { return size_; }

  private:
    std::atomic<int64_t> count_ = 0, size_ = 0;
};

struct SRDataSizeCounter {
    DataSizeCounter Send, Recv;
};

}  // namespace Vellmoor
