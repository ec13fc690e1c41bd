// Puts together what a link leaves behind: its report, and its records as files. Paths keep a copy of them
// here; an empty one keeps none. Nothing comes of a link that never had an engine.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "rdt/reports/upload_records.h"

namespace Vellmoor {

class IKTLogger;
class IPlayerLink;

struct LocalLogs {
    std::string segBinLog, segDelBinLog, zipLog, udpSendBinLog, udpRecvBinLog;
};

namespace DrovaneUtils {

std::optional<IDService::UploadRDTSummayAsGuest> CreateUploadRDTSumaryAsGuest(IKTLogger& logger,
                                                                              std::string_view memo,
                                                                              const IPlayerLink& link,
                                                                              const LocalLogs& local = {});
// For who has logged in: all in one record.
std::optional<IDService::UploadRDTSummay> CreateUploadRDTSumary(IKTLogger& logger, std::string_view memo,
                                                                const IPlayerLink& link,
                                                                const LocalLogs& local = {});

}  // namespace DrovaneUtils

}  // namespace Vellmoor
