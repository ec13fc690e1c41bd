// What a row says in lines of a name and its arguments, such as "Garrison:1,0":
//     AttributeLines(attributes).Number("Garrison", 0)
// The first line of a name counts.
#pragma once

#include <optional>

#include "game/tables/mg_attribute.h"

namespace Vellmoor {

class AttributeLines {
  public:
    explicit AttributeLines(std::string_view text) : text_(text) {}

    std::optional<MGAttribute> Find(std::string_view name) const;
    bool Has(std::string_view name) const { return Find(name).has_value(); }
    // What isn't there is the text, or the number, that stands in for it. A text that is no number is an
    // error.
    std::string Argument(std::string_view name, size_t index, std::string_view missing = "") const;
    int Number(std::string_view name, size_t index, int missing = 0) const;
    double Real(std::string_view name, size_t index, double missing = 0) const;

  private:
    // The line, if it has such an argument.
    std::optional<MGAttribute> Holding(std::string_view name, size_t index) const;

    std::string_view text_;
};

}  // namespace Vellmoor
