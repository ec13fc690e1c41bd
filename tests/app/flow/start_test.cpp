// The start of the game, from its first status to the main menu, with real servers that come late or not at
// all.
#include "app/flow/played_game.h"
#include "app/flow/slow_line.h"
#include "engine/loop/clock.h"
#include "game/config/game_setting.h"
#include "online/servers/player_server.h"
#include "server/test_server.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// How often something was logged.
class Log {
  public:
    int Count(std::string_view text) {
        std::lock_guard guard(lock_);
        auto holdsIt = [&](const auto& line) { return line.find(text) != line.npos; };
        return static_cast<int>(std::ranges::count_if(lines_, holdsIt));
    }

  private:
    std::mutex lock_;  // other threads write, too
    std::vector<std::string> lines_;
    engine::LogListener listener_{[this](const engine::LogLine& line) {
        std::lock_guard guard(lock_);
        lines_.push_back(line.message);
    }};
};

class Start : public PlayedGame {
  protected:
    Start() {
        GameSetting::Setting().PLAY_START_ANIMATION_COUNSEL = false;
        setenv("DBUS_SESSION_BUS_ADDRESS", "disabled:", 1);  // never the passwords of whoever runs the tests
    }

    void PlayOn(const std::string& address, const TestServer& server) {
        engine::Settings().Set(PlayerServer::INDEXSERVER_ADDR, address);
        engine::Settings().Set(PlayerServer::SERVER_PUBLIC_KEY, server.PublicKey());
    }
    void StartGame() {
        begun = engine::TheClock().RealSeconds();
        ZRApplicationStatusManager::Instance()->EnterStatus("Vellmoor.GameStartState");
    }
    void PlayUntilSecond(double second) {
        Play([&] { return engine::TheClock().RealSeconds() - begun >= second; });
    }
    static bool IsTold() { return IsOpen(popUp); }
    static bool IsAtTheLogin() { return IsOpen("UIUserLoginPanel"); }
    static constexpr char popUp[] = "UISystemPopUpTipsPanelLocalRes";

    double begun = 0;
};

TEST_F(Start, LeadsWhoPlaysAloneToTheMenu) {
    StartGame();
    std::vector<std::string> told;
    ASSERT_TRUE(Play([&] {
        auto text = IsOpen("UIStartLoadingPanel") ? TextOn("UIStartLoadingPanel", "textTips") : "";
        if (!text.empty() && (told.empty() || told.back() != text)) told.push_back(text);
        return IsOpen("UIMainMenuPanel");
    }));
    EXPECT_EQ(Status(), "GameMainState");
    EXPECT_FALSE(Windows().DefaultLoader());
    EXPECT_THAT(told, ElementsAre("加载中...", "正在加载游戏..."));
}

TEST_F(Start, WaitsForAServerThatIsNotThereYet) {
    TestServer server;
    PlayOn(server.Address(), server);
    server.Stop();
    StartGame();
    ASSERT_TRUE(Play(&IsTold, 5));
    EXPECT_EQ(TextOn(popUp, "textInfo"), "无法连接网络，请检测网络状态！");

    server.Start();
    ClickOn(popUp, "button1");
    EXPECT_TRUE(Play(&IsAtTheLogin));
    EXPECT_FALSE(IsTold());
}

TEST_F(Start, BeginsOnceHoweverOftenTheServerAnswers) {
    Log log;
    TestServer server;
    SlowLine line(server.Address(), 1);  // it comes as far as the key
    PlayOn(line.Address(), server);
    StartGame();
    PlayUntilSecond(2.5);
    ASSERT_TRUE(IsTold());
    ClickOn(popUp, "button1");
    PlayUntilSecond(3);
    line.GoOn();
    ASSERT_TRUE(Play(&IsAtTheLogin));
    PlayUntilSecond(7);
    EXPECT_FALSE(IsTold());
    EXPECT_EQ(std::ranges::count(server.Seen(), 102),
              3);  // both answers came; the last one is that of the end
    EXPECT_EQ(log.Count("开始加载资源"), 1);
    EXPECT_EQ(log.Count("[LoadingState]跳过存档"), 1);
}

TEST_F(Start, EndsWhereTheTablesCannotBeRead) {
    ConfigTable::Instance().DoLoadData = [] { return std::nullopt; };
    ConfigTable::Instance().ForceReSync();
    StartGame();
    ASSERT_TRUE(Play(&IsTold));
    EXPECT_THAT(TextOn(popUp, "textInfo"), testing::HasSubstr("请重新安装游戏"));
    ClickOn(popUp, "button1");
    EXPECT_FALSE(GetEngine().Pass(0)) << "goes on";
}

TEST_F(Start, EndsWhereTheServerWantsAnotherVersion) {
    server::Server newer({.dataFile = engine::DataFolder() + "/newer.db", .port = 0, .gameVersion = "9.9.9"});
    engine::Settings().Set(PlayerServer::INDEXSERVER_ADDR, newer.Address());
    engine::Settings().Set(PlayerServer::SERVER_PUBLIC_KEY, newer.PublicKey());
    StartGame();
    ASSERT_TRUE(Play(&IsTold));
    EXPECT_EQ(TextOn(popUp, "textInfo"), "当前版本已停用");
    ClickOn(popUp, "button1");
    EXPECT_FALSE(GetEngine().Pass(0)) << "goes on";
}

}  // namespace
}  // namespace Vellmoor
