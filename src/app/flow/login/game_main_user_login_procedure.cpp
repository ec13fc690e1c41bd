#include "app/flow/login/game_main_user_login_procedure.h"

#include "app/core/status/zr_base_application_status.h"
#include "base/not_built.h"
#include "engine/platform/log.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "online/accounts/accounts.h"
#include "online/accounts/local_save_data.h"
#include "online/reconnect/reconnect.h"
#include "online/saves/saves.h"
#include "online/servers/local_server.h"
#include "online/servers/player_server.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/force_exit_game.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/string_ext.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

namespace {

constexpr int _roleIndex = 1;  // the only slot that the game uses

// Whatever the server says unasked, it has given the account to somebody else.
void ServerBroadcastListen(const std::string& /*msg*/, int32_t /*type*/) {
    ForceExitGame("【1】账号异常，请重新登录游戏");
}

}  // namespace

void GameMainUserLoginProcedure::OnEnter() {
    _uiUserLoginPanel = &ZRUIManager::Instance().OpenUI<UIUserLoginPanel>();
    auto visit = visit_.Life();
    Listen<UserLogin>(visit, [this](auto& user) { Login(user.account, user.password); });
    Listen<UserRegister>(visit, [this](auto& user) { RegistUser(user.account, user.password); });
    Listen<LogoutUserAccount>(visit, [this](auto&) { OnLogout(); });
    Listen<ResetUserAccount>(visit, [this](auto&) { ResetAccountRole(); });
    Listen<EnterGameMenu>(visit, [this](auto&) { OnEnterGameMenu(); });
    Listen<SynBackUpEnter>(visit, [this](auto&) { OnSynBackUpEnter(); });
    _logining = _registering = _enteringGame = _triesAgain = false;
    EnterLogin();
}

void GameMainUserLoginProcedure::OnExit() {
    visit_.StopListening();
    _uiUserLoginPanel = nullptr;
}

// The login.

void GameMainUserLoginProcedure::EnterLogin() {
    if (PlayerServer::IsAlone()) return Login(LocalServer::Account, LocalServer::Instance().Password());
    _uiUserLoginPanel->ShowLoginWin();
    if (CheackHasAccount()) AutoLogin();
}

bool GameMainUserLoginProcedure::CheackHasAccount() {
    auto account = LocalSaveData::Account();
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
    suggest();
    LocalSaveData::RecallSecrets(Here(suggest));
}

void GameMainUserLoginProcedure::Login(const std::string& account, const std::string& password) {
    KTUtils::Log("Login账户登陆：" + account);
    if (_logining) return KTUtils::LogError("_logining = true：" + account);
    if (account.empty() || password.empty()) return Refuse("请正确输入账号和密码", &Panel::ShowLoginWin);
    _logining = true;
    auto enter = [=, this](LoginResult result, const std::string& token) {
        if (result != LoginResult::Success) {
            KTUtils::LogWarning("ServerTools.Login登陆失败：" + NameOf(result) + "@" + account);
            return Refuse("(1)登陆失败,请检查账号密码是否属输入正确", &Panel::ShowLoginWin);
        }
        KTUtils::Log("ServerTools.Login登陆成功：" + NameOf(result) + "@" + account);
        if (PlayerServer::IsAlone())
            LocalSaveData::SetRoleName(account);
        else
            LocalSaveData::SaveUser(account, password, account, token);
        LoginByToken(account, token);
    };
    ServerTools::Login(LoginType::UserName, account, password, Here(enter), OrBackTo(&Panel::ShowLoginWin));
}

void GameMainUserLoginProcedure::LoginByToken(const std::string& userName, const std::string& token) {
    auto enter = [=, this](TokenLoginResult result) {
        if (result != TokenLoginResult::Success) {
            auto code = std::to_string(static_cast<int>(result));
            return Refuse("(2)登陆失败,请检查账号密码是否属输入正确" + code, &Panel::ShowLoginWin);
        }
        KTUtils::Log("LoginByToken:Success@" + userName);
        ServerTools::RegisterBroadcastListener(&ServerBroadcastListen);
        if (PlayerServer::IsAlone()) return OnEnterGameMenu();
        NotBuilt("TapDbCtrl.SetUser");
        BackTo(&Panel::ShowMenuWin);
    };
    ServerTools::LoginByToken(userName, token, Here(enter), OrBackTo(&Panel::ShowLoginWin));
}

void GameMainUserLoginProcedure::OnLogout() {
    ServerTools::Logout([this](int result) {
        if (result != 0) return GameDebug::Log("logout false");
        RuntimeData::roleId = RuntimeData::roleIndex = -1;
        if (!PlayerServer::IsAlone()) LocalSaveData::SaveUser("", "", "", "");
        BackTo(&Panel::ShowLoginWin);
        _uiUserLoginPanel->SetCurrentInputAccount("", "");
        EnterLogin();
        GameDebug::Log("logout ok");
    });
}

// A new account.

void GameMainUserLoginProcedure::RegistUser(const std::string& account, const std::string& password) {
    if (std::exchange(_registering, true)) return KTUtils::LogError("_registering = true :" + account);
    auto judge = [=, this](RegisterResult result, const std::string&) {
        KTUtils::Log("regist code = " + NameOf(result) + "@" + account);
        _registering = false;
        switch (result) {
            case RegisterResult::Success:
                UIUtility::DisplyPopUpText("注册成功，自动登录");
                return Login(account, password);
            case RegisterResult::Repeated:
                return Refuse("注册失败，可能存在重复的账户或检查账户输入规范", &Panel::ShowRegisterWin);
            case RegisterResult::Forbidden:
                return Refuse("注册服务，暂停开放", &Panel::ShowRegisterWin);
            default:
                return Refuse("注册失败，检查账户输入规范", &Panel::ShowRegisterWin);
        }
    };
    ServerTools::Register(account, password, Here(judge), OrBackTo(&Panel::ShowRegisterWin));
}

// The role.

void GameMainUserLoginProcedure::OnEnterGameMenu() {
    SelectDefaultRoleToGame([this] { EnterGameMain(); });
}

void GameMainUserLoginProcedure::EnterGameMain() {
    ZRUIManager::Instance().CloseUI(_uiUserLoginPanel);
    GetOwneState<ZRBaseApplicationStatus>()->ChangeProcedure("Vellmoor.GameMainProcedure");
}

void GameMainUserLoginProcedure::SelectDefaultRoleToGame(const Action& callback) {
    if (std::exchange(_enteringGame, true)) return KTUtils::LogError("_enteringGame = true :");
    auto select = [=, this](int32_t roleId) {
        KTUtils::Log("GetRoleIdByRoleIndex = " + std::to_string(roleId));
        LocalSaveData::SetRoleID(roleId);
        if (roleId != 0) return SelectAccountRole(callback);
        CreateAccountRole([=, this] { SelectAccountRole(callback); });
    };
    ServerTools::GetRoleIdByRoleIndex(_roleIndex, Here(select), OrBackTo(&Panel::ShowMenuWin));
}

void GameMainUserLoginProcedure::SelectAccountRole(const Action& callback) {
    RuntimeData::roleId = LocalSaveData::RoleID();
    RuntimeData::roleIndex = _roleIndex;
    auto load = [=, this] {
        int version = RuntimeData::Instance()->RuntimeVersion;
        KTUtils::Log("select role ok, runtimeVersion= " + std::to_string(version));
        // Whose saves are unknown would not be asked before a new game empties them.
        VellmoorGameSaveMgr::Instance().LoadAllLocalSave(Here([=, this](int result) {
            result == 0 ? callback() : Refuse("存档无法读取，请检查磁盘后重试。", &Panel::ShowMenuWin);
        }));
    };
    ServerTools::SelectRole(_roleIndex, RuntimeData::roleId, _roleName, Here(load),
                            OrBackTo(&Panel::ShowMenuWin));
}

void GameMainUserLoginProcedure::CreateAccountRole(const Action& callback) {
    _roleName = LocalSaveData::RoleName();
    auto refuse = [this] { Refuse("创建角色失败，请重试！", &Panel::ShowMenuWin); };
    auto submit = [=, this](NameResult result, int32_t roleId) {
        KTUtils::Log("name create rst:" + NameOf(result) + "," + std::to_string(roleId));
        RuntimeData::roleId = roleId;
        RuntimeData::roleIndex = _roleIndex;
        if (result != NameResult::Success) return refuse();
        LocalSaveData::SetRoleID(roleId);
        RuntimeData::New()->Submit(Here(callback), Here(refuse));
    };
    ServerTools::CreateName(_roleName, _roleIndex, Here(submit), OrBackTo(&Panel::ShowMenuWin));
}

void GameMainUserLoginProcedure::ResetAccountRole() {
    KTUtils::Log("尝试删除已有角色，并重新新建角色");
    auto reset = [this](int32_t roleId) {
        if (roleId == 0) return KTUtils::Log("不存在RolIndex【{0}】的角色", {_roleIndex});
        // The new save root must not come before the old one is gone.
        auto create = [this](int32_t) {
            RuntimeData::Instance()->Clear();
            CreateAccountRole([this] { SelectAccountRole([] {}); });
        };
        auto keys = StringExt::f("{0}:{1}:{2}", _roleIndex, "Vellmoor.RuntimeData", _roleIndex);
        ServerTools::DeleteKeyvaluesNew(roleId, keys, Here(create));
    };
    ServerTools::GetRoleIdByRoleIndex(_roleIndex, Here(reset));
}

void GameMainUserLoginProcedure::OnSynBackUpEnter() {
    auto begin = [this] {
        if (_enteringGame) return;
        ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0.1f, Here([this] {
                                                  SelectDefaultRoleToGame([this] { SynBackUp(); });
                                              }));
    };
    UIUtility::OpenSystemPopUpPanel2TwoSelect("此操作将会覆盖本地存档，是否确定用云存档进行游戏？", "确定",
                                              "取消", Here(begin));
}

void GameMainUserLoginProcedure::SynBackUp() {
    auto finish = [this](int result) {
        UIUtility::DisplyPopUpText(result == 0 ? "同步云存档成功！" : "同步云存档失败！");
        BackTo(&Panel::ShowMenuWin);
        if (result == 0) EnterGameMain();
    };
    VellmoorGameSaveMgr::Instance().SynBackUpGameSave(Here(finish));
}

// Back to where the player can go on.

void GameMainUserLoginProcedure::BackTo(void (Panel::*window)()) {
    _logining = _registering = _enteringGame = false;
    ZRUIManager::Instance().CloseOcclusion(0);
    if (!PlayerServer::IsAlone()) (_uiUserLoginPanel.Get()->*window)();
}

void GameMainUserLoginProcedure::Refuse(const std::string& message, void (Panel::*window)()) {
    BackTo(window);
    if (!PlayerServer::IsAlone()) return UIUtility::OpenSystemPopUpPanelTips(message);
    // His server may have had to start again, or a second game of his to take a role just now.
    if (!std::exchange(_triesAgain, true)) return EnterLogin();
    UIUtility::OpenSystemPopUpPanel2SingleSelect(message, "重试", Here([this] { EnterLogin(); }));
}

ServerTools::Failure GameMainUserLoginProcedure::OrBackTo(void (Panel::*window)()) {
    return Here(
        [=, this](ErrorCode, const std::string&) { Refuse("无法连接网络，请检测网络状态！", window); });
}

}  // namespace Vellmoor
