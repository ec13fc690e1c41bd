#include "net/link/rdt_sum_uploader.h"

#include "backend/id_service.h"
#include "log/describe_error.h"
#include "log/kt_logger_helper.h"
#include "net/rest/i_escape_url.h"
#include "net/rest/i_kt_restful.h"
#include "rdt/engine/rdt_lib.h"
#include "rdt/rdt_global_options.h"
#include "rdt/reports/drovane_utils.h"
#include "rdt/status/player_link.h"
#include "util/common/exe_timer.h"
#include "util/common/ext.h"
#include "util/common/string_ext_files.h"
#include "util/container/container.h"
#include "util/pack/kt_pack_tool.h"
#include "util/tasks/main_thread_dispatcher.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("RDTSpy");

void LogFailure(KTLogLevel level, std::string_view what, std::exception_ptr error) {
    auto shown = RDTSumUploader::LogPostErrorAsDebug ? KTLogLevel::Debug : level;
    if (logger->IsEnabled(shown)) logger->Write(shown, std::string(what), error);
}

// Small ones go as they are.
UploadFileCmd PartOf(const RDTSumUploader::File& file, size_t index, const IEscapeURL& escaper) {
    constexpr size_t largestPlain = 2048;
    bool isPlain = file.bytes.size() <= largestPlain;
    UploadFileCmd part{(isPlain ? "plain" : "zipped") + std::to_string(index), escaper.Escape(file.name),
                       isPlain ? file.bytes : KTPackTool::IonicZip(file.bytes)};
    if (!isPlain) {
        logger->Debug("压缩上传文件 [{0} >压缩> {1}] [{2}]",
                      {StringExt::ToMBKBB(static_cast<int64_t>(file.bytes.size())),
                       StringExt::ToMBKBB(static_cast<int64_t>(part.Data.size())), file.name});
    }
    return part;
}

}  // namespace

void RDTSumUploader::SafeCreateRDTRunReportAndUpload(std::shared_ptr<IPlayerLink> link,
                                                     const std::string& uploadHost) {
    auto mainThread = Container::TryResolve<IMainThreadDispatcher>();
    if (!mainThread) {
        logger->Error("没有在Container里面注册IMainThreadDispatcher，无法CreateRDTRunReportAndUpload");
        return;
    }
    mainThread->Post(
        [link = std::move(link), uploadHost] { CreateRDTRunReportAndUpload(*link, uploadHost); });
}

std::string RDTSumUploader::FilePrefix(const IPlayerLink& link) {
    auto facts = link.Facts();
    auto orNA = [](const std::string& text) { return StringExt::Visible(text) ? text : "NA"; };
    auto use = facts.usage.UsageDesc;
    return StringExt::f("{0}/{1}/{2}/{3}_{4}_{5}_{6:X4}_{7}", orNA(use.substr(0, use.find('-'))),
                        facts.usage.RemoteURI, Ext::ToBJString(facts.BirthDay, "yyyy-MMdd"),
                        Ext::ToBJString(facts.BirthDay, "HHmm-ss.fff"), HostOf(facts.ClientEndPoint),
                        orNA(StringExt::RemoveForFileName(facts.usage.UserName)), facts.ServerSessionId,
                        link.Secret()->ClientSide() ? "C" : "S");
}

void RDTSumUploader::CreateRDTRunReportAndUpload(const IPlayerLink& link, const std::string& uploadHost) {
    auto sum = DrovaneUtils::CreateUploadRDTSumaryAsGuest(logger.Value(), "", link);
    if (!sum) return;
    if (logger->IsDebugEnabled()) logger->Debug(KTSmartJsonExtensions::KTSmartToJson(*sum));
    if (StringExt::InVisible(uploadHost)) {
        return KTLoggerHelper::WarnOnce(logger.Value(),
                                        "没有定义 RDTGlobalOptions.RDTSumUploadHost, 忽略上传RDT运行报告.");
    }
    std::vector<File> files;
    if (link.Facts().BirthDay != DateTime()) {
        auto prefix = FilePrefix(link);
        for (auto [suffix, bytes] : {std::pair("App.bin", &sum->AppSendRecvLog),
                                     {"AppZip.csv", &sum->ZipLogCSV},
                                     {"Seg.bin", &sum->SegLog},
                                     {"SegDel.bin", &sum->SegDelLog},
                                     {"UdpRcv.bin", &sum->UDPRecvLog},
                                     {"UdpSnd.bin", &sum->UDPSendLog}}) {
            if (!bytes->empty()) files.push_back({prefix + suffix, *bytes});
        }
    }
    PostThis(uploadHost, link.Facts().InstanceSeq, std::move(files), *sum);
}

void RDTSumUploader::PostThis(const std::string& host, int32_t seq, std::vector<File> files,
                              const IDService::UploadRDTSummayAsGuest& sum) {
    auto restful = Container::TryResolve<IKTRestful>();
    if (!restful) return;
    ++Waiting;
    int64_t begin = SharedG::LClock();
    restful->Post(
        "http://" + host + "/", "RDT/UploadAsGuest", sum,
        [host, seq, files = std::move(files), begin] {
            ++Posted;
            logger->Debug("提交RDT运行报告成功 #{0}>[{1}]. 耗时 {2}.",
                          {seq, HostOf(host), SharedG::Sub(begin)});
            if (files.empty()) {
                logger->Trace("没有RDT详细运行记录可以上传 #{0}", {seq});
            } else {
                UploadFiles(host, files);
            }
            --Waiting;
        },
        [seq](std::exception_ptr error) {
            ++PostedError;
            LogFailure(KTLogLevel::Error, StringExt::f("提交RDT运行报告异常 #{0}", seq), error);
            --Waiting;
        });
}

void RDTSumUploader::UploadFiles(const std::string& host, const std::vector<File>& files) {
    if (files.empty()) return;
    auto restful = Container::TryResolve<IKTRestful>();
    auto escaper = Container::TryResolve<IEscapeURL>();
    if (!restful || !escaper) {
        logger->Error("没有在Container里面注册IKTRestful/IEscapeURL，无法UploadFiles");
        return;
    }
    std::vector<UploadFileCmd> parts;
    int64_t size = 0;
    for (size_t i = 0; i < files.size(); ++i) {
        if (files[i].bytes.empty()) continue;
        parts.push_back(PartOf(files[i], i, *escaper));
        size += static_cast<int64_t>(parts.back().Data.size());
    }
    ++Waiting;
    restful->PostWithFiles<IDService::UploadFilesAsGuest>(
        "http://" + host + "/", "Upload", parts,
        [host, size, timer = ExeTimerS::Get()](const IDService::UploadFilesResult& result) {
            ++FilesPosted;
            std::vector<std::string> names(result.Files.begin(), result.Files.end());
            logger->Debug("文件上传成功, 耗时 {0:0.000}秒, {1}>{2} [{3}]",
                          {std::chrono::duration<double>(timer.Elapsed()).count(), StringExt::ToMBKBB(size),
                           HostOf(host), StringExt::JoinC(names, ", ")});
            --Waiting;
        },
        [](std::exception_ptr error) {
            LogFailure(KTLogLevel::Warn, "文件上传失败 " + DescribeError(error), error);
            --Waiting;
        });
}

}  // namespace Vellmoor
