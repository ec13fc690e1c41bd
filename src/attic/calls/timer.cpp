#include "attic/calls/timer.h"

#include "engine/platform/log.h"

namespace Vellmoor {

namespace {

engine::Routine Repeat(float spaceTime, bool isIgnoreTimeScale, int count, Timer::TimerCallBack callBack) {
    do {
        if (isIgnoreTimeScale) {
            co_await engine::RealSeconds(spaceTime);
        } else {
            co_await engine::Seconds(spaceTime);
        }
        engine::Guarded("a timer", callBack);
    } while (count < 0 || --count > 0);
}

}  // namespace

TimerEvent Timer::AddTimer(float spaceTime, bool isIgnoreTimeScale, int callBackCount,
                           TimerCallBack callBack) {
    return engine::StartRoutine(Repeat(spaceTime, isIgnoreTimeScale, callBackCount, std::move(callBack)));
}

}  // namespace Vellmoor
