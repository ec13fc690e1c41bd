/*
 * Takes the player from the login window to the main game. Login() exchanges account and password
 * for a token, LoginByToken() logs in with it, and the menu or, for somebody who plays alone, the
 * code itself then asks for the role. SelectDefaultRoleToGame() selects the role or first creates
 * it, and EnterGameMain() leaves this procedure. The steps are chained by callbacks and share the
 * role through LocalSaveData and RuntimeData. The flags _logining, _registering and _enteringGame
 * turn away a second request while the first runs, so a failed step must clear its flag.
 */
#include "online/login/game_main_user_login_procedure.h"

#include "app/core/events/game_global_msg.h"
#include "app/core/status/zr_base_application_status.h"
#include "base/not_built.h"
#include "engine/platform/log.h"
#include "game/records/runtime_data.h"
#include "log/game_debug.h"
#include "online/accounts/accounts.h"
#include "online/accounts/local_save_data.h"
#include "online/reconnect/reconnect.h"
#include "online/saves/saves.h"
#include "online/servers/local_server.h"
#include "online/servers/player_server.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/string_ext.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

// It goes into the requests and also into the key under which the save is deleted.
constexpr int _roleIndex = 1;  // the only slot that the game uses
constexpr const char* noAnswer = "无法连接网络，请检测网络状态！";

}  // namespace

void GameMainUserLoginProcedure::OnEnter() {
    _uiUserLoginPanel = &ZRUIManager::Instance().OpenUI<UIUserLoginPanel>();
    auto hear = [this](GameGlobalMsg event, void (GameMainUserLoginProcedure::*handler)(const Values&)) {
        // All six listeners hang on visit_, so OnExit() ends them with one call.
        ZRGlobalEvent::AddEvent(event,
                                {visit_.Life(), [=, this](const Values& args) { (this->*handler)(args); }});
    };
    hear(GameGlobalMsg::OnUserLogin, &GameMainUserLoginProcedure::OnUserLogin);
    hear(GameGlobalMsg::OnLogoutUserAccount, &GameMainUserLoginProcedure::OnLogout);
    hear(GameGlobalMsg::OnUserRegister, &GameMainUserLoginProcedure::OnUserRegister);
    hear(GameGlobalMsg::OnResetUserAccount, &GameMainUserLoginProcedure::OnResetRoleData);
    hear(GameGlobalMsg::OnEnterGameMenu, &GameMainUserLoginProcedure::OnEnterGameMenu);
    hear(GameGlobalMsg::OnSynBackUpEnter, &GameMainUserLoginProcedure::OnSynBackUpEnter);
    // This has to come before EnterLogin(), which may log in at once. A flag left over from an
    // earlier visit would turn that login away.
    _logining = _registering = _enteringGame = false;
    EnterLogin();
}

void GameMainUserLoginProcedure::OnExit() {
    visit_.StopListening();
    _uiUserLoginPanel = nullptr;
}

// The login.

void GameMainUserLoginProcedure::EnterLogin() {
    // Somebody alone sees no login window: the local server's own account and password are used
    // directly.
    if (PlayerServer::IsAlone()) return Login(LocalServer::Account, LocalServer::Instance().Password());
    _uiUserLoginPanel->ShowLoginWin();
    if (CheackHasAccount()) AutoLogin();
}

bool GameMainUserLoginProcedure::CheackHasAccount() {
    auto account = LocalSaveData::Account();
    // Two values mean that there is no account: an empty one after a logout, and None when none
    // was ever stored.
    return !account.empty() && account != LocalSaveData::None;
}

// The player still has to confirm. The desktop may first ask him for the key to his passwords.
void GameMainUserLoginProcedure::AutoLogin() {
    auto account = LocalSaveData::Account();
    _uiUserLoginPanel->SetCurrentInputAccount(account, "");
    auto suggest = [=, this] {
        auto password = LocalSaveData::Password();
        if (password != LocalSaveData::None) _uiUserLoginPanel->SuggestPassword(account, password);
    };
    // Called twice on purpose. The first call serves a password that is already known in this run,
    // the second one that the desktop brings later. While the password is None a call does
    // nothing.
    suggest();
    LocalSaveData::RecallSecrets(Here(suggest));
}

void GameMainUserLoginProcedure::Login(const std::string& account, const std::string& password) {
    KTUtils::Log("Login账户登陆：" + account);
    // Tested before the flag is set, so a refused input does not block the next attempt.
    if (account.empty() || password.empty())
        return Refuse("请正确输入账号和密码", &UIUserLoginPanel::ShowLoginWin);
    // The exchange sets the flag and returns its old value: the first call gets false and goes on,
    // a second one gets true and stops here until an answer or a failure clears it.
    if (std::exchange(_logining, true)) return KTUtils::LogError("_logining = true：" + account);

    auto enter = [=, this](LoginResult result, const std::string& token) {
        // Cleared before anything else, since a refusal can lead to another Login().
        _logining = false;
        if (result != LoginResult::Success) {
            KTUtils::LogWarning("ServerTools.Login登陆失败：" + NameOf(result) + "@" + account);
            return Refuse("(1)登陆失败,请检查账号密码是否属输入正确", &UIUserLoginPanel::ShowLoginWin);
        }
        KTUtils::Log("ServerTools.Login登陆成功：" + NameOf(result) + "@" + account);
        // Alone, only the role name is saved, so the account, password and token of an online
        // login stay as they were. Online, the account serves as the role name too.
        // CreateAccountRole() reads that name later.
        if (PlayerServer::IsAlone())
            LocalSaveData::SetRoleName(account);
        else
            LocalSaveData::SaveUser(account, password, account, token);
        LoginByToken(account, token);
    };
    auto fail = [this](ErrorCode, const std::string&) {
        _logining = false;
        Refuse(noAnswer, &UIUserLoginPanel::ShowLoginWin);
    };
    ServerTools::Login(LoginType::UserName, account, password, Here(enter), Here(fail));
}

// The second half of the login, with the token that Login() received. The messages begin with (1)
// or (2) to tell which half was refused, and this one ends with the number of the result.
void GameMainUserLoginProcedure::LoginByToken(const std::string& userName, const std::string& token) {
    auto enter = [=, this](TokenLoginResult result) {
        if (result != TokenLoginResult::Success) {
            return Refuse(
                "(2)登陆失败,请检查账号密码是否属输入正确" + std::to_string(static_cast<int>(result)),
                &UIUserLoginPanel::ShowLoginWin);
        }
        KTUtils::Log("LoginByToken:Success@" + userName);
        ServerTools::RegisterBroadcastListener(
            [](const std::string&, int32_t) { NotBuilt("VellmoorGame.ServerBroadcastListen"); });
        // No menu is shown to somebody alone, so its event is replaced by a direct call. The
        // handler ignores its arguments, and empty ones will do.
        if (PlayerServer::IsAlone()) return OnEnterGameMenu({});
        NotBuilt("TapDbCtrl.SetUser");
        _uiUserLoginPanel->ShowMenuWin();
    };
    ServerTools::LoginByToken(userName, token, Here(enter), Here([this](ErrorCode, const std::string&) {
                                  Refuse(noAnswer, &UIUserLoginPanel::ShowLoginWin);
                              }));
}

void GameMainUserLoginProcedure::OnLogout(const Values&) {
    ServerTools::Logout([this](int result) {
        // Any result but 0 leaves the login and the role as they are.
        if (result != 0) return GameDebug::Log("logout false");
        RuntimeData::roleId = RuntimeData::roleIndex = -1;
        _logining = _registering = _enteringGame = false;  // nobody answers any more
        // This must come before EnterLogin(), which would otherwise fill in the old account again.
        // The empty password and token are removed from the desktop's store as well. Alone, the
        // saved online login is left untouched.
        if (!PlayerServer::IsAlone()) LocalSaveData::SaveUser("", "", "", "");
        EnterLogin();
        GameDebug::Log("logout ok");
    });
}

// A new account.

void GameMainUserLoginProcedure::RegistUser(const std::string& account, const std::string& password) {
    if (std::exchange(_registering, true)) return KTUtils::LogError("_registering = true :" + account);
    auto judge = [=, this](RegisterResult result, const std::string&) {
        // Cleared for every result, so the player can correct his input and register again.
        _registering = false;
        KTUtils::Log("regist code = " + NameOf(result) + "@" + account);
        switch (result) {
            case RegisterResult::Success:
                UIUtility::DisplyPopUpText("注册成功，自动登录");
                // Goes on with the same account and password. Login() guards itself with its own
                // flag, so the two do not get in each other's way.
                return Login(account, password);
            case RegisterResult::Repeated:
                return Refuse("注册失败，可能存在重复的账户或检查账户输入规范",
                              &UIUserLoginPanel::ShowRegisterWin);
            case RegisterResult::Forbidden:
                return Refuse("注册服务，暂停开放", &UIUserLoginPanel::ShowRegisterWin);
            default:
                return Refuse("注册失败，检查账户输入规范", &UIUserLoginPanel::ShowRegisterWin);
        }
    };
    auto fail = [this](ErrorCode, const std::string&) {
        _registering = false;
        Refuse(noAnswer, &UIUserLoginPanel::ShowRegisterWin);
    };
    ServerTools::Register(account, password, Here(judge), Here(fail));
}

// The role.

void GameMainUserLoginProcedure::OnEnterGameMenu(const Values&) {
    SelectDefaultRoleToGame([this] { EnterGameMain(); });
}

void GameMainUserLoginProcedure::EnterGameMain() {
    ZRUIManager::Instance().CloseUI(_uiUserLoginPanel);
    GetOwneState<ZRBaseApplicationStatus>()->ChangeProcedure("Vellmoor.GameMainProcedure");
}

void GameMainUserLoginProcedure::SelectDefaultRoleToGame(const Action& callback) {
    // After a success the flag stays set, as the game is being entered. RefuseEntry(), a logout or
    // the next OnEnter() clears it.
    if (std::exchange(_enteringGame, true)) return KTUtils::LogError("_enteringGame = true :");
    auto select = [=, this](int32_t roleId) {
        KTUtils::Log("GetRoleIdByRoleIndex = " + std::to_string(roleId));
        // An ID of 0 means that the slot holds no role. With 42, 42 is saved and selected. With 0,
        // CreateAccountRole() replaces the saved 0 by the new role's ID before the selection reads
        // it.
        LocalSaveData::SetRoleID(roleId);
        if (roleId != 0) return SelectAccountRole(callback);
        CreateAccountRole([=, this] { SelectAccountRole(callback); });
    };
    ServerTools::GetRoleIdByRoleIndex(_roleIndex, Here(select),
                                      Here([this](ErrorCode, const std::string&) { RefuseEntry(noAnswer); }));
}

void GameMainUserLoginProcedure::SelectAccountRole(const Action& callback) {
    // The ID comes from LocalSaveData and not from a parameter, so whoever calls this must have
    // saved the right one first.
    RuntimeData::roleId = LocalSaveData::RoleID();
    RuntimeData::roleIndex = _roleIndex;
    auto load = [=] {
        KTUtils::Log("select role ok, runtimeVersion= " +
                     std::to_string(RuntimeData::Instance()->RuntimeVersion));
        NotBuilt("VellmoorGameSaveMgr.LoadAllLocalSave");
        callback();
    };
    ServerTools::SelectRole(_roleIndex, RuntimeData::roleId, _roleName, Here(load),
                            Here([this](ErrorCode, const std::string&) { RefuseEntry(noAnswer); }));
}

// Creates the name first, then submits a new RuntimeData for it. The callback runs only after both
// have succeeded, so a role is not selected before its first data was submitted.
void GameMainUserLoginProcedure::CreateAccountRole(const Action& callback) {
    _roleName = LocalSaveData::RoleName();
    auto submit = [=, this](NameResult result, int32_t roleId) {
        KTUtils::Log("name create rst:" + NameOf(result) + "," + std::to_string(roleId));
        RuntimeData::roleId = roleId;
        RuntimeData::roleIndex = _roleIndex;
        if (result != NameResult::Success) return RefuseEntry("创建角色失败，请重试！");
        // Saved only after a success, so a refused name does not replace the ID that is stored.
        LocalSaveData::SetRoleID(roleId);
        RuntimeData::New()->Submit(Here(callback), Here([this] { RefuseEntry("创建角色失败，请重试！"); }));
    };
    ServerTools::CreateName(_roleName, _roleIndex, Here(submit),
                            Here([this](ErrorCode, const std::string&) { RefuseEntry(noAnswer); }));
}

void GameMainUserLoginProcedure::ResetAccountRole() {
    KTUtils::Log("尝试删除已有角色，并重新新建角色");
    auto reset = [this](int32_t roleId) {
        // Without a role there is nothing to delete, and none is created either.
        if (roleId == 0) return KTUtils::Log("不存在RolIndex【{0}】的角色", {_roleIndex});
        // The new save root must not come before the old one is gone.
        auto create = [this](int32_t) {
            RuntimeData::Instance()->Clear();
            // The empty callback ends the reset after the selection. The player does not enter the
            // game from here.
            CreateAccountRole([this] { SelectAccountRole([] {}); });
        };
        // With slot 1 this gives "1:Vellmoor.RuntimeData:1".
        auto keys = StringExt::f("{0}:{1}:{2}", _roleIndex, "Vellmoor.RuntimeData", _roleIndex);
        ServerTools::DeleteKeyvaluesNew(roleId, keys, Here(create));
    };
    ServerTools::GetRoleIdByRoleIndex(_roleIndex, Here(reset));
}

void GameMainUserLoginProcedure::OnSynBackUpEnter(const Values&) {
    auto begin = [this] {
        // Asked when the player confirms and not when the question opens, as an entry may have
        // begun in between.
        if (_enteringGame) return;
        // The role is selected only once the waiting screen is up. If that fails, RefuseEntry()
        // takes the screen away.
        ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0.1f, Here([this] {
                                                  SelectDefaultRoleToGame([this] { SynBackUp(); });
                                              }));
    };
    UIUtility::OpenSystemPopUpPanel2TwoSelect("此操作将会覆盖本地存档，是否确定用云存档进行游戏？", "确定",
                                              "取消", Here(begin));
}

void GameMainUserLoginProcedure::SynBackUp() {
    auto finish = [this](int result) {
        if (result != 0) return RefuseEntry("同步云存档失败！");
        ZRUIManager::Instance().CloseOcclusion(0);
        UIUtility::DisplyPopUpText("同步云存档成功！");
        EnterGameMain();
    };
    NotBuilt("VellmoorGameSaveMgr.SynBackUpGameSave");
    finish(1);
}

// What went wrong. Somebody who plays alone can only try again.

void GameMainUserLoginProcedure::Refuse(const std::string& message, void (UIUserLoginPanel::*window)()) {
    // The window argument counts only online. The retry starts again at EnterLogin(), so the flag
    // of the failed step must be clear before this is called.
    if (PlayerServer::IsAlone()) {
        return UIUtility::OpenSystemPopUpPanel2SingleSelect(message, "重试", Here([this] { EnterLogin(); }));
    }
    (_uiUserLoginPanel.Get()->*window)();
    UIUtility::OpenSystemPopUpPanelTips(message);
}

void GameMainUserLoginProcedure::RefuseEntry(const std::string& message) {
    // Without this the next attempt to enter would be turned away. The waiting screen belongs to
    // the entry with the cloud save, but both ways of entering end here when they fail.
    _enteringGame = false;
    ZRUIManager::Instance().CloseOcclusion(0);
    Refuse(message, &UIUserLoginPanel::ShowMenuWin);
}

}  // namespace Vellmoor
