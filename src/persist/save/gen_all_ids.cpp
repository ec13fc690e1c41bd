#include "persist/save/gen_all_ids.h"

#include <unordered_set>

#include "log/kt_log_manager.h"
#include "persist/save/max_id_utils.h"
#include "persist/save/save_walk.h"

namespace Vellmoor {

namespace {

class IdWalk final : public SaveWalk {
  public:
    bool HasRenamed() const { return hasRenamed_; }

  protected:
    void Enter(std::string_view, Saveable& record) override {
        auto& ids = taken_[&record.GetSaveClass()];
        if (ids.insert(record.Id()).second) return;

        auto sharedName = record.SaveNameG();
        do record.SetId(MaxIDUtils::SafetGetNextID(record.GetSaveClass()));
        while (!ids.insert(record.Id()).second);
        hasRenamed_ = true;
        KTLogManager::GetLogger("Submit")->Error("{0} 的ID重复，改为 {1}", {sharedName, record.SaveNameG()});
    }

  private:
    std::unordered_map<const SaveClass*, std::unordered_set<int32_t>> taken_;
    bool hasRenamed_ = false;
};

}  // namespace

class MarkWalk final : public SaveWalk {
    void Enter(std::string_view, Saveable& record) override { record.MarkAll(); }
};

void GenAllIDs(Saveable& root) {
    IdWalk walk;
    walk.Run(root);
    // Parents and server know a renamed record by its old id.
    if (walk.HasRenamed()) MarkWalk().Run(root);
}

}  // namespace Vellmoor
