#include "persist/save/save_facade.h"

#include "log/kt_log_manager.h"
#include "persist/save/archive_loader.h"
#include "persist/save/archive_writer.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/submit_walk.h"

namespace Vellmoor {

std::shared_ptr<Saveable> Saveable::Facade::CreateRoot(const SaveClass& rootClass, bool initBind, bool partial) {
    if (!partial) MaxIDUtils::Reset();
    auto root = rootClass.create();
    root->Id();
    if (initBind) root->InitBind();
    return root;
}

std::shared_ptr<Saveable> Saveable::Facade::LoadRoot(const SaveClass& rootClass, JsonTable& archive, bool noInitBind,
                                                     bool partial) {
    auto idsInUse = partial ? MaxIDUtils::Counts() : MaxIDUtils::Take();
    auto putBack = [&] {
        if (!partial) MaxIDUtils::Put(std::move(idsInUse));
    };
    try {
        auto root = ArchiveLoader(archive).LoadRoot(rootClass, noInitBind);
        if (root == nullptr) putBack();
        return root;
    } catch (...) {
        putBack();
        throw;
    }
}

std::optional<JsonTable> Saveable::Facade::Save(Saveable& root) {
    auto logger = KTLogManager::GetLogger("Submit");
    logger->Info("开始存盘");
    try {
        auto archive = ArchiveWriter().Write(root);
        logger->Info("存盘结束");
        return archive;
    } catch (const std::exception&) {
        logger->Error(std::current_exception(), "存盘异常");
        return std::nullopt;
    }
}

void Saveable::Facade::GenerateSubmit(Saveable& root, JsonTable& submit) {
    ArchiveWriter::GenAllIDs(root);  // a parent's changes name its children by their ids
    SubmitWalk(submit).Visit(root);
}

}  // namespace Vellmoor
