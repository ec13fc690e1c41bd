/*
 * Samples one memory figure at a fixed interval in a routine on the hub and widens a least and a
 * greatest value with it. The four tracers differ only in the function that reads the figure.
 * Stopping the routine keeps the values found so far, and ForceUpdate can still add to them.
 */
#include "boot/memory/mem_tracers.h"

#include "boot/kt_shared_mb.h"
#include "boot/memory/phone_mem_utils.h"
#include "boot/ov_dev_helper.h"
#include "engine/painters/painted_memory.h"
#include "engine/platform/device.h"

namespace Vellmoor {

namespace {

PhoneMemUtils::Result Reading(bool cached) {
    if (!cached) return PhoneMemUtils::GetUsedMemComplex();
    // Seconds become milliseconds: the default 86400 gives 86400000. An int holds up to about 24
    // days.
    return PhoneMemUtils::GetUsedMemComplexCached(
        static_cast<int>(AbstractMemTracerConfig::DefaultRefreshSeconds * 1000));
}

}  // namespace

AbstractMemTracer::AbstractMemTracer(GetValue getValue, float interval) : getValue_(std::move(getValue)) {
    if (AbstractMemTracerConfig::Disabled) {
        OVDevHelper::WarnOnce("MemTracer 被禁用");
        // Zeros replace the extreme starting values, so Delta() is 0 and not a huge negative
        // number.
        max_ = min_ = 0;
        return;
    }
    // The routine uses this object, so the handle is kept for the destructor to stop it.
    sampling_ = StartRoutine(KTSharedMB::Instance(), Sample(interval));
}

engine::Routine AbstractMemTracer::Sample(float interval) {
    while (true) {
        ForceUpdate(true);
        co_await engine::Seconds(interval);
    }
}

void AbstractMemTracer::ForceUpdate(bool cached) {
    if (AbstractMemTracerConfig::Disabled) return;
    float value = getValue_(cached);
    // The first value replaces both starting limits, so Max and Min are equal after one sample.
    max_ = std::max(max_, value);
    min_ = std::min(min_, value);
}

PhoneMemTracer::PhoneMemTracer()
    : AbstractMemTracer([](bool cached) { return Reading(cached).PrivateDirty; }) {}
PhoneFreeMemTracer::PhoneFreeMemTracer()
    : AbstractMemTracer([](bool cached) { return Reading(cached).FreeSys; }) {}
// Read afresh each time, whatever `cached` says.
KTMemTracer::KTMemTracer(float interval)
    : AbstractMemTracer([](bool) { return static_cast<float>(engine::OwnMemory()); }, interval) {}
KTGFXMemTracer::KTGFXMemTracer(float interval)
    : AbstractMemTracer([](bool) { return static_cast<float>(engine::PaintedBytes()); }, interval) {}

}  // namespace Vellmoor
