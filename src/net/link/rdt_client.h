// The client's end of a fast line: messages that arrive whole, in order and soon, even where one datagram in
// five is lost.
//     auto link = RDTClient::Create({.displayName = 7});
//     link->RecvData.Add([](IPlayerLink& link, std::string_view data) { ... });
//     link->Connect({.server = "{...}", .sessionId = 1});
// All its events are called on its own thread, which is nothing but
//     link->Start(target);
//     while (link->Pass(isWoken)) ...
// so that a test can do without a thread, and give it the time and the line.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>

#include "base/random.h"
#include "base/value.h"
#include "net/link/i_player_link_client.h"
#include "net/link/link_line.h"
#include "net/link/link_queue.h"
#include "rdt/datagrams/datagram.h"
#include "rdt/datagrams/records.h"
#include "rdt/engine/rdt_lib_ex.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

class IKTLogger;
class KTUDPPingHelper;

class RDTClient : public IPlayerLinkClient, public std::enable_shared_from_this<RDTClient> {
  public:
    struct Settings {
        uint32_t displayName = 0;
        bool traceMe = false;
        // Room for records: messages, then bytes for segments and for datagrams.
        int32_t appSRLogMaxSize = 0, segLogMaxSize = 0, udpRecvRecordMemSize = 0;
        std::any state;  // comes back from State()
    };
    struct Target {
        std::string server;  // a SimpleServerEndPoint as JSON
        uint8_t sessionId = 0;
        std::string handShakeData;
        std::function<bool(std::string_view answer)> validator;  // of what the server says as it accepts
    };
    using OnThreadExit = std::function<void(RDTClient& link, PlayerLinkStatus last)>;

    static std::shared_ptr<RDTClient> Create(const Settings& settings, LinkWorld world = LinkWorld::Real());
    // Asked for each link whose own settings don't want traces.
    static inline std::function<bool(const IPlayerLink&)> NeedTraceFunc;
    ~RDTClient() override;

    void SetUsage(const LinkUsage& usage);

    // Once. Whatever goes wrong is told by the events.
    void Connect(Target target, OnThreadExit onThreadExit = nullptr);
    std::atomic<int32_t> MinUpdateInterval = -1;  // ms that each pass takes at least, to save the processor

    bool Send(std::string_view data, bool backGround = false, bool zip = false) override;
    void SetSuspendFlush(bool suspend) override;
    void CloseGracefully() override { Close("CloseGracefully", RDTSigals::PoliteClose); }
    void CloseForcefully() override { Close("CloseForcefully", RDTSigals::RuteClose); }

    uint32_t DisplayName() const override { return settings_.displayName; }
    PlayerLinkStatus Status() const override { return status_; }
    std::vector<PlayerLinkStatus> StatusHistory() const override;
    std::string ExitMessage() const;
    std::string VerboseStatus() const override;
    int64_t SendingSize() const override { return sendingSize_; }
    LinkFacts Facts() const override;
    const PlayerLinkDebugInfo& DebugInfo() const override { return debugInfo_; }
    const std::any& State() const override { return settings_.state; }
    const BandWidthUsage& TrashBW() const { return trashBW_; }  // datagrams that were none of its own
    RDTLib* Secret() const override { return engine_; }
    const LinkRecords& Records() const override { return records_; }

    // The link's own thread, or a test.
    bool Start(const Target& target);
    int32_t CalcUpdateTimeout();     // milliseconds that the next pass may wait for the queue
    bool Pass(bool isWokenByQueue);  // false after the last
    void End();
    LinkQueue& SendQueue() { return queue_; }

    std::atomic<bool> SimuSendInnerException = false;

  private:
    RDTClient(const Settings& settings, LinkWorld world);
    void Run(const Target& target, const OnThreadExit& onThreadExit);
    bool WaitForWork(int32_t longest);  // whether some has come

    // The beginning: set_up.cpp.
    void Setup(const Target& target);
    void RefuseIfStopped();
    IPEndPoint FindServer(const std::string& host, uint16_t port);
    void MakeEngine();
    void SendHandShake1_MT(const Target& target);
    void ProcessHandShake2Data_MT(std::string_view data, uint16_t remoteSessionId);
    void ProcessHandShakeAccepted_MT(std::string_view answer);
    void ProcessHandShakeRejected_MT(std::string_view answer);
    void StartPing(const LinkFacts& facts);

    // sending.cpp
    uint16_t NextAppDataSeq() { return static_cast<uint16_t>(++appDataSeq_); }
    void CountAccepted(std::string_view record, const char* title);
    void SendRecord_MT(RDTUpDataTypeTag type, std::string_view data, const char* title);
    void DoSend_MT(std::string_view record);
    void TryProcessSignal_MT(RDTSigals signal);
    void RDTSendDataHandler_MT(uint32_t sendSeq, std::string_view segments);
    void ProcessQueue_MT(uint32_t wakeupTS);
    bool HandOver_MT(const LinkItem& item);
    void SafeUpdata_MT();

    // pass_trace.cpp
    void TraceLoop_MT(std::string_view text, std::initializer_list<Value> more = {}) const;
    void TraceSleep_MT(int32_t pause) const;
    void TraceWaking_MT(bool isWokenByQueue) const;
    void TracePass_MT(bool hasFlushed, int64_t flushWasDue) const;

    // receiving.cpp
    void Hear(std::string datagram);
    void ProcessReceivedUDP_MT(std::string datagram, const RDTSBState& arrival, uint32_t wakeupTS);
    void ProcessDatagram_MT(std::string datagram, const RDTSBState& arrival, uint32_t wakeupTS);
    void ProcessRDTDownData_MT(const DataPackUtils::RDTDownData& data);
    void ProcessRDTUpData_MT(std::string record, uint16_t remoteSessionId);
    void Deliver_MT(const DataPackUtils::RDTUpData& record);
    void LogAppReceive(const char* title, const DataPackUtils::RDTUpData& read, std::string_view record);

    // The end: closing.cpp.
    void Close(const char* how, RDTSigals signal);
    void SendClose_MT();
    void ProcessClose_MT();
    void SetStatus(PlayerLinkStatus status);
    void SetExitMessage(const std::string& message);
    void InvokeEvent_MT(PlayerLinkStatus status);
    void InvokeExitEvent_MT(PlayerLinkStatus status, const std::string& message);
    void CallBack_MT(const char* message, const std::function<void()>& call);
    void ProcessException_MT(const char* message);

    uint32_t IClock() const { return static_cast<uint32_t>(engineClock_()); }
    int64_t Slept() const { return IClock() - sleepTS_; }  // ms
    bool IsTracable(const IKTLogger& logger) const;
    void TraceLife(std::string_view text, std::initializer_list<Value> values) const;

    const Settings settings_;
    const LinkWorld world_;
    const int32_t instanceSeq_;
    LinkQueue queue_;
    BatchSendHeler batch_{queue_};
    KTThread thread_;

    // Read on any thread.
    PlayerLinkDebugInfo debugInfo_{world_.clock};
    BandWidthUsage trashBW_{world_.clock};
    std::atomic<PlayerLinkStatus> status_ = PlayerLinkStatus::NONE;
    std::atomic<RDTLibEx*> engine_ = nullptr;
    std::atomic<int64_t> sendingSize_ = 0, queuedHereSize_ = 0;
    std::atomic<int32_t> appDataSeq_ = -1, loopNo_ = 0;
    mutable std::mutex lock_;  // of the next six
    std::vector<PlayerLinkStatus> statusHistory_;
    std::string exitMessage_;
    LinkFacts facts_;
    bool isStarted_ = false, isStoppedBeforeStarted_ = false;

    // The link's own thread.
    std::function<int64_t()> engineClock_;
    std::unique_ptr<RDTLibEx> ownEngine_;
    std::unique_ptr<LinkLine> line_;
    std::unique_ptr<KTUDPPingHelper> ping_;
    LinkRecords records_;
    Random random_;
    Target target_;
    uint16_t remoteSessionId_ = 0;
    int64_t lastReceived_ = 0;
    uint32_t sleepTS_ = 0;
    struct {
        int64_t begin = 0;  // on the process's clock, in steps of 100 nanoseconds
        int32_t wakeUps = 0, sent = 0, received = 0, signals = 0;
        int64_t sentSizeBefore = 0;
    } pass_;  // what it has taken from the queue
};

}  // namespace Vellmoor
