// Writes a save tree as its archive: one table of attributes for each record, under its save name.
#pragma once

#include <unordered_map>

#include "persist/save/save_walk.h"

namespace Vellmoor {

class ArchiveWriter final : public SaveWalk {
  public:
    explicit ArchiveWriter(JsonWriter& archive) : archive_(archive) {}

    // Two records with one id hide each other in the archive.
    bool HasRepeatedIds();

  protected:
    void Enter(std::string_view attribute, Saveable& record) override;

  private:
    JsonWriter& archive_;
    std::unordered_map<const SaveClass*, std::vector<int32_t>> ids_;
    std::string text_;
};

}  // namespace Vellmoor
