// Writes a save tree as its archive: one table of attributes for each record, under its save name.
#pragma once

#include "persist/save/gen_all_ids.h"
#include "persist/save/save_walk.h"

namespace Vellmoor {

class ArchiveWriter final : public SaveWalk {
  public:
    explicit ArchiveWriter(JsonWriter& archive) : archive_(archive) {}
    // Then the archive is of no use: two records hide each other in it.
    bool HasRepeatedIds() { return ids_.HasRepeated(); }

  protected:
    void Enter(std::string_view attribute, Saveable& record) override;

  private:
    JsonWriter& archive_;
    SeenIds ids_;
    std::string saveName_;
};

}  // namespace Vellmoor
