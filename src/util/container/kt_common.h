// What the framework can say before its own log is up, and what it tells of the machine that it runs on.
#pragma once

#include <exception>
#include <string>
#include <string_view>

#include "util/container/log_delegate.h"

namespace Vellmoor {

class KTCommon {
  public:
    static constexpr std::string_view KTVersion = "KTV20190809_NEW_RDTUPLOADER";

    // One line in the engine's log, with the time and the number of the thread. From any thread.
    static void BasicLog(std::string_view format, std::initializer_list<Value> args = {});
    static void BasicLogError(std::exception_ptr error, std::string_view format,
                              std::initializer_list<Value> args = {});
    // The same line to another output, where one was set; without one it goes to BasicLog, and this is false.
    static bool TryLogInMainThreadInEngine(std::string_view format, std::initializer_list<Value> args = {});
    static void SetLogInMainThreadInEngine(LogDelegate output);

    static std::string GetSysUser();   // the machine's name, without blanks
    static std::string GetDeviceId();  // a short text, the same at every start
    static std::string DeviceInfoSimple();
    static std::string GetDeviceInfo();
};

}  // namespace Vellmoor
