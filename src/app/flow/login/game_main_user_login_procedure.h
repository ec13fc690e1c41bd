// Leads the player from the start of the main menu into his account and his role. He sees the login panel for
// it, unless he plays alone: then the game logs him in by itself.
#pragma once

#include <functional>
#include <string>

#include "app/core/status/zr_procedure_base.h"
#include "app/flow/login/ui_user_login_panel.h"
#include "base/signal.h"
#include "base/value.h"
#include "online/session/server_tools.h"

namespace Vellmoor {

class GameMainUserLoginProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;
    void OnExit() override;

  private:
    using Action = std::function<void()>;
    using Panel = UIUserLoginPanel;

    void EnterLogin();
    void AutoLogin();
    static bool CheackHasAccount();

    void OnLogout();
    void OnEnterGameMenu();
    void OnSynBackUpEnter();

    void Login(const std::string& account, const std::string& password);
    void LoginByToken(const std::string& userName, const std::string& token);
    void RegistUser(const std::string& account, const std::string& password);

    // Finds the account's role, or creates it, and lets it play.
    void SelectDefaultRoleToGame(const Action& callback);
    void SelectAccountRole(const Action& callback);
    void CreateAccountRole(const Action& callback);
    void ResetAccountRole();
    void SynBackUp();
    void EnterGameMain();

    // Nothing is under way any more, and the player can try again from that sheet of the panel.
    void BackTo(void (Panel::*window)());
    void Refuse(const std::string& message, void (Panel::*window)());  // also tells him why
    ServerTools::Failure OrBackTo(void (Panel::*window)());            // for a server that doesn't answer

    // The callback lasts as long as this visit: an answer that comes later is none of its business.
    template <class Call>
    auto Here(Call call) {
        return [visit = visit_.Life(), call](const auto&... answer) {
            if (!visit.expired()) call(answer...);
        };
    }

    struct Visit : Listener {};
    Visit visit_;
    engine::Handle<Panel> _uiUserLoginPanel;
    std::string _roleName;
    // A request of that kind waits for its answer.
    bool _logining = false, _registering = false, _enteringGame = false;
    bool _triesAgain = false;  // alone, before the player hears of a failure
};

}  // namespace Vellmoor
