// What a submit of the save tree found: counts for each one and for the whole run, and, when somebody asks
// for it, every changed record with the way that leads to it.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "util/common/exe_timer.h"
#include "util/json/json_value.h"

namespace Vellmoor {

struct SubmitStatics {
    int SubmitSeq = -1;  // the number of the latest submit; the first after a load is 0
    std::string TimeThisRound = "NA";
    int TouchedThisRound = 0, SubmitThisRound = 0, SkippedSubmitThisRound = 0;
    int TotalTouched = 0, TotalSubmitted = 0, TotalSkipped = 0;

    void BeginRound() { TouchedThisRound = SkippedSubmitThisRound = 0; }
    void EndRound(int submitted, std::string time);
    std::string GetSubmitStatics() const;
};

class SubmitLogger {
  public:
    using DataToString = std::function<std::string(const JsonTable& changes)>;

    void Enable(DataToString dataToString) { dataToString_ = std::move(dataToString); }
    void Disable() { dataToString_ = nullptr; }
    bool IsEnabled() const { return dataToString_ != nullptr; }

    void Reset();
    std::vector<std::string> ResetLog() { return std::exchange(lines_, {}); }

    // One level deeper and back. A level's name is written only when something below it changed.
    void In(std::string_view attribute, const std::string& saveName);
    void Out();
    void Submit(const JsonTable& changes);

  private:
    struct Level {
        std::string name;
        bool isWritten = false;
    };

    DataToString dataToString_;
    std::vector<Level> path_;
    std::vector<std::string> lines_;
};

}  // namespace Vellmoor
