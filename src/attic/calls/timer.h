// Calls after some time, once or again and again:
//     TimerEvent bell = Timer::CallBackOfIntervalTimer(5, [this] { Ring(); });
//     bell.Stop();
// A call that fails is logged, and the next one comes.
#pragma once

#include "engine/loop/routine.h"

namespace Vellmoor {

using TimerEvent = engine::RoutineHandle;

class Timer {
  public:
    using TimerCallBack = std::function<void()>;
    static constexpr int endless = -1;

    static TimerEvent DelayCallBack(float delayTime, TimerCallBack callBack, bool isIgnoreTimeScale = false) {
        return AddTimer(delayTime, isIgnoreTimeScale, 1, std::move(callBack));
    }
    static TimerEvent CallBackOfIntervalTimer(float spaceTime, TimerCallBack callBack,
                                              bool isIgnoreTimeScale = false, int callBackCount = endless) {
        return AddTimer(spaceTime, isIgnoreTimeScale, callBackCount, std::move(callBack));
    }
    // So many calls, but at least one.
    static TimerEvent AddTimer(float spaceTime, bool isIgnoreTimeScale, int callBackCount,
                               TimerCallBack callBack);
};

}  // namespace Vellmoor
