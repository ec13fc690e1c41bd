#include "persist/save/built_tree.h"

#include <fstream>

#include "persist/save/save_diagnostics.h"

namespace Vellmoor {

BuiltTree::BuiltTree(const SaveClass& rootClass, JsonTable archive)
    : count_(archive.Count()), archive_(std::move(archive)) {
    const auto& orderFile = Saveable::DebugFacade::GetHooks().CreateSeqDebugFile;
    std::ofstream order;
    if (!orderFile.empty()) order.open(orderFile, std::ios::app);
    auto timer = Saveable::DebugFacade::TimeOf("★★★★ CreateSaveablePojoRoot");
    root_ = loader_.LoadRoot(rootClass, order.is_open() ? &order : nullptr);
}

}  // namespace Vellmoor
