// How a condition compares what it finds with its argument: "CDTGameWorldTimeYear:>=,3".
#pragma once

#include <string_view>

namespace Vellmoor {

class Comparison {
  public:
    // Any other text than ">", ">=", "=", "<=" and "<" raises a ScriptError.
    explicit Comparison(std::string_view sign);

    template <class Number>
    bool operator()(Number found, Number wanted) const {
        return (less_ && found < wanted) || (equal_ && found == wanted) || (greater_ && found > wanted);
    }

  private:
    bool less_, equal_, greater_;
};

}  // namespace Vellmoor
