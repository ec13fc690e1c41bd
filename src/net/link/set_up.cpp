// How a link begins: the way to its server, its engine, and the handshake.
#include <arpa/inet.h>
#include <netdb.h>
#include <poll.h>

#include "backend/simple_server_end_point.h"
#include "net/connection/host_lookup.h"
#include "net/link/exit_exception.h"
#include "net/link/ktudp_ping_helper.h"
#include "net/link/link_loggers.h"
#include "net/link/rdt_client.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

namespace {

// The servers speak IPv4, so such an address goes first.
std::string FirstAddress(const addrinfo* all) {
    // Keeps the first address until an IPv4 one turns up, and then the first of those. From IPv6
    // a, IPv4 b and IPv4 c it takes a, then b, and c no longer replaces it. An empty list gives an
    // empty text, which FindServer reports as an error.
    const addrinfo* best = nullptr;
    for (const auto* each = all; each != nullptr; each = each->ai_next) {
        if (best == nullptr || (best->ai_family != AF_INET && each->ai_family == AF_INET)) best = each;
    }
    char text[INET6_ADDRSTRLEN] = "";
    if (best != nullptr) {
        getnameinfo(best->ai_addr, best->ai_addrlen, text, sizeof(text), nullptr, 0, NI_NUMERICHOST);
    }
    return text;
}

bool IsAddress(const std::string& host) {
    in6_addr address;
    return inet_pton(AF_INET, host.c_str(), &address) == 1 ||
           inet_pton(AF_INET6, host.c_str(), &address) == 1;
}

}  // namespace

// Goes as far as sending the first handshake. True means that the link is under way, not that it
// is connected; that is decided when HANDSHAKE2 comes. Exceptions from the steps go to
// ProcessException_MT, and the result is then read from the status.
bool RDTClient::Start(const Target& target) {
    try {
        Setup(target);
        // Nothing has come yet, so the moment of the start stands in until ProcessDatagram_MT
        // renews it.
        lastReceived_ = world_.clock();
        // Must precede the handshake, because ProcessHandShake2Data_MT passes over an answer that
        // finds any other status.
        InvokeEvent_MT(PlayerLinkStatus::InConnect);
        if (RDTGlobalOptions::SimuUdpReceiveExceptionClient.exchange(false)) {
            link::life->Error("BeginReceive异常");
            throw ExitException(PlayerLinkStatus::ReceiveFail, "BeginReceive异常");
        }
        SendHandShake1_MT(target);
    } catch (...) {
        ProcessException_MT("RDTClientSyncImpl.UpdateThread出现异常。");
    }
    return IsDownAlive(Status());
}

// Prepares all that the handshake needs: the facts, the server's address, the engine and the line.
// Any step may throw, and Start catches it.
void RDTClient::Setup(const Target& target) {
    RefuseIfStopped();
    target_ = target;
    auto place = KTSmartJsonExtensions::KTSmartFromJson<SimpleServerEndPoint>(target.server);
    auto port = static_cast<uint16_t>(place.InternetPort);
    {
        // Held only for the facts. FindServer below can wait for long and takes the same lock
        // itself through RefuseIfStopped.
        std::lock_guard guard(lock_);
        facts_.ClientSessionId = target.sessionId;
        // Keeps the host as it was configured, for example localhost-9004, while ServerEndPoint
        // gets the address that was found for it. The server is told of it with HANDSHAKE3.
        facts_.usage.RemoteURI = place.InternetIP + "-" + std::to_string(port);
    }
    auto server = FindServer(place.InternetIP, port);
    {
        std::lock_guard guard(lock_);
        facts_.ServerEndPoint = server.ToText();
        facts_.BirthDay = UtcNow();
    }
    MakeEngine();
    // Both callbacks may come from the line's thread as soon as the line is open. They therefore
    // only pass something on, to the queue or to batch_, and leave the engine and the status
    // alone.
    line_ = world_.open(server, {[this](std::string datagram) { Hear(std::move(datagram)); },
                                 [this](int error) {
                                     link::life->Warn("RDTC{0} UDP接收异常[{1}]", {DisplayName(), error});
                                     batch_.Send(SignalItem(RDTSigals::ReceiveFail));
                                 }});
    debugInfo_.ConnectTime = world_.clock();

    // Catches a stop that came while the line was being opened. As line_ is set now, this is the
    // call that marks the link as started.
    RefuseIfStopped();
}

// Once it isn't, whoever closes the link reaches it through its queue.
void RDTClient::RefuseIfStopped() {
    // The test and the mark share one lock, so a stop can't slip in between them. The earlier
    // calls find line_ still null and leave isStarted_ false.
    std::lock_guard guard(lock_);
    if (isStoppedBeforeStarted_)
        throw ExitException(PlayerLinkStatus::StoppedBeforeStarted, "在没有启动连接前就被外界关闭了。");
    isStarted_ = line_ != nullptr;
}

IPEndPoint RDTClient::FindServer(const std::string& host, uint16_t port) {
    if (IsAddress(host)) return {host, port};
    link::life->Debug("{0} RDTC{1} 解析地址 [{2}]", {"同步", DisplayName(), host});
    HostLookup lookup(host, port);
    // The lookup runs on its own and its signal becomes readable at the end. If it takes 120 ms,
    // the wait times out twice, looks each time whether the link was stopped, and ends during the
    // third round.
    pollfd ended{lookup.Signal(), POLLIN, 0};
    constexpr int patience = 50;  // ms, until it looks whether anybody still wants it
    while (poll(&ended, 1, patience) == 0) RefuseIfStopped();
    auto address = FirstAddress(lookup.Addresses());
    if (address.empty()) throw Error("无法解析DNS地址 " + host);
    link::life->Debug("{0} RDTC{1} 远端地址为[{2}]", {"同步", DisplayName(), address});
    return {address, port};
}

void RDTClient::MakeEngine() {
    // The engine's time begins at zero with the link: if the clock showed 5000 here and shows 5120
    // now, the engine reads 120.
    engineClock_ = [clock = world_.clock, birth = world_.clock()] { return clock() - birth; };
    ownEngine_ = std::make_unique<RDTLibEx>(
        engineClock_, true, settings_.segLogMaxSize,
        [this](uint32_t sendSeq, std::string_view segments) { RDTSendDataHandler_MT(sendSeq, segments); });
    ownEngine_->SetUpForLink();
    ownEngine_->DisplayName = DisplayName();
    // Asks for the logger at the time of the call, so tracing can be switched while the link
    // lives. Null means that nothing is to be traced.
    ownEngine_->GetTraceLogger = [this]() -> IKTLogger* {
        auto& logger = link::engines.Value();
        return IsTracable(logger) ? &logger : nullptr;
    };
    // The counterpart of CountAccepted. Without it sendingSize_ would only ever grow.
    ownEngine_->OnDataRemovedFromSndBuf = [this](size_t bytes) {
        sendingSize_ -= static_cast<int64_t>(bytes);
    };
    // Set last, when the callbacks are in place, because Send reads the engine through this
    // pointer.
    engine_ = ownEngine_.get();
}

// Needs a finished Setup, which fills in ServerEndPoint and BirthDay and makes the engine that
// takes the record.
void RDTClient::SendHandShake1_MT(const Target& target) {
    auto facts = Facts();
    SendRecord_MT(RDTUpDataTypeTag::HANDSHAKE1,
                  DataPackUtils::PackHandShakeData({.serverEndPoint = facts.ServerEndPoint,
                                                    .displayName = DisplayName(),
                                                    .traceMe = settings_.traceMe,
                                                    .sendlogMaxSize = settings_.segLogMaxSize,
                                                    .udpRecvRecordLength = records_.UDPRecv.MemSize(),
                                                    .clockBase = facts.BirthDay,
                                                    .appHandShakeData = target.handShakeData}),
                  "NK1CF");
}

void RDTClient::ProcessHandShake2Data_MT(std::string_view data, uint16_t remoteSessionId) {
    // Stored even if the answer is passed over below, since every later datagram, a close among
    // them, carries this id to the server.
    remoteSessionId_ = remoteSessionId;
    {
        std::lock_guard guard(lock_);
        facts_.ServerSessionId = remoteSessionId;
    }
    // A repeated answer, or one that comes after closing has begun, must not bring the link back
    // to Connected.
    if (Status() != PlayerLinkStatus::InConnect) {
        return TraceLife("RDTC{0} HANDSHAKE RET, omitted. Status=[{1}]", {DisplayName(), NameOf(Status())});
    }
    auto answer = DataPackUtils::TryUnpackHandShakeAnswer(data);
    if (!answer) throw ExitException(PlayerLinkStatus::DataError, "服务器的握手数据格式不对。");
    {
        std::lock_guard guard(lock_);
        facts_.ClientEndPoint = answer->clientEndPoint;
    }
    if (answer->isAccepted) {
        ProcessHandShakeAccepted_MT(answer->appAnswer);
    } else {
        ProcessHandShakeRejected_MT(answer->appAnswer);
    }
}

// The status changes first, so whoever hears RefusedEvent already finds ConnectRefused. The polite
// close follows only after that call.
void RDTClient::ProcessHandShakeRejected_MT(std::string_view answer) {
    TraceLife("RDTC{0} HANDSHAKE Refused, PlayerLinkStatus.ConnectRefused.", {DisplayName()});
    InvokeEvent_MT(PlayerLinkStatus::ConnectRefused);
    CallBack_MT("调用RefusedEvent出现异常，退出Link。", [&] { RefusedEvent.Call(*this, answer); });
    TryProcessSignal_MT(RDTSigals::PoliteClose);
}

void RDTClient::ProcessHandShakeAccepted_MT(std::string_view answer) {
    // Without a validator the server's yes is enough.
    bool isWelcome = true;
    if (target_.validator)
        CallBack_MT("调用 HandShakeValidator 出现异常。", [&] { isWelcome = target_.validator(answer); });
    // Here the server has agreed but this side declines, so the link is closed politely and never
    // becomes Connected.
    if (!isWelcome) {
        link::life->Debug("RDTC{0} HANDSHAKE RET OK, But PlayerLinkStatus.ConnectAbandoned.",
                          {DisplayName()});
        InvokeEvent_MT(PlayerLinkStatus::ConnectAbandoned);
        return TryProcessSignal_MT(RDTSigals::PoliteClose);
    }
    auto facts = Facts();
    link::life->Debug("RDTC{0} HANDSHAKE RET OK, 连接成功 本机[{1}].", {DisplayName(), facts.ClientEndPoint});
    // Goes to the engine before Connected is announced, so anything that is sent in response to
    // that event comes after it.
    SendRecord_MT(RDTUpDataTypeTag::HANDSHAKE3, DataPackUtils::GetHandShakeData3(facts.usage), "NK3CF");
    debugInfo_.ConnectedTime = world_.clock();
    InvokeEvent_MT(PlayerLinkStatus::Connected);
    if (RDTGlobalOptions::EnableMTUPing) StartPing(facts);
}

// Probing is an extra: if it can't begin, ping_ stays null and the link goes on with the packet
// size it has. The code that uses ping_ tests it for that reason.
void RDTClient::StartPing(const LinkFacts& facts) {
    try {
        auto server = NetUtilsG::CreateIPEndPoint(facts.ServerEndPoint, false);
        auto client = NetUtilsG::CreateIPEndPoint(facts.ClientEndPoint, false);
        ping_ = std::make_unique<KTUDPPingHelper>(*server, *client, world_);
    } catch (const Error& error) {
        link::life->Warn("RDTC{0} 不能探测MTU: {1}", {DisplayName(), error.what()});
    }
}

}  // namespace Vellmoor
