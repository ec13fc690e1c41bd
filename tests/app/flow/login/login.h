// The way into the game as a player goes it: the calls of the game's start in their order, then the login.
#pragma once

#include "app/core/status/zr_base_application_status.h"
#include "app/flow/login/game_main_user_login_procedure.h"
#include "game/records/game_runtime_data_server.h"
#include "online/accounts/local_save_data.h"
#include "online/online_test.h"
#include "online/servers/server_list_info.h"
#include "online/session/net.h"
#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"
#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"

namespace Vellmoor {

// What comes after the login.
class GameMainProcedure : public ZRProcedureBase {
  public:
    void OnEnter() override { ++entered; }
    static inline int entered = 0;
};

class Login : public Online {
  protected:
    Login() {
        setenv("DBUS_SESSION_BUS_ADDRESS", "disabled:", 1);  // never the passwords of whoever runs the tests
        ResourceLoader::UsePackedFiles();
        Manager().Init(std::make_unique<KTUIProvider>());
        AddWindow<UIUserLoginPanel>("Main");
        Container::Register<IRuntimeDataServer>([] { return MakeShared<GameRuntimeDataServer>(); });
        GameMainProcedure::entered = 0;
    }

    void Start() {
        ServerTools::ConnectIndexServer(Note("index"));
        After(1);
        ServerTools::GetServerList([this](const std::string&, bool) {
            ServerTools::GetServerList([this](const std::string& xml, bool) {
                ServerListInfo::instance() = ServerListInfo::Create(xml);
                ServerTools::SelectServer(ServerListInfo::instance()->servers[0].addr, Note("entered"));
            });
        });
        After(1);
        EnterMain();
    }
    void EnterMain() {
        status.InitProcedures<GameMainUserLoginProcedure, GameMainProcedure>();
        status.StartProcedure<GameMainUserLoginProcedure>();
    }

    UIUserLoginPanel& Panel() { return *Manager().GetUI<UIUserLoginPanel>(); }
    bool IsShown(const char* control) {
        auto node = Panel().GetNode().Find(control);
        return node && node->IsActive();
    }
    void Write(const char* input, const char* text) {
        player.Click(*Panel().GetNode().Find(input)->Get<engine::TextInput>());
        player.Type(text);
    }

    // Up to the menu of an account that is there.
    void EnterAs(const char* account, const char* password) {
        server.AddAccount(account, password);
        Start();
        Panel().SetCurrentInputAccount(account, password);
        ClickOn(Panel(), "loginButton");
        EXPECT_TRUE(Until([&] { return IsShown("menuWin"); }));
    }
    // Waits for the next tip, presses its button and gives its text.
    std::string AnswerTip() {
        engine::Handle<UISystemPopUpTipsPanel> tip;
        if (!Until([&] { return (tip = Manager().GetUI<UISystemPopUpTipsPanel>()) != nullptr; }))
            return "no tip";
        Pass(0.5f);
        auto text = TextOn(*tip, "textInfo");
        ClickOn(*tip, "button1");
        Pass(0.5f);
        return text;
    }

    ZRBaseApplicationStatus status;
};

}  // namespace Vellmoor
