#include "net/link/rdt_client.h"

#include "net/link/exit_exception.h"
#include "net/link/ktudp_ping_helper.h"
#include "net/link/link_loggers.h"
#include "net/link/rdt_sum_uploader.h"
#include "rdt/reports/run_report.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

std::atomic<int32_t> lastInstanceSeq = -1, runningCount = 0, createdCount = 0;
constexpr const char* kind = "同步";

}  // namespace

std::shared_ptr<RDTClient> RDTClient::Create(const Settings& settings, LinkWorld world) {
    return std::shared_ptr<RDTClient>(new RDTClient(settings, std::move(world)));
}

RDTClient::RDTClient(const Settings& settings, LinkWorld world)
    : settings_{settings.displayName,
                settings.traceMe,
                std::max(settings.appSRLogMaxSize, RDTGlobalOptions::MinAppSendRecvLogMemSize),
                std::max(settings.segLogMaxSize, RDTGlobalOptions::MinSegLogMemSize),
                std::max(settings.udpRecvRecordMemSize, RDTGlobalOptions::MinUdpRcvLogMemSize),
                settings.state},
      world_(std::move(world)),
      instanceSeq_(++lastInstanceSeq),
      records_{RecordTable<AppSendRecvRecord>(static_cast<size_t>(std::max(0, settings_.appSRLogMaxSize))),
               RecordTable<UDPSendRecord>(static_cast<size_t>(std::max(0, settings_.udpRecvRecordMemSize)) /
                                          UDPRecvRecord::DumpSize),
               RecordTable<UDPRecvRecord>::OfSize(settings_.udpRecvRecordMemSize)} {
    facts_.InstanceSeq = instanceSeq_;
    facts_.usage.RDTSumUploadHost = RDTGlobalOptions::RDTSumUploadHost;
}

RDTClient::~RDTClient() = default;

void RDTClient::Connect(Target target, OnThreadExit onThreadExit) {
    // The thread keeps the link until its end, whoever else lets go of it.
    thread_.Start([self = shared_from_this(), target = std::move(target),
                   onThreadExit = std::move(onThreadExit)] { self->Run(target, onThreadExit); },
                  "RDTClient.Run");
}

void RDTClient::Run(const Target& target, const OnThreadExit& onThreadExit) {
    auto facts = Facts();
    link::life->Debug("▲ {0} RDTC{1} #{2} [{3} {4} {5}] 开始运行 [当前{6}/累计{7}]",
                      {kind, DisplayName(), instanceSeq_, facts.usage.RemoteURI, facts.usage.UserName,
                       facts.usage.UsageDesc, ++runningCount, ++createdCount});
    TraceLife("▲ C{0} updated thread started. ", {DisplayName()});
    for (bool goesOn = Start(target); goesOn;) goesOn = Pass(WaitForWork(CalcUpdateTimeout()));
    End();
    TraceLife("▼ C{0} updated thread stopped. ", {DisplayName()});
    --runningCount;
    auto level = Status() == PlayerLinkStatus::Disconnected ? KTLogLevel::Debug : KTLogLevel::Warn;
    link::life->Write(level,
                      StringExt::f("▼ {0} RDTC{1} #{2} 结束运行：[{3}] {4} [当前{5}/累计{6}]\n{7}", kind,
                                   DisplayName(), instanceSeq_, NameOf(Status()), ExitMessage(),
                                   runningCount.load(), createdCount.load(), VerboseStatus()),
                      nullptr);
    if (onThreadExit) onThreadExit(*this, Status());
    RDTSumUploader::SafeCreateRDTRunReportAndUpload(shared_from_this(), Facts().usage.RDTSumUploadHost);
}

bool RDTClient::WaitForWork(int32_t longest) {
    TraceSleep_MT(longest);
    bool isWoken = longest > 0 && queue_.EnqueueEvent().Wait(std::chrono::milliseconds(longest));
    int64_t rest = MinUpdateInterval - Slept();
    if (rest > 0) std::this_thread::sleep_for(std::chrono::milliseconds(rest));
    return isWoken;
}

int32_t RDTClient::CalcUpdateTimeout() {
    int64_t now = engineClock_();
    sleepTS_ = static_cast<uint32_t>(now);
    ownEngine_->LoopNo = ++loopNo_;

    int64_t next = ownEngine_->NextFlush();
    if (ping_ && !ping_->HasEnded() && Status() == PlayerLinkStatus::Connected)
        next = std::min(next, now + ping_->NextStep());
    if (next == never && Status() == PlayerLinkStatus::Closing2)
        return static_cast<int32_t>(RDTGlobalOptions::ExitWaitAfterClosing2.count());
    int64_t longest = RDTGlobalOptions::MaxTimeNoData.count();
    return static_cast<int32_t>(std::clamp<int64_t>(next == never ? longest : next - now, 0, longest));
}

bool RDTClient::Pass(bool isWokenByQueue) {
    try {
        pass_ = {.begin = SharedG::Clock().Elapsed().count(), .sentSizeBefore = pass_.sentSizeBefore};
        if (!isWokenByQueue && Status() == PlayerLinkStatus::Closing2 && ownEngine_->Idle()) {
            TraceLoop_MT("Disconnected {2}MS", {Slept()});
            throw ExitException(PlayerLinkStatus::Disconnected, "正常退出");
        }
        TraceWaking_MT(isWokenByQueue);
        if (!IsDownAlive(Status())) return false;
        if (world_.clock() - lastReceived_ > RDTGlobalOptions::MaxTimeNoData.count()) {
            TraceLoop_MT("▼▼C▼▼ TimedOut");
            throw ExitException(PlayerLinkStatus::TimedOut, "超时");
        }
        ProcessQueue_MT(IClock());
        if (!IsDownAlive(Status())) return false;
        SafeUpdata_MT();
    } catch (...) {
        ProcessException_MT("UpdateThread_MT 出现异常");
    }
    return IsDownAlive(Status());
}

void RDTClient::End() {
    ping_.reset();
    line_.reset();
    if (ownEngine_) ownEngine_->Dispose();
    queue_.Dispose();
    debugInfo_.ExitTime = world_.clock();
}

std::vector<PlayerLinkStatus> RDTClient::StatusHistory() const {
    std::lock_guard guard(lock_);
    return statusHistory_;
}

std::string RDTClient::ExitMessage() const {
    std::lock_guard guard(lock_);
    return exitMessage_;
}

LinkFacts RDTClient::Facts() const {
    std::lock_guard guard(lock_);
    auto facts = facts_;
    facts.LoopCount = loopNo_;
    return facts;
}

void RDTClient::SetUsage(const LinkUsage& usage) {
    std::lock_guard guard(lock_);
    facts_.usage = usage;
}

std::string RDTClient::VerboseStatus() const {
    return engine_ == nullptr ? "NA" : RDTRunReportCore(RDTRunReportFiller::GetRDTRunReport(*this)).ToText();
}

bool RDTClient::IsTracable(const IKTLogger& logger) const {
    return logger.IsTraceEnabled() && (settings_.traceMe || (NeedTraceFunc && NeedTraceFunc(*this)));
}

// What only those want to read who follow this link.
void RDTClient::TraceLife(std::string_view text, std::initializer_list<Value> values) const {
    if (IsTracable(link::life.Value())) link::life->Trace(text, values);
}

}  // namespace Vellmoor
