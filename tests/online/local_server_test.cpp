// Playing alone: the game runs a server of its own, and the player hears nothing of it.
#include "online/servers/local_server.h"

#include <filesystem>
#include <iostream>

#include "online/accounts/accounts.h"
#include "online/children.h"
#include "online/online_test.h"
#include "online/saves/saves.h"
#include "online/session/net.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// Removes the address of the index server, so that the game starts a server as its own child
// process, and then kills one or the other to see what becomes of the rest. Enter takes the steps
// in the order in which they need each other: the index server, the game server, a login by
// password for the token, and a login with that token.
class Alone : public Online {
  protected:
    Alone() { engine::Settings().Remove(PlayerServer::INDEXSERVER_ADDR); }

    void Enter() {
        ServerTools::ConnectIndexServer(Note("index"));
        EXPECT_THAT(After(1), ElementsAre("index 0"));
        auto& own = LocalServer::Instance();
        ServerTools::SelectServer(Net::URL(), Note("entered"), Failed("entered"));
        EXPECT_THAT(After(1), ElementsAre("entered"));
        std::string token;
        ServerTools::Login(LoginType::UserName, LocalServer::Account, own.Password(),
                           [&](auto, const std::string& given) { token = given; });
        EXPECT_TRUE(Until([&] { return !token.empty(); }));
        ServerTools::LoginByToken(LocalServer::Account, token, Note("login"));
        EXPECT_THAT(After(1), ElementsAre("login 0"));
    }
};

TEST_F(Alone, TheGameRunsAServerThatComesBackWhenItDies) {
    Enter();
    // Stops the test here if there is no child, since the next line takes the first one.
    ASSERT_EQ(ChildrenOf().size(), 1u);
    auto first = ChildrenOf()[0];
    ServerTools::SaveDataByPath({{"GameSave_1", "一"}}, {}, Note("saved"));
    EXPECT_THAT(After(1), ElementsAre("saved 0"));

    kill(first, SIGKILL);
    // Sent while the server is dead or dying, yet it must be answered as usual.
    ServerTools::SaveDataByPath({{"GameSave_2", "二"}}, {}, Note("saved"));
    EXPECT_THAT(After(1), ElementsAre("saved 0"));
    ServerTools::LoadDataByPath({"GameSave_1", "GameSave_2"}, [this](const JsonTable& texts) {
        events.push_back(texts.Get("GameSave_1").ToText() + texts.Get("GameSave_2").ToText());
    });
    // The first save was made before the kill, so what is saved outlives the process that saved
    // it.
    EXPECT_THAT(After(1), ElementsAre("一二"));
    ASSERT_EQ(ChildrenOf().size(), 1u);
    EXPECT_NE(ChildrenOf()[0], first);
}

TEST_F(Alone, AKeyThatCantBeReadIsMadeAnew) {
    // Entering must work in spite of this key, and replace it with a much longer one.
    engine::Settings().Set(PlayerServer::CLIENT_KEY, "xx");
    Enter();
    EXPECT_GT(engine::Settings().GetText(PlayerServer::CLIENT_KEY).size(), 100u);
}

// The game of the next test.
TEST_F(Alone, DISABLED_PlaysUntilItIsKilled) {
    Enter();
    // The flush matters: the other test reads this line through a pipe while this process runs on
    // without end.
    std::cout << "server " << ChildrenOf().at(0) << std::endl;
    while (true) Pass(1);
}

TEST_F(Alone, AKilledGameLeavesNoServerBehind) {
    // Starts this same program again for the one disabled test, which gtest runs only with the
    // first flag.
    ChildProcess game({std::filesystem::read_symlink("/proc/self/exe"), "--gtest_also_run_disabled_tests",
                       "--gtest_filter=Alone.DISABLED_PlaysUntilItIsKilled"});
    // Lines of gtest's own don't match and leave the zero, so the reading goes on.
    pid_t own = 0;
    while (own == 0) std::sscanf(game.ReadLine().c_str(), "server %d", &own);
    // Signal 0 sends nothing and only tells whether the process exists.
    EXPECT_EQ(kill(own, 0), 0);
    // This test never enters, so its only child is the game, which can't clean up after a SIGKILL.
    // The server has to notice by itself and end.
    kill(ChildrenOf().at(0), SIGKILL);
    EXPECT_TRUE(Until([&] { return kill(own, 0) != 0; }));
}

}  // namespace
}  // namespace Vellmoor
