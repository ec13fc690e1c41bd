/*
 * Reads saved counts, an unreadable one as 0, and lets any mode but DisplayOne and DoOne repeat
 * freely.
 */
#include "script/flags/happen_marks.h"

#include "base/numbers.h"

namespace Vellmoor {

int32_t HappenMarks::Count(const std::string& mark) const {
    return ParseInt(saved_.Get(mark)).value_or(0);
}

bool HappenMarks::MayHappenAgain(std::string_view key, std::string_view mode) const {
    if (mode == "DisplayOne") return TimesShown(key) == 0;
    return mode != "DoOne" || TimesDone(key) == 0;
}

}  // namespace Vellmoor
