// The report of a link as the services outside take it.
#pragma once

#include "backend/service_attrs.h"
#include "rdt/reports/rdt_run_report.h"

namespace Vellmoor::IDService {

struct RDTSummary : RDTRunReport {
    FIELD(Text, DeviceInfo);
    FIELD(Text, Memo);
};

struct UploadRDTSummay : RDTSummary, IReturnVoid {
    static constexpr RouteAttribute route{"/RDT/Upload", "POST"};
    static constexpr AuthenticateAttribute authenticate{};
    FIELD(Text, CSVContent);
    FIELD(Text, ZipLogCSV);
    FIELD(Text, UDPRecvLog);  // as base64
};

// The logs themselves follow as files.
struct UploadRDTSummayAsGuest : RDTSummary, IReturnVoid {
    static constexpr RouteAttribute route{"/RDT/UploadAsGuest", "POST"};
    FIELD(int32_t, AppSendRecvLogSize);
    FIELD(int32_t, SegLogSize);
    FIELD(int32_t, SegDelLogSize);
    FIELD(int32_t, ZipLogSize);
    FIELD(int32_t, UDPRcvLogSize);
    FIELD(int32_t, UDPSndLogSize);

    std::string AppSendRecvLog, SegLog, SegDelLog, ZipLogCSV, UDPRecvLog, UDPSendLog;
};

}  // namespace Vellmoor::IDService
