// Writes a save tree as its archive: one table of attributes for each record, under its save name.
#pragma once

#include "persist/save/save_walk.h"

namespace Vellmoor {

class ArchiveWriter final : public SaveWalk {
  public:
    explicit ArchiveWriter(JsonWriter& archive) : archive_(archive) {}

  protected:
    void Enter(std::string_view attribute, Saveable& record) override;

  private:
    JsonWriter& archive_;
};

}  // namespace Vellmoor
