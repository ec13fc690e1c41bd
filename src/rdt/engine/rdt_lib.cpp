/*
 * Joins the helpers into one engine. Send only queues a message; TryFlush writes acknowledgements,
 * probes and data into datagrams. Input takes a datagram apart, clears what the peer has got from
 * the sending side and hands new data to the receiving side, from which Recv takes messages. Send,
 * TryFlush and Input set current_ first, and the steps below them work with that one time.
 * Settings and peer windows meet in Terms, which the sending side gets for each flush.
 */
#include "rdt/engine/rdt_lib.h"

#include <cstring>

#include "log/kt_log_manager.h"
#include "rdt/engine/rdt_running_info_global.h"
#include "rdt/engine/segment_trace.h"
#include "rdt/rdt_global_options.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

constexpr size_t ackSize = 8;

}  // namespace

// The order of the members counts: begin_ calls clock_, and send_ and input_ are given pool_,
// which has to exist before them and outlive them. mtu_ leaves out the 11 bytes before the
// segments, and UDPMTU() adds them again.
RDTLib::RDTLib(Clock clock, bool clientSide, int32_t segLogMemSize, COutputHelper::Output output)
    : clock_(std::move(clock)),
      clientSide_(clientSide),
      begin_(clock_()),
      current_(begin_),
      mtu_(RDTGlobalOptions::smallestUDPMTU - RDT_OVER_UDP_EXTRA_HEADER_MAX_SIZE),
      log_(segLogMemSize),
      pool_(clientSide),
      output_(std::move(output)),
      send_(pool_),
      input_(pool_) {
    ++RDTRunningInfoGlobal::RDTLibCount;
    // A server makes an engine for whoever says hello, and its log isn't for them to fill.
    if (clientSide) Logger().Debug("UDPMTU 初始值: {0}.", {UDPMTU()});
}

RDTLib::~RDTLib() {
    Dispose();
}

void RDTLib::Dispose() {
    // The destructor calls this too, so an engine that was ended by hand must not be counted down
    // twice.
    if (std::exchange(disposed_, true)) return;
    --RDTRunningInfoGlobal::RDTLibCount;
}

void RDTLib::RequireAlive() const {
    if (disposed_) throw Error("RDTLib已经Dispose");
}

IKTLogger& RDTLib::Logger() const {
    static const LazyLogger client("RDTCL0"), server("RDTSL0");
    return (clientSide_ ? client : server).Value();
}

void RDTLib::NoDelay(bool nodelay, uint32_t flushInterval, uint32_t fastResend, bool noCogWin) {
    send_.NoDelayOption = nodelay;
    rto_.RX_MinRTO = nodelay ? CRTOHelper::IRDT_RTO_NDL : CRTOHelper::IRDT_RTO_MIN;
    flushInterval_ = flushInterval;
    // 0 is stored as the largest number, not as a limit of 0.
    send_.FastResend = fastResend == 0 ? UINT32_MAX : fastResend;
    disableCogWin_ = noCogWin;
}

void RDTLib::WndSize(int32_t sndwnd, int32_t rcvwnd) {
    // A value of 0 or less leaves the setting as it is.
    if (sndwnd > 0) send_.SndWinUpLimit = static_cast<uint32_t>(sndwnd);
    if (rcvwnd > 0) input_.RcvWinUpLimit = static_cast<uint32_t>(rcvwnd);
}

void RDTLib::IncUDPPacketMTUTo(uint32_t mtu) {
    // Anybody may claim any size.
    if (mtu <= UDPMTU() || mtu > RDTGlobalOptions::largestUDPMTU) return;
    Logger().Debug("UDPMTU {0} ↑ {1} @[{2:0.000}]秒.",
                   {UDPMTU(), mtu, static_cast<double>(clock_() - begin_) / 1000});
    // A datagram of 1400 bytes leaves 1389 for segments with their heads.
    mtu_ = mtu - RDT_OVER_UDP_EXTRA_HEADER_MAX_SIZE;
}

uint32_t RDTLib::SndWinLimit() const {
    // Neither the own limit nor the room that the peer last reported may be exceeded; the
    // congestion window can only narrow this further.
    uint32_t window = std::min<uint32_t>(send_.SndWinUpLimit, input_.RemoteReceiveQueueFreeSlots);
    return disableCogWin_ ? window : std::min(window, cogWin_.Cogwnd());
}

SendTerms RDTLib::Terms() const {
    return {current_, SndWinLimit(), rto_.RX_RTO(), static_cast<uint16_t>(input_.ReceiveQueueFreeSlots()),
            input_.ReceiveNext()};
}

void RDTLib::Send(std::string_view message, uint16_t appDataSeq) {
    RequireAlive();
    current_ = clock_();
    send_.Queue(message, MSS(), appDataSeq, LoopNo);
}

int64_t RDTLib::NextFlush() const {
    auto terms = Terms();
    // current_ dates from the last call that changed the engine, which may be long ago.
    terms.now = clock_();
    // A congestion window opens with the first flush, so a message that waits has to bring it about.
    bool opens = !disableCogWin_ && cogWin_.Cogwnd() == 0 && send_.SndQueueCount() > 0;
    return std::min(
        {opens ? terms.now : send_.NextFlushTime(terms), cmd_.NextSendTime(), probe_.NextSendTime()});
}

bool RDTLib::Idle() const {
    // An empty sending side isn't enough, since acknowledgements or probes may still be waiting.
    return send_.Empty() && NextFlush() == never;
}

bool RDTLib::TryFlush(bool force) {
    RequireAlive();
    if (!force && NextFlush() > clock_()) return false;
    current_ = clock_();
    // Acknowledgements and probes go first and share a datagram with the data behind them where
    // there is room.
    OutputAcks();
    OutputProbes();

    auto terms = Terms();
    send_.MoveIntoWindow(terms);
    auto resent = send_.Flush(terms, [this](const Segment& segment) { Output(segment, segment.data); });
    if (!disableCogWin_) {
        // Runs after the segments are written, so a changed window counts from the next flush on.
        cogWin_.UpdateCogWinInFlush(resent.quick, resent.lost, send_.FastResend,
                                    send_.SendSNNext() - send_.SendUNA(), MSS());
    }
    // Add sends a datagram only when the next segment no longer fits, so the last one has to be
    // pushed out here.
    output_.Flush();
    lastFlush_ = current_;
    return true;
}

void RDTLib::Output(const Segment& segment, std::string_view payload) {
    output_.Add(segment.head, payload, MTU());
    // The datagram's number is read after Add, which may have sent the full one before and begun
    // another.
    log_.AddSent(segment, payload, rto_.RX_RTO(), output_.CurrentUDPSendSeq());
    if (auto* logger = TraceLogger()) SegmentTrace{*logger, clientSide_, DisplayName}.Sent(segment, payload);
}

void RDTLib::OutputControl(SegmentHead head, std::string_view payload) {
    Segment segment;
    segment.head = head;
    segment.head.wnd = static_cast<uint16_t>(input_.ReceiveQueueFreeSlots());
    segment.head.una = input_.ReceiveNext();
    segment.head.len = static_cast<uint16_t>(payload.size());
    // Control segments belong to no message, so a client uses this field to tell the server its
    // largest datagram. Read picks it up there.
    if (!ServerSide) segment.head.appSeq = static_cast<uint16_t>(UDPMTU());
    Output(segment, payload);
}

// Each segment holds the first of its acknowledgements in its head, and the others behind it.
void RDTLib::OutputAcks() {
    std::span acks = cmd_.Acks();
    static_assert(sizeof(CCmdHelper::Ack) == ackSize);
    while (!acks.empty()) {
        auto first = acks.front();
        // With an MSS of 1000, 125 acknowledgements fit behind the one in the head, so 300 leave
        // as 126, 126 and 48.
        auto others = acks.subspan(1, std::min<size_t>(acks.size() - 1, MSS() / ackSize));
        OutputControl({.cmd = IRDT_CMD_ACK, .ts = first.ts, .sn = first.sn},
                      {reinterpret_cast<const char*>(others.data()), others.size_bytes()});
        acks = acks.subspan(1 + others.size());
    }
    cmd_.Clear();
}

void RDTLib::OutputProbes() {
    // Take changes the state of the probes, so it may run only once per flush.
    auto probes = probe_.Take(current_, input_.RemoteReceiveQueueFreeSlots);
    if (probes.ask) OutputControl({.cmd = IRDT_CMD_WASK});
    if (probes.answer) OutputControl({.cmd = IRDT_CMD_WINS});
}

void RDTLib::Input(std::string_view segments, uint32_t udpSeq) {
    RequireAlive();
    current_ = clock_();
    // Remembered so that the congestion window grows once per datagram, however many segments it
    // acknowledges.
    uint32_t unaBefore = send_.SendUNA();
    while (!segments.empty()) {
        // Segments before a broken one have already taken effect when the error is raised.
        if (segments.size() < IRDT_OVERHEAD)
            throw DataInvalidException(StringExt::f("Input的data尾部小于{0}", IRDT_OVERHEAD));
        auto head = SegmentHead::Decode(segments.data());
        segments.remove_prefix(IRDT_OVERHEAD);
        if (head.len > segments.size()) {
            throw DataInvalidException(
                StringExt::f("Input的包头指示长度大于{0} buff长度 {1}", head.len, segments.size()));
        }
        Read(head, segments.substr(0, head.len), udpSeq);
        segments.remove_prefix(head.len);
    }
    bool hasMoved = static_cast<int32_t>(send_.SendUNA() - unaBefore) > 0;
    if (!disableCogWin_ && hasMoved) cogWin_.UpdateCogWinInInput(input_.RemoteReceiveQueueFreeSlots, MSS());
}

void RDTLib::Read(const SegmentHead& head, std::string_view payload, uint32_t udpSeq) {
    if (head.cmd < IRDT_CMD_PUSH || head.cmd > IRDT_CMD_REPUSH)
        throw DataInvalidException(StringExt::f("Input的包头的CMD不认识{0}", head.cmd));
    log_.AddReceived(head, payload, rto_.RX_RTO(), udpSeq);
    input_.RemoteReceiveQueueFreeSlots = head.wnd;
    // The peer has everything below this number, so those segments can go even if their own
    // acknowledgements were lost.
    send_.RemoveBelow(head.una, [this](const Segment& segment) { Forget(segment, SegRemoveType::UNA); });

    bool isStored = false;
    if (CarriesData(head.cmd)) {
        isStored = ReadData(head, payload);
    } else {
        if (ServerSide) IncUDPPacketMTUTo(head.appSeq);
        if (head.cmd == IRDT_CMD_ACK) ReadAcks(head, payload);
        if (head.cmd == IRDT_CMD_WASK) probe_.TellWindow();
    }
    if (auto* logger = TraceLogger())
        SegmentTrace{*logger, clientSide_, DisplayName}.Received(head, payload, isStored, input_.BufferedMax);
}

void RDTLib::ReadAcks(const SegmentHead& head, std::string_view payload) {
    if (payload.size() % ackSize != 0)
        throw DataInvalidException(StringExt::f("Input的ACK长度不对{0}", payload.size()));
    ReadAck({head.sn, head.ts});
    for (; !payload.empty(); payload.remove_prefix(ackSize)) {
        CCmdHelper::Ack ack;
        // Copied because the bytes may lie at any address, not just at one that suits an Ack.
        std::memcpy(&ack, payload.data(), ackSize);
        ReadAck(ack);
    }
}

void RDTLib::ReadAck(CCmdHelper::Ack ack) {
    // The peer sends back the segment's own time, so only this end's clock matters: sent at 1000
    // and acknowledged at 1080 gives 80. A time that lies ahead gives a negative value and isn't
    // measured, but the segment is still removed.
    auto rtt = static_cast<int32_t>(static_cast<uint32_t>(current_) - ack.ts);
    if (rtt >= 0) rto_.Update(rtt, flushInterval_);
    if (auto* logger = TraceLogger(); logger != nullptr && rtt >= 0)
        SegmentTrace{*logger, clientSide_, DisplayName}.RoundTrip(rtt, rto_);
    send_.RemoveAcked(ack.sn, [this](const Segment& segment) { Forget(segment, SegRemoveType::ACK); });
}

bool RDTLib::ReadData(const SegmentHead& head, std::string_view payload) {
    if (payload.empty()) throw DataInvalidException("Input的数据包没有数据");
    // Counts segments beyond the window as well, unlike BufferedMax.
    input_.ReceivedMax = std::max(input_.ReceivedMax.load(), head.sn);
    if (!input_.IsWithinWindow(head.sn)) {
        ++log_.SegCountOutOfRevcWnd;
        // Without an acknowledgement the peer keeps the segment and has to send it again.
        return false;
    }
    // Comes before Add and regardless of its result: a duplicate may mean that the first
    // acknowledgement was lost, and without another the peer would go on sending.
    cmd_.AddAck({head.sn, head.ts}, current_ + ACKFlushInterval);
    return input_.Add(head, payload);
}

void RDTLib::Forget(const Segment& segment, SegRemoveType reason) {
    log_.AddRemoved(reason, segment.head.sn, current_, LoopNo);
    // Called for each removed segment, while Input is still at work.
    if (OnDataRemovedFromSndBuf) OnDataRemovedFromSndBuf(segment.data.size());
}

std::optional<std::string> RDTLib::Recv() {
    RequireAlive();
    auto message = input_.Recv();
    if (!message) return std::nullopt;
    // The peer may have seen a window of 0 and stopped; telling it now spares it the wait for its
    // next question.
    if (message->madeRoom) probe_.TellWindow();
    return std::move(message->bytes);
}

}  // namespace Vellmoor
