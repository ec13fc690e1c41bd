// Whoever plays alone sees nothing of servers and logins, and finds his saves again, however the game ended.
#include <filesystem>
#include <iostream>

#include "app/flow/login/login.h"
#include "online/children.h"
#include "online/saves/saves.h"
#include "online/servers/child_process.h"
#include "util/pack/digests.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

constexpr const char* folderVariable = "VELLMOOR_TEST_FOLDER";

// 10 MB of what could come to harm on the way.
std::string LongText() {
    std::string text;
    while (text.size() < 10 << 20) text += "侠客%行&=+\"\\ " + std::to_string(text.size());
    return text;
}

struct OwnFolder {
    OwnFolder() {
        if (const char* folder = getenv(folderVariable)) engine::SetDataFolder(folder);
    }
};

class AloneGame : OwnFolder, public Login {
  protected:
    AloneGame() { engine::Settings().Remove(PlayerServer::INDEXSERVER_ADDR); }
};

TEST_F(AloneGame, HearsNothingOfAServerThatDiesDuringTheLogin) {
    Start();
    kill(ChildrenOf().at(0), SIGKILL);
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
    EXPECT_FALSE(Manager().GetUI<UISystemPopUpTipsPanel>());
}

// A game of the test below. It tells on its standard output what has happened.
TEST_F(AloneGame, DISABLED_Plays) {
    dup2(STDOUT_FILENO, STDERR_FILENO);  // what its server logs, too
    Start();
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
    std::cout << "menu" << std::endl;
    ServerTools::LoadDataByPath({"GameSave_2"}, [](const JsonTable& texts) {
        std::cout << "loaded " << MD5Utils::Encrypt(texts.Get("GameSave_2").ToText()) << std::endl;
    });
    ServerTools::SaveDataByPath({{"GameSave_2", LongText()}}, {},
                                [](int32_t result) { std::cout << "saved " << result << std::endl; });
    while (true) Until([] { return false; });
}

class PlayedGame {
  public:
    PlayedGame()
        : process_({std::filesystem::read_symlink("/proc/self/exe"), "--gtest_also_run_disabled_tests",
                    "--gtest_filter=AloneGame.DISABLED_Plays"}) {}

    // The rest of the next line that begins so.
    std::string After(const std::string& begin) {
        while (true) {
            auto line = process_.ReadLine();
            int action = 0, message = 0;
            if (std::sscanf(line.c_str(), "Info: A#%d M#%d", &action, &message) == 2) seen.push_back(action);
            if (line.starts_with(begin)) return line.substr(begin.size());
        }
    }
    // With its server.
    void Kill() const {
        auto game = ChildrenOf().at(0);
        for (auto server : ChildrenOf(std::to_string(game))) kill(server, SIGKILL);
        kill(game, SIGKILL);
    }

    std::vector<int> seen;  // by its server

  private:
    ChildProcess process_;
};

TEST(Alone, SavesOutliveTheGameAndItsServer) {
    auto folder = engine::DataFolder() + "/alone";
    setenv(folderVariable, folder.c_str(), 1);
    {
        PlayedGame game;
        game.After("menu");
        EXPECT_THAT(game.seen, ElementsAre(101, 102, 102, 101, 112, 110, 104, 108, 405, 302, 401, 301));
        EXPECT_EQ(game.After("loaded "), MD5Utils::Encrypt(""));
        EXPECT_EQ(game.After("saved "), "0");
        game.Kill();
    }
    {
        PlayedGame game;
        game.After("menu");
        EXPECT_THAT(game.seen, ElementsAre(101, 102, 102, 101, 112, 110, 104, 108, 405, 301));
        EXPECT_EQ(game.After("loaded "), MD5Utils::Encrypt(LongText()));
        game.Kill();
    }
    unsetenv(folderVariable);
}

}  // namespace
}  // namespace Vellmoor
