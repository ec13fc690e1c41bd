// Callbacks, the action queue, and what the server sends unasked.
#include "net/actions/action_factory.h"
#include "net/client/call_ex.h"
#include "net/client/client_fixture.h"
#include "net/client/server_calls.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class Client : public ClientTest {
  protected:
    // An object from the server, as action 7 carries it.
    static std::string Push(const RpcMessage& object, bool sys) {
        // The body is the flag, then the type's name and the object's bytes, each with its own
        // length. Message id 0 marks it as no answer to a request.
        return Counted(ReplyBytes(
            0, 7, Int(sys ? 1 : 0) + Counted(MessageName(object)) + Counted(MessageToBytes(object))));
    }
    // Fits the row of action 401 in TestContext. Its text field "log" is left out, which is
    // allowed, unlike a missing integer.
    static ActionParam Save(const char* text) { return {{"keyvalues", text}, {"roleId", 7}}; }
};

TEST_F(Client, ABreakHoldsTheQueueUntilItIsResumed) {
    client->SendEx(Ask("X"));
    client->SendInActionQueue(Ask("Q1", 401, Save("1")));
    client->SendInActionQueue(Ask("Q2", 401, Save("2")));
    EXPECT_TRUE(context->loading);
    {
        // Leaving this block destroys the peer and closes its socket, which is the break that the
        // test needs.
        auto peer = server.Accept();
        EXPECT_EQ(peer.ReadActionId(), "405");
        auto first = peer.Read();
        // Text and message id are joined: "1" from Q1 and id 2, since X took id 1.
        EXPECT_EQ(first["keyvalues"] + first["MsgId"], "12");
    }
    // X went out by SendEx and hears of the break through its own callback. Q1's failure goes to
    // the default handler instead, and Q1 stays in the queue, so two actions are still counted
    // below.
    EXPECT_THAT(After(2),
                ElementsAre("X: RecvError 接收出错:服务端断开Socket", "handler: 401 RecvError S#1"));
    EXPECT_TRUE(client->ActionQueuePaused());
    EXPECT_EQ(client->QueuedCount(), 2);
    Frame();
    EXPECT_FALSE(client->IsConnected());

    client->ResumeActionQueue();
    auto peer = server.Accept();
    auto first = peer.Read();
    // Q1 is sent again on the new connection with a fresh id. Ids go on counting across
    // connections, hence 3 and not 1.
    EXPECT_EQ(first["keyvalues"] + first["MsgId"], "13");
    peer.Answer(first, Int(0));
    EXPECT_THAT(After(1), ElementsAre("Q1: 0"));
    auto second = peer.Read();
    EXPECT_EQ(second["keyvalues"], "2");
    peer.Answer(second, Int(0));
    EXPECT_THAT(After(1), ElementsAre("Q2: 0"));
    EXPECT_EQ(client->QueuedCount(), 0);
    EXPECT_FALSE(context->loading);
}

TEST_F(Client, APausedQueueWaitsWithoutAFailure) {
    client->SendInActionQueue(Ask("Q1", 401, Save("1")));
    auto peer = server.Accept();
    auto first = peer.Read();
    // Q1 is already on its way, so its answer still counts. The pause concerns what has not been
    // sent yet.
    client->PauseActionQueue();
    client->SendInActionQueue(Ask("Q2", 401, Save("2")));
    peer.Answer(first, Int(0));
    EXPECT_THAT(After(1), ElementsAre("Q1: 0"));
    client->Send(Ask("login"));
    // Had Q2 slipped past the pause, its 401 would be read here before the login's 405. Send does
    // not go through the queue and so is not held.
    EXPECT_EQ(peer.ReadActionId(), "405");
    client->ResumeActionQueue();
    EXPECT_EQ(peer.Read()["keyvalues"], "2");

    client->PauseActionQueue();
    client->ResumeActionQueue();  // Q2 is under way and not sent a second time
    client->Send(Ask("again"));
    // A second copy of Q2 would come before this request and be read as 401.
    EXPECT_EQ(peer.ReadActionId(), "405");
}

TEST_F(Client, WhatTheServerAlwaysRefusesIsGivenUp) {
    // Resuming from inside the handler lets the queue go on without help from the test body.
    onError = [this] { client->ResumeActionQueue(); };
    client->SendInActionQueue(Ask("bad", 401, Save("1")));
    client->SendInActionQueue(Ask("good", 401, Save("2")));
    auto peer = server.Accept();
    // After each of these codes the handler is told and "bad" comes to the server once more, over
    // the same connection (S#1).
    for (int32_t code : {10003, 10001, 10003, 10006}) {
        peer.Answer(peer.Read(), "", code);
        EXPECT_THAT(After(1), ElementsAre("handler: 401 " + NameOf(static_cast<ErrorCode>(code)) + " S#1"));
    }
    peer.Answer(peer.Read(), "", 20005);
    // This code goes to the action's own error callback and takes it out of the queue, so "good"
    // is next. The text ends in a space because the server sent no message.
    EXPECT_THAT(After(1), ElementsAre("bad: OV_TakeActionFalse "));
    peer.Answer(peer.Read(), Int(0));
    EXPECT_THAT(After(1), ElementsAre("good: 0"));
}

TEST_F(Client, AClearedQueueTellsItsActionsAndIsOpenAgain) {
    for (const auto* name : {"1", "2", "3"}) client->SendInActionQueue(Ask(name, 401, Save(name)));
    auto peer = server.Accept();
    auto first = peer.Read();
    client->PauseActionQueue();
    client->ClearActionQueue("test", false);
    // After(0) still runs one frame. "1" is cancelled too, although the server has already read
    // it.
    EXPECT_THAT(After(0),
                ElementsAre("1: UserCanceled ActionQueue被用户关闭", "2: UserCanceled ActionQueue被用户关闭",
                            "3: UserCanceled ActionQueue被用户关闭"));
    peer.Answer(first, Int(0));  // which nobody waits for any more

    // Nobody called ResumeActionQueue, so clearing has also lifted the pause. The stale answer to
    // "1" has not harmed the connection.
    client->SendInActionQueue(Ask("4", 401, Save("4")));
    peer.Answer(peer.Read(), Int(0));
    EXPECT_THAT(After(1), ElementsAre("4: 0"));
}

TEST_F(Client, AnAnswerCanBeTurnedDown) {
    auto request = Ask("key");
    // Throwing AnswerRefused turns a good answer into a failure: the same request's error callback
    // gets ClientException with this text, and the default handler is not told.
    request.callback = [](const ActionResult&) { throw AnswerRefused("Get Key Error!"); };
    client->Send(std::move(request));
    auto peer = server.Accept();
    peer.Answer(peer.Read(), Int(7));
    EXPECT_THAT(After(1), ElementsAre("key: ClientException Get Key Error!"));
}

TEST_F(Client, CallbacksMayDoAnything) {
    auto quits = Ask("quits");
    // The callback destroys the client that is calling it and drops the fixture's reference, so
    // the client must not rely on its members being alive once a callback returns.
    quits.callback = [this](const ActionResult&) {
        client->Destroy("test", false);
        client = nullptr;
        events.push_back("gone");
    };
    client->Send(std::move(quits));
    client->SendEx(Ask("waits"));
    client->SendInActionQueue(Ask("queued"));
    auto peer = server.Accept();
    peer.Answer(peer.Read(), Int(7));
    // "gone" comes last because the cancelled requests are told before the callback reaches its
    // own note.
    EXPECT_THAT(After(3), ElementsAre("queued: UserCanceled ActionQueue被用户关闭",
                                      "waits: UserCanceled 上层调用", "gone"));
    while (!peer.Read().empty()) continue;
    // Requests sent earlier are read off first. HasEnded takes one byte, and a left-over one would
    // look like an open connection.
    EXPECT_TRUE(peer.HasEnded());
}

TEST_F(Client, ADestroyedClientRefuses) {
    client->Destroy("test", true);
    client->Send(Ask("a"));
    client->SendInActionQueue(Ask("b"));
    // This request brings neither parameters nor callbacks, and it fails by throwing at once.
    EXPECT_THROW(client->Send({.actionId = 405}), Error);
    // The two refusals are not told inside of Send; they wait for the next frames.
    EXPECT_THAT(events, ElementsAre());
    EXPECT_THAT(After(2),
                ElementsAre("a: UserCanceled 用户关闭ActionClient", "b: UserCanceled 用户关闭ActionClient"));
    // The client was destroyed before its first request, and it has not opened a connection at
    // all.
    EXPECT_FALSE(server.HasVisitor());
}

TEST_F(Client, AnActionThatNobodyKnowsIsAnError) {
    try {
        // No row has the id 201, and Send throws in the caller's face. The name in the message
        // comes from ActionTypeFormat, "Action{0}" with 201.
        client->Send(Ask("mail", 201));
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "无法创建实例。无法找到类型 [Action201]");
    }
    client->SendInActionQueue(Ask("no role", 405, {}));  // found out only when its turn comes
    // Row 405 wants roleIndex as an integer and the parameters are empty. The failed action leaves
    // the queue, so it cannot block what comes after it.
    EXPECT_THAT(After(1), ElementsAre("no role: ClientException wanted integer, got nothing"));
    EXPECT_EQ(client->QueuedCount(), 0);
}

TEST_F(Client, BroadcastsReachTheirListener) {
    ActionFactory::ListenToPushes(2001, [this](const ActionResult& message) {
        events.push_back(message.Get<std::string>("msg") + std::to_string(message.Get<int32_t>("type")));
    });
    client->Send(Ask("a"));
    auto peer = server.Accept();
    // The values follow the reply fields of row 2001, first "msg" and then "type", and the
    // listener gets them by name.
    peer.Write(Counted(ReplyBytes(0, 2001, Counted("侠客") + Int(2))));
    EXPECT_THAT(After(1), ElementsAre("侠客2"));
    // Nothing describes action 999, so its data cannot be read. That fails the waiting "a" as
    // well, though the message was no answer to it.
    peer.Write(Counted(ReplyBytes(0, 999, "")));
    EXPECT_THAT(After(2), ElementsAre("handler: 405 ClientServerMismatch S#1",
                                      "a: ClientServerMismatch 编程错误:服务端发出数据客户端不支持。"));
}

TEST_F(Client, ObjectsFromTheServerGoToWhomTheyConcern) {
    client->SendEx(Ask("a"));
    auto peer = server.Accept();
    peer.Read();
    RPC::EchoMsg greeting;
    greeting.Message = "hi";
    // Without the flag, the object is passed to the application through OnObjectPushedFromServer.
    peer.Write(Push(greeting, false));
    while (!context->pushed) Frame();
    EXPECT_EQ(context->pushed.As<RPC::EchoMsg>()->Message, "hi");

    RPC::DisconnectCmd order;
    order.Reason = "维护";
    // With the flag set, the client acts on the object itself: it disconnects and cancels what is
    // waiting.
    peer.Write(Push(order, true));
    EXPECT_THAT(After(1), ElementsAre("a: UserCanceled 上层调用"));
}

TEST_F(Client, AnswersCallsOfTheServer) {
    client->SendEx(Ask("a"));
    auto peer = server.Accept();
    peer.Read();
    // Member 1 is the text "hi".
    const std::string hi("\x0A\x02hi");
    const std::string ns = "KTFrameWork.Sct.RPC.";
    // The second byte of a text is its length: 0x12 is 18 for "Echo From Clienthi", and 0x23 is 35
    // for the full name of TestSubMessage2. The literal before "123" is split because a hex escape
    // would swallow the digits. 0x7F promises 127 bytes and none follow, so that argument cannot
    // be read.
    const struct {
        std::string method, argType, resultType, argument, result, error;
    } cases[] = {
        {"echo", ns + "EchoMsg", ns + "EchoMsg", hi, std::string("\x0A\x12") + "Echo From Clienthi", ""},
        // A message of the second kind: member 3 holds what that kind adds.
        {"any", ns + "TestBaseMessage", "System.String",
         "\x1A\x05\x0A\x03"
         "123",
         "\x0A\x23" + ns + "TestSubMessage2", ""},
        {"echo", ns + "EchoMsg", ns + "EchoMsg", "\x0A\x7F", "",
         "客户端无法反序列化类型 [" + ns + "EchoMsg]"},
        {"none", ns + "EchoMsg", "System.String", hi, "",
         "客户端找不到对应的处理函数 System.String none(" + ns + "EchoMsg)"},
    };
    for (const auto& [method, argType, resultType, argument, result, error] : cases) {
        RPC::ServerCall call;
        call.SeqId = 5;
        call.MethodName = method;
        call.ArgType = argType;
        call.ResultType = resultType;
        call.ArgBuffer = argument;
        // The client returns its result as a request of its own. Read would block the thread that
        // runs the frames, so frames run until there is input.
        peer.Write(Push(call, true));
        while (!peer.HasInput()) Frame();
        auto request = peer.Read();
        EXPECT_EQ(request["type"], ns + "ServerCallReturn");
        auto answer = DirectProtoBufTools::Deserialize<RPC::ServerCallReturn>(request["bytes"]);
        EXPECT_EQ(answer.SeqId, 5);
        // In these cases either the result or the error is filled, and the other is empty.
        EXPECT_EQ(answer.ResultBuffer, result);
        EXPECT_EQ(answer.ErrorInfo, error);
    }
}

TEST_F(Client, CallsTheServer) {
    auto message = MakeShared<RPC::EchoMsg>();
    message->Message = "hi";
    CallEx<RPC::EchoMsg, RPC::Boxed<Text>>(
        *client, "greet", message,
        {.callback = [this](const Shared<RPC::Boxed<Text>>& answer) { events.push_back(answer->Value); }});
    auto peer = server.Accept();
    auto request = peer.Read();
    // Boxed<Text> goes by the name System.String on the wire. Type names and method are pairs of
    // the query, while the message itself follows as raw bytes.
    EXPECT_EQ(request["method"] + " " + request["input"] + " " + request["output"],
              "greet KTFrameWork.Sct.RPC.EchoMsg System.String");
    EXPECT_EQ(request["bytes"], "\x0A\x02hi");
    // The answer's body is again a serialized message with a length in front: member 1, five
    // bytes, "hello".
    peer.Answer(request, Counted("\x0A\x05hello"));
    EXPECT_THAT(After(1), ElementsAre("hello"));
}

TEST_F(Client, PassesAnyTexts) {
    client->Send(
        {.actionId = 44, .param = {{"name", "李"}, {"Number", 7}, {"none", nullptr}, {"NAME", "a&b"}}});
    auto request = server.Accept().Read();
    // "NAME" is the same key as "name" whatever its case: the later value wins and the first
    // spelling stays. The null is left out. The "&" survives because values are escaped once more
    // inside the query.
    EXPECT_EQ(request["name"] + request["Number"], "a&b7");
    EXPECT_EQ(request.count("none") + request.count("NAME"), 0);
}

TEST_F(Client, AnUnreadableAnswerEndsTheConnection) {
    client->SendEx(Ask("strict", 45, {}));
    client->SendEx(Ask("waits"));
    auto peer = server.Accept();
    peer.Answer(peer.Read(), Counted("") + Counted("x"));
    // The connection goes down first, which cancels "waits", and then the action with the
    // unreadable answer is told.
    EXPECT_THAT(After(2),
                ElementsAre("waits: UserCanceled 上层调用", "strict: DecodeError decode package fail."));
}

}  // namespace
}  // namespace Vellmoor
