#include "persist/save/save_facade.h"

#include <fstream>

#include "base/format.h"
#include "log/kt_log_manager.h"
#include "persist/save/archive_loader.h"
#include "persist/save/archive_writer.h"
#include "persist/save/gen_all_ids.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/save_diagnostics.h"
#include "persist/save/submit_walk.h"
#include "util/common/string_ext_files.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

void GiveIds(Saveable& root) {
    GenAllIDs(root);
    MaxIDUtils::StoreIn(root);
}

// The ids of the tree in use come back unless the new tree is complete.
class FreshIds {
  public:
    explicit FreshIds(bool partial) {
        if (!partial) inUse_ = MaxIDUtils::Take();
    }
    ~FreshIds() {
        if (inUse_) MaxIDUtils::Put(std::move(*inUse_));
    }
    void Keep() { inUse_.reset(); }

  private:
    std::optional<MaxIDUtils::HighestIds> inUse_;
};

}  // namespace

std::shared_ptr<Saveable> Saveable::Facade::CreateRoot(const SaveClass& rootClass, bool initBind,
                                                       bool partial) {
    if (!partial) MaxIDUtils::Reset();
    auto root = rootClass.create();
    root->Id();
    if (initBind) root->InitBind();
    return root;
}

std::shared_ptr<Saveable> Saveable::Facade::LoadRoot(const SaveClass& rootClass, JsonTable& archive,
                                                     bool noInitBind, bool partial) {
    const auto& hooks = DebugFacade::GetHooks();
    std::ofstream order;
    if (!hooks.CreateSeqDebugFile.empty()) order.open(hooks.CreateSeqDebugFile, std::ios::app);

    FreshIds ids(partial);
    auto count = archive.Count();
    ArchiveLoader loader(archive, order.is_open() ? &order : nullptr);
    auto root = loader.LoadRoot(rootClass);
    if (root == nullptr) return nullptr;
    if (hooks.ServerDataAfterLoad) {
        hooks.ServerDataAfterLoad(Format("[{0}] 新版本，原有 [{1}] 个。", {root->Id(), count}), *root,
                                  archive, loader.Warnings());
    }
    auto logger = KTLogManager::GetLogger("Booter");
    for (const auto& warning : loader.Warnings()) logger->Warn(warning);

    loader.RaiseIds();
    MaxIDUtils::RaiseFrom(*root);
    if (!noInitBind) loader.InitBind(*root);
    ids.Keep();
    DebugFacade::Current().statics.SubmitSeq = -1;
    return root;
}

JsonTable Saveable::Facade::ReadArchive(const std::string& file) {
    auto archive = MiniJSONV2::jsonDecode(StringExt::ReadAllText(file));
    if (!archive.IsTable()) throw FormatError(file + " is no archive");
    archive.AsTable().Remove("runtimedataToken");  // the server's, and no record
    return std::move(archive).AsTable();
}

Text Saveable::Facade::Save(Saveable& root) {
    auto logger = KTLogManager::GetLogger("Submit");
    logger->Info("开始存盘");
    try {
        GiveIds(root);
        JsonWriter archive(KTMiniJSON::Style());
        archive.BeginTable();
        ArchiveWriter(archive).Run(root);
        archive.EndTable();
        logger->Info("存盘结束");
        return archive.Take();
    } catch (...) {
        logger->Error(std::current_exception(), "存盘异常");
        return {};
    }
}

void Saveable::Facade::GenerateSubmit(Saveable& root, JsonTable& submit) {
    GiveIds(root);
    auto& [counts, log, hooks] = DebugFacade::Current();
    counts.BeginRound();
    log.Reset();
    auto timer = ExeTimer::GetSilent("GenerateSubmit");
    SubmitWalk(submit, counts, log).Run(root);
    timer.Dispose();
    counts.EndRound(static_cast<int>(submit.Count()), timer.ResultStr());

    auto logger = KTLogManager::GetLogger("Submit");
    if (logger->IsDebugEnabled()) logger->Debug(counts.GetSubmitStatics());
    DebugFacade::LogResourceUsageInfo();
    if (hooks.SubmitRuntimeAction) {
        hooks.SubmitRuntimeAction(counts.SubmitSeq, counts.SkippedSubmitThisRound, submit, log.ResetLog());
    }
}

}  // namespace Vellmoor
