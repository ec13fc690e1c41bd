// One connection to a server, from its first request to its end; nothing opens it again. It matches answers
// to the requests that wait, keeps the connection alive and notices when it is dead. Main thread only.
#pragma once

#include <cstdint>
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/platform/threads.h"
#include "net/actions/game_action.h"
#include "net/connection/connection_report.h"
#include "net/connection/socket_line.h"

namespace Vellmoor {

class IActionClientContext;
struct SctSocketOptionsDevOnly;

// A request on its way, and then what has come of it.
struct ActionExecInfo {
    Shared<GameAction> Action;
    int64_t SendTicks = 0;  // on the engine's clock
    Shared<NetReader> Reader;
    ErrorCode Code = ErrorCode::Success;
    std::string Message;
    std::shared_ptr<engine::BusyMark> Busy;

    int32_t NetTimeMS() const;  // needs an answer
};

struct SocketConnectConfig {
    static inline int NetTongjiInterval = 60;  // seconds between two reports in the log
};

class SocketConnect {
  public:
    SocketConnect(const std::string& host, int32_t port, IActionClientContext& context,
                  const SctSocketOptionsDevOnly& options, Shared<const TDES> crypter);
    ~SocketConnect();
    SocketConnect(const SocketConnect&) = delete;

    // The action has written its request. A one-way action is forgotten at once.
    void Send(const Shared<GameAction>& action, SocketLine::FrameBuilder frame, bool ignoreReturn);
    void Update();  // once a frame

    // With keepCurrentPacket everything that is unfinished has failed; otherwise it is forgotten.
    void Close(bool keepCurrentPacket);
    bool Closed() const { return closed_; }
    void SimuRecvError();

    // What is finished, one after the other: answers and failures first, then what the server sent unasked.
    std::optional<ActionExecInfo> Dequeue();

    int32_t SeqId() const { return seqId_; }
    int32_t CalcTimeOut(const GameAction& action) const;  // in milliseconds
    static std::string GetSimpleTimeoutString(int32_t timeoutMS);

  private:
    void ProcessArrivals();
    void ProcessReader(const Shared<NetReader>& reader);
    void AddToServerPushQueue(const Shared<NetReader>& reader);
    void ProcessTimeOut();
    void ProcessHeartBeat();
    void CloseInner(bool keepCurrentPacket, ErrorCode code, const std::string& message);
    void FailAll(ErrorCode code, const std::string& message);
    void LogReader(const NetReader& reader) const;
    template <class Entries>
    void LogEntries(const std::string& what, const Entries& entries) const;

    IActionClientContext& context_;
    const SctSocketOptionsDevOnly& options_;
    const int32_t seqId_;
    const std::shared_ptr<SocketLine> line_;
    ConnectionReport report_;
    std::optional<SocketFailure> failure_;  // of the last frame
    bool closed_ = false;

    std::vector<ActionExecInfo> sendList_;  // that wait for their answers
    std::deque<ActionExecInfo> echoQueue_, pushQueue_;

    int64_t heartBeatTicks_, reportTicks_;  // when the last one was, on the engine's clock
    int32_t lastHeartBeatMsgId_ = -1;
};

}  // namespace Vellmoor
