/*
 * Runs the game's side of a connection on the main thread, while SocketLine reads and writes on
 * another. Send notes a request in sendList_ and hands its frame to the line. Once a frame Update
 * takes what the line has put into Arrivals, matches it to the waiting requests by MsgId and moves
 * it to echoQueue_ or pushQueue_, from which Dequeue serves the caller. A failure, a late answer
 * or a call of Close goes through CloseInner, which works only once. Dequeue must go on after
 * that, because failed requests are delivered there as well.
 */
#include "net/connection/socket_connect.h"

#include <algorithm>

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "log/kt_log_manager.h"
#include "net/actions/action_factory.h"
#include "net/actions/action_names.h"
#include "net/actions/built_in_actions.h"
#include "net/client/action_client_context.h"
#include "net/connection/socket_options.h"
#include "net/wire/net_writer.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {

const LazyLogger logger("GSOCK");
const LazyLogger heartBeatLogger("GSOCKHB");

constexpr int32_t heartBeatActionId = 1;
constexpr int32_t oneDayMS = 86'400'000;

struct SocketNumbers {
    int32_t last = 0;
};

int64_t NowTicks() {
    return engine::TheClock().Ticks();
}

// A tick is 100 ns, so 10'000 make a millisecond; the rest is cut off: 25'000 ticks give 2.
int64_t MSSince(int64_t ticks) {
    return (NowTicks() - ticks) / 10'000;
}

bool IsThisMachine(std::string_view host) {
    return host == "localhost" || host.starts_with("127.") || host == "::1";
}

}  // namespace

int32_t ActionExecInfo::NetTimeMS() const {
    return static_cast<int32_t>((Reader->RecvTicks() - SendTicks) / 10'000);
}

// seqId_ is declared before line_, and line_ before report_: members are built in that order, and
// the later ones need the earlier.
SocketConnect::SocketConnect(const std::string& host, int32_t port, IActionClientContext& context,
                             const SctSocketOptionsDevOnly& options, Shared<const TDES> crypter)
    : context_(context),
      options_(options),
      seqId_(++ProcessWide<SocketNumbers>().last),
      line_(std::make_shared<SocketLine>(host, port, seqId_, std::move(crypter))),
      report_(*line_, host + ":" + std::to_string(port), seqId_),
      heartBeatTicks_(NowTicks()),
      reportTicks_(NowTicks()) {
    auto switches = options.SocketOptionsDesc();
    if (!switches.empty()) logger->Warn("本机使用特殊的Socket连接属性：{0}", {switches});
    logger->Info("▲▲ Sock Created [{0}:{1}] S#{2}", {host, port, seqId_});

    if (IsThisMachine(host) || context.InternetReachable()) {
        SocketLine::Start(line_);
    } else {
        logger->Error("无法连接服务器，当前没有网络连接..ම..S#{0} [{1}:{2}]ඉ", {seqId_, host, port});
        // No thread is started. The failure takes the usual way: the first Update keeps it, the
        // second closes, and requests sent in between fail with ConnectError.
        line_->Arrivals.Enqueue(SocketFailure(ErrorCode::ConnectError, "连接出错:当前没有网络连接"));
    }
}

SocketConnect::~SocketConnect() {
    // Doesn't wait: the thread holds the line too and ends by itself. Entries still queued here
    // vanish without being delivered.
    line_->Close();
}

int32_t SocketConnect::CalcTimeOut(const GameAction& action) const {
    if (options_.NoActionTimeOut) return oneDayMS;
    int32_t forced = action.Request.timeoutMS;
    return forced == ActionRequest::TIMEOUTMS_NOT_SET ? context_.DefaultActionTimeoutMS() : forced;
}

// Whole units, cut off: 1500 gives "1S", 90'000 gives "1M", and an hour or more gives "∞".
std::string SocketConnect::GetSimpleTimeoutString(int32_t timeoutMS) {
    if (timeoutMS < 1000) return std::to_string(timeoutMS) + "ms";
    if (timeoutMS < 60'000) return std::to_string(timeoutMS / 1000) + "S";
    return timeoutMS < 3'600'000 ? std::to_string(timeoutMS / 60'000) + "M" : "∞";
}

void SocketConnect::Send(const Shared<GameAction>& action, SocketLine::FrameBuilder frame,
                         bool ignoreReturn) {
    if (!ignoreReturn) {
        // The clock starts here and not when the frame is written, so finding the host and
        // connecting count towards the action's time-out.
        sendList_.push_back(
            {.Action = action, .SendTicks = NowTicks(), .Busy = std::make_shared<engine::BusyMark>()});
    }
    // On the line the same limit means something else: how long a single wait for the server to
    // take more of the frame may last.
    line_->Send(std::move(frame), CalcTimeOut(*action));
}

void SocketConnect::Update() {
    // A frame later: the answers and pushes that came before it have then reached the game.
    if (failure_) return CloseInner(true, failure_->Code, failure_->what());
    // Arrivals come before the time-outs, so that an answer already here saves its request even if
    // the limit has just passed.
    ProcessArrivals();
    ProcessTimeOut();
    ProcessHeartBeat();
}

void SocketConnect::ProcessArrivals() {
    line_->Arrivals.Switch();
    while (!closed_ && !line_->Arrivals.Empty()) {
        auto arrival = line_->Arrivals.Dequeue();
        if (auto* failure = std::get_if<SocketFailure>(&arrival)) {
            failure_ = *failure;
        } else {
            ProcessReader(std::get<Shared<NetReader>>(arrival));
        }
    }
}

void SocketConnect::ProcessReader(const Shared<NetReader>& reader) {
    LogReader(*reader);
    const auto& head = reader->Head();
    auto waiting = std::find_if(sendList_.begin(), sendList_.end(),
                                [&](const ActionExecInfo& info) { return info.Action->MsgId == head.MsgId; });
    // Unknown ids are heartbeat answers or pushes; an answer to a one-way action would land here
    // too, as sendList_ never held it.
    if (waiting == sendList_.end()) return AddToServerPushQueue(reader);

    if (waiting->Action->ActionId != head.ActionId) {
        logger->Fatal(
            "OV服务端编程错误。M#{2} execInfo.Action.ActionId[#{3}] != "
            "reader.ActionId[#{4}]，关闭当前连接。S#{0}:{1}",
            {seqId_, line_->LocalPort(), head.MsgId, waiting->Action->ActionId, head.ActionId});
        // The request is still in sendList_, so FailAll delivers it with this code along with the
        // others.
        return CloseInner(true, ErrorCode::Client_FoundServerLogicError,
                          "客户端编程错误：ActionID和MsgId不匹配");
    }
    waiting->Reader = reader;
    waiting->Code = static_cast<ErrorCode>(head.ErrorCode);
    waiting->Message = head.Description;
    echoQueue_.push_back(std::move(*waiting));
    sendList_.erase(waiting);
}

void SocketConnect::AddToServerPushQueue(const Shared<NetReader>& reader) {
    const auto& head = reader->Head();
    if (head.ActionId == heartBeatActionId) {
        // heartBeatTicks_ belongs to the latest heartbeat, so an answer to an earlier one would
        // give a wrong round trip.
        if (head.MsgId == lastHeartBeatMsgId_) {
            report_.AddRoundTrip(static_cast<int32_t>((reader->RecvTicks() - heartBeatTicks_) / 10'000));
        }
        return;
    }
    try {
        // Pushed data has no sending time of its own; with RecvTicks in its place NetTimeMS gives
        // 0.
        pushQueue_.push_back({.Action = ActionFactory::CreatePushed(head.ActionId, context_),
                              .SendTicks = reader->RecvTicks(),
                              .Reader = reader,
                              .Code = static_cast<ErrorCode>(head.ErrorCode),
                              .Message = head.Description});
    } catch (...) {
        logger->Error(std::current_exception(), "无法创建服务端发出的 A#{2:D3}..ම..S#{0}:{1}ඉ",
                      {seqId_, line_->LocalPort(), head.ActionId});
        CloseInner(true, ErrorCode::ClientServerMismatch, "编程错误:服务端发出数据客户端不支持。");
    }
}

void SocketConnect::ProcessTimeOut() {
    // One late request is enough to end the connection: with limits of 5 s and 1 s, the second
    // running out fails both with TimedoutError.
    bool late = std::any_of(sendList_.begin(), sendList_.end(), [this](const ActionExecInfo& info) {
        return MSSince(info.SendTicks) >= CalcTimeOut(*info.Action);
    });
    if (late) CloseInner(true, ErrorCode::TimedoutError, "接收出错:超时");
}

void SocketConnect::ProcessHeartBeat() {
    if (options_.NoHeartBeat || closed_) return;
    // While a request waits, its own time-out watches the connection. The interval counts from the
    // last heartbeat, not from the last request.
    if (MSSince(heartBeatTicks_) >= context_.HeartBeatIntervalMS() && sendList_.empty()) {
        auto frame = NetWriter::BuildHearbeatPackage(options_.DevFlagToServer(), lastHeartBeatMsgId_);
        heartBeatLogger->Trace("S#{0}:{1} M#{2} >> Action [心跳包], {3}.",
                               {seqId_, line_->LocalPort(), lastHeartBeatMsgId_, frame.size()});
        // The frame is already built for the log line, so the builder only hands out a copy. The
        // limit covers the writing alone.
        line_->Send([frame] { return frame; },
                    options_.NoActionTimeOut ? oneDayMS : context_.HeartBeatTimeoutMS());
        heartBeatTicks_ = NowTicks();
    }
    if (MSSince(reportTicks_) >= SocketConnectConfig::NetTongjiInterval * 1000) {
        report_.LogNetDebugInfo(false);
        reportTicks_ = NowTicks();
    }
}

void SocketConnect::Close(bool keepCurrentPacket) {
    CloseInner(keepCurrentPacket, ErrorCode::UserCanceled, "上层调用");
}

// "上行数据包被抛弃，回调略。2个：[431, 432] S#3:50712", unless there are none.
template <class Entries>
void SocketConnect::LogEntries(const std::string& what, const Entries& entries) const {
    if (entries.empty()) return;
    std::vector<std::string> ids;
    for (const auto& entry : entries) ids.push_back(std::to_string(entry.Action->ActionId));
    logger->Warn("{0}{1}个：[{2}] S#{3}:{4}",
                 {what, ids.size(), StringExt::JoinC(ids, ", "), seqId_, line_->LocalPort()});
}

void SocketConnect::CloseInner(bool keepCurrentPacket, ErrorCode code, const std::string& message) {
    // Only the first end counts. A later time-out or Close finds the flag set and can't fail or
    // drop the entries again.
    if (std::exchange(closed_, true)) return;
    line_->Close();
    report_.LogClose(code, message);
    if (keepCurrentPacket) return FailAll(code, message);

    LogEntries("上行数据包被抛弃，回调略。", sendList_);
    LogEntries("返回数据包被抛弃，回调略。", echoQueue_);
    LogEntries("推送数据包被抛弃，回调略。", pushQueue_);
    sendList_.clear();
    echoQueue_.clear();
    pushQueue_.clear();
}

// The order matters: answers not yet fetched become PeerError before the waiting requests join
// echoQueue_ with the real cause. If action 5 is answered and 6 still waits when a time-out
// strikes, 5 gets PeerError and 6 TimedoutError. Pushes are dropped.
void SocketConnect::FailAll(ErrorCode code, const std::string& message) {
    pushQueue_.clear();
    LogEntries("[PeerError] 已返回的数据包被设置为错误. ", echoQueue_);
    for (auto& info : echoQueue_) {
        info.Reader = nullptr;
        info.Code = ErrorCode::PeerError;
        info.Message = "连带失败。";
    }
    LogEntries("[" + NameOf(code) + "] 未返回数据包被设置为错误 ", sendList_);
    for (auto& info : sendList_) {
        info.Code = code;
        info.Message = message;
        echoQueue_.push_back(std::move(info));
    }
    sendList_.clear();

    // With no request to fail, nobody would hear of the lost connection, so Action7 is pushed to
    // tell; pushQueue_ is empty by now.
    if (code == ErrorCode::RecvError && echoQueue_.empty()) {
        logger->Warn("IDLE接收错误，A7通知上层。S#{0}:{1}", {seqId_, line_->LocalPort()});
        pushQueue_.push_back({.Action = MakeShared<Action7>(), .Code = code, .Message = message});
    }
}

std::optional<ActionExecInfo> SocketConnect::Dequeue() {
    auto& queue = echoQueue_.empty() ? pushQueue_ : echoQueue_;
    if (queue.empty()) return std::nullopt;
    auto first = std::move(queue.front());
    queue.pop_front();
    return first;
}

void SocketConnect::SimuRecvError() {
    logger->Warn("通过关闭Socket来模拟接收错误。S#{0}:{1} ", {seqId_, line_->LocalPort()});
    // The line's thread then meets an ordinary end of the stream, so the failure comes back
    // through Arrivals in a later Update.
    line_->Break();
}

void SocketConnect::LogReader(const NetReader& reader) const {
    const auto& head = reader.Head();
    const auto& log = head.ActionId == heartBeatActionId ? heartBeatLogger : logger;
    if (head.ErrorCode == 0) {
        log->Trace("S#{0}:{1} M#{2} << A#{3:D3} [{4}], Data [{5:n0}], Net [{6:n0}], Svr {7} MS, Success",
                   {seqId_, line_->LocalPort(), head.MsgId, head.ActionId, GetActionName(head.ActionId),
                    reader.DataLen(), reader.NetLen(), head.StrTime});
    } else {
        log->Warn("[{0}]-[{1}] << A#{2:D3} [{3}], Data [{4:n0}], Net [{5:n0}], Svr {6} MS. S#{7}:{8} M#{9}",
                  {head.Description, head.ErrorCode, head.ActionId, GetActionName(head.ActionId),
                   reader.DataLen(), reader.NetLen(), head.StrTime, seqId_, line_->LocalPort(), head.MsgId});
    }
}

}  // namespace Vellmoor
