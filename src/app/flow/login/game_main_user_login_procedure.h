// Leads the player from the start of the main menu into his account and his role. He sees the login panel for
// it, unless he plays alone: then the game logs him in by itself.
#pragma once

#include <string>

#include "app/core/status/zr_procedure_base.h"
#include "app/flow/login/ui_user_login_panel.h"
#include "base/signal.h"

namespace Vellmoor {

class GameMainUserLoginProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;
    void OnExit() override;

  private:
    using Panel = UIUserLoginPanel;
    using Routine = engine::Routine;

    // One thing at a time. Whatever keeps it from its end, the player hears of it, and can try again from the
    // sheet of the panel that he was on.
    void Do(Routine step, const std::string& whenBusy);
    Routine AndShowSheet(Routine step);
    void ShowSheet();

    void ShowLogin();
    Routine SuggestPassword();
    Routine EnterAlone();

    Routine Login(std::string account, std::string password);
    Routine LoginByToken(std::string userName, std::string token);
    Routine Regist(std::string account, std::string password);
    Routine Logout();

    // Finds the account's role, or creates it, and lets it play.
    Routine SelectDefaultRole();
    Routine SelectAccountRole();
    Routine CreateAccountRole();
    Routine ResetAccountRole();
    Routine EnterGame();
    Routine EnterWithBackUp();
    void EnterGameMain();

    struct Visit : Listener {};
    Visit visit_;
    engine::Handle<Panel> _uiUserLoginPanel;
    void (Panel::*sheet_)() = nullptr;
    engine::RoutineHandle underWay_;
    std::string _roleName;
};

}  // namespace Vellmoor
