/*
 * Runs the two stages of the boot and remembers in one process-wide Boot how far they came. The
 * first stage reads the memory in use, wakes the hub, sets up the container and logs and registers
 * the network services. The second can already write to the logs, so it reports those early
 * readings before it binds the key, the tables, the pools, the connections and the cloud log. Only
 * when all of that has returned does Inited() turn true.
 */
#include "boot/kt_boot_app.h"

#include <climits>

#include "base/process_wide.h"
#include "boot/cloud/cloud_log_target.h"
#include "boot/kt_booter_shared.h"
#include "boot/kt_shared_mb.h"
#include "boot/memory/phone_mem_utils.h"
#include "boot/screen_label.h"
#include "engine/painters/painted_memory.h"
#include "engine/platform/device.h"
#include "engine/platform/log.h"
#include "env/kt_engine_env.h"
#include "env/kt_special_version_info.h"
#include "log/kt_log_manager.h"
#include "net/client/action_client_booter.h"
#include "net/connection/socket_options.h"
#include "net/rest/i_escape_url.h"
#include "net/rest/kt_restful_client.h"
#include "persist/save/run_time_data_detail_log.h"
#include "persist/tables/ct_facade_engine.h"
#include "resource/resource_loader.h"
#include "util/common/string_ext.h"
#include "util/container/container.h"
#include "util/container/run_once.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace {

// What has to outlast the two calls: the guards that let each stage run once, the readings carried
// from the first stage to the second, and the listener for uncaught errors.
struct Boot {
    OneTimeRunHelper iceBind, coldBind;
    std::atomic<bool> isInited = false;
    int64_t basicManagedMem = 0, basicGFXMem = 0;
    std::string basicMemUsageString;
    std::unique_ptr<engine::LogListener> uncaught;
};

Boot& TheBoot() {
    return ProcessWide<Boot>();
}

void RegisterServices() {
    Container::Register<SctSocketOptionsDevOnly>([] { return MakeShared<SctSocketOptionsDevOnly>(); });
    Container::Register<IEscapeURL>([] { return MakeShared<EscapeURLEngine>(); });
    ActionClientBooter::IceBind();
    Container::Register<IKTRestful>([] { return MakeShared<KTRestfulClient>(); });
}

// What nobody caught but the engine itself.
void LogUncaughtErrors() {
    // Kept in Boot because a listener held only by this function would be gone when it returns.
    TheBoot().uncaught = std::make_unique<engine::LogListener>(
        [fatal = KTLogManager::GetLogger("Fatal")](const engine::LogLine& line) {
            // Other levels are passed over, so ordinary engine output isn't repeated as fatal.
            if (line.level != engine::LogLevel::Exception) return;
            fatal->Fatal("异常可能未捕获: {0}\n{1}", {line.message, line.trace});
        });
}

void ShowSpecialVersion() {
    const auto& message = KTEngineEnv::DevelopMsg();
    // Without a message to show there is neither a label nor a warning.
    if (StringExt::InVisible(message)) return;
    constexpr engine::Color red{1, 0, 0, 1};
    ScreenLabel::Instance().Show(KTSpecialVersionInfo::Add(message), red, INT_MAX, 0, 5, 5);
    KTLogManager::GetLogger("Booter")->Warn("当前运行的是特别版本 [{0}]", {message});
}

}  // namespace

void KTBootApp::IceBind() {
    TheBoot().iceBind.TryRunOnce([] {
        engine::Log("KTBootApp.IceBind()");
        // The three readings come before the hub, the container and the services exist, so they
        // show what the process used without them. No log manager is installed yet, which is why
        // they are stored and not logged here.
        TheBoot().basicManagedMem = engine::OwnMemory();
        TheBoot().basicGFXMem = static_cast<int64_t>(engine::PaintedBytes());
        TheBoot().basicMemUsageString = PhoneMemUtils::GetUsedMemComplexString(true, true);
        KTSharedMB::Instance().Warmup();
        KTBooterShared::IceBind();
        // Comes after KTBooterShared::IceBind, which readies and tests the container that these
        // registrations go into.
        RegisterServices();
    });
}

void KTBootApp::ColdBind(const Text& desKey, std::shared_ptr<IInitHelper> helper,
                         const std::vector<KTObjectPoolConfig>& templatePoolConfig) {
    TheBoot().coldBind.TryRunOnce([&] {
        Container::SetHideResolveException(false);
        // Possible only in this stage, since it asks for a logger and the manager is installed in
        // the first.
        LogUncaughtErrors();
        KTLogManager::GetLogger("Booter")->Info("KTBootApp.ColdBind... TargetMaxFrameDuration[{0}]",
                                                {KTUtilsEx::TargetMaxFrameDuration()});
        KTLogManager::GetLogger("mem")->Info(
            "初始内存使用 托管:{0:0.0}M, GFX:{1:0.0}M, SYS[{2}]",
            {StringExt::ToM(TheBoot().basicManagedMem), StringExt::ToM(TheBoot().basicGFXMem),
             TheBoot().basicMemUsageString});
        KTBooterShared::ColdBind(desKey);
        // A missing helper leaves out this step alone; the others still run.
        if (helper) CTFacadeEngine::ColdBind(helper);
        RunTimeDataDetailLog::ColdBind();
        ResourceLoader::ResetPoolConfig(templatePoolConfig);
        ActionClientBooter::ColdBind();
        ShowSpecialVersion();
        CloudLog::ColdBind();
        // Must stay last: an error in a step above leaves it false. The hub reads it in each frame
        // and refreshes the memory figure only from here on.
        TheBoot().isInited = true;
    });
}

bool KTBootApp::Inited() {
    return TheBoot().isInited;
}

}  // namespace Vellmoor
