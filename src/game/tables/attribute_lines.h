// What a row says in lines of a name and its arguments, such as "Garrison:1,0":
//     AttributeLines(attributes).Number("Garrison", 0)
// The first line of a name counts.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class AttributeLines {
  public:
    explicit AttributeLines(std::string_view text) : text_(text) {}

    bool Has(std::string_view name) const { return Find(name).data() != nullptr; }
    // What isn't there is the text, or the number, that stands in for it. A text that is no number is an
    // error.
    std::string Argument(std::string_view name, size_t index, std::string_view missing = "") const;
    int Number(std::string_view name, size_t index, int missing = 0) const;
    double Real(std::string_view name, size_t index, double missing = 0) const;

  private:
    std::string_view Find(std::string_view name) const;  // its arguments; without data when there is none

    std::string_view text_;
};

}  // namespace Vellmoor
