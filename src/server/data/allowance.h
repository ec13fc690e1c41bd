// How much an account may keep here. A few bytes on the wire can stand for very many on the disk, which
// belongs to everybody who plays here.
#pragma once

#include <cstddef>
#include <cstdint>
#include <map>

#include "server/data/data_file.h"

namespace Vellmoor::server {

class Allowance {
  public:
    Allowance(DataFile& data, size_t largest) : data_(data), largest_(largest) {}

    size_t KeptBy(int64_t account);
    // Before a change is committed that has written so many bytes: raises a FormatError, and so nothing of it
    // is kept.
    void Check(const DataUse& change, int64_t account, size_t written);

  private:
    DataFile& data_;
    const size_t largest_;
    // What each may write before all that he keeps has to be counted again, as if nothing took the place of
    // anything. Whoever makes a change holds the data, and with it this.
    std::map<int64_t, size_t> room_;
};

}  // namespace Vellmoor::server
