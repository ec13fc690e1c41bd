/*
 * Prepares what the rest of the boot relies on. The first stage counts the start, tests the
 * container and installs the log manager; the second binds the environment, hands over the key of
 * the packs and logs the build, the data folder and the device. The second asks for loggers by
 * name, so it can't run before the first.
 */
#include "boot/kt_booter_shared.h"

#include "boot/cloud/cloud_log_target.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "engine/platform/settings.h"
#include "env/kt_engine_env.h"
#include "log/jotwell/kt_log_manager_a_log_impl.h"
#include "log/jotwell/layout_renderers.h"
#include "util/container/container.h"
#include "util/container/kt_common.h"
#include "util/container/kt_utils_outputs.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

namespace {

void CountThisStart() {
    // With nothing stored yet the count is 1, and 2 is saved for the next start.
    int count = engine::Settings().GetInt(KTEngineEnv::GameStartCount, 1);
    AppRunCountLayoutRendererOV::Count = count;
    // A full disk is no reason not to play.
    engine::Guarded("the count of starts",
                    [&] { engine::Settings().Set(KTEngineEnv::GameStartCount, count + 1); });
}

void RegisterLogs() {
    CloudLog::IceBind();
    Container::Register<KTLogManager>([] { return MakeShared<KTLogManagerALogImpl>(); });
    // Resolves what the line above registered, so the two can't change places.
    KTLogManager::Install(Container::Resolve<KTLogManager>().Pointer());
}

}  // namespace

void KTBooterShared::IceBind() {
    engine::Log("KTBooterShared.IceBind()");
    CountThisStart();
    ContainerBySvc::ColdBind();
    // Tested before the log manager is registered, since that already goes through the container.
    // The error stops the first stage.
    if (!Container::SelfTest()) throw Error("请找OV。Container自测失败。");
    RegisterLogs();
}

void KTBooterShared::ColdBind(const Text& desKey) {
    engine::Log("KTBooterShared.ColdBind()");
    KTEngineEnv::ColdBind();
    KTUtilsKTLogImpl::ColdBind();
    // A missing key only skips this step; the log lines below are still written.
    if (!desKey.IsMissing()) TDES::LocalInstance().Init(desKey);

    auto booter = KTLogManager::GetLogger("Booter");
    booter->Info("编译信息 {0} {1}", {KTCommon::KTVersion, KTEngineEnv::CurrentBuildSysInfo()});
    booter->Info("本地路径 {0}", {engine::DataFolder()});
    KTLogManager::GetLogger("Perf")->Info(KTCommon::GetDeviceInfo());
}

}  // namespace Vellmoor
