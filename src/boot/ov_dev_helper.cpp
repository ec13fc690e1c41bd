/*
 * Hands a text to the "devconfig" logger, but drops it before boot is done.
 */
#include "boot/ov_dev_helper.h"

#include "boot/kt_boot_app.h"
#include "log/kt_logger_helper.h"

namespace Vellmoor {

void OVDevHelper::WarnOnce(std::string_view msg) {
    if (KTBootApp::Inited()) KTLoggerHelper::WarnOnce(*KTLogManager::GetLogger("devconfig"), msg);
}

}  // namespace Vellmoor
