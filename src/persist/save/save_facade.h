// The way into the save tree for the rest of the game: makes a root, saves it, loads it, collects what changed.
#pragma once

#include "persist/save/saveable.h"

namespace Vellmoor {

class Saveable::Facade {
 public:
    // A new tree; ids start afresh unless it is only part of another one.
    template <class Root>
    static Shared<Root> CreateRoot(bool initBind = false, bool partial = false) {
        return std::static_pointer_cast<Root>(CreateRoot(Root::ClassOfRecord(), initBind, partial));
    }

    // Null when the archive has no root of that class; the ids of the tree in use are then as before. What nobody
    // referred to stays in the archive.
    template <class Root>
    static Shared<Root> LoadRoot(JsonTable& archive, bool noInitBind = false, bool partial = false) {
        return std::static_pointer_cast<Root>(LoadRoot(Root::ClassOfRecord(), archive, noInitBind, partial));
    }

    // Null, with an error in the log, when the tree can't be written: then nothing may be stored.
    static std::optional<JsonTable> Save(Saveable& root);

    // Adds one table for each record that changed since the last call.
    static void GenerateSubmit(Saveable& root, JsonTable& submit);

 private:
    static std::shared_ptr<Saveable> CreateRoot(const SaveClass& rootClass, bool initBind, bool partial);
    static std::shared_ptr<Saveable> LoadRoot(const SaveClass& rootClass, JsonTable& archive, bool noInitBind,
                                              bool partial);
};

}  // namespace Vellmoor
