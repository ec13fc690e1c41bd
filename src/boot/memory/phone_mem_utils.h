// How much memory the system counts for the game, and how much it has left. Asking takes milliseconds, so a
// reading is kept, and texts tell how often and how long it was asked.
#pragma once

#include <memory>
#include <string>

#include "base/date_time.h"

namespace Vellmoor {

class AbstractMemUtils {
  public:
    struct Result {
        float PrivateDirty = 0, SharedDirty = 0, FreeSys = 0;  // in bytes
        std::string Msg = "NA";                                // why it failed
        bool Success = false;
    };

    virtual ~AbstractMemUtils() = default;

    Result GetUsedMemComplex();
    Result GetUsedMemComplexCached(int ms);  // the last one while it is younger than that
    bool GetUsedMemComplexMB(float& privateDirty, float& sharedDirty, float& free, std::string& msg);
    std::string GetUsedMemComplexString(bool nodiff);

    const Result& FirstReult() const { return first_; }
    int CallSysFuncCount() const { return calls_; }

  protected:
    virtual Result GetUsedMemComplexInner() = 0;

  private:
    Result Ask();

    Result last_, first_;
    int calls_ = 0;
    TimeSpan lastTime_ = TimeSpan::min();  // none yet
};

class LinuxMemUtils final : public AbstractMemUtils {
    Result GetUsedMemComplexInner() override;
};

// The one probe of the program. Main thread only.
class PhoneMemUtils {
  public:
    using Result = AbstractMemUtils::Result;

    static inline bool Disabled = false;
    static inline bool EnableComplexString = false;  // also for texts that nobody insists on

    static AbstractMemUtils& Instance();
    static Result GetUsedMemComplex() { return Instance().GetUsedMemComplex(); }
    static Result GetUsedMemComplexCached(int ms) { return Instance().GetUsedMemComplexCached(ms); }
    static std::string GetUsedMemComplexString(bool forced, bool nodiff);
};

}  // namespace Vellmoor
