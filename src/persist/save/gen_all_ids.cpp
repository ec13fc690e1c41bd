#include "persist/save/gen_all_ids.h"

#include <unordered_set>

#include "log/kt_log_manager.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/save_walk.h"

namespace Vellmoor {

namespace {

// The first use of its id gives a record one.
class IdWalk final : public SaveWalk {
  public:
    SeenIds ids;

  protected:
    void Enter(std::string_view, Saveable& record) override { ids.Add(record.GetSaveClass(), record.Id()); }
};

class RenameWalk final : public SaveWalk {
  protected:
    void Enter(std::string_view, Saveable& record) override {
        auto& taken = taken_[&record.GetSaveClass()];
        if (taken.insert(record.Id()).second) return;

        auto sharedName = record.SaveNameG();
        do record.SetId(MaxIDUtils::SafetGetNextID(record.GetSaveClass()));
        while (!taken.insert(record.Id()).second);
        KTLogManager::GetLogger("Submit")->Error("{0} 的ID重复，改为 {1}", {sharedName, record.SaveNameG()});
    }

  private:
    std::unordered_map<const SaveClass*, std::unordered_set<int32_t>> taken_;
};

class MarkWalk final : public SaveWalk {
  protected:
    void Enter(std::string_view, Saveable& record) override { record.MarkAll(); }
};

}  // namespace

void GenAllIDs(Saveable& root) {
    IdWalk walk;
    walk.Run(root);
    if (!walk.ids.HasRepeated()) return;
    RenameWalk().Run(root);
    // The server and its parents' last submits know a renamed record by its old id.
    MarkWalk().Run(root);
}

bool SeenIds::HasRepeated() {
    for (auto& [saveClass, ids] : ids_) {
        std::sort(ids.begin(), ids.end());
        if (std::adjacent_find(ids.begin(), ids.end()) != ids.end()) return true;
    }
    return false;
}

}  // namespace Vellmoor
