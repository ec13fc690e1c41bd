// The start of the game, from its first status to the main menu, with real servers that come late or not at
// all.
#include "app/flow/played_game.h"
#include "app/flow/slow_line.h"
#include "content/bundles/hot_patch_tools.h"
#include "engine/loop/clock.h"
#include "engine/platform/small_web_server.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"
#include "game/config/game_setting.h"
#include "game/saves/global_data.h"
#include "game/settings/edit_mode_manager.h"
#include "online/servers/player_server.h"
#include "resource/patches/hot_patch.h"
#include "server/test_server.h"
#include "server/wire/reply.h"
#include "server/wire/request.h"
#include "util/container/dispose_helper.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

// How often something was logged.
class Log {
  public:
    // Counts lines, not occurrences: a line that holds the text twice adds one.
    int Count(std::string_view text) {
        std::lock_guard guard(lock_);
        auto holdsIt = [&](const auto& line) { return line.find(text) != line.npos; };
        return static_cast<int>(std::ranges::count_if(lines_, holdsIt));
    }

  private:
    std::mutex lock_;  // other threads write, too
    std::vector<std::string> lines_;
    // Declared last, so that the lock and the lines exist before the first message can arrive, and
    // are destroyed only after the listener is gone.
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

    // Address and key are given apart because the address may be that of a SlowLine, while the key
    // stays that of the server behind it. Call this before StartGame.
    void PlayOn(const std::string& address, const TestServer& server) {
        engine::Settings().Set(PlayerServer::INDEXSERVER_ADDR, address);
        engine::Settings().Set(PlayerServer::SERVER_PUBLIC_KEY, server.PublicKey());
    }
    void StartGame() {
        // Taken before the status is entered, so that PlayUntilSecond measures from the start of
        // the game and not from its own call.
        begun = engine::TheClock().RealSeconds();
        ZRApplicationStatusManager::Instance()->EnterStatus("Vellmoor.GameStartState");
    }
    // The second is counted from StartGame: PlayUntilSecond(3) after PlayUntilSecond(2.5) plays
    // about half a second more, and returns soon if that moment is already past.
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
        // This is asked over and over while the game plays, so a text is kept only when it differs
        // from the last one kept. An empty text, as when the panel is closed, is not kept at all.
        auto text = IsOpen("UIStartLoadingPanel") ? TextOn("UIStartLoadingPanel", "textTips") : "";
        if (!text.empty() && (told.empty() || told.back() != text)) told.push_back(text);
        return IsOpen("UIMainMenuPanel");
    }));
    EXPECT_EQ(Status(), "GameMainState");
    EXPECT_FALSE(Windows().DefaultLoader());
    EXPECT_THAT(told, ElementsAre("加载中...", "正在加载游戏..."));
}

TEST_F(Start, MakesTheMenuAnewForAWindowThatWasPulledWide) {
    auto isMadeFor = [](bool wide) {
        auto mountains = Windows().GetUI("UIMainBackgroundPanel");
        if (!mountains || !IsOpen("UIMainMenuPanel")) return false;
        // The width of the background's first child tells which shape the panel was made for:
        // above 1080 it counts as wide. The shape of the screen has to agree as well.
        bool isPaintedWide = engine::Rect::Of(*mountains->GetNode().Children()[0])->Size().x > 1080;
        return isPaintedWide == wide && engine::ScreenFit::Now().isWide == wide;
    };
    StartGame();
    ASSERT_TRUE(Play([&] { return isMadeFor(false); }));
    engine::Canvas::FitAllTo(1920, 1080);
    EXPECT_TRUE(isMadeFor(false));  // what is open keeps its shape
    EXPECT_TRUE(Play([&] { return isMadeFor(true); }));
    engine::Canvas::FitAllTo(1080, 1920);
    EXPECT_TRUE(Play([&] { return isMadeFor(false); }));
}

TEST_F(Start, WaitsForAServerThatIsNotThereYet) {
    TestServer server;
    PlayOn(server.Address(), server);
    // Made first and stopped then, so that the game has an address and a key, but nobody answers
    // there.
    server.Stop();
    StartGame();
    ASSERT_TRUE(Play(&IsTold, 5));
    EXPECT_EQ(TextOn(popUp, "textInfo"), "无法连接网络，请检测网络状态！");

    // The server is back before the button is clicked, so that the new attempt finds it.
    server.Start();
    ClickOn(popUp, "button1");
    EXPECT_TRUE(Play(&IsAtTheLogin));
    EXPECT_FALSE(IsTold());
}

TEST_F(Start, BeginsOnceHoweverOftenTheServerAnswers) {
    Log log;
    TestServer server;
    // One answer uses up the quota of 1. After that SlowLine gathers what the server says until
    // GoOn. As the line is declared after the server, it is also destroyed before it.
    SlowLine line(server.Address(), 1);  // it comes as far as the key
    PlayOn(line.Address(), server);
    StartGame();
    PlayUntilSecond(2.5);
    ASSERT_TRUE(IsTold());
    // Asks again while the answer to the earlier question is still held back, so that GoOn
    // releases answers to more than one attempt.
    ClickOn(popUp, "button1");
    PlayUntilSecond(3);
    line.GoOn();
    ASSERT_TRUE(Play(&IsAtTheLogin));
    // Plays on with the login already open, to give a late answer the time to open the pop-up or
    // to begin the loading once more. The counts below would show it.
    PlayUntilSecond(7);
    EXPECT_FALSE(IsTold());
    EXPECT_EQ(std::ranges::count(server.Seen(), 102),
              3);  // both answers came; the last one is that of the end
    EXPECT_EQ(log.Count("开始加载资源"), 1);
    EXPECT_EQ(log.Count("[LoadingState]跳过存档"), 1);
}

// A version of the game with one more file.
class PatchedStart : public Start {
  protected:
    // The members below are built before this body runs, so web_ already has its Url when the
    // index is written, and the server is offered a finished folder.
    PatchedStart() {
        // The size shows up in the offer: 1,300,000 / 1,048,576 = 1.24 MB.
        engine::WriteFile(folder_ + "/12/linux/bing.bytes", std::string(1'300'000, '\0'));
        HotPatchTools::GenHotPatchIndexFile(folder_ + "/12", web_.Url() + "/static/");
        server_.Offer(folder_);
    }
    ~PatchedStart() override { std::filesystem::remove_all(engine::DataFolder() + "/brindlcove_hotpatch"); }

    static bool IsOffered() { return IsOpen("UIHotFixPanel"); }
    static bool IsInstalled() { return HotPatch::TryGetFilePathInPatch("bing.bytes").has_value(); }

    const std::string folder_ = engine::DataFolder() + "/static";
    engine::SmallWebServer web_{[](const std::string& request) {
        // The path begins behind the four characters of "GET " and ends before the next blank:
        // "GET /static/12/x HTTP/1.1" gives "/static/12/x". Below the data folder this leads into
        // folder_.
        auto path = request.substr(4, request.find(' ', 4) - 4);
        return engine::SmallWebServer::Answer(engine::ReadFile(engine::DataFolder() + path).value_or(""));
    }};
    TestServer server_;
};

TEST_F(PatchedStart, FetchesWhatThePlayerAgreesTo) {
    PlayOn(server_.Address(), server_);
    StartGame();
    ASSERT_TRUE(Play(&IsOffered));
    EXPECT_EQ(TextOn("UIHotFixPanel", "messageText"), "有更新补丁，大小为（1.24MB）");
    ClickOn("UIHotFixPanel", "confirmBtn");
    ASSERT_TRUE(Play(&IsAtTheLogin, 30));
    EXPECT_TRUE(IsInstalled());
    // The number is the name of the folder that was offered.
    EXPECT_EQ(GlobalData::LocalPatchVersion(), 12);
}

TEST_F(PatchedStart, TakesNoPatchesFromWhoeverSitsOnTheLine) {
    // The forged list carries the same patch index that the real server offers, so the patch
    // itself gives no reason to refuse it. It names the real server, too, so that the login can
    // still be reached.
    auto list = "<serverlist><gameversion v=\"1.2.0\">" +
                engine::ReadFile(folder_ + "/12/linux_patches.txt").value() +
                "</gameversion><server name=\"Quillfen\" addr=\"" + server_.Address() + "\"/></serverlist>";
    SlowLine line(server_.Address(), 1'000'000);
    line.Let([list](const std::string& question) -> std::string {
        // The first four bytes stand before the request proper and are cut off. Only action 102
        // gets the forged list; for others the empty string makes SlowLine pass the question on to
        // the server.
        server::Request request(question.substr(4), 1 << 20);
        if (request.ActionId() != 102) return "";
        return server::Reply(request.MsgId(), 102).Text(list).Frame(nullptr);
    });
    PlayOn(line.Address(), server_);
    Log log;
    StartGame();
    ASSERT_TRUE(Play(&IsAtTheLogin, 30));
    EXPECT_FALSE(IsInstalled());
    EXPECT_GE(log.Count("服务器列表没有加密，忽略其中的热更。"), 1);
}

TEST_F(Start, EndsWhereTheTablesCannotBeRead) {
    // An empty optional stands for tables that cannot be read. It is put in place before the
    // tables are told to sync again.
    ConfigTable::Instance().DoLoadData = [] { return std::nullopt; };
    ConfigTable::Instance().ForceReSync();
    StartGame();
    ASSERT_TRUE(Play(&IsTold));
    EXPECT_THAT(TextOn(popUp, "textInfo"), testing::HasSubstr("请重新安装游戏"));
    ClickOn(popUp, "button1");
    // Pass gives false once the game is over, which is what the button of this pop-up has to bring
    // about.
    EXPECT_FALSE(GetEngine().Pass(0)) << "goes on";
}

TEST_F(Start, ReadsTablesThatAreBeingEditedAsTheyAre) {
    int read = 0;
    ConfigTable::Instance().LoadDesignModeDelegate = [&](BeanDict&) { ++read; };
    EditModeManager::EditMode = true;
    // EditMode is static and would reach the tests that follow. The helper puts it back even when
    // an ASSERT leaves the test early.
    DisposeHelper back([] { EditModeManager::EditMode = false; });
    StartGame();
    ASSERT_TRUE(Play(&IsAtTheLogin, 30));
    EXPECT_EQ(read, 1);
}

TEST_F(Start, EndsWhereTheServerWantsAnotherVersion) {
    // Port 0 lets the system choose a free port, so the address is asked of the server once it is
    // made.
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
