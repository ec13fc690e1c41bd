// Logging in on a server with accounts, as the player does it.
#include <filesystem>

#include "app/flow/login/login.h"

#include "engine/platform/log.h"
#include "game/config/game_setting.h"
#include "game/records/runtime_data.h"
#include "game/saves/game_save_server.h"
#include "log/game_debug.h"
#include "log/kt_log_manager_engine_impl.h"
#include "online/saves/saves.h"
#include "online/session/server_session.h"
#include "util/common/string_ext.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Start() ends with the login window up, so the test can press its buttons at once. After the
// first entry, EnterMain() runs the login procedure again in the same session, without connecting
// anew.
TEST_F(Login, ANewPlayerComesToTheMenuAndBack) {
    Start();
    ClickOn(Panel(), "toRegisterButton");
    Write("registerAccount", "李寻欢");
    Write("registerPassword", "飞刀");
    ClickOn(Panel(), "registerButton");
    EXPECT_TRUE(Until([&] { return IsShown("menuWin"); }));
    ClickOn(Panel(), "enterButton");
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
    // Seen() hands over what has come since its last call, so the list at the end of this test
    // starts afresh at 104. That second list lacks 302 and 401, which come here between 405 and
    // 301 while there is no role yet.
    EXPECT_THAT(server.Seen(), ElementsAre(101, 102, 102, 101, 112, 110, 103, 104, 108, 405, 302, 401, 301));
    EXPECT_EQ(RuntimeData::roleId, LocalSaveData::RoleID());

    // The next time his name and password stand there, and his role is found.
    EnterMain();
    // IsShown() looks at once and waits for nothing, so the window gets a moment to open.
    Pass(0.1f);
    EXPECT_TRUE(IsShown("loginWin"));
    ClickOn(Panel(), "loginButton");
    EXPECT_TRUE(Until([&] { return IsShown("menuWin"); }));
    ClickOn(Panel(), "enterButton");
    // The counter runs on through a test, hence 2; the Login constructor sets it back to 0.
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 2; }));
    EXPECT_THAT(server.Seen(), ElementsAre(104, 108, 405, 301));
}

// One player meets empty fields, a wrong password, and a server that is away at the login and
// again at the enter button. AnswerTip() closes the tip each time, so the next press reaches the
// panel again.
TEST_F(Login, WhatGoesWrongIsToldAndLeavesTheWayOpen) {
    server.AddAccount("李寻欢", "飞刀");
    Start();
    ClickOn(Panel(), "loginButton");
    EXPECT_EQ(AnswerTip(), "请正确输入账号和密码");
    Write("loginAccount", "李寻欢");
    Write("loginPassword", "小刀");
    ClickOn(Panel(), "loginButton");
    EXPECT_EQ(AnswerTip(), "(1)登陆失败,请检查账号密码是否属输入正确");

    server.Stop();
    // The right password replaces the wrong one, so that the tip below can come from the lost
    // connection alone.
    Panel().SetCurrentInputAccount("李寻欢", "飞刀");
    ClickOn(Panel(), "loginButton");
    EXPECT_EQ(AnswerTip(), "无法连接网络，请检测网络状态！");
    server.Start();
    // A server that runs again does not yet mean a restored session; a click before that could
    // bring the same tip once more.
    EXPECT_TRUE(Until(IsSessionWhole));
    ClickOn(Panel(), "loginButton");
    EXPECT_TRUE(Until([&] { return IsShown("menuWin"); }));

    server.Stop();
    ClickOn(Panel(), "enterButton");
    EXPECT_EQ(AnswerTip(), "无法连接网络，请检测网络状态！");
    server.Start();
    EXPECT_TRUE(Until(IsSessionWhole));
    ClickOn(Panel(), "enterButton");
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
}

TEST_F(Login, NobodyComesToTheMenuWhoseSavesCannotBeRead) {
    EnterAs("李寻欢", "飞刀");
    auto folder = engine::DataFolder();
    // Makes settings.db a directory, which cannot be opened as a file.
    std::filesystem::create_directories(folder + "/broken disk/settings.db");
    // Switched after EnterAs(), so the login still has its usual folder and the fault first shows
    // at the enter button.
    engine::SetDataFolder(folder + "/broken disk");
    ClickOn(Panel(), "enterButton");
    EXPECT_EQ(AnswerTip(), "存档无法读取，请检查磁盘后重试。");
    EXPECT_EQ(GameMainProcedure::entered, 0);
    engine::SetDataFolder(folder);
    ClickOn(Panel(), "enterButton");
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
}

TEST_F(Login, ARegistrationIsLookedAtFirst) {
    Start();
    ClickOn(Panel(), "toRegisterButton");
    // Account, password and the tip they must bring. With both empty the tip names the account, so
    // that is checked before the password. The first row spells out std::array because the type of
    // the bare braces after it is deduced from it.
    for (auto [account, password, fault] : {std::array{"", "", "账号为空"},
                                            {"李寻欢", "", "密码为空"},
                                            {"我是客服", "飞刀", "账号中含有敏感词汇：客服"}}) {
        Panel().SetCurrentInputAccount(account, password);
        ClickOn(Panel(), "registerButton");
        EXPECT_EQ(AnswerTip(), fault);
    }
    ClickOn(Panel(), "registerButton");
    EXPECT_EQ(AnswerTip(), "账号为空") << "the bad name is gone";

    server.AddAccount("李寻欢", "飞刀");
    Panel().SetCurrentInputAccount("李寻欢", "小刀");
    ClickOn(Panel(), "registerButton");
    EXPECT_EQ(AnswerTip(), "注册失败，可能存在重复的账户或检查账户输入规范");
    EXPECT_TRUE(IsShown("registerWin"));

    ClickOn(Panel(), "returnButton");
    GameSetting::Setting().REGISTER_ACCOUNT = false;
    ClickOn(Panel(), "toRegisterButton");
    EXPECT_EQ(AnswerTip(), "账户注册暂未开放，请使用指定账户登录游戏。");
    EXPECT_TRUE(IsShown("loginWin"));
}

TEST_F(Login, ARoleBeginsAfresh) {
    EnterAs("李寻欢", "飞刀");
    ClickOn(Panel(), "enterButton");
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
    // A mark on the old role's data: if it is empty later, the data was really replaced.
    RuntimeData::Instance()->First_GameTest_Vote = "old";
    auto oldRole = RuntimeData::roleId;

    EnterMain();
    // Called to empty the list, so that what EnterAs() and the first entry caused does not count
    // below.
    server.Seen();
    Tell(ResetUserAccount());
    std::vector<int> seen;
    // The actions may arrive over several looks, and each Seen() brings just the new ones, so they
    // are gathered until 301 ends the row. The check for an empty list must come first, as back()
    // needs an element.
    EXPECT_TRUE(Until([&] {
        for (int action : server.Seen()) seen.push_back(action);
        return !seen.empty() && seen.back() == 301;
    }));
    EXPECT_THAT(seen, ElementsAre(405, 403, 302, 401, 301));
    EXPECT_EQ(RuntimeData::Instance()->First_GameTest_Vote.Get(), "");
    EXPECT_NE(RuntimeData::roleId, oldRole);
}

TEST_F(Login, ALogoutForgetsThePlayer) {
    EnterAs("李寻欢", "飞刀");
    Tell(LogoutUserAccount());
    EXPECT_TRUE(IsShown("loginWin"));
    // Joined, the three texts are empty only if each of them is.
    EXPECT_EQ(LocalSaveData::Account() + LocalSaveData::Password() + LocalSaveData::AccountToken(), "");
    EXPECT_EQ(RuntimeData::roleId, -1);
    ClickOn(Panel(), "loginButton");
    EXPECT_EQ(AnswerTip(), "请正确输入账号和密码");
}

TEST_F(Login, NotEvenTheFullestLogKeepsASecret) {
    std::string log;
    std::mutex lock;
    // Lines may come from other threads, hence the mutex. The listener is declared after the text
    // and the mutex it uses, so it is destroyed before them.
    engine::LogListener listener([&](const engine::LogLine& line) {
        std::lock_guard guard(lock);
        log += line.message + '\n';
    });
    KTLogManagerEngineImpl::TraceEnabled = KTLogManagerEngineImpl::DebugEnabled = true;
    GameDebug::SetDebugActive(true);
    EnterAs("李寻欢", "小李飞刀例不虚发");
    ClickOn(Panel(), "enterButton");
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
    const auto& session = ServerSession::Current();
    // Copied now, because the logout below empties the stored password and token.
    std::vector<std::string> secrets{LocalSaveData::Password(), LocalSaveData::AccountToken(), session.token,
                                     session.runtimeDataToken};
    EnterMain();
    Pass(0.1f);
    ClickOn(Panel(), "loginButton");
    EXPECT_TRUE(Until([&] { return IsShown("menuWin"); }));
    Tell(LogoutUserAccount());
    EXPECT_TRUE(Until([&] { return IsShown("loginWin"); }));
    KTLogManagerEngineImpl::TraceEnabled = KTLogManagerEngineImpl::DebugEnabled = false;
    GameDebug::SetDebugActive(false);

    std::lock_guard guard(lock);
    // Shows that the listener heard both the login and the logout; with an empty log the checks
    // below would pass without proving anything.
    EXPECT_THAT(log, AllOf(HasSubstr("A#108"), HasSubstr("logout ok")));
    for (const auto& secret : secrets) {
        // An empty secret would be found in any log, and a short one by chance. The password of
        // the other tests, 飞刀, has 6 bytes and would fail here; this one has 8 characters of 3
        // bytes, 24 in all.
        ASSERT_GT(secret.size(), 8u);
        EXPECT_THAT(log, Not(HasSubstr(secret)));
        // A secret could also stand in the log as hex digits; its first 8 bytes are enough to find
        // it.
        EXPECT_THAT(log, Not(HasSubstr(StringExt::ToHex(secret.substr(0, 8), true))));
    }
}

TEST_F(Login, ABackupTakesThePlaceOfWhatLiesHere) {
    EnterAs("李寻欢", "飞刀");
    engine::Settings().Set("GameSave_2", "old");
    // Presses the backup button and agrees to the question, which must appear both times.
    auto takeBackup = [this] {
        ClickOn(Panel(), "synBackUpButton");
        EXPECT_EQ(AnswerTip(), "此操作将会覆盖本地存档，是否确定用云存档进行游戏？");
    };
    // Nothing has been saved to the server yet, so this first try has to fail and leave the menu
    // usable.
    takeBackup();
    EXPECT_TRUE(Until([&] { return !Manager().uiOcclusionManager->IsOpen(); }));
    EXPECT_TRUE(IsShown("menuWin")) << "it has failed, and he can try again";

    Container::Register<ISaveServer>([] { return MakeShared<GameSaveServer>(); });
    // The first map holds the contents, the second a description under the same keys.
    ServerTools::SaveDataByPath({{"GameSave_2", "{}"}, {"UserSave", ""}},
                                {{"GameSave_2", "saveID:2#filePath:GameSave_2"}, {"UserSave", ""}},
                                Note("saved"));
    EXPECT_THAT(After(1), ElementsAre("saved 0"));
    takeBackup();
    // The backup leads straight into the game, without the enter button.
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered == 1; }));
    EXPECT_EQ(engine::Settings().GetText("GameSave_2"), "{}");
}

}  // namespace
}  // namespace Vellmoor
