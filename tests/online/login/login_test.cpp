// The way into the game as a player goes it, with a real server behind the login panel.
#include "app/core/status/zr_base_application_status.h"
#include "game/records/game_runtime_data_server.h"
#include "online/accounts/local_save_data.h"
#include "online/login/game_main_user_login_procedure.h"
#include "online/online_test.h"
#include "online/servers/server_list_info.h"
#include "online/session/net.h"
#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

// What comes after the login.
class GameMainProcedure : public ZRProcedureBase {
  public:
    // Counts entries rather than setting a flag, so a test can wait until the count rises above 0.
    void OnEnter() override { ++entered; }
    // Being static, the count outlives a single test. The fixture sets it back to 0, so a value
    // above 0 means that this test's login got through.
    static inline int entered = 0;
};

namespace {

using testing::ElementsAre;

// Makes the calls of the game's start, in their order.
class Login : public Online {
  protected:
    Login() {
        setenv("DBUS_SESSION_BUS_ADDRESS", "disabled:", 1);  // never the passwords of whoever runs the tests
        ResourceLoader::UsePackedFiles();
        Manager().Init(std::make_unique<KTUIProvider>());
        AddWindow<UIUserLoginPanel>(ConStr::UIUserLoginPanel);
        Container::Register<IRuntimeDataServer>([] { return MakeShared<GameRuntimeDataServer>(); });
        GameMainProcedure::entered = 0;
    }

    // The second list request goes out from the answer to the first, and the second answer is the
    // one that fills ServerListInfo, whose first server is then chosen. After(1) empties the
    // events, so the second wait can't be met by "index" and lasts until "entered". The procedures
    // start after that wait.
    void Start() {
        ServerTools::ConnectIndexServer(Note("index"));
        After(1);
        ServerTools::GetServerList([this](const std::string&) {
            ServerTools::GetServerList([this](const std::string& xml) {
                ServerListInfo::instance() = ServerListInfo::Create(xml);
                ServerTools::SelectServer(ServerListInfo::instance()->servers[0].addr, Note("entered"));
            });
        });
        After(1);
        status.InitProcedures<GameMainUserLoginProcedure, GameMainProcedure>();
        status.StartProcedure<GameMainUserLoginProcedure>();
    }

    UIUserLoginPanel& Panel() { return *Manager().GetUI<UIUserLoginPanel>(); }
    // A control that the panel doesn't have counts as hidden, just like an inactive one.
    bool IsShown(const char* control) {
        auto node = Panel().GetNode().Find(control);
        return node && node->IsActive();
    }
    // The click comes first, because typed text goes to the input that has the focus.
    void Write(const char* input, const char* text) {
        player.Click(*Panel().GetNode().Find(input)->Get<engine::TextInput>());
        player.Type(text);
    }

    ZRBaseApplicationStatus status;
};

TEST_F(Login, ANewPlayerComesToTheMenu) {
    Start();
    EXPECT_TRUE(IsShown("loginWin"));
    ClickOn(Panel(), "toRegisterButton");
    Write("registerAccount", "李寻欢");
    Write("registerPassword", "飞刀");
    ClickOn(Panel(), "registerButton");
    EXPECT_TRUE(Until([&] { return IsShown("menuWin"); }));
    ClickOn(Panel(), "enterButton");
    EXPECT_TRUE(Until([&] { return GameMainProcedure::entered > 0; }));
    // The first six come from Start: 101 and twice 102 at the index server, then 101, 112, 110 on
    // entering the game server. The other seven follow once the login procedure runs.
    EXPECT_THAT(server.Seen(), ElementsAre(101, 102, 102, 101, 112, 110, 103, 104, 108, 405, 302, 401, 301));
}

}  // namespace
}  // namespace Vellmoor
