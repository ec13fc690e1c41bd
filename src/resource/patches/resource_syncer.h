// Brings the patched files of this device up to the list of the running version: finds what is missing, asks
// the player, and downloads one file after the other. In this order, each once:
//     co_await syncer.SmartModifyGameVersionInfo(context, version, prepared);
//     HotPatch::ColdInit(version);
//     syncer.DoWork(context, version, done);
// `done` alone tells that all is there; a player who declines has quit.
#pragma once

#include <map>
#include <memory>
#include <optional>

#include "base/date_time.h"
#include "resource/patches/hot_patch_test_in_app.h"
#include "resource/patches/i_resource_syner_context.h"

namespace Vellmoor {

class ResourceSyncer {
  public:
    // Both outlive the syncer, as the context does. The version may lose its patches here, or get those of
    // the self-test.
    engine::Routine SmartModifyGameVersionInfo(IResourceSynerContext& context, GameVersionInfo& gv,
                                               std::function<void()> onCompleted);
    void DoWork(IResourceSynerContext& context, const GameVersionInfo& gv, std::function<void()> callback);
    // For tools: asks nobody, and a download that fails is an error.
    engine::Routine DoWorkDevOnly(const GameVersionInfo& gv);

    bool IsWorking() const { return isWorking_; }
    bool IsDead() const { return isDead_; }  // it is known what there is to do
    bool IsDownloading() const { return startedAt_.has_value(); }
    float Progress() const;  // from 0 to 1
    std::string Message() const { return message_ ? message_() : ""; }
    int Elapsed() const;  // milliseconds of downloading
    float Speed() const;  // bytes in each of them
    int64_t TotalDownloadedSize() const { return downloadedFileSize_ + CurrentFileDownloadedSize(); }
    int64_t CurrentFileDownloadedSize() const;
    float TotalSizeKB() const { return totalSizeKB_; }
    float CurrentFileSizeKB() const { return current_ ? current_->size : 0; }
    std::string CurrentFile() const { return current_ ? current_->name : ""; }
    int TotalFileCount() const { return totalFileCount_; }

  private:
    using Action = std::function<void()>;

    engine::Routine Work();
    void ReadPackedMd5();
    engine::Routine Sync();
    bool IsForThisDevice(const Patch& patch) const;
    bool HasToBeDownloaded(const Patch& patch) const;

    void OfferToPlayer();
    void CheckNetwork();
    void StartDownload();
    engine::Routine DownloadAll(Action failed);
    engine::RoutineOf<std::string> Download(const Patch& patch);
    engine::Routine Complete();
    void TakeVersion();
    void StopWatch();

    std::string Text(std::string_view key, std::string_view defaultText,
                     std::initializer_list<Value> values = {}) const;

    IResourceSynerContext* context_ = nullptr;  // none for a tool
    Action callback_;
    Shared<Patches> patches_;
    std::map<std::string, std::string> packedMd5_;  // of the files that the game came with
    std::vector<Patch> toBeDownloaded_;
    std::function<std::string()> message_;
    bool isWorking_ = false, isStarted_ = false, isDead_ = false;

    std::optional<Patch> current_;
    std::unique_ptr<engine::HttpCall> request_;
    int64_t downloadedFileSize_ = 0;
    float totalSizeKB_ = 0;
    int totalFileCount_ = 0;
    std::optional<int64_t> startedAt_;  // on the engine's clock
    TimeSpan downloadTime_{};           // before that

    GameVersionInfo* tested_ = nullptr;  // by the self-test
    std::unique_ptr<HotPatchTestInApp> test_;
};

}  // namespace Vellmoor
