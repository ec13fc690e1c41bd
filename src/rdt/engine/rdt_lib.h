// The engine of the fast line: whole messages go in, datagrams come out, and at the other end the messages
// come out again in their order, whatever the way between loses, doubles or mixes up. It has no thread, no
// clock and no socket of its own:
//     RDTLib engine(clock, true, 0, [&](uint32_t, std::string_view datagram) { socket.Send(datagram); });
//     engine.Send("a message", 0);
//     engine.Update();                   // again at NextFlush(), and after each Input
//     engine.Input(datagram, itsNumber);
//     while (auto message = engine.Recv()) ...
// One thread at a time works with it; what it counts may be read from any, also after its end.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "rdt/engine/cmd_helper.h"
#include "rdt/engine/cog_win_helper.h"
#include "rdt/engine/data_invalid_exception.h"
#include "rdt/engine/input_helper.h"
#include "rdt/engine/output_helper.h"
#include "rdt/engine/probe_helper.h"
#include "rdt/engine/rto_helper.h"
#include "rdt/engine/segment_log.h"
#include "rdt/engine/send_helper.h"

namespace Vellmoor {

class IKTLogger;

class RDTLib {
  public:
    using Clock = std::function<int64_t()>;  // milliseconds that never go back

    RDTLib(Clock clock, bool clientSide, int32_t segLogMemSize, COutputHelper::Output output);
    virtual ~RDTLib();
    RDTLib(const RDTLib&) = delete;

    // Settings.
    void NoDelay(bool nodelay, uint32_t flushInterval, uint32_t fastResend, bool noCogWin);
    void WndSize(int32_t sndwnd, int32_t rcvwnd);
    // The largest datagram that the way lets pass, as far as it is known. It only grows.
    void IncUDPPacketMTUTo(uint32_t mtu);
    uint32_t DisplayName = 0;
    bool ServerSide = false;  // learns the largest datagram from its client
    uint32_t ACKFlushInterval = 0;
    int32_t LoopNo = 0;  // the caller's, for the records
    std::function<void(size_t bytes)> OnDataRemovedFromSndBuf;
    std::function<IKTLogger*()> GetTraceLogger;

    // Messages in.
    void Send(std::string_view message, uint16_t appDataSeq);
    virtual bool Update() { return TryFlush(false); }  // false when nothing was due
    bool TryFlush(bool force);
    int64_t NextFlush() const;  // `never` when nothing waits
    bool Idle() const;
    int64_t IClock() const { return clock_(); }

    // Messages out. What can't be read is a DataInvalidException.
    virtual void Input(std::string_view segments, uint32_t udpSeq);
    int32_t PeekSize() const { return input_.PeekSize(); }  // -1 when none has come whole
    std::optional<std::string> Recv();

    // Ends it; what it counted stays.
    void Dispose();

    // Figures.
    uint32_t MTU() const { return mtu_; }
    uint32_t MSS() const { return mtu_ - static_cast<uint32_t>(IRDT_OVERHEAD); }
    uint32_t UDPMTU() const { return mtu_ + RDT_OVER_UDP_EXTRA_HEADER_MAX_SIZE; }
    // A message of this size and its three bytes of head fill whole segments.
    size_t GoodStreamBatchSize() const { return 65533 - 65536 % MSS(); }
    const CSendHelper& Sending() const { return send_; }
    CSendHelper& Sending() { return send_; }
    const CInputHelper& Receiving() const { return input_; }
    uint32_t SndWinLimit() const;
    uint32_t CogWnd() const { return cogWin_.Cogwnd(); }
    int32_t SndBufFree() const {  // how many segments more may be under way; below 0 when it has shrunk
        return static_cast<int32_t>(send_.SendUNA() + SndWinLimit() - send_.SendSNNext());
    }
    int32_t WaitSnd() const { return send_.SndBufCount() + send_.SndQueueCount(); }
    int32_t WaitSndEx() const { return WaitSnd() + CmdCount(); }  // with acknowledgements
    int32_t CmdCount() const { return cmd_.Count(); }
    uint32_t RX_RTO() const { return rto_.RX_RTO(); }
    RttInfo GetRttVerboseInfo() const { return rto_.GetRttVerboseInfo(); }
    int64_t LastFlush() const { return lastFlush_; }
    const SegmentLog& Log() const { return log_; }
    SegmentLog& Log() { return log_; }
    bool ClientSide() const { return clientSide_; }

    static constexpr uint32_t RDT_OVER_UDP_EXTRA_HEADER_MAX_SIZE = 11;

  private:
    void RequireAlive() const;
    IKTLogger& Logger() const;
    IKTLogger* TraceLogger() const { return GetTraceLogger ? GetTraceLogger() : nullptr; }
    SendTerms Terms() const;

    void Read(const SegmentHead& head, std::string_view payload, uint32_t udpSeq);
    void ReadAcks(const SegmentHead& head, std::string_view payload);
    void ReadAck(CCmdHelper::Ack ack);
    bool ReadData(const SegmentHead& head, std::string_view payload);  // whether it is new
    void Forget(const Segment& segment, SegRemoveType reason);

    void OutputAcks();
    void OutputProbes();
    void OutputControl(SegmentHead head, std::string_view payload = {});
    void Output(const Segment& segment, std::string_view payload);

    const Clock clock_;
    const bool clientSide_;
    const int64_t begin_;
    int64_t current_;
    std::atomic<int64_t> lastFlush_ = 0;
    std::atomic<uint32_t> mtu_;
    uint32_t flushInterval_ = 0;
    bool disableCogWin_ = false;
    bool disposed_ = false;

    SegmentLog log_;
    CSegPool pool_;
    CRTOHelper rto_;
    CCogWinHelper cogWin_;
    CProbehelper probe_;
    CCmdHelper cmd_;
    COutputHelper output_;
    CSendHelper send_;
    CInputHelper input_;
};

}  // namespace Vellmoor
