// The save slots that games keep here: for each path a text and a summary of it.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "server/data/allowance.h"

namespace Vellmoor::server {

class Saves {
  public:
    enum class Kind : int32_t { Data, Summary };

    Saves(DataFile& data, Allowance& allowance) : data_(data), allowance_(allowance) {}

    // Two JSON tables of texts by path, stored whole or not at all.
    void Store(int64_t account, std::string_view pathData, std::string_view pathSummary);
    // The texts for a JSON list of paths, as such a table. A path that holds nothing is left out.
    std::string Load(int64_t account, Kind kind, std::string_view paths);

  private:
    DataFile& data_;
    Allowance& allowance_;
};

}  // namespace Vellmoor::server
