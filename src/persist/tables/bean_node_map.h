// Which element of the content stands for a row of which class. Letter case makes no difference.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/init_helper.h"

namespace Vellmoor {

class BeanNodeMap {
  public:
    static void ColdBind(const std::vector<TypeNode>& nodes);
    static void Reset() { ColdBind({}); }
    // A class or a name that is already bound raises an error.
    static void Bind(std::string_view node, const RowType& type);

    static bool Has(const std::type_info& type);
    static bool Has(std::string_view node);
    // What isn't bound raises an IndexError.
    static std::string Get(const std::type_info& type);
    static const RowType& Get(std::string_view node);
    // In the order in which they were bound.
    static const std::vector<TypeNode>& Types();
};

}  // namespace Vellmoor
