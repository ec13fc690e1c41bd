// Gives every record of a save tree an id of its own, before the tree is written or submitted: a parent names
// its children by their ids. Two records with one id would hide each other, so the second gets a new one.
#pragma once

#include <cstdint>
#include <unordered_map>
#include <vector>

#include "persist/save/save_class.h"

namespace Vellmoor {

void GenAllIDs(Saveable& root);

// Finds out whether two records have one id, at less cost than finding out which.
class SeenIds {
  public:
    void Add(const SaveClass& saveClass, int32_t id) { ids_[&saveClass].push_back(id); }
    bool HasRepeated();

  private:
    std::unordered_map<const SaveClass*, std::vector<int32_t>> ids_;
};

}  // namespace Vellmoor
