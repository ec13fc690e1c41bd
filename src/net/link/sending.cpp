// How messages travel from whoever sends them to the line.
#include "net/link/exit_exception.h"
#include "net/link/ktudp_ping_helper.h"
#include "net/link/link_loggers.h"
#include "net/link/rdt_client.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

using DataPackUtils::RDTUPDATA_PACK_ADDED_SIZE;

// Packs a message and puts it into batch_; the link's own thread gives it to the engine later, in
// DoSend_MT. True therefore means accepted, not sent, and false means that the status forbids it
// and nothing was counted or queued.
bool RDTClient::Send(std::string_view data, bool /*backGround*/, bool zip) {
    if (!IsUpAlive(Status())) {
        link::life->Warn("C{0}不在连接状态，不可以发送数据。[{1}]", {DisplayName(), NameOf(Status())});
        return false;
    }
    // The log is reached through the atomic engine_, which MakeEngine points at the object that
    // ownEngine_ holds. Code outside the link's thread should go this way and leave ownEngine_ to
    // the _MT methods.
    LinkItem item(DataPackUtils::ConvertAppData2RDTUpData(RDTUpDataTypeTag::APP, data, NextAppDataSeq(), zip,
                                                          &engine_.load()->Log()));
    // Has to come before batch_.Send. Afterwards the item is moved from, and the link's thread
    // might already have subtracted a size that was not yet added.
    CountAccepted(item.View(), "APPCF");
    batch_.Send(std::move(item));
    return true;
}

void RDTClient::SetSuspendFlush(bool suspend) {
    TraceLife("RDTC{0} APP BatchedSend{1}", {DisplayName(), suspend ? "Begin" : "End"});
    batch_.SetBatchActive(suspend);
}

// Adds a record to two totals that shrink at different times. A record of 100 bytes adds 100 to
// both; DoSend_MT takes it off queuedHereSize_ when the engine gets it, while sendingSize_ keeps
// it until the engine reports the bytes gone from its send buffer. Both count the packed record,
// header included.
void RDTClient::CountAccepted(std::string_view record, const char* title) {
    sendingSize_ += static_cast<int64_t>(record.size());
    queuedHereSize_ += static_cast<int64_t>(record.size());
    auto& logger = link::messages.Value();
    if (!IsTracable(logger)) return;
    logger.Trace("{0} →→        C{1}[{2:D4}     appC_{3}] *{4}",
                 {title, DisplayName(), record.size() - RDTUPDATA_PACK_ADDED_SIZE,
                  StringExt::ToHex(record.substr(1, 2), true),
                  StringExt::ToHex(record.substr(0, RDTGlobalOptions::BufferTraceMaxLength), true)});
}

// For the link's own records, such as handshakes. They skip the queue, but draw their number from
// the same NextAppDataSeq as the messages and are still counted, because DoSend_MT subtracts each
// record it gets.
void RDTClient::SendRecord_MT(RDTUpDataTypeTag type, std::string_view data, const char* title) {
    auto record = DataPackUtils::ConvertAppData2RDTUpData(type, data, NextAppDataSeq());
    CountAccepted(record, title);
    DoSend_MT(record);
}

void RDTClient::DoSend_MT(std::string_view record) {
    if (SimuSendInnerException) throw Error("仙履奇缘");
    auto size = static_cast<int64_t>(record.size() - RDTUPDATA_PACK_ADDED_SIZE);
    debugInfo_.AppData.Send.SetLastSize(size);
    debugInfo_.RDTUpHeader.Send.SetLastSize(RDTUPDATA_PACK_ADDED_SIZE);
    queuedHereSize_ -= static_cast<int64_t>(record.size());
    // A queued item brings only its bytes, so the number is read back from them. The result is
    // used without a test: the record must be one that ConvertAppData2RDTUpData has built.
    uint16_t seq = DataPackUtils::TryUnPackRDTUpData2AppData(record)->seq;
    records_.App.Add({AppDataDir::SEND, seq, IClock(), static_cast<int32_t>(size), loopNo_});
    ownEngine_->Send(record, seq);
}

void RDTClient::TryProcessSignal_MT(RDTSigals signal) {
    switch (signal) {
        case RDTSigals::WakeUp:
            return;
        case RDTSigals::ReceiveFail:
            throw ExitException(PlayerLinkStatus::ReceiveFail, "接收异常");
        case RDTSigals::RuteClose:
            link::life->Debug("RDTC{0} CloseForcefully", {DisplayName()});
            // Leaves by exception, so HandOver_MT catches it, hands it to ProcessException_MT and
            // stops the pass.
            throw ExitException(PlayerLinkStatus::Disconnected, "被强制终止");
        case RDTSigals::PoliteClose:
            // The handshake methods come here directly too, with the status ConnectRefused or
            // ConnectAbandoned. IsClosable must be true for those, or the server would get no
            // close from them.
            if (!IsClosable(Status())) return;  // it is closing already
            link::life->Debug("RDTC{0} Do CloseGracefully", {DisplayName()});
            InvokeEvent_MT(PlayerLinkStatus::Closing1);
            SendClose_MT();
    }
}

// Gives the line a datagram's worth of segments.
void RDTClient::RDTSendDataHandler_MT(uint32_t sendSeq, std::string_view segments) {
    auto& logger = link::datagrams.Value();
    if (IsTracable(logger))
        DataPackUtils::TraceRDTDownBuffer(logger, ">>", segments, "UDPCF", "C", DisplayName());

    // remoteSessionId_ is known only once ProcessHandShake2Data_MT has stored it; the first
    // handshake goes out with its initial value.
    auto datagram =
        DataPackUtils::PackRDTDownData2UDPData(static_cast<uint8_t>(random_.Integer(0, UINT8_MAX)),
                                               remoteSessionId_, target_.sessionId, segments, sendSeq);
    // Noted before the attempt, so a datagram whose sending fails is in the records as well.
    records_.UDPSend.Add(
        {sendSeq, IClock(), static_cast<uint16_t>(datagram.size()), static_cast<uint32_t>(loopNo_)});
    debugInfo_.UdpHeader.Send.SetLastSize(DataPackUtils::SESSION_HEAD_SIZE);
    debugInfo_.RAWSendBandwidth.SetLastSize(static_cast<int>(datagram.size()));

    bool shallFail = RDTGlobalOptions::SimuUdpSendExcetionClient.exchange(false);
    // A simulated failure replaces the sending, so that datagram never reaches the line. Otherwise
    // the line answers with an errno value, or 0 when all went well.
    int error = shallFail ? EIO : line_->Send(datagram);
    if (error == 0) return;
    link::life->Error("Udp发送异常: {0}", {std::generic_category().message(error)});
    throw ExitException(PlayerLinkStatus::SendFail, "Udp发送异常");
}

// Works through the queue in order. An exception from a received datagram passes on to the caller,
// whereas one from a signal or a message is dealt with in HandOver_MT and ends the loop, with the
// later items left unprocessed.
void RDTClient::ProcessQueue_MT(uint32_t wakeupTS) {
    queue_.Switch();
    while (!queue_.Empty()) {
        auto item = queue_.Dequeue();
        if (item.State.Direction == RDTDataDirection::RECEIVE) {
            ++pass_.received;
            ProcessReceivedUDP_MT(std::string(item.View()), item.State, wakeupTS);
        } else if (!HandOver_MT(item)) {
            return;
        }
    }
}

// False when that has failed.
bool RDTClient::HandOver_MT(const LinkItem& item) {
    try {
        if (item.State.Direction == RDTDataDirection::SIGNAL) {
            ++(item.State.Signal == RDTSigals::WakeUp ? pass_.wakeUps : pass_.signals);
            TryProcessSignal_MT(item.State.Signal);
        } else {
            ++pass_.sent;
            DoSend_MT(item.View());
        }
        return true;
    } catch (...) {
        // Called inside the handler because it is given only a text; the exception itself is
        // current only here.
        ProcessException_MT("DoSendToRDT_SENDTHREAD 出现异常");
        return false;
    }
}

void RDTClient::SafeUpdata_MT() {
    // Read before Update, so that the trace can show when the flush had been due as this pass
    // began.
    int64_t before = ownEngine_->NextFlush();
    bool hasFlushed = ownEngine_->Update();
    // Probing needs the status Connected, so it rests as soon as closing begins.
    if (ping_ && Status() == PlayerLinkStatus::Connected) ping_->Step();
    TracePass_MT(hasFlushed, before);
    // This and the reset below come after TracePass_MT, which would otherwise find the values of
    // the next pass instead of this one's.
    pass_.sentSizeBefore = ownEngine_->Sending().SentDataSize();
    ownEngine_->Log().ResetSegSndRcvCount();
}

}  // namespace Vellmoor
