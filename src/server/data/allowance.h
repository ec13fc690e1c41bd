// How much an account may keep here. A few bytes on the wire can stand for very many on the disk, which
// belongs to everybody who plays here.
#pragma once

#include <cstddef>
#include <cstdint>

#include "server/data/data_file.h"

namespace Vellmoor::server {

class Allowance {
  public:
    Allowance(DataFile& data, size_t largest) : data_(data), largest_(largest) {}

    size_t KeptBy(int64_t account);
    // Before a change is committed: raises a FormatError, and so nothing of it is kept.
    void Check(const DataUse& change, int64_t account) const;

  private:
    DataFile& data_;
    const size_t largest_;
};

}  // namespace Vellmoor::server
