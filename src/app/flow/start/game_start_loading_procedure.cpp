/*
 * Starts the game as one routine, StartGame: it connects to the index server, takes the server
 * list, finds this version in it, fetches patches, loads resources, selects the game server and
 * asks for the main status. The version check and the patches work on the list in
 * ServerListInfo::instance(), so that has to arrive first. An error on the way ends in a pop-up
 * whose button quits the game.
 */
#include "app/flow/start/game_start_loading_procedure.h"

#include "app/core/application/zr_application_manager.h"
#include "app/flow/start/ask_until_answered.h"
#include "app/loading/game_loading_state.h"
#include "avatar/fighter_drawings.h"
#include "avatar/head_pieces.h"
#include "engine/platform/log.h"
#include "env/game_settings.h"
#include "game/audio/audio_play_manager.h"
#include "game/settings/edit_mode_manager.h"
#include "log/game_debug.h"
#include "log/jotwell/jotwell_helper.h"
#include "log/kt_log_manager.h"
#include "online/servers/player_server.h"
#include "online/servers/server_list_info.h"
#include "online/session/session.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"
#include "resource/patches/hot_patch.h"
#include "round/vellmoor_game.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/system/ui_hot_fix_panel.h"
#include "ui/screens/system/ui_start_loading_panel.h"
#include "util/common/exe_timer.h"
#include "util/common/string_ext.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

using engine::Routine;

namespace {

constexpr char gameServer[] = "Quillfen";
constexpr char loading[] = "正在加载游戏...";

// The game can't start, and this is what the player has to know.
class StartRefused : public Error {
  public:
    using Error::Error;
};

// Patches hold scripts that the game runs, so a list that anybody could have written brings none.
void DropPatches(ServerListInfo& list) {
    // The version entries themselves stay, since VersionCheck still needs them.
    for (auto& version : list.gameVersions) {
        if (!version.patches) continue;
        KTLogManager::GetLogger("HotPatch")->Warn("服务器列表没有加密，忽略其中的热更。");
        version.patches = nullptr;
    }
}

bool TakeServerList(const std::string& xml, bool isEnciphered) {
    auto list = ServerListInfo::Create(xml);
    // Text that yields no list leaves the earlier one in place and counts as a bad answer, so the
    // question can be asked again.
    if (!list) return false;
    // Done before the list is put in place, so nobody who reads it there comes upon those patches.
    if (!isEnciphered) DropPatches(*list);
    ServerListInfo::instance() = list;
    return true;
}

// Turns a failure into a bad answer, whatever its code or text.
ServerTools::Failure IsBad(const ServerAnswer& answer) {
    return [answer](ErrorCode, const std::string&) { answer(false); };
}

void AskForServerList(const ServerAnswer& answer) {
    ServerTools::GetServerList(
        [answer](const std::string& xml, bool isEnciphered) { answer(TakeServerList(xml, isEnciphered)); },
        IsBad(answer));
}

// Of several of that name, the last one. Null when there is none with an address.
const ServerInfo* FindGameServer() {
    const ServerInfo* found = nullptr;
    for (const auto& server : ServerListInfo::instance()->servers) {
        if (server.name == gameServer) found = &server;
    }
    // The address is looked at only after the search: if the last entry of that name has no
    // visible address, the result is null, whatever an earlier entry holds.
    return found != nullptr && StringExt::Visible(found->addr) ? found : nullptr;
}

void QuitWith(const std::string& message) {
    UIUtility::OpenSystemPopUpPanel2SingleSelectFormRes(message, "确 定", &KTUtilsEx::ExitApp);
}

}  // namespace

void GameStartLoadingProcedure::OnEnter() {
    ZRUIManager::Instance().OpenUI<UIStartLoadingPanel>();
    // In a release the main menu tells it.
    bool isRelease = ZRApplicationManager::AppMode() == ApplicationMode::Release;
    ZRUIManager::Instance().VersionText->SetText(
        isRelease ? "" : std::string("测试中版本:") + GameSettings::GAME_VERSION);
    // The start goes on over later frames, while OnEnter returns at once.
    Start(StartGame());
}

void GameStartLoadingProcedure::RefreshProgress(float p, const std::string& txt) {
    // Without an open panel the progress is simply not shown.
    if (auto panel = ZRUIManager::Instance().GetUI<UIStartLoadingPanel>())
        panel->RefreshLoadingProgress(p, txt);
}

Routine GameStartLoadingProcedure::StartGame() {
    // StartRefused carries its own words for the player, so it is caught ahead of the general
    // case, where the detail goes to the log and the player reads fixed advice.
    try {
        co_await engine::NextFrame();
        co_await ConectServer();
        co_await FetchPatches(VersionCheck(*ServerListInfo::instance()));
        RefreshProgress(0, "成功连接服务器..初始化资源");
        co_await OnLoadGameRes();
        co_await OnSelectServer();
        RefreshProgress(1, loading);
        LoadingOver();
    } catch (const StartRefused& reason) {
        QuitWith(reason.what());
    } catch (const std::exception& error) {
        GameDebug::LogError(std::string("游戏启动失败：") + error.what());
        QuitWith("游戏启动失败，请重新启动游戏。\n如果仍然无法进入，请重新安装。");
    }
}

Routine GameStartLoadingProcedure::ConectServer() {
    GameDebug::Log("正在连接服务器...");
    // Whoever plays alone has nothing to do with servers.
    RefreshProgress(0, PlayerServer::IsAlone() ? loading : "正在连接服务器...");
    // Playing alone allows 15 seconds before a question counts as unanswered, otherwise 2. A
    // refusal cuts either wait short, though not below the 0.8 seconds that WaitForAnswer keeps.
    constexpr double seconds = 2, secondsToStartOne = 15;
    co_await AskUntilAnswered(
        [](const ServerAnswer& answer) {
            ServerTools::ConnectIndexServer([answer](int result) { answer(result == 0); });
        },
        PlayerServer::IsAlone() ? secondsToStartOne : seconds);
    // The first try goes straight for the list; each later one gets the key again before it. The
    // flag lives inside the lambda and is used up by the first call, hence mutable.
    co_await AskUntilAnswered([isFirst = true](const ServerAnswer& answer) mutable {
        if (std::exchange(isFirst, false)) return AskForServerList(answer);
        ServerTools::GetKey([answer](int) { AskForServerList(answer); }, IsBad(answer));
    });
}

GameVersionInfo& GameStartLoadingProcedure::VersionCheck(ServerListInfo& serverlist) {
    GameDebug::Log("验证版本号");
    // Versions are compared for equality only, with no notion of newer or older, and one that
    // isn't listed ends the start. The result refers into the list, so the list has to outlive it.
    for (auto& version : serverlist.gameVersions) {
        GameDebug::Log("servers version:" + version.version);
        if (version.version != GameSettings::GAME_VERSION) continue;
        GameDebug::Log("support version:" + version.version);
        return version;
    }
    throw StartRefused("当前版本已停用");
}

// Before anything is read but what is built in.
Routine GameStartLoadingProcedure::FetchPatches(GameVersionInfo& version) {
    auto list = ServerListInfo::instance();  // it holds the version, and may be replaced meanwhile
    syncer_ = std::make_unique<ResourceSyncer>();
    engine::Completion prepared, done;
    // Both the call and the completion handed to it are awaited, so ColdInit gets the version only
    // when the two are done.
    co_await syncer_->SmartModifyGameVersionInfo(*this, version, prepared);
    co_await prepared;
    HotPatch::ColdInit(version);
    // Not awaited here: the loop below watches done instead, and so can show progress and notice
    // errors meanwhile.
    syncer_->DoWork(*this, version, done);
    while (!done.IsDone()) {
        // Without this an error would leave the loop waiting for a completion that may never come.
        if (auto error = syncing_.Error()) std::rethrow_exception(error);
        if (syncer_->IsDownloading() && !syncer_->Message().empty())
            RefreshProgress(syncer_->Progress(), syncer_->Message());
        co_await engine::NextFrame();
    }
}

void GameStartLoadingProcedure::ShowHotFixPanel(const HotFixOffer& offer) {
    ZRUIManager::Instance().OpenUI<UIHotFixPanel>().Bind(offer, ServerListInfo::instance()->gonggao_url);
}

void GameStartLoadingProcedure::ShowConfirmPanel(const std::string& message, Action confirm, Action cancel,
                                                 const std::string& confirmText,
                                                 const std::string& cancelText) {
    // The pop-up takes cancel before confirm, the reverse of this method's own order, for the
    // texts as for the actions.
    UIUtility::OpenSystemPopUpPanel2TwoSelectFormRes(message, cancelText, confirmText, std::move(cancel),
                                                     std::move(confirm));
}

void GameStartLoadingProcedure::ShowMessageBox(const std::string& title, const std::string& message,
                                               engine::Color, Action action, const std::string& buttonText) {
    // A title goes on a line of its own above the message; the colour isn't used.
    UIUtility::OpenSystemPopUpPanel2SingleSelectFormRes(title.empty() ? message : title + "\n" + message,
                                                        buttonText, std::move(action));
}

// Most starts change nothing, and a full disk is no reason not to play.
void GameStartLoadingProcedure::SetLocalPatchVersion(int32_t version) {
    if (version == LocalPatchVersion()) return;
    engine::Guarded("LocalPatchVersion", [&] { GlobalData::SetLocalPatchVersion(version); });
}

// No other text can be read yet.
std::string GameStartLoadingProcedure::LoadText(std::string_view, std::string_view defaultText,
                                                std::initializer_list<Value> values) {
    return Format(defaultText, values);
}

Routine GameStartLoadingProcedure::OnLoadGameRes() {
    auto elapsed = ExeTimerS::Get();
    KTLogManager::GetLogger("Booter")->Info("开始加载资源");
    RefreshProgress(0.1f, loading);
    JotwellHelper::AutoRefreshJotwellConfig("Assets/BuildSource/JotwellDefault.xml");
    RefreshProgress(0.2f, loading);
    // Outside the edit mode LoadTables shows 0.3 on its way, so the bar rises evenly from 0.2 to
    // 0.4.
    co_await LoadTables();
    RefreshProgress(0.4f, loading);
    AudioPlayManager::Instance().CacheAudio();
    co_await AudioPlayManager::Instance().ReadMusic();
    RefreshProgress(0.5f, loading);
    co_await engine::NextFrame();
    FindHeadSprite("");  // reads the list of them: the first face would hold a frame up
    FighterDrawings::Moments("stand");  // and so would the first figure
    // The game's systems are initialised only after the tables and the music have been read.
    VellmoorGame::Instance()->OnGameSystemInit();
    // Cut down to whole seconds: 7.9 becomes 7 and is logged as 007.
    auto seconds = std::chrono::duration_cast<std::chrono::seconds>(elapsed.Elapsed()).count();
    KTLogManager::GetLogger("Perf")->Info("{0:D3}秒 开机加载耗时", {seconds});
}

Routine GameStartLoadingProcedure::LoadTables() {
    auto& tables = ConfigTable::Instance();
    // The design mode loads within the call, so there is no end to wait for and no status to
    // check.
    if (EditModeManager::EditMode) {
        tables.LoadDesignMode();
        co_return;
    }
    tables.StartInitAsync();
    RefreshProgress(0.3f, loading);
    // IsInited only tells that loading has ended; whether it went well is for Status to say.
    co_await engine::Until([&] { return tables.IsInited(); });
    if (tables.Status() == LoadStatus::OK) co_return;
    GameDebug::LogError("配置表加载失败：" + NameOf(tables.Status()));
    // Thrown as StartRefused so that the player reads this text and not the general one of
    // StartGame.
    throw StartRefused("游戏数据缺失或已损坏，请重新安装游戏。");
}

// The list is asked for once more: a server may have moved while the game was loading.
Routine GameStartLoadingProcedure::OnSelectServer() {
    // Shared between the callbacks, because an answer can still arrive after the question that
    // wanted it is over.
    auto address = std::make_shared<std::string>();
    co_await AskUntilAnswered([address](const ServerAnswer& answer) {
        // The answer is wrapped: a good list that lacks the game server counts as bad too, so the
        // player is offered another try.
        AskForServerList([=](bool isGood) {
            const auto* server = isGood ? FindGameServer() : nullptr;
            // Written before the answer is given, so the address is there when the waiting routine
            // goes on.
            if (server != nullptr) *address = server->addr;
            if (isGood && server == nullptr) GameDebug::LogError("找不到Quillfen的服务器。");
            answer(server != nullptr);
        });
    });
    GameDebug::Log(std::string("finded and select server:") + gameServer);
    co_await AskUntilAnswered([address](const ServerAnswer& answer) {
        ServerTools::SelectServer(
            *address, [answer] { answer(true); }, IsBad(answer));
    });
}

void GameStartLoadingProcedure::LoadingOver() {
    // Asked for without being awaited, as this method is no routine; the main status is requested
    // right after it.
    GameLoadingState::LoadGameScene(GameScene::GameRunScene);
    GameLoadingState::LoadGameStatus(GameStatus::Main, true);
}

}  // namespace Vellmoor
