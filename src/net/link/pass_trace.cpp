// Lines in the log for each pass of a link: how long it slept, and all that its engine has to tell.
#include "net/link/link_loggers.h"
#include "net/link/rdt_client.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

Value Due(int64_t time) {
    return time == never ? Value("∞") : Value(time);
}

Value HexOrNone(int32_t appSeq) {
    return appSeq == -1 ? "NA" : StringExt::f("{0:X4}", appSeq);
}

std::string Size(int64_t bytes) {
    return StringExt::ToMBKBB(bytes);
}

}  // namespace

// {0} and {1} are the link and its pass.
void RDTClient::TraceLoop_MT(std::string_view text, std::initializer_list<Value> more) const {
    auto& logger = link::passes.Value();
    if (!IsTracable(logger)) return;
    Values values{DisplayName(), loopNo_.load()};
    values.insert(values.end(), more);
    logger.Trace(StringExt::f("\t\t\t\t\tRDTC{0} Loop{1} " + std::string(text), values));
}

void RDTClient::TraceSleep_MT(int32_t pause) const {
    if (pause < 1)
        TraceLoop_MT("▲▲S▲▲ 连续执行");
    else
        TraceLoop_MT("⚫ZZZ {2}MS", {pause});
}

void RDTClient::TraceWaking_MT(bool isWokenByQueue) const {
    const auto& sending = ownEngine_->Sending();
    TraceLoop_MT(isWokenByQueue ? "▲▲C▲▲ C被强制唤醒 {2}MS {3}={4}/{5}/{6} MSGQueue[{7}]"
                                : "▲▲C▲▲ C醒来 {2}MS {3}={4}/{5}/{6}",
                 {Slept(), Size(sendingSize_), Size(queuedHereSize_), Size(sending.SndQueueDataSize()),
                  Size(sending.SndBufDataSize()), queue_.Count()});
}

void RDTClient::TracePass_MT(bool hasFlushed, int64_t flushWasDue) const {
    auto& logger = link::passes.Value();
    if (!IsTracable(logger)) return;
    const auto& engine = *ownEngine_;
    const auto& sending = engine.Sending();
    const auto& receiving = engine.Receiving();
    const auto& log = engine.Log();
    int64_t next = engine.NextFlush();
    const char* what = hasFlushed ? "Flushed" : next == flushWasDue ? "Skipped" : "Updated";
    double took = static_cast<double>(SharedG::Clock().Elapsed().count() - pass_.begin) / 10000;  // ms

    logger.Trace(
        "\t\t\t\t\tRDTC{0} LOOP{1} ▼▼C▼▼ MSG[空{2}/发{3}/收{4}/信{5}] 正常刷新 {6} [{7}={8}/{9}/{10}] "
        "[*{11}+{12}={13}] [入{14}/{15} 出{16}/{17}]: *Sleep={18} [LastFlush={19} Current={20} "
        "NextFlush{21}>>{22} NextWakeup={22}] AppSendSeqC[{23}/{24}] *WaitSnd={25}/{26}/{27}, "
        "AppRcvSeqC[{28}] SndC[*Free={29}, Used={30}(UNA={31:X4},{32:X4}), Limit={33} (FreeSlotS={34} "
        "CogWnd={35}) ] RcvC[FreeSlotC={36}个 Queue={37}个 RcvNext={38:X4} RcvBuf={39}个, BufMax={40:X4} "
        "RcvMax={41:X4}] *LastRTT={42}/{43}, {44}SLoad={45:0.0000}",
        {DisplayName(),
         loopNo_.load(),
         pass_.wakeUps,
         pass_.sent,
         pass_.received,
         pass_.signals,
         what,
         Size(sendingSize_),
         Size(queuedHereSize_),
         Size(sending.SndQueueDataSize()),
         Size(sending.SndBufDataSize()),
         Size(sending.SentDataSize() - pass_.sentSizeBefore),
         Size(pass_.sentSizeBefore),
         Size(sending.SentDataSize()),
         log.DataSegRcvCount.load(),
         log.CtrlSegRcvCount.load(),
         log.DataSegSendCount.load(),
         log.CtrlSegSendCount.load(),
         next == never ? Value("∞") : Value(std::max<int64_t>(0, next - engine.IClock())),
         engine.LastFlush(),
         engine.IClock(),
         Due(flushWasDue),
         Due(next),
         HexOrNone(sending.CurrentSendAppSeq()),
         sending.CurrentWaitAppSeqStr(),
         sending.SndQueueCount(),
         sending.SndBufCount(),
         engine.CmdCount(),
         receiving.CurrentRcvAppSeqStr(),
         engine.SndBufFree(),
         sending.SendSNNext() - sending.SendUNA(),
         sending.SendUNA(),
         sending.SendSNNext(),
         engine.SndWinLimit(),
         receiving.RemoteReceiveQueueFreeSlots.load(),
         engine.CogWnd(),
         receiving.ReceiveQueueFreeSlots(),
         receiving.RcvQueueCount(),
         receiving.ReceiveNext(),
         receiving.RcvBufCount(),
         receiving.BufferedMax.load(),
         receiving.ReceivedMax.load(),
         engine.GetRttVerboseInfo().last,
         engine.RX_RTO(),
         took > 1 ? "SLOW" : "",
         took});
}

}  // namespace Vellmoor
