/*
 * Prepares the process for the game by registering which classes stand behind the shared
 * interfaces, and then starts the boot layer. ColdBind is the way in and does its work once per
 * process; IceBind does the registering.
 */
#include "round/boot/crossplatform_setup_helper.h"

#include "base/process_wide.h"
#include "boot/cloud/cloud_log_settings.h"
#include "boot/kt_boot_app.h"
#include "engine/platform/log.h"
#include "game/records/game_runtime_data_server.h"
#include "game/saves/game_save_server.h"
#include "game/tables/kt_config_table_init_helper.h"
#include "net/actions/action_names.h"
#include "net/wire/net_writer.h"
#include "online/online_services.h"
#include "resource/paths/con_str.h"
#include "round/boot/window_services.h"
#include "util/container/container.h"
#include "util/container/run_once.h"
#include "util/tasks/main_thread_dispatcher.h"

namespace Vellmoor {

namespace {

// Lies in ProcessWide, so that all calls of ColdBind meet the same guard.
struct GameBoot {
    OneTimeRunHelper once;
};

class LumetAliCloudBasicSettings final : public DefaultALiCloudBasicSettings {
    std::string LogStore() const override { return "vellmoorclient"; }
};

}  // namespace

void CrossplatformSetupHelper::ColdBind() {
    ProcessWide<GameBoot>().once.TryRunOnce([] {
        engine::Log("↓↓↓↓↓↓↓↓↓ Game.ColdBind ↓↓↓↓↓↓↓↓↓↓↓");
        KTBootApp::IceBind();
        // The game's own registrations stand between the two steps of KTBootApp, so they are in
        // place when its ColdBind runs.
        IceBind();
        KTBootApp::ColdBind(ConStr::GLOBAL_DESKEY(), KTConfigTableInitHelper::Create(),
                            ConStr::TemplatePoolConfig);
    });
}

// Has no guard of its own; a direct call registers everything again.
void CrossplatformSetupHelper::IceBind() {
    NetWriterConfig::ForceOldProtocol = true;
    // Only the factory is handed over here; the object is made when the container calls it.
    Container::Register<IALiCloudBasicSettings>([] { return MakeShared<LumetAliCloudBasicSettings>(); });
    Container::Register<IMainThreadDispatcher>([] { return MakeShared<MainThreadPosterByDispatcher>(); });
    RegisterOnlineServices();
    RegisterWindowServices();
    Container::Register<IRuntimeDataServer>([] { return MakeShared<GameRuntimeDataServer>(); });
    Container::Register<ISaveServer>([] { return MakeShared<GameSaveServer>(); });
    Container::Register<ActionNameDict>("ActionNameDict",
                                        [] { return MakeShared<ActionNameDict>(ConStr::ActionNameDict()); });
}

}  // namespace Vellmoor
