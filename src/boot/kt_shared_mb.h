// The framework's hub in the scene. It is always there, and measures how each frame's time is spent.
#pragma once

#include "base/date_time.h"
#include "engine/loop/routine.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

struct KTSharedMBConfig {
    static inline bool EnableRefreshSystemMem = false;  // keeps the cloud log's memory figure up to date
    static inline int RefreshAliLogSystemMemSeconds = 3600;
};

class KTSharedMB final : public SingletonMB<KTSharedMB> {
  public:
    void Warmup() { RefreshMem(); }  // at boot, so that the hub is there early

  private:
    void OnCreate() override;
    void OnFixedStep() override;
    void OnFrame() override;
    void OnLateFrame() override;

    engine::Routine MeasureDrawing();
    void RefreshMem();

    TimeSpan lateFrame_{};  // when it was
};

}  // namespace Vellmoor
