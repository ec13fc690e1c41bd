// What a connection does with answers, breaks, time and texts of any size.
#include "engine/platform/threads.h"
#include "net/actions/action_factory.h"
#include "net/client/client_fixture.h"
#include "net/wire/frame_cutter.h"
#include "util/pack/tdes.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class Connection : public ClientTest {};

TEST_F(Connection, AnswersArriveHoweverTheyAreCut) {
    for (const auto* name : {"a", "b", "c"}) client->Send(Ask(name));
    auto peer = server.Accept();
    auto a = peer.Read(), b = peer.Read(), c = peer.Read();
    // Platform "editor", version "1.0" and roleIndex 1, joined.
    EXPECT_EQ(a["__application_platform"] + a["__application_version"] + a["roleIndex"], "editor1.01");
    EXPECT_EQ(a.count("__sync_timestamp"), 0);

    // A frame runs after every single byte, so the client has to keep a half-read length or body
    // from one frame to the next.
    for (char byte : Counted(ReplyBytes(std::stoi(a["MsgId"]), 405, Int(7)))) {
        peer.Write({&byte, 1});
        Frame();
    }
    EXPECT_THAT(After(1), ElementsAre("a: 7"));
    // Two answers in one write, in the wrong order: they must be cut apart and matched by MsgId,
    // not by turn.
    peer.Write(Counted(ReplyBytes(std::stoi(c["MsgId"]), 405, Int(9))) +
               Counted(ReplyBytes(std::stoi(b["MsgId"]), 405, Int(8))));
    EXPECT_THAT(After(2), ElementsAre("c: 9", "b: 8"));
}

TEST_F(Connection, RequestsCarryTheServersTimeOnceItIsKnown) {
    // Any time other than the default makes IsSynced true.
    context->now = DateTime::Of(2026, 3, 1, 7, 5, 9);
    client->Send(Ask("a"));
    EXPECT_EQ(server.Accept().Read()["__sync_timestamp"], "2026-03-01 07:05:09");
}

TEST_F(Connection, LargeTextsDontHoldUpTheGame) {
    // The text holds the characters that have a meaning in a query, and the changing number keeps
    // it from being one repeated piece.
    std::string save;
    while (save.size() < 2'000'000) save += "江湖%&+=\" " + std::to_string(save.size() * 7919 % 100'003);
    // Both sends have to return before the server reads its first byte, since that happens further
    // down on this thread.
    client->Send(Ask("save", 401, {{"keyvalues", save}, {"roleId", 7}}));
    client->Send(Ask("next"));
    auto peer = server.Accept();
    auto first = peer.Read();
    // Compared with EXPECT_TRUE so that a failure does not print two megabytes twice.
    EXPECT_TRUE(first["keyvalues"] == save);
    EXPECT_EQ(first["roleId"], "7");
    EXPECT_EQ(first.count("log"), 0);
    EXPECT_EQ(peer.ReadActionId(), "405");
}

TEST_F(Connection, FailuresAreToldInALaterFrame) {
    auto nobody = ActionClientFactory::Create("127.0.0.1:1");
    nobody->Send(Ask("refused"));
    // Even a refused connection is not reported from inside Send.
    EXPECT_THAT(events, ElementsAre());
    EXPECT_THAT(After(2),
                ElementsAre("handler: 405 ConnectError S#1", "refused: ConnectError 连接出错:被拒绝"));

    context->reachable = false;
    auto far = ActionClientFactory::Create("vellmoor.invalid:9003");
    int tries = 0;
    ActionRequest again{.actionId = 405, .param = {{"roleIndex", 1}}};
    again.errorCallback = [&](ErrorCode, const std::string& message) {
        events.push_back(message);
        // Sends the request again from its own error callback. The lambda refers to `again`, `far`
        // and `tries`, which have to live until the last failure is told. The third failure stops
        // it, which gives three events.
        if (++tries < 3) far->SendEx(again);
    };
    far->SendEx(again);
    // If the failure were told inside of SendEx, the retries would nest and the list would be full
    // by now.
    EXPECT_THAT(events, ElementsAre());
    const auto* offline = "连接出错:当前没有网络连接";
    EXPECT_THAT(After(3), ElementsAre(offline, offline, offline));
}

TEST_F(Connection, AServerOnThisMachineNeedsNoNetwork) {
    context->reachable = false;
    // This name can stand for two addresses, and the server has only one of them.
    auto near = ActionClientFactory::Create("localhost:" + server.Port());
    // The context says that there is no network, but a loopback address is tried all the same.
    near->Send(Ask("near"));
    auto peer = server.Accept();
    peer.Answer(peer.Read(), Int(7));
    EXPECT_THAT(After(1), ElementsAre("near: 7"));
}

TEST_F(Connection, OneLateAnswerFailsAllThatWait) {
    auto patient = Ask("patient");
    // Overrides the context's default of 15 seconds, which "late" keeps.
    patient.timeoutMS = 60'000;
    client->Send(Ask("late"));
    client->SendEx(std::move(patient));
    auto peer = server.Accept();
    EXPECT_EQ(peer.ReadActionId(), "405");
    EXPECT_TRUE(engine::IsAnythingBusy());

    // 14.9 seconds is still within the limit of "late", and the next step makes it 15.1. The
    // timeout ends the whole connection, so "patient" fails too with most of its minute left.
    engine::TheClock().MoveBy(14.9);
    Frame();
    EXPECT_THAT(events, ElementsAre());
    engine::TheClock().MoveBy(0.2);
    EXPECT_THAT(After(3), ElementsAre("handler: 405 TimedoutError S#1", "late: TimedoutError 接收出错:超时",
                                      "patient: TimedoutError 接收出错:超时"));
    EXPECT_FALSE(client->IsConnected());
    EXPECT_FALSE(engine::IsAnythingBusy());
}

TEST_F(Connection, HeartbeatsWaitForAnswers) {
    client->Send(Ask("a"));
    auto peer = server.Accept();
    auto request = peer.Read();
    // Twelve seconds is past the heartbeat interval of 10 but within the 15 that "a" may take.
    engine::TheClock().MoveBy(12);
    Frame();
    peer.Answer(request, Int(7));
    EXPECT_THAT(After(1), ElementsAre("a: 7"));
    auto heartbeat = peer.Read();
    EXPECT_EQ(heartbeat["actionId"], "1");
    // Heartbeats draw their ids from the same count as requests: "a" had 1.
    EXPECT_EQ(heartbeat["MsgId"], "2");

    // Without this answer, the 10 seconds below would exceed the heartbeat timeout of 5.
    peer.Answer(heartbeat, "");
    engine::TheClock().MoveBy(10);
    Frame();
    EXPECT_EQ(peer.Read()["MsgId"], "3");
    EXPECT_THAT(events, ElementsAre());
}

TEST_F(Connection, TheKeyHoldsForTheNextConnection) {
    auto key = TDES::Create("k");
    // Set once, before there is a connection, and used for both rounds.
    client->SetCryptKey("k");
    for (int32_t i = 0; i < 2; ++i) {
        client->Send(Ask("a"));
        auto peer = server.Accept();
        auto request = peer.Read();
        // "jm" in front marks an encrypted body. Requests stay readable, as Read needs no key.
        peer.Write(Counted("jm" + key->Encrypt(ReplyBytes(std::stoi(request["MsgId"]), 405, Int(i)))));
        EXPECT_THAT(After(1), ElementsAre("a: " + std::to_string(i)));
        client->ResetSocket();
        EXPECT_TRUE(peer.HasEnded());
    }
}

TEST_F(Connection, NothingOvertakesTheKey) {
    auto exchange = Ask("key", 101, {});
    exchange.callback = [this](const ActionResult& reply) {
        // The key has to be set before the next answer arrives, so what was sent after action 101
        // is held back until this callback has run.
        client->SetCryptKey(reply.Get<std::string>("key"));
    };
    client->Send(exchange);
    client->SendEx(Ask("a"));
    auto peer = server.Accept();
    auto request = peer.Read();
    Frame();
    // "a" was sent right after the exchange, yet nothing of it reaches the server while the key is
    // awaited.
    EXPECT_FALSE(peer.HasInput(50));
    peer.Answer(request, Counted("k"));
    while (!peer.HasInput()) Frame();
    request = peer.Read();
    peer.Write(
        Counted("jm" + TDES::Create("k")->Encrypt(ReplyBytes(std::stoi(request["MsgId"]), 405, Int(7)))));
    EXPECT_THAT(After(1), ElementsAre("a: 7"));

    // It may never come.
    client->Send(exchange);
    client->SendEx(Ask("b"));
    client->SendInActionQueue(Ask("c"));
    EXPECT_EQ(peer.ReadActionId(), "101");
    client->Destroy("test", false);
    // "key" was on the wire and is told as a cancelled request, handler included. "b" was still
    // held back and gets the text of a client that is closed.
    EXPECT_THAT(After(4),
                ElementsAre("c: UserCanceled ActionQueue被用户关闭", "handler: 101 UserCanceled S#1",
                            "key: UserCanceled 上层调用", "b: UserCanceled 用户关闭ActionClient"));
}

TEST_F(Connection, ImpossibleFramesEndIt) {
    // A length of 0 counts as the server's goodbye. 64 << 20 is 67108864, so the third case is one
    // byte over the limit. The fourth looks encrypted, but no key was set.
    const std::pair<std::string, std::string> cases[] = {
        {Int(0), "服务端断开Socket"},
        {Int(-1), "数据长度无效：-1"},
        {Int((64 << 20) + 1), "数据长度无效：67108865"},
        {Counted("jm12345678"), "程序编写错误：需要解密，然而没有解密函数。"},
        {Counted("江湖江湖"), "数据无效，无法Parse。"},
    };
    for (const auto& [bytes, why] : cases) {
        client->SendEx(Ask("a"));
        // Each bad frame costs the connection, so each round has a new one to accept.
        auto peer = server.Accept();
        peer.Read();
        peer.Write(bytes);
        EXPECT_THAT(After(1), ElementsAre("a: RecvError 接收出错:" + why));
    }
}

TEST_F(Connection, AnAnswerToAnotherActionEndsIt) {
    client->SendEx(Ask("a"));
    auto peer = server.Accept();
    // The MsgId is right, but the request was 405 and not 401. A matching id alone is not enough.
    peer.Write(Counted(ReplyBytes(std::stoi(peer.Read()["MsgId"]), 401, Int(7))));
    EXPECT_THAT(After(1),
                ElementsAre("a: Client_FoundServerLogicError 客户端编程错误：ActionID和MsgId不匹配"));
}

TEST_F(Connection, WhatCameBeforeItsEndStillCounts) {
    ActionFactory::ListenToPushes(
        2001, [this](const ActionResult& message) { events.push_back(message.Get<std::string>("msg")); });
    client->Send(Ask("a"));
    client->SendEx(Ask("b"));
    {
        auto peer = server.Accept();
        peer.Answer(peer.Read(), Int(7));
        // Closing a socket with unread input can reset the connection and lose what was just
        // written, so the request of "b" is read first.
        peer.Read();
        peer.Write(Counted(ReplyBytes(0, 2001, Counted("别处登录") + Int(1))));
    }
    // No frame runs meanwhile, so the data and the end are both there when the client looks. The
    // data has to be handled before the loss.
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
    EXPECT_THAT(After(3), ElementsAre("a: 7", "别处登录", "b: RecvError 接收出错:服务端断开Socket"));
}

TEST_F(Connection, ALossWhileIdleIsReportedOnce) {
    client->Send(Ask("a"));
    auto peer = server.Accept();
    peer.Answer(peer.Read(), Int(7));
    // Takes the answer out of the list, so that the loss stands alone below.
    After(1);
    client->SimuReceiveError();
    // No request is waiting, so the handler is given action 7, the one that carries objects from
    // the server.
    EXPECT_THAT(After(1), ElementsAre("handler: 7 RecvError S#1"));
    EXPECT_EQ(client->SockSeqId(), -1);
    client->Send(Ask("b"));
    // Send has started the next connection by itself, and the number goes on from 1 to 2.
    EXPECT_EQ(client->SockSeqId(), 2);
}

}  // namespace
}  // namespace Vellmoor
