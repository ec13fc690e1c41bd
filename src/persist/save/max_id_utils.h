// Hands out the ids of saved records, counted up for each class. Loading an archive raises the counts, so
// that no new record ever gets the id of a loaded one.
#pragma once

#include <cstdint>
#include <string>
#include <unordered_map>

#include "persist/save/saveable_dictionary.h"

namespace Vellmoor {

// A save root that keeps the counts in its own tree. Then even the id of a record that was deleted before the
// save is never given again.
class IMaxIDStore {
  public:
    virtual ~IMaxIDStore() = default;
    virtual SaveableNumberDictionary<int32_t>& MaxIDDictSharedByAllSPojoRoot() = 0;
};

class MaxIDUtils {
  public:
    using HighestIds = std::unordered_map<std::string, int32_t>;  // by the class's full name

    static int32_t SafetGetNextID(const SaveClass& saveClass) { return ++InUse()[saveClass.fullName]; }
    static void ResetMaxID(const std::string& saveClass, int32_t id);  // this id is in use
    static void Reset() { InUse().clear(); }

    // Before a save and after a load of a root that keeps the counts; others are left alone.
    static void StoreIn(Saveable& root);
    static void RaiseFrom(Saveable& root);

    // A load that may fail counts afresh, and puts the old counts back when it does.
    static HighestIds Take() { return std::exchange(InUse(), {}); }
    static void Put(HighestIds ids) { InUse() = std::move(ids); }

  private:
    static HighestIds& InUse();
};

}  // namespace Vellmoor
