/*
 * Readings pass through Ask(), which honours the switch, counts the call and keeps the first
 * result as the baseline for the growth shown in texts. GetUsedMemComplex() stamps and stores what
 * it gets, and the cached form, the megabyte form and the text form build on it. PhoneMemUtils
 * fronts one LinuxMemUtils and decides whether a text may be made at all.
 */
#include "boot/memory/phone_mem_utils.h"

#include "base/process_wide.h"
#include "boot/ov_dev_helper.h"
#include "engine/platform/device.h"
#include "log/ali_log_helper.h"
#include "util/common/clocks.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

constexpr float megabyte = 1 << 20;
constexpr auto disabled = "[系统内存获取]  被禁用";

}  // namespace

// A failed or disabled reading is stored and stamped too, so the cached form hands it out until it
// is too old.
AbstractMemUtils::Result AbstractMemUtils::GetUsedMemComplex() {
    last_ = Ask();
    lastTime_ = SharedG::Clock().Elapsed();
    return last_;
}

AbstractMemUtils::Result AbstractMemUtils::Ask() {
    if (PhoneMemUtils::Disabled) {
        OVDevHelper::WarnOnce(disabled);
        return {.Msg = "Disabled"};
    }
    ++calls_;
    auto result = GetUsedMemComplexInner();
    if (calls_ == 1) first_ = result;
    return result;
}

AbstractMemUtils::Result AbstractMemUtils::GetUsedMemComplexCached(int ms) {
    // min() has to be ruled out first: subtracting it from the elapsed time would overflow.
    bool isYoung = lastTime_ != TimeSpan::min() &&
                   SharedG::Clock().Elapsed() - lastTime_ < std::chrono::milliseconds(ms);
    return isYoung ? last_ : GetUsedMemComplex();
}

bool AbstractMemUtils::GetUsedMemComplexMB(float& privateDirty, float& sharedDirty, float& free,
                                           std::string& msg) {
    auto result = GetUsedMemComplex();
    privateDirty = result.PrivateDirty / megabyte;
    sharedDirty = result.SharedDirty / megabyte;
    free = result.FreeSys / megabyte;
    msg = result.Msg;
    return result.Success;
}

std::string AbstractMemUtils::GetUsedMemComplexString(bool nodiff) {
    auto begin = SharedG::LClock();
    float own = 0, shared = 0, free = 0;
    std::string msg;
    if (!GetUsedMemComplexMB(own, shared, free, msg)) return msg;

    auto ms = SharedG::LClock() - begin;
    if (nodiff) return StringExt::f("用{0:0.0}M 余{1:0.0}M 第{2}次 {3}MS", own + shared, free, calls_, ms);
    // On the first call both differences are 0, since that reading is the baseline itself.
    return StringExt::f("用{0:0.0}M 余{1:0.0}M, 用增{2:0.0} 余增{3:0.0} 第{4}次 {5}MS", own + shared, free,
                        own - first_.PrivateDirty / megabyte, first_.FreeSys / megabyte - free, calls_, ms);
}

AbstractMemUtils::Result LinuxMemUtils::GetUsedMemComplexInner() {
    try {
        auto dirty = engine::ReadDirtyMemory();
        // FreeMemory() counts in megabytes, so it is scaled up to the bytes that Result holds.
        Result result{static_cast<float>(dirty.ofItsOwn), static_cast<float>(dirty.shared),
                      engine::FreeMemory() * megabyte, "success", true};
        AliLogHelper::CurrentAllMemUse = result.PrivateDirty / megabyte;
        return result;
    } catch (const std::exception&) {
        return {.Msg = "EX"};
    }
}

AbstractMemUtils& PhoneMemUtils::Instance() {
    return ProcessWide<LinuxMemUtils>();
}

std::string PhoneMemUtils::GetUsedMemComplexString(bool forced, bool nodiff) {
    // Forcing passes over EnableComplexString only: with Disabled set, Ask() still refuses and its
    // "Disabled" comes back as the text.
    if (forced) return Instance().GetUsedMemComplexString(nodiff);
    if (Disabled) {
        OVDevHelper::WarnOnce(disabled);
        return "Disabled";
    }
    if (!EnableComplexString) {
        OVDevHelper::WarnOnce("[系统内存字符串获取]  被禁用");
        return StringExt::f("StrDisabled 调用{0}次", Instance().CallSysFuncCount());
    }
    return Instance().GetUsedMemComplexString(nodiff);
}

}  // namespace Vellmoor
