// Breaks: what the game does about them, and what it leaves alone.
#include "online/reconnect/reconnect.h"
#include "engine/loop/clock.h"
#include "net/client/i_action_client.h"
#include "online/accounts/accounts.h"
#include "online/online_test.h"
#include "online/played_server.h"
#include "online/saves/saves.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Breaks the connection under a running game, either by stopping the server or by a simulated
// receive error, and checks what becomes of a save made meanwhile. Most tests wait for the action
// queue to pause, then save, then compare the noted events with the actions the server saw. The
// order matters: a save made before the pause is noticed might take another way. Login() comes
// first wherever there is to be a login to restore, while a played server stands in where the
// answer to that login has to be chosen.
class Reconnect : public Online {
  protected:
    // Registering yields just the token, which is no event, so that step has its own wait;
    // After(2) then covers login and role. The last Seen() takes away the actions so far, so a
    // test's list begins with its break.
    void Login() {
        EnterGameServer();
        ServerTools::Register("李寻欢", "飞刀", [&](auto, const std::string& given) { token = given; });
        Until([&] { return !token.empty(); });
        ServerTools::LoginByToken("李寻欢", token, Note("login"));
        ServerTools::CreateName("李寻欢", 1, Note("role"));
        After(2);
        server.Seen();
    }
    // Notes both outcomes, so a test reads either "saved 0" or "saved failed: " with the error's
    // name.
    void Save(const std::string& text) {
        ServerTools::SaveDataByPath({{"GameSave_2", text}}, {}, Note("saved"), Failed("saved"));
    }
    // Also true when there is no Net instance at all, since a session without one isn't whole
    // either.
    static bool IsPaused() { return !IsSessionWhole(); }

    std::string token;
};

TEST_F(Reconnect, ASaveWaitsForTheServerToComeBack) {
    Login();
    server.Stop();
    Save("新");
    // The server may come back only after the game has noticed the break; otherwise the test could
    // pass without any pause.
    EXPECT_TRUE(Until(IsPaused));
    server.Start();
    EXPECT_THAT(After(1), ElementsAre("saved 0"));
    EXPECT_THAT(server.Seen(), ElementsAre(111, 101, 112, 108, 301, 431));
    EXPECT_FALSE(IsPaused());
}

TEST_F(Reconnect, ABreakWhileNothingIsUnderWayHoldsTheSavesToo) {
    Login();
    Net::Instance()->SimuReceiveError();
    EXPECT_TRUE(Until(IsPaused));
    Save("新");
    EXPECT_THAT(After(1), ElementsAre("saved 0"));
    // No 101 here, unlike after a stopped server, and 431 is again last: it goes out once the
    // session is restored.
    EXPECT_THAT(server.Seen(), ElementsAre(111, 112, 108, 301, 431));
}

TEST_F(Reconnect, WhatTheServerAlwaysRefusesDoesNotHoldTheRest) {
    Login();
    // Until gives up after 20 seconds of its own count, which at this speed is 200 seconds of the
    // game's time.
    speed = 10;
    ServerTools::SendInActionQueue(
        {.actionId = 433, .param = {{"path", "no JSON"}}, .errorCallback = Failed("bad")});
    Save("good");
    EXPECT_THAT(After(2), ElementsAre("bad failed: Server_URLParamError", "saved 0"));
}

TEST_F(Reconnect, ASecondDeviceTakesTheAccount) {
    Login();
    // A broadcast would be noted among the events, so the exact list after the break also shows
    // that none came before the save failed.
    ServerTools::RegisterBroadcastListener(Note("broadcast"));
    std::string newToken;
    ServerTools::Login(LoginType::UserName, "李寻欢", "飞刀",
                       [&](auto, const std::string& given) { newToken = given; });
    Until([&] { return !newToken.empty(); });
    Net::Instance()->SimuReceiveError();
    EXPECT_TRUE(Until(IsPaused));
    Save("lost");
    EXPECT_THAT(After(1), ElementsAre("saved failed: UserCanceled"));
    EXPECT_TRUE(ServerTools::IsAccountLost());
    EXPECT_FALSE(IsPaused());

    ServerTools::LoginByToken("李寻欢", newToken, Note("login"));
    EXPECT_THAT(After(1), ElementsAre("login 0"));
    EXPECT_FALSE(ServerTools::IsAccountLost());
}

TEST_F(Reconnect, WithoutALoginThereIsNothingToRestore) {
    EnterGameServer();
    server.Stop();
    Save("early");
    EXPECT_TRUE(Until(IsPaused));
    server.Start();
    EXPECT_THAT(After(1), ElementsAre("saved failed: UserCanceled"));
    // Without a login the list stops at 112: neither 108 nor 431 follows, and the save is
    // cancelled instead of waiting on.
    EXPECT_THAT(server.Seen(), ElementsAre(111, 101, 112));
}

TEST_F(Reconnect, ALoginThatTheServerRefusesEndsIt) {
    struct Case {
        int32_t result;
        bool isLost, hasClient;
    };
    for (auto [result, isLost, hasClient] :
         {Case{1, true, true}, {2, false, true}, {3, true, false}, {4, false, true}, {9, false, true}}) {
        // The answers must cover each action the client asks for, since the played server looks
        // them up with at(), which throws for an unknown one. The result under test is the answer
        // to 108, for the first login and for the one after the break.
        PlayedServer played({{111, Int(0)}, {112, Counted("{}")}, {108, Int(result) + Counted("")}});
        Net::ResetURL(played.Url());
        ServerTools::LoginByToken("李寻欢", "token", Note("login"));
        After(1);
        Net::Instance()->SimuReceiveError();
        EXPECT_TRUE(Until(IsPaused));
        Save("lost");
        EXPECT_THAT(After(1), ElementsAre("saved failed: UserCanceled")) << result;
        EXPECT_EQ(ServerTools::IsAccountLost(), isLost) << result;
        // Result 3 leaves no client, and IsPaused would be true for that as well, so the client
        // itself is looked at.
        EXPECT_EQ(bool(Net::Instance()), hasClient) << result;
    }
}

TEST_F(Reconnect, WithoutAServerTheGameAsksSeldom) {
    int connections = 0;
    engine::LogListener listener([&](const engine::LogLine& line) {
        connections += line.message.find("Sock Created") != std::string::npos;
    });
    server.Stop();
    ServerTools::ConnectIndexServer(Note("index"));
    EXPECT_THAT(After(1), ElementsAre("index -1"));
    speed = 40;
    // At speed 40 these 60 seconds take about 1.5 seconds outside, well within the patience of
    // Until. Between 5 and 15 connections then mean one every 4 to 12 seconds on average.
    auto end = engine::TheClock().RealSeconds() + 60;
    Until([&] { return engine::TheClock().RealSeconds() > end; });
    EXPECT_GE(connections, 5);
    EXPECT_LE(connections, 15);

    speed = 1;  // or it would give up on the server before that can answer
    server.Start();
    ServerTools::ConnectIndexServer(Note("index"));
    EXPECT_THAT(After(1), ElementsAre("index 0"));
}

}  // namespace
}  // namespace Vellmoor
