#include "resource/patches/resource_syncer.h"

#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/loop/main_thread.h"
#include "engine/platform/device.h"
#include "engine/platform/files.h"
#include "engine/platform/threads.h"
#include "env/kt_engine_env.h"
#include "log/kt_log_manager.h"
#include "resource/patches/hot_patch.h"
#include "util/common/string_ext_files.h"
#include "util/pack/digests.h"
#include "util/tasks/kt_utils_ex.h"

namespace Vellmoor {

using engine::Routine;

namespace {

const LazyLogger logger("HotPatch");

constexpr engine::Color white{1, 1, 1, 1}, red{1, 0, 0, 1};
constexpr auto platform = "linux", testPlatform = "android";
constexpr auto silent = "silent";

int64_t BytesOf(float kilobytes) {
    return static_cast<int64_t>(double{kilobytes} * 1024);
}

std::string Size(int64_t bytes) {
    return StringExt::ToMBKBB(bytes);
}

// Only a whole file takes its place, and its checksum file comes last.
std::string Install(const std::string& aside, const std::string& file, const std::string& md5) {
    try {
        if (MD5Utils::InCapitals(MD5Utils::GetMD5WithFilePath(aside)) != MD5Utils::InCapitals(md5))
            return "md5不一致";
        engine::MoveFile(aside, file);
        engine::WriteFile(file + ".md5", md5);
        return "";
    } catch (const std::exception& error) {
        return error.what();
    }
}

// To read a large file, and to wait until the disk has it, takes longer than a frame.
engine::CompletionOf<std::string> InstallBeside(const std::string& aside, const std::string& file,
                                                const std::string& md5) {
    engine::CompletionOf<std::string> fault;
    engine::RunOnWorker([=] {
        engine::RunOnMainThread([fault, result = Install(aside, file, md5)] { fault.Finish(result); });
    });
    return fault;
}

}  // namespace

// --- What the version says ---

Routine ResourceSyncer::SmartModifyGameVersionInfo(IResourceSynerContext& context, GameVersionInfo& gv,
                                                   std::function<void()> onCompleted) {
    isWorking_ = true;
    context_ = &context;
    if (HotPatchTestConfig::DisableHotPatch()) {
        logger->Warn("目前配置禁用HotPatch，故此清除热更信息。");
        gv.patches = nullptr;
        co_return onCompleted();
    }

    bool hasFiles = gv.patches && !gv.patches->files.empty();
    auto mode = HotPatchTestConfig::ForceHotPatchTestInAppMode();
    if (mode && !hasFiles) {
        tested_ = &gv;
        test_ = std::make_unique<HotPatchTestInApp>(*mode == "normal");
        logger->Warn(*mode == "normal" ? "启动HotFix自动测试：正常模式。" : "启动HotFix自动测试：错误模式。");
        auto [patches, reason] = co_await test_->PrepareFakeHotPatch();
        if (!patches) {
            auto message = StringExt::f("[{0}]: HotFix自测失败，请联系程序员OV。按确定键关闭程序。", reason);
            co_return context.ShowMessageBox("严重错误", message, white, &KTUtilsEx::ExitApp, "确认");
        }
        gv.patches = patches;
        co_return onCompleted();
    }
    if (mode) logger->Warn("因为目前有真正的HotFix，因此无法进行强制HotFix测试。");

    if (hasFiles) {
        logger->Warn("目前有热更。");
    } else if (gv.patches) {
        logger->Warn("目前有热更，然而热更内容是空。");
        gv.patches = nullptr;
    } else {
        logger->Info("目前没有热更。");
    }
    onCompleted();
}

void ResourceSyncer::DoWork(IResourceSynerContext& context, const GameVersionInfo& gv,
                            std::function<void()> callback) {
    context_ = &context;
    callback_ = std::move(callback);
    patches_ = gv.patches;
    context.StartRoutine(Work());
}

Routine ResourceSyncer::DoWorkDevOnly(const GameVersionInfo& gv) {
    context_ = nullptr;
    callback_ = nullptr;
    patches_ = gv.patches;
    return Work();
}

Routine ResourceSyncer::Work() {
    if (std::exchange(isStarted_, true)) throw Error("应用编程错误：ResourceSyncer只能用一次");
    logger->Info("开始同步热更");
    ReadPackedMd5();
    co_await Sync();
    isDead_ = true;
}

// Lines of a file's name, a "/" and its checksum.
void ResourceSyncer::ReadPackedMd5() {
    auto text = engine::ReadFile(KTEngineEnv::InStreamingAssetsFolder("ABMD5.txt"));
    if (!text) throw Error("热更失败，找不到ABMD5.txt，请确定StreamingAsset下没有任何资源。");
    packedMd5_.clear();
    for (const auto& line : Split(*text, "\n")) {
        auto parts = Split(line, "/");
        if (parts.size() < 2) continue;
        if (!packedMd5_.emplace(parts[0], Replaced(parts[1], "\r", "")).second)
            throw Error(StringExt::f("ABMD5文件内容[{0}]重复，可能是SVN自动合并本地和远程了。", parts[0]));
    }
}

// --- What there is to do ---

Routine ResourceSyncer::Sync() {
    HotPatch::DeleteAllWastePatches(patches_ ? *patches_ : Patches());
    if (!patches_ || patches_->files.empty()) {
        if (context_ != nullptr) context_->SetLocalPatchVersion(0);
        co_return co_await Complete();
    }

    int applicable = 0;
    for (const auto& patch : patches_->files) {
        if (!IsForThisDevice(patch)) continue;
        ++applicable;
        if (HasToBeDownloaded(patch)) toBeDownloaded_.push_back(patch);
    }
    totalFileCount_ = static_cast<int>(toBeDownloaded_.size());
    if (toBeDownloaded_.empty()) {
        logger->Warn("没有需要下载的热更文件, [{0}]个热更文件都已经在本地.", {applicable});
        TakeVersion();
        co_return co_await Complete();
    }

    bool isSilent = patches_->kickofftype == silent;
    if (!isSilent) {
        for (const auto& patch : toBeDownloaded_) totalSizeKB_ += patch.size;
    }
    if (context_ == nullptr) co_return co_await DownloadAll([] { throw Error("下载HotPatch失败"); });
    isSilent ? StartDownload() : OfferToPlayer();
}

bool ResourceSyncer::IsForThisDevice(const Patch& patch) const {
    return patch.platform.find(platform) != patch.platform.npos ||
           (test_ && patch.platform.find(testPlatform) != patch.platform.npos);
}

bool ResourceSyncer::HasToBeDownloaded(const Patch& patch) const {
    if (!HotPatch::IsPatchName(patch.name)) {
        logger->Warn("热更文件名无效：[{0}]", {patch.name});
        return false;
    }
    auto file = KTEngineEnv::InHotPatchFolder(patch.name);
    if (StringExt::ExistsAsFile(file) && StringExt::ExistsAsFile(file + ".md5")) {
        bool isSame = engine::ReadFile(file + ".md5") == patch.md5;
        logger->Trace(isSame ? "{0} 缓存md5检测一致，跳过下载" : "{0} 缓存md5不一致，删除原文件并重新下载",
                      {patch.name});
        if (!isSame) HotPatch::DelThisPatch(patch.name);
        return !isSame;
    }
    auto packed = packedMd5_.find(patch.name);
    if (packed == packedMd5_.end()) {
        logger->Trace("{0}原有StreamAssets目录下无此Ab包，需要下载", {patch.name});
        return true;
    }
    bool isSame = MD5Utils::InCapitals(packed->second) == patch.md5;
    logger->Trace(
        isSame ? "{0}与SteamAssets目录下md5检测一致，跳过下载" : "{0}与SteamAssets目录下不一致，需要下载",
        {patch.name});
    return !isSame;
}

void ResourceSyncer::OfferToPlayer() {
    context_->ShowHotFixPanel({
        .message = Text("ResourceSyncer_HasHotFix", "有更新补丁，大小为（{0}MB）",
                        {FormatOne(totalSizeKB_ / 1024, "0.00")}),
        .content = patches_->content,
        .confirmText = Text("ResourceSyncer_HasHotFix_Confirm", "下载"),
        .cancelText = Text("ResourceSyncer_HasHotFix_Cancel", "退出"),
        .newContentText = Text("ResourceSyncer_HasHotFix_NewContentBtn", "本次更新"),
        .oldContentText = Text("ResourceSyncer_HasHotFix_OldContentBtn", "历史更新"),
        .confirm = [this] { CheckNetwork(); },
        .cancel = &KTUtilsEx::ExitApp,
    });
}

// Without any network the download fails at once, and asks whether to try again.
void ResourceSyncer::CheckNetwork() {
    if (engine::ReachableNetwork() != engine::Network::Carrier) return StartDownload();
    context_->ShowConfirmPanel(
        Text("ResourceSyncer_ContinueDownload", "当前不是在wifi环境下，是否继续下载"),
        [this] { StartDownload(); }, &KTUtilsEx::ExitApp, "确定", "取消");
}

// --- Downloading ---

void ResourceSyncer::StartDownload() {
    context_->StartRoutine(DownloadAll([this] {
        auto message = Text("ResourceSyncer_DownloadError_Title", "错误") + "\r\n" +
                       Text("ResourceSyncer_DownloadError", "下载资源错误，请检查网络");
        context_->ShowConfirmPanel(
            message, [this] { StartDownload(); }, &KTUtilsEx::ExitApp, Text("ResourceSyncer_RETRY", "重试"),
            Text("ResourceSyncer_HasHotFix_Cancel", "退出"));
    }));
}

Routine ResourceSyncer::DownloadAll(Action failed) {
    if (!StringExt::ExistsAsFolder(engine::DataFolder())) {
        if (context_ == nullptr) throw Error("存储路径读取失败");
        auto message = Text("ResourceSyncer_SaveError", "存储路径读取失败，您需要重启电脑，再运行游戏");
        co_return context_->ShowMessageBox("", message, red, nullptr, "确认");
    }
    logger->Info("开始下载热更，总共 [{0}] 个文件, [{1}]。",
                 {toBeDownloaded_.size(), Size(BytesOf(totalSizeKB_))});
    startedAt_ = engine::TheClock().Ticks();
    while (!toBeDownloaded_.empty()) {
        const Patch patch = toBeDownloaded_.back();
        if (context_ != nullptr && patches_->kickofftype != silent) {
            message_ = [this, name = patch.name] {
                return Text("ResourceSyncer_Downloading",
                            "正在下载更新包{0}，速度{1:0.0}KB。已经下载{2:0.0}%",
                            {name, Speed(), Progress() * 100});
            };
        }
        auto fault = co_await Download(patch);
        if (!fault.empty()) {
            StopWatch();
            logger->Error("[{0}] 下载失败 [{1}]", {patch.getUrl(), fault});
            co_return failed();
        }
        toBeDownloaded_.pop_back();
    }
    TakeVersion();
    co_await Complete();
}

// Gives what went wrong.
engine::RoutineOf<std::string> ResourceSyncer::Download(const Patch& patch) {
    logger->Trace("开始下载{0}", {patch.getUrl()});
    const auto aside = KTEngineEnv::InPersistentDataFolder("brindlcove_hotpatch.part");
    current_ = patch;
    // The listed size is rounded.
    request_ = std::make_unique<engine::HttpCall>(engine::HttpRequest{
        .url = patch.getUrl(), .file = aside, .mostBytes = static_cast<size_t>(BytesOf(patch.size + 1))});
    co_await request_->Done();
    auto fault = request_->Answer().error;
    auto size = CurrentFileDownloadedSize();
    if (fault.empty())
        fault = co_await InstallBeside(aside, KTEngineEnv::InHotPatchFolder(patch.name), patch.md5);
    request_ = nullptr;
    current_ = std::nullopt;
    StringExt::SafeDeleteFile(aside);
    if (!fault.empty()) co_return fault;
    downloadedFileSize_ += size;
    logger->Trace("{0} 下载完毕", {patch.getUrl()});
    co_return "";
}

void ResourceSyncer::TakeVersion() {
    if (context_ != nullptr) context_->SetLocalPatchVersion(patches_->version);
}

Routine ResourceSyncer::Complete() {
    if (totalFileCount_ > 0) {
        logger->Info(
            "热更全部下载完成。[{0}]Files, [{1}], [{2}/S], [{3:0.0}S].",
            {totalFileCount_, Size(BytesOf(totalSizeKB_)), Size(static_cast<int64_t>(double{Speed()} * 1024)),
             static_cast<double>(Elapsed()) / 1000});
    }
    StopWatch();
    message_ = [this] { return Text("ResourceSyncer_Downloaded", "更新补丁下载完成。"); };
    if (test_) {
        auto fault = co_await test_->CheckAfterHotPatched();
        if (!fault.empty()) {
            auto message = StringExt::f("[{0}]: HotFix自测失败，请联系程序员。按确定键退出游戏。", fault);
            co_return context_->ShowMessageBox("严重错误", message, white, &KTUtilsEx::ExitApp, "确认");
        }
        tested_->patches = nullptr;
        HotPatch::ColdInit(*tested_);
        tested_ = nullptr;
        test_ = nullptr;
    }
    if (callback_) callback_();
}

// --- How far it is ---

void ResourceSyncer::StopWatch() {
    downloadTime_ = std::chrono::milliseconds(Elapsed());
    startedAt_ = std::nullopt;
}

int ResourceSyncer::Elapsed() const {
    TimeSpan running(startedAt_ ? engine::TheClock().Ticks() - *startedAt_ : 0);
    return static_cast<int>(
        std::chrono::duration_cast<std::chrono::milliseconds>(downloadTime_ + running).count());
}

float ResourceSyncer::Speed() const {
    return Elapsed() < 1 ? 0 : static_cast<float>(TotalDownloadedSize()) / static_cast<float>(Elapsed());
}

float ResourceSyncer::Progress() const {
    return totalSizeKB_ == 0 ? 0 : static_cast<float>(TotalDownloadedSize()) / 1024 / totalSizeKB_;
}

int64_t ResourceSyncer::CurrentFileDownloadedSize() const {
    return request_ ? static_cast<int64_t>(request_->BytesReceived()) : 0;
}

std::string ResourceSyncer::Text(std::string_view key, std::string_view defaultText,
                                 std::initializer_list<Value> values) const {
    return context_ == nullptr ? "" : context_->LoadText(key, defaultText, values);
}

}  // namespace Vellmoor
