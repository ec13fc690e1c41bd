// While the tables are being read or packed, a lookup would see half of them. Whoever does that holds a
// freeze, and every lookup asks here first and raises an error meanwhile.
#pragma once

#include <string>
#include <string_view>

#include "base/value.h"
#include "persist/tables/row_type.h"
#include "util/container/dispose_helper.h"

namespace Vellmoor {

class RunTimeFrozenChecker {
  public:
    static bool Frozen();
    // Frozen until the handle ends. Freezes nest.
    static DisposeHelper TempFrozen(std::string reason);
    static void FrozenOne(std::string reason);
    static void WarmOne();

    // The error names the method that was called meanwhile, and what it was to find.
    static void CheckIfFrozen(std::string_view method);
    static void CheckIfFrozen(std::string_view method, std::string_view key, std::string_view typeName);
    static void CheckIfFrozen(std::string_view method, std::string_view typeName);
    template <class T>
    static void CheckIfFrozen(std::string_view method) {
        CheckIfFrozen(method, TypeNameOf<T>());
    }
    template <class T>
    static void CheckIfFrozen(std::string_view method, int32_t id) {
        CheckRowIfFrozen("{0}<{1}<({2})", method, TypeNameOf<T>(), id);
    }
    template <class T>
    static void CheckIfFrozen(std::string_view method, std::string_view key) {
        CheckRowIfFrozen("{0}<{1}>({2}) ", method, TypeNameOf<T>(), key);
    }

  private:
    static void CheckRowIfFrozen(std::string_view form, std::string_view method, std::string_view typeName,
                                 const Value& key);
};

}  // namespace Vellmoor
