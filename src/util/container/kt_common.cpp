/*
 * Formats lines for the engine's log and builds short descriptions of the device. BasicLog and
 * TryLogInMainThreadInEngine share LineOf, so a line looks the same at either output; the second
 * falls back to the first while no delegate is set. The delegate is process-wide state. The device
 * texts are built anew from ThisDevice() at each call, with memory turned from megabytes into
 * gigabytes.
 */
#include "util/container/kt_common.h"

#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/platform/device.h"
#include "engine/platform/log.h"
#include "util/common/string_ext.h"
#include "util/pack/digests.h"

namespace Vellmoor {

namespace {

struct MainThreadLog {
    LogDelegate output;
};

// The engine draws without a graphics card of its own.
constexpr float graphicsMemory = 0;

std::string LineOf(std::string_view format, std::initializer_list<Value> args) {
    return Format("*{0} {1} @{2}", {engine::TheClock().Now().ToText("HH:mm:ss.fff"),
                                    StringExt::f(format, Values(args)), StringExt::ThreadNumber()});
}

float Gigabytes(float megabytes) {
    return megabytes / 1024;
}

}  // namespace

void KTCommon::BasicLog(std::string_view format, std::initializer_list<Value> args) {
    engine::Log(LineOf(format, args));
}

void KTCommon::BasicLogError(std::exception_ptr error, std::string_view format,
                             std::initializer_list<Value> args) {
    // The text goes out first, without LineOf's time and thread. The exception behind the pointer
    // can only be reached by throwing it again, and Guarded logs it.
    engine::LogError(StringExt::f(format, Values(args)));
    engine::Guarded("KTCommon", [&] { std::rethrow_exception(error); });
}

bool KTCommon::TryLogInMainThreadInEngine(std::string_view format, std::initializer_list<Value> args) {
    const auto& output = ProcessWide<MainThreadLog>().output;
    if (output) {
        // The line is already finished, so it goes without arguments, and braces in it are not
        // read as a format again.
        output(LineOf(format, args), {});
    } else {
        BasicLog(format, args);
    }
    return output != nullptr;
}

void KTCommon::SetLogInMainThreadInEngine(LogDelegate output) {
    ProcessWide<MainThreadLog>().output = std::move(output);
}

std::string KTCommon::GetSysUser() {
    std::string name = engine::ThisDevice().name;
    std::replace(name.begin(), name.end(), ' ', '-');
    return name;
}

std::string KTCommon::GetDeviceId() {
    return Mini::MD5ShortG(engine::ThisDevice().id);
}

std::string KTCommon::DeviceInfoSimple() {
    const auto& device = engine::ThisDevice();
    // One decimal, not rounded up: 5700 MB shows as 5.6G here and as 6.0G in GetDeviceInfo().
    return Format("[{0}] {1:0.0}G/{2:0.0}G [{3}]",
                  {device.model, Gigabytes(device.memory), Gigabytes(graphicsMemory), device.system});
}

std::string KTCommon::GetDeviceInfo() {
    const auto& device = engine::ThisDevice();
    auto roundedUp = [](float megabytes) { return FormatOne(std::ceil(Gigabytes(megabytes)), "0.0"); };
    return Join(
        {device.processor, std::to_string(device.processorCount) + "核", roundedUp(device.memory) + "G内存",
         roundedUp(graphicsMemory) + "G显存", device.model, device.system, device.name, "设备信息"},
        ", ");
}

}  // namespace Vellmoor
