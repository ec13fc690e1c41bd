// Hands out the ids of saved records, counted up for each class. Loading an archive raises the counts, so that no
// new record ever gets the id of a loaded one.
#pragma once

#include <cstdint>
#include <map>
#include <string>

namespace Vellmoor {

struct SaveClass;

class MaxIDUtils {
 public:
    using Counts = std::map<std::string, int32_t>;  // by the class's full name

    static int32_t SafetGetNextID(const SaveClass& saveClass);
    // Notes that this id is in use.
    static void ResetMaxID(const SaveClass& saveClass, int32_t id);
    static void Reset();

    // A load that may fail works on fresh counts and puts the old ones back when it does.
    static Counts Take();
    static void Put(Counts counts);
};

}  // namespace Vellmoor
