// One line in the log for each pass of a link, with all that its engine has to tell.
#include "net/link/link_loggers.h"
#include "net/link/rdt_client.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

Value Due(int64_t time) {
    return time == never ? Value("∞") : Value(time);
}

}  // namespace

void RDTClient::TracePass_MT(bool hasFlushed, int64_t flushWasDue) const {
    auto& logger = link::passes.Value();
    if (!IsTracable(logger)) return;
    const auto& engine = *ownEngine_;
    const auto& sending = engine.Sending();
    const auto& receiving = engine.Receiving();
    int64_t next = engine.NextFlush();
    auto size = [](int64_t bytes) { return StringExt::ToMBKBB(bytes); };
    logger.Trace(
        "\t\t\t\t\tRDTC{0} LOOP{1} ▼▼C▼▼ {2} [{3}={4}/{5}/{6}] [LastFlush={7} Current={8} "
        "NextFlush{9}>>{10}] "
        "AppSendSeqC[{11}/{12}] *WaitSnd={13}/{14}/{15}, AppRcvSeqC[{16}] SndC[UNA={17:X4},{18:X4}, "
        "Limit={19} "
        "(FreeSlotS={20} CogWnd={21})] RcvC[FreeSlotC={22}个 Queue={23}个 RcvNext={24:X4} RcvBuf={25}个, "
        "BufMax={26:X4} RcvMax={27:X4}] *LastRTT={28}/{29}",
        {DisplayName(),
         loopNo_.load(),
         hasFlushed            ? "Flushed"
         : next == flushWasDue ? "Skipped"
                               : "Updated",
         size(sendingSize_),
         size(queuedHereSize_),
         size(sending.SndQueueDataSize()),
         size(sending.SndBufDataSize()),
         engine.LastFlush(),
         engine.IClock(),
         Due(flushWasDue),
         Due(next),
         sending.CurrentSendAppSeq(),
         sending.CurrentWaitAppSeq(),
         sending.SndQueueCount(),
         sending.SndBufCount(),
         engine.CmdCount(),
         receiving.CurrentRcvAppSeqStr(),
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
         engine.RX_RTO()});
}

}  // namespace Vellmoor
