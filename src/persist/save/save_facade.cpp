/*
 * Keeps the highest ids held by MaxIDUtils in step with whichever save tree is in use. A load
 * builds a tree from an archive table and then takes it over: ids are raised first, then records
 * bind, and only after that do the new ids become final. Saving and submitting both call
 * MaxIDUtils::StoreIn on the root before they go over the tree. A failed save is logged and comes
 * back empty instead of throwing.
 */
#include "persist/save/save_facade.h"

#include "base/format.h"
#include "log/kt_log_manager.h"
#include "persist/save/gen_all_ids.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/save_diagnostics.h"
#include "persist/save/submit_walk.h"
#include "util/common/string_ext_files.h"
#include "util/json/mini_json.h"

namespace Vellmoor {

namespace {

// The ids of the tree in use come back unless the new tree is complete.
class FreshIds {
  public:
    // For a partial tree inUse_ stays empty, so the destructor leaves the ids alone.
    explicit FreshIds(bool partial) {
        if (!partial) inUse_ = MaxIDUtils::Take();
    }
    ~FreshIds() {
        // Also runs when an exception leaves TakeOver, for instance from a record's InitBind.
        if (inUse_) MaxIDUtils::Put(std::move(*inUse_));
    }
    void Keep() { inUse_.reset(); }

  private:
    std::optional<MaxIDUtils::HighestIds> inUse_;
};

}  // namespace

std::shared_ptr<Saveable> Saveable::Facade::CreateRoot(const SaveClass& rootClass, bool initBind,
                                                       bool partial) {
    // Must come before Id() below, which draws the root's number; a later reset would forget that
    // the number is taken.
    if (!partial) MaxIDUtils::Reset();
    auto root = rootClass.create();
    root->Id();
    if (initBind) root->InitBind();
    return root;
}

std::shared_ptr<Saveable> Saveable::Facade::LoadRoot(const SaveClass& rootClass, JsonTable& archive,
                                                     bool noInitBind, bool partial) {
    BuiltTree tree(rootClass, std::move(archive));
    auto root = TakeOver(tree, noInitBind, partial);
    // The archive was moved into the tree, so what is left of it has to be handed back to the
    // caller.
    archive = std::move(tree.archive_);
    return root;
}

std::shared_ptr<Saveable> Saveable::Facade::TakeOver(BuiltTree& tree, bool noInitBind, bool partial) {
    const auto& root = tree.root_;
    const auto& loader = tree.loader_;
    for (const auto& warning : loader.Warnings()) KTLogManager::GetLogger("Booter")->Warn(warning);
    // Returns before FreshIds takes the ids, so a load without a root never touches them.
    if (root == nullptr) return nullptr;

    FreshIds ids(partial);
    const auto& hooks = DebugFacade::GetHooks();
    if (hooks.ServerDataAfterLoad) {
        auto memo = Format("[{0}] 新版本，原有 [{1}] 个。", {root->Id(), tree.count_});
        hooks.ServerDataAfterLoad(memo, *root, tree.archive_, loader.Warnings());
    }

    // Before InitBind, because a record made while binding may ask for an id and must not get one
    // that the archive already uses.
    loader.RaiseIds();
    MaxIDUtils::RaiseFrom(*root);
    if (!noInitBind) {
        auto timer = DebugFacade::TimeOf("★★★★ pojoDict.InitBind");
        loader.InitBind(*root);
    }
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
    auto transcript = TakeDown(root);
    return transcript ? Text(transcript->ToArchive()) : Text();
}

std::optional<Transcript> Saveable::Facade::TakeDown(Saveable& root) {
    auto logger = KTLogManager::GetLogger("Submit");
    logger->Info("开始存盘");
    try {
        // Stands inside the try, so an error here also gives an empty result.
        MaxIDUtils::StoreIn(root);
        auto transcript = Transcript::Of(root);
        logger->Info("存盘结束");
        return transcript;
    } catch (...) {
        logger->Error(std::current_exception(), "存盘异常");
        return std::nullopt;
    }
}

void Saveable::Facade::GenerateSubmit(Saveable& root, JsonTable& submit) {
    GenAllIDs(root);
    // After GenAllIDs, so that ids handed out there are counted too.
    MaxIDUtils::StoreIn(root);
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
