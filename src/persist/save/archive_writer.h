// Writes a save tree as its archive: one table of attributes for each record, under its save name. The tree
// rests meanwhile, so all cores write at once, each a piece.
#pragma once

#include <string>
#include <vector>

#include "persist/save/save_walk.h"

namespace Vellmoor {

class ArchiveWriter final : public SaveWalk {
  public:
    // The pieces of the JSON text, one behind the other. An error in any record is raised here.
    std::vector<std::string> Write(Saveable& root);

  protected:
    void Enter(std::string_view attribute, Saveable& record) override;

  private:
    bool WritePieces();
    std::string WritePiece(size_t number) const;

    std::vector<Saveable*> records_;  // each before its children
    std::vector<std::string> pieces_;
};

}  // namespace Vellmoor
