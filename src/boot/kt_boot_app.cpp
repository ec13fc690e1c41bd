#include "boot/kt_boot_app.h"

#include <climits>

#include "base/not_built.h"
#include "base/process_wide.h"
#include "boot/kt_booter_shared.h"
#include "boot/kt_shared_mb.h"
#include "boot/screen_label.h"
#include "engine/platform/device.h"
#include "engine/platform/log.h"
#include "env/kt_engine_env.h"
#include "env/kt_special_version_info.h"
#include "log/kt_log_manager.h"
#include "net/client/action_client_booter.h"
#include "net/connection/socket_options.h"
#include "persist/tables/ct_facade_engine.h"
#include "resource/resource_loader.h"
#include "util/common/string_ext.h"
#include "util/container/container.h"
#include "util/container/run_once.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

namespace {

struct Boot {
    OneTimeRunHelper iceBind, coldBind;
    std::atomic<bool> isInited = false;
    int64_t basicManagedMem = 0;
    std::unique_ptr<engine::LogListener> uncaught;
};

Boot& TheBoot() {
    return ProcessWide<Boot>();
}

void RegisterServices() {
    Container::Register<SctSocketOptionsDevOnly>([] { return MakeShared<SctSocketOptionsDevOnly>(); });
    NotBuilt("EscapeURLEngine.Escape");
    ActionClientBooter::IceBind();
    NotBuilt("KTRestfulClient.Create");
}

// What nobody caught but the engine itself.
void LogUncaughtErrors() {
    TheBoot().uncaught = std::make_unique<engine::LogListener>(
        [fatal = KTLogManager::GetLogger("Fatal")](const engine::LogLine& line) {
            if (line.level != engine::LogLevel::Exception) return;
            fatal->Fatal("异常可能未捕获: {0}\n{1}", {line.message, line.trace});
        });
}

void ShowSpecialVersion() {
    const auto& message = KTEngineEnv::DevelopMsg();
    if (StringExt::InVisible(message)) return;
    constexpr engine::Color red{1, 0, 0, 1};
    ScreenLabel::Instance().Show(KTSpecialVersionInfo::Add(message), red, INT_MAX, 0, 5, 5);
    KTLogManager::GetLogger("Booter")->Warn("当前运行的是特别版本 [{0}]", {message});
}

}  // namespace

void KTBootApp::IceBind() {
    TheBoot().iceBind.TryRunOnce([] {
        engine::Log("KTBootApp.IceBind()");
        TheBoot().basicManagedMem = engine::UsedMemory().heapUsed;
        NotBuilt("PhoneMemUtils.GetUsedMemComplexString");
        KTSharedMB::Instance().Warmup();
        KTBooterShared::IceBind();
        RegisterServices();
    });
}

void KTBootApp::ColdBind(const Text& desKey, std::shared_ptr<IInitHelper> helper,
                         const std::vector<KTObjectPoolConfig>& templatePoolConfig) {
    TheBoot().coldBind.TryRunOnce([&] {
        Container::SetHideResolveException(false);
        LogUncaughtErrors();
        KTLogManager::GetLogger("Booter")->Info("KTBootApp.ColdBind... TargetMaxFrameDuration[{0}]",
                                                {KTUtilsEx::TargetMaxFrameDuration()});
        KTLogManager::GetLogger("mem")->Info("初始内存使用 {0:0.0}M",
                                             {StringExt::ToM(TheBoot().basicManagedMem)});
        KTBooterShared::ColdBind(desKey);
        if (helper) CTFacadeEngine::ColdBind(helper);
        NotBuilt("DebugFacade.ColdBind");
        ResourceLoader::ResetPoolConfig(templatePoolConfig);
        ActionClientBooter::ColdBind();
        ShowSpecialVersion();
        TheBoot().isInited = true;
    });
}

bool KTBootApp::Inited() {
    return TheBoot().isInited;
}

}  // namespace Vellmoor
