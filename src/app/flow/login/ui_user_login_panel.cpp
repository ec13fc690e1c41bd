/*
 * Shows one of three windows, for login, registration and menu, and turns the player's clicks into
 * messages. The login procedure listens for these, does the work, and calls back to choose the
 * window that comes next. Only the checks on a new account are made here, before its message is
 * sent.
 */
#include "app/flow/login/ui_user_login_panel.h"

#include "game/config/game_setting.h"
#include "game/texts/sensitive_text_tool.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UIUserLoginPanel::OnOpen() {
    // An empty handle equals none of the windows, so all three stay hidden until one is chosen.
    ShowOnly({});
    WhileInUse(toRegisterButton->clicked, &UIUserLoginPanel::ShowRegisterWin);
    WhileInUse(loginButton->clicked, &UIUserLoginPanel::ConfirmLogin);
    WhileInUse(returnButton->clicked, &UIUserLoginPanel::ShowLoginWin);
    WhileInUse(registerButton->clicked, &UIUserLoginPanel::ConfirmRegister);
    WhileInUse(enterButton->clicked, &UIUserLoginPanel::EnterGame);
    WhileInUse(synBackUpButton->clicked, &UIUserLoginPanel::SynBackUp);
}

void UIUserLoginPanel::ShowOnly(const Handle<Node>& window) {
    for (const auto& each : {loginWin, registerWin, menuWin}) each->SetActive(each == window);
}

void UIUserLoginPanel::ShowRegisterWin() {
    // With registration switched off the player stays on the window he was on, and only gets the
    // notice.
    if (GameSetting::Setting().REGISTER_ACCOUNT) return ShowOnly(registerWin);
    UIUtility::OpenSystemPopUpPanelTips("账户注册暂未开放，请使用指定账户登录游戏。");
}

void UIUserLoginPanel::ShowMenuWin() {
    ShowOnly(menuWin);
    enterButton->SetInteractable(true);
}

void UIUserLoginPanel::SetCurrentInputAccount(const std::string& account, const std::string& password) {
    // The visible window decides which fields are filled, so the window must be shown first, as
    // Logout does with ShowLogin.
    bool registers = registerWin->IsActive();
    (registers ? registerAccount : loginAccount)->SetText(account);
    (registers ? registerPassword : loginPassword)->SetText(password);
}

void UIUserLoginPanel::SuggestPassword(const std::string& account, const std::string& password) {
    // Both tests protect what the player has typed since: another account, or a password of his
    // own.
    if (loginAccount->GetText() == account && loginPassword->GetText().empty())
        loginPassword->SetText(password);
}

void UIUserLoginPanel::ConfirmLogin() {
    Tell(UserLogin{loginAccount->GetText(), loginPassword->GetText()});
}

void UIUserLoginPanel::ConfirmRegister() {
    std::string account = registerAccount->GetText(), password = registerPassword->GetText(), fault;
    if (account.empty()) {
        fault = "账号为空";
    } else if (password.empty()) {
        fault = "密码为空";
    } else if (SensitiveTextTool::CheackHasSensitiveText(account, "账号中含有敏感词汇：{0}", fault)) {
        SetCurrentInputAccount("", "");
    } else {
        return Tell(UserRegister{account, password});
    }
    UIUtility::OpenSystemPopUpPanel2SingleSelect(fault, "重新输入");
}

// Once, until the menu is shown again: the way into the game takes a while.
void UIUserLoginPanel::EnterGame() {
    // After a refusal the procedure shows its sheet again, and ShowMenuWin makes the button usable
    // for another try.
    enterButton->SetInteractable(false);
    Tell(EnterGameMenu());
}

void UIUserLoginPanel::SynBackUp() {
    Tell(SynBackUpEnter());
}

}  // namespace Vellmoor
