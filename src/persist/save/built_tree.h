// A save tree that was built from an archive. Nobody has it yet, so any thread may build it while the game
// goes on. The main thread then takes it over: Saveable::Facade::TakeOver<RuntimeData>(tree).
#pragma once

#include "persist/save/archive_loader.h"

namespace Vellmoor {

class BuiltTree {
  public:
    BuiltTree(const SaveClass& rootClass, JsonTable archive);
    BuiltTree(const BuiltTree&) = delete;

  private:
    friend class Saveable::Facade;

    const size_t count_;  // of what the archive held
    JsonTable archive_;   // what nobody referred to
    ArchiveLoader loader_{archive_};
    std::shared_ptr<Saveable> root_;  // null when the archive has none
};

}  // namespace Vellmoor
