/*
 * Takes the player from the login into the game by a chain of server calls. Each message that
 * OnEnter listens for becomes one routine, and Do lets only one be under way. A routine gives up
 * by throwing a Refusal; RefusalOf turns that into text, and AndShowSheet shows it over the sheet
 * that sheet_ points to. Login and LoginByToken open the account, SelectDefaultRole finds or
 * creates the role, and EnterGameMain hands over to the next procedure.
 */
#include "app/flow/login/game_main_user_login_procedure.h"

#include "app/core/status/zr_base_application_status.h"
#include "boot/analytics/tap_db_ctrl.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "online/accounts/accounts.h"
#include "online/accounts/local_save_data.h"
#include "online/reconnect/reconnect.h"
#include "online/saves/saves.h"
#include "online/servers/local_server.h"
#include "online/servers/player_server.h"
#include "online/session/ask_server.h"
#include "online/session/net.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/force_exit_game.h"
#include "ui/framework/utility/ui_utility.h"
#include "util/common/string_ext.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

using engine::Routine;

namespace {

constexpr int _roleIndex = 1;  // the only slot that the game uses

// What the player is told when a step doesn't come to its end.
class Refusal : public Error {
  public:
    using Error::Error;
};

// An empty text means that the step came to its end. Only a Refusal and a ServerFailure become
// text here; other errors go on to the caller.
engine::RoutineOf<std::string> RefusalOf(Routine step) {
    try {
        co_await std::move(step);
    } catch (const Refusal& refusal) {
        co_return refusal.what();
    } catch (const ServerFailure&) {
        co_return "无法连接网络，请检测网络状态！";
    }
    co_return "";
}

// Whatever the server says unasked, it has given the account to somebody else.
void ServerBroadcastListen(const std::string& /*msg*/, int32_t /*type*/) {
    ForceExitGame("【1】账号异常，请重新登录游戏");
}

}  // namespace

void GameMainUserLoginProcedure::OnEnter() {
    _uiUserLoginPanel = &ZRUIManager::Instance().OpenUI<UIUserLoginPanel>();
    auto visit = visit_.Life();
    Listen<UserLogin>(visit, [this](auto& user) {
        Do(Login(user.account, user.password), "_logining = true：" + user.account);
    });
    Listen<UserRegister>(visit, [this](auto& user) {
        Do(Regist(user.account, user.password), "_registering = true :" + user.account);
    });
    Listen<LogoutUserAccount>(visit, [this](auto&) { Do(Logout(), "logout false"); });
    Listen<ResetUserAccount>(visit, [this](auto&) { Do(ResetAccountRole(), "reset false"); });
    Listen<EnterGameMenu>(visit, [this](auto&) { Do(EnterGame(), "_enteringGame = true :"); });
    Listen<SynBackUpEnter>(visit, [this](auto&) { Do(EnterWithBackUp(), "_enteringGame = true :"); });
    PlayerServer::IsAlone() ? Do(EnterAlone(), "") : ShowLogin();
}

void GameMainUserLoginProcedure::OnExit() {
    // The step is stopped before the panel handle is cleared, since ShowSheet uses that handle
    // without a check.
    underWay_.Stop();
    visit_.StopListening();
    _uiUserLoginPanel = nullptr;
}

void GameMainUserLoginProcedure::Do(Routine step, const std::string& whenBusy) {
    // The new step is dropped, not queued: a second click during a login leaves only a line in the
    // log.
    if (underWay_.IsRunning()) return KTUtils::LogError(whenBusy);
    underWay_ = Start(AndShowSheet(std::move(step)));
}

Routine GameMainUserLoginProcedure::AndShowSheet(Routine step) {
    // The sheet comes back after success and refusal alike, so a step chooses what the player sees
    // next by setting sheet_ on its way.
    auto refusal = co_await RefusalOf(std::move(step));
    ShowSheet();
    if (!refusal.empty()) UIUtility::OpenSystemPopUpPanelTips(refusal);
}

void GameMainUserLoginProcedure::ShowSheet() {
    ZRUIManager::Instance().CloseOcclusion(0);
    if (Net::Instance()) Net::Instance()->HideLoading();  // from now on the game waits for the player
    // sheet_ is still null when a lone player enters, and is not used for him. Otherwise ShowLogin
    // has set it before any step can run.
    if (!PlayerServer::IsAlone()) (_uiUserLoginPanel.Get()->*sheet_)();
}

// The login.

// His last account stands there already. The player still has to confirm.
void GameMainUserLoginProcedure::ShowLogin() {
    sheet_ = &Panel::ShowLoginWin;
    ShowSheet();
    auto account = LocalSaveData::Account();
    // Started outside underWay_, so that the player can log in while the password is still being
    // recalled. OnExit's Stop therefore doesn't end it.
    if (!account.empty() && account != LocalSaveData::None) Start(SuggestPassword());
}

// The desktop may first ask him for the key to his passwords.
Routine GameMainUserLoginProcedure::SuggestPassword() {
    auto account = LocalSaveData::Account();
    _uiUserLoginPanel->SetCurrentInputAccount(account, "");
    // Called again after a wait, when the panel may be gone; hence the test of the handle.
    auto suggest = [&] {
        auto password = LocalSaveData::Password();
        if (password != LocalSaveData::None && _uiUserLoginPanel)
            _uiUserLoginPanel->SuggestPassword(account, password);
    };
    // Tried at once with what is stored, and again when the secrets are recalled. The panel takes
    // a password only into an empty field, so the second try doesn't overwrite what the player has
    // typed.
    suggest();
    engine::Completion recalled;
    LocalSaveData::RecallSecrets(recalled);
    co_await recalled;
    suggest();
}

// His server may have had to start again, or a second game of his to take a role just now: he only hears of
// it when it happens twice.
Routine GameMainUserLoginProcedure::EnterAlone() {
    // A first failure, with tries at 1, leads straight into the second attempt. From tries 2 on,
    // the refusal is shown and the loop waits for the player's answer.
    for (int tries = 1;; ++tries) {
        auto refusal = co_await RefusalOf(Login(LocalServer::Account, LocalServer::Instance().Password()));
        // A refused login leaves its text in refusal, so the role is not asked for without an
        // account.
        if (refusal.empty()) refusal = co_await RefusalOf(EnterGame());
        if (refusal.empty()) co_return;
        ShowSheet();
        if (tries > 1) co_await AskPlayer(refusal, {"重试"});
    }
}

Routine GameMainUserLoginProcedure::Login(std::string account, std::string password) {
    // Set before anything can fail. After a registration this also moves the player to the login
    // sheet, should the automatic login be refused.
    sheet_ = &Panel::ShowLoginWin;
    KTUtils::Log("Login账户登陆：" + account);
    if (account.empty() || password.empty()) throw Refusal("请正确输入账号和密码");
    auto [result, token] = co_await AskServer<std::pair<LoginResult, std::string>>(
        &ServerTools::Login, LoginType::UserName, account, password);
    if (result != LoginResult::Success) {
        KTUtils::LogWarning("ServerTools.Login登陆失败：" + NameOf(result) + "@" + account);
        throw Refusal("(1)登陆失败,请检查账号密码是否属输入正确");
    }
    KTUtils::Log("ServerTools.Login登陆成功：" + NameOf(result) + "@" + account);
    // A lone player's account and password come from LocalServer, so only the role name is kept
    // for him; CreateAccountRole reads it later.
    if (PlayerServer::IsAlone())
        LocalSaveData::SetRoleName(account);
    else
        LocalSaveData::SaveUser(account, password, account, token);
    co_await LoginByToken(account, token);
}

Routine GameMainUserLoginProcedure::LoginByToken(std::string userName, std::string token) {
    auto result = co_await AskServer<TokenLoginResult>(&ServerTools::LoginByToken, userName, token);
    if (result != TokenLoginResult::Success) {
        // The number of the result goes to the end of the text, so that a report from a player
        // tells the cases apart: a result of 3 ends it in 3.
        auto code = std::to_string(static_cast<int>(result));
        throw Refusal("(2)登陆失败,请检查账号密码是否属输入正确" + code);
    }
    KTUtils::Log("LoginByToken:Success@" + userName);
    ServerTools::RegisterBroadcastListener(&ServerBroadcastListen);
    if (!PlayerServer::IsAlone()) {
        TapDbCtrl::SetUser(userName, false);
        TapDbCtrl::SetServer("Quillfen");
    }
    // Changed only after both logins have succeeded, so that a failure before this leaves the
    // player on the login sheet.
    sheet_ = &Panel::ShowMenuWin;
}

Routine GameMainUserLoginProcedure::Logout() {
    engine::CompletionOf<int> out;
    ServerTools::Logout(out);
    // Any result but 0 leaves the role and the stored user as they were, and the sheet doesn't
    // change.
    if (co_await out != 0) {
        GameDebug::Log("logout false");
        co_return;
    }
    RuntimeData::roleId = RuntimeData::roleIndex = -1;
    GameDebug::Log("logout ok");
    // Awaited within this routine, because Do would turn it away while the logout itself is under
    // way.
    if (PlayerServer::IsAlone()) co_return co_await EnterAlone();
    // The stored user is overwritten before ShowLogin, which reads the stored account to suggest
    // it.
    LocalSaveData::SaveUser("", "", "", "");
    ShowLogin();
    _uiUserLoginPanel->SetCurrentInputAccount("", "");
}

// A new account.
Routine GameMainUserLoginProcedure::Regist(std::string account, std::string password) {
    // A refusal brings the player back to the registration. On success Login sets its own sheet,
    // and later the menu.
    sheet_ = &Panel::ShowRegisterWin;
    auto [result, token] =
        co_await AskServer<std::pair<RegisterResult, std::string>>(&ServerTools::Register, account, password);
    KTUtils::Log("regist code = " + NameOf(result) + "@" + account);
    switch (result) {
        case RegisterResult::Success:
            UIUtility::DisplyPopUpText("注册成功，自动登录");
            co_return co_await Login(account, password);
        case RegisterResult::Repeated:
            throw Refusal("注册失败，可能存在重复的账户或检查账户输入规范");
        case RegisterResult::Forbidden:
            throw Refusal("注册服务，暂停开放");
        default:
            throw Refusal("注册失败，检查账户输入规范");
    }
}

// The role.

Routine GameMainUserLoginProcedure::SelectDefaultRole() {
    auto roleId = co_await AskServer<int32_t>(&ServerTools::GetRoleIdByRoleIndex, _roleIndex);
    KTUtils::Log("GetRoleIdByRoleIndex = " + std::to_string(roleId));
    LocalSaveData::SetRoleID(roleId);
    // A role id of 0 means that the slot has no role. Creating one stores the new id in
    // LocalSaveData, where SelectAccountRole looks for it; so both ways must have stored an id
    // before the selection.
    if (roleId == 0) co_await CreateAccountRole();
    co_await SelectAccountRole();
}

Routine GameMainUserLoginProcedure::SelectAccountRole() {
    RuntimeData::roleId = LocalSaveData::RoleID();
    RuntimeData::roleIndex = _roleIndex;
    co_await AskServer<void>(&ServerTools::SelectRole, _roleIndex, RuntimeData::roleId, _roleName);
    KTUtils::Log("select role ok, runtimeVersion= " +
                 std::to_string(RuntimeData::Instance()->RuntimeVersion));
    // Whose saves are unknown would not be asked before a new game empties them.
    engine::CompletionOf<int> loaded;
    VellmoorGameSaveMgr::Instance().LoadAllLocalSave(loaded);
    if (co_await loaded != 0) throw Refusal("存档无法读取，请检查磁盘后重试。");
}

Routine GameMainUserLoginProcedure::CreateAccountRole() {
    _roleName = LocalSaveData::RoleName();
    auto [result, roleId] =
        co_await AskServer<std::pair<NameResult, int32_t>>(&ServerTools::CreateName, _roleName, _roleIndex);
    KTUtils::Log("name create rst:" + NameOf(result) + "," + std::to_string(roleId));
    RuntimeData::roleId = roleId;
    RuntimeData::roleIndex = _roleIndex;
    engine::CompletionOf<bool> submitted;
    // The two callbacks finish the same wait, with true or false. They are only handed over when
    // the name was accepted.
    if (result == NameResult::Success) {
        LocalSaveData::SetRoleID(roleId);
        RuntimeData::New()->Submit([submitted] { submitted.Finish(true); },
                                   [submitted] { submitted.Finish(false); });
    }
    // The order of the test matters: without a successful name nothing was submitted, and waiting
    // for submitted would never end.
    if (result != NameResult::Success || !co_await submitted) throw Refusal("创建角色失败，请重试！");
}

Routine GameMainUserLoginProcedure::ResetAccountRole() {
    KTUtils::Log("尝试删除已有角色，并重新新建角色");
    auto roleId = co_await AskServer<int32_t>(&ServerTools::GetRoleIdByRoleIndex, _roleIndex);
    // With no role in the slot there is nothing to delete. The step ends without a refusal, and
    // the player only sees his sheet again.
    if (roleId == 0) {
        KTUtils::Log("不存在RolIndex【{0}】的角色", {_roleIndex});
        co_return;
    }
    // The new save root must not come before the old one is gone.
    auto keys = StringExt::f("{0}:{1}:{2}", _roleIndex, "Vellmoor.RuntimeData", _roleIndex);
    // With _roleIndex at 1, keys is "1:Vellmoor.RuntimeData:1". The wait keeps CreateAccountRole
    // from submitting new data while the deletion is still running.
    co_await AskServer<int32_t>(&ServerTools::DeleteKeyvaluesNew, roleId, keys);
    RuntimeData::Instance()->Clear();
    co_await CreateAccountRole();
    co_await SelectAccountRole();
}

Routine GameMainUserLoginProcedure::EnterGame() {
    co_await SelectDefaultRole();
    EnterGameMain();
}

Routine GameMainUserLoginProcedure::EnterWithBackUp() {
    auto choice = co_await AskPlayer("此操作将会覆盖本地存档，是否确定用云存档进行游戏？", {"确定", "取消"});
    // Any answer but 0 ends the step before a role is selected or a save is touched.
    if (choice != 0) co_return;
    engine::Completion covered;
    // If a later call throws, AndShowSheet still lifts this cover through ShowSheet.
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0.1f, covered);
    co_await covered;
    co_await SelectDefaultRole();
    engine::CompletionOf<int> taken;
    VellmoorGameSaveMgr::Instance().SynBackUpGameSave(taken);
    bool isTaken = co_await taken == 0;
    UIUtility::DisplyPopUpText(isTaken ? "同步云存档成功！" : "同步云存档失败！");
    // Lifts the cover on both outcomes. When the saves could not be taken, the player stays on the
    // menu and can try again.
    ShowSheet();
    if (isTaken) EnterGameMain();
}

// Ends this visit, and with it whatever is under way here.
void GameMainUserLoginProcedure::EnterGameMain() {
    // Closed while the handle still points to the panel: ChangeProcedure calls OnExit, which
    // clears it. The name below must be that of a procedure registered with the status, or
    // ChangeProcedure throws before it leaves this one.
    ZRUIManager::Instance().CloseUI(_uiUserLoginPanel);
    GetOwneState<ZRBaseApplicationStatus>()->ChangeProcedure("Vellmoor.GameMainProcedure");
}

}  // namespace Vellmoor
