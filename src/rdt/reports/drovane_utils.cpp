/*
 * Gathers the records and the report of a link into one record for upload. The guest variant does
 * the work: it dumps the tables, keeps local copies where a path is given, notes the sizes and has
 * RDTRunReportFiller add the numbers. The other variant calls it, then takes over the part that
 * both types share and two of the logs. Both give nullopt when the link has no engine.
 */
#include "rdt/reports/drovane_utils.h"

#include "log/kt_log_manager.h"
#include "rdt/engine/rdt_lib.h"
#include "rdt/records/record_files.h"
#include "rdt/reports/run_report.h"
#include "util/common/string_ext_files.h"
#include "util/container/kt_common.h"
#include "util/pack/base64.h"

namespace Vellmoor {

namespace {

using IDService::UploadRDTSummay;
using IDService::UploadRDTSummayAsGuest;

// Serves the log lines alone; the report takes the user name from the facts as it is, without
// "NA".
std::string UserNameOf(const IPlayerLink& link) {
    auto name = link.Facts().usage.UserName;
    return StringExt::Visible(name) ? name : "NA";
}

void TrySaveLocal(IKTLogger& logger, const std::string& userName, const char* title, const std::string& data,
                  const std::string& fileName) {
    // The data is looked at before the path: an empty log writes no file even when a path is
    // given, and a file already there stays as it was.
    if (data.empty()) {
        logger.Trace("[{0}] {1} Skipped, Empty.", {userName, title});
    } else if (StringExt::InVisible(fileName)) {
        logger.Trace("[{0}] Local {1} Skipped by user.", {userName, title});
    } else {
        StringExt::WriteAllBytes(fileName, data);
        logger.Info("[{0}] [{1}] Saved。", {userName, fileName});
    }
}

}  // namespace

std::optional<UploadRDTSummayAsGuest> DrovaneUtils::CreateUploadRDTSumaryAsGuest(IKTLogger& logger,
                                                                                 std::string_view memo,
                                                                                 const IPlayerLink& link,
                                                                                 const LocalLogs& local) {
    auto userName = UserNameOf(link);
    const auto* engine = link.Secret();
    // Has to come before Fill, which throws for a link without an engine. Here the same case ends
    // in a warning and nullopt.
    if (engine == nullptr) {
        logger.Warn("[{0}] RDT没有创建，没有运行统计和记录。", {userName});
        return std::nullopt;
    }
    UploadRDTSummayAsGuest record;
    record.ZipLogCSV = RecordFiles::ZipLogCSV(engine->Log().ZipLog());
    record.AppSendRecvLog = RecordFiles::Dump(link.Records().App.Filled());
    record.SegLog = RecordFiles::Dump(engine->Log().SegRecords().Filled());
    record.SegDelLog = RecordFiles::Dump(engine->Log().SegRemoveRecords().Filled());
    record.UDPSendLog = RecordFiles::Dump(link.Records().UDPSend.Filled());
    record.UDPRecvLog = RecordFiles::Dump(link.Records().UDPRecv.Filled());

    // AppSendRecvLog is missing from these calls because LocalLogs has no path for it.
    TrySaveLocal(logger, userName, "RDTZipLog", record.ZipLogCSV, local.zipLog);
    TrySaveLocal(logger, userName, "SegRecords", record.SegLog, local.segBinLog);
    TrySaveLocal(logger, userName, "SegDelRecords", record.SegDelLog, local.segDelBinLog);
    TrySaveLocal(logger, userName, "UDPSendRecords", record.UDPSendLog, local.udpSendBinLog);
    TrySaveLocal(logger, userName, "UDPRecvRecords", record.UDPRecvLog, local.udpRecvBinLog);

    // Sizes are those of the dumps in bytes, not numbers of records: two SegRecords give a
    // SegLogSize of 50.
    auto size = [](const std::string& log) { return static_cast<int32_t>(log.size()); };
    record.ZipLogSize = size(record.ZipLogCSV);
    record.AppSendRecvLogSize = size(record.AppSendRecvLog);
    record.SegLogSize = size(record.SegLog);
    record.SegDelLogSize = size(record.SegDelLog);
    record.UDPRcvLogSize = size(record.UDPRecvLog);
    record.UDPSndLogSize = size(record.UDPSendLog);
    record.Memo = memo;
    record.DeviceInfo = KTCommon::DeviceInfoSimple();
    // Fill doesn't write ConType, so this value stays.
    record.ConType = "WIFI";  // a desktop pays for no mobile data
    RDTRunReportFiller::Fill(record, link);
    return record;
}

std::optional<UploadRDTSummay> DrovaneUtils::CreateUploadRDTSumary(IKTLogger& logger, std::string_view memo,
                                                                   const IPlayerLink& link,
                                                                   const LocalLogs& local) {
    auto full = CreateUploadRDTSumaryAsGuest(logger, memo, link,
                                             {.segBinLog = local.segBinLog, .zipLog = local.zipLog});
    if (!full) return std::nullopt;
    UploadRDTSummay record;
    // Assigns just the RDTSummary part of the guest's record; the logs that are wanted beyond it
    // follow one by one.
    static_cast<IDService::RDTSummary&>(record) = *full;
    record.ZipLogCSV = full->ZipLogCSV;
    // Base64 makes text of raw bytes: one record of 30 bytes takes 40 characters. UDPRcvLogSize
    // was counted earlier, from the raw bytes.
    record.UDPRecvLog = Base64::Encode(full->UDPRecvLog);
    return record;
}

}  // namespace Vellmoor
