// How often something was shown, and how often it was done, since the game began. What content calls
// "HappenMode:DisplayOne" or "HappenMode:DoOne" comes only once:
//     HappenMarks marks(*run->XXStoryHappenMark, "Story");
//     if (marks.MayHappenAgain(row.key, "DoOne")) ...
#pragma once

#include <string>

#include "persist/save/saveable_dictionary.h"

namespace Vellmoor {

class HappenMarks {
  public:
    HappenMarks(SaveableStringDictionary& saved, std::string_view kind)
        : saved_(saved),
          shown_("MarkDisply" + std::string(kind) + ":"),
          done_("MarkHappenDo" + std::string(kind) + ":") {}

    int32_t TimesShown(std::string_view key) const { return Count(shown_ + std::string(key)); }
    int32_t TimesDone(std::string_view key) const { return Count(done_ + std::string(key)); }
    void MarkShown(std::string_view key) { CountOneMore(shown_ + std::string(key)); }
    void MarkDone(std::string_view key) { CountOneMore(done_ + std::string(key)); }
    bool MayHappenAgain(std::string_view key, std::string_view mode) const;

  private:
    int32_t Count(const std::string& mark) const;
    void CountOneMore(const std::string& mark) { saved_.Set(mark, Count(mark) + 1); }

    SaveableStringDictionary& saved_;
    std::string shown_, done_;  // what the names of the marks begin with
};

}  // namespace Vellmoor
