#include "log/kt_logger_helper.h"

#include "base/format.h"

namespace Vellmoor {

void KTLoggerHelper::WarnOnce(IKTLogger& logger, std::string_view format, std::initializer_list<Value> args) {
    thread_local std::set<std::string> warned;
    auto text = args.size() == 0 ? std::string(format) : Format(format, args);
    if (warned.insert(text).second) logger.Warn(text);
}

}  // namespace Vellmoor
