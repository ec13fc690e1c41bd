// Where the player logs in, gets an account, or enters the game once he is logged in: three sheets, of which
// one is shown. It only tells what he wants; GameMainUserLoginProcedure does it.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

struct UserLogin {
    std::string account, password;
};
struct UserRegister {
    std::string account, password;
};
struct LogoutUserAccount {};
struct ResetUserAccount {};  // his role begins afresh
struct EnterGameMenu {};
struct SynBackUpEnter {};  // with the saves that the server has

class UIUserLoginPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIUserLoginPanel);

    void ShowLoginWin() { ShowOnly(loginWin); }
    // Not while nobody can get an account here.
    void ShowRegisterWin();
    void ShowMenuWin();
    // Fills the inputs of the sheet that is shown.
    void SetCurrentInputAccount(const std::string& account, const std::string& password);
    // Unless the player has begun to write something himself.
    void SuggestPassword(const std::string& account, const std::string& password);

  private:
    void OnOpen() override;
    void OnClose() override { EndUse(); }
    void ShowOnly(const Handle<Node>& window);

    void ConfirmLogin();
    void ConfirmRegister();
    void EnterGame();
    void SynBackUp();

    FIELD(Handle<Node>, loginWin);
    FIELD(Handle<TextInput>, loginAccount);
    FIELD(Handle<TextInput>, loginPassword);
    FIELD(Handle<Button>, toRegisterButton);
    FIELD(Handle<Button>, loginButton);

    FIELD(Handle<Node>, registerWin);
    FIELD(Handle<TextInput>, registerAccount);
    FIELD(Handle<TextInput>, registerPassword);
    FIELD(Handle<Button>, returnButton);
    FIELD(Handle<Button>, registerButton);

    FIELD(Handle<Node>, menuWin);
    FIELD(Handle<Button>, enterButton);
    FIELD(Handle<Button>, synBackUpButton);
};

}  // namespace Vellmoor
