// Look at one figure of the memory now and then, and remember its least and its greatest.
#pragma once

#include <functional>
#include <limits>

#include "engine/loop/routine.h"

namespace Vellmoor {

struct AbstractMemTracerConfig {
    static inline bool Disabled = false;
    static inline float DefaultRefreshSeconds = 86400;
};

class AbstractMemTracer {
  public:
    ~AbstractMemTracer() { Dispose(); }
    AbstractMemTracer(const AbstractMemTracer&) = delete;

    void ForceUpdate(bool cached);  // now
    void Dispose() { sampling_.Stop(); }

    float Max() const { return max_; }  // in bytes
    float Min() const { return min_; }
    float Delta() const { return max_ - min_; }
    float MaxM() const { return max_ / megabyte; }
    float MinM() const { return min_ / megabyte; }
    float DeltaM() const { return MaxM() - MinM(); }

  protected:
    // `cached` allows a figure that is no older than the interval.
    using GetValue = std::function<float(bool cached)>;
    explicit AbstractMemTracer(GetValue getValue,
                               float interval = AbstractMemTracerConfig::DefaultRefreshSeconds);

  private:
    static constexpr float megabyte = 1 << 20;
    static constexpr float beyondAll = 9.223372e18f;

    engine::Routine Sample(float interval);

    GetValue getValue_;
    float max_ = -beyondAll, min_ = beyondAll;
    engine::RoutineHandle sampling_;
};

struct PhoneMemTracer : AbstractMemTracer {
    PhoneMemTracer();
};
struct PhoneFreeMemTracer : AbstractMemTracer {
    PhoneFreeMemTracer();
};
struct KTMemTracer : AbstractMemTracer {
    explicit KTMemTracer(float interval);
};
struct KTGFXMemTracer : AbstractMemTracer {
    explicit KTGFXMemTracer(float interval);
};

}  // namespace Vellmoor
