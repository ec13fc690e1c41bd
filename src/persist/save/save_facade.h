// The way into the save tree for the rest of the game: makes, saves and loads it, and tells what changed.
#pragma once

#include "persist/save/built_tree.h"
#include "persist/save/saveable.h"
#include "persist/save/transcript.h"
#include "util/json/json_value.h"

namespace Vellmoor {

class Saveable::Facade {
  public:
    // A new tree. Ids start afresh, unless it is only a part beside the game's tree.
    template <class Root>
    static Shared<Root> CreateRoot(bool initBind = false, bool partial = false) {
        return std::static_pointer_cast<Root>(CreateRoot(SaveClassOf<Root>(), initBind, partial));
    }

    // Null when the archive has no root of that class. Then, and after an error, the ids of the tree in use
    // are as before. What nobody referred to stays in the archive.
    template <class Root>
    static Shared<Root> LoadRoot(JsonTable& archive, bool noInitBind = false, bool partial = false) {
        return std::static_pointer_cast<Root>(LoadRoot(SaveClassOf<Root>(), archive, noInitBind, partial));
    }
    template <class Root>
    static Shared<Root> LoadRoot(const std::string& file, bool noInitBind = false, bool partial = false) {
        auto archive = ReadArchive(file);
        return LoadRoot<Root>(archive, noInitBind, partial);
    }

    // The second half of a load, for a tree that another thread has built. The tree itself may then go.
    template <class Root>
    static Shared<Root> TakeOver(BuiltTree& tree, bool noInitBind = false, bool partial = false) {
        return std::static_pointer_cast<Root>(TakeOver(tree, noInitBind, partial));
    }

    // The archive as JSON text. When a record fails, it is missing, and nothing may be stored.
    static Text Save(Saveable& root);
    // What becomes the archive, for whoever makes it beside the main thread. Empty when a record fails.
    static std::optional<Transcript> TakeDown(Saveable& root);

    // Adds one table for each record that changed since the last call; null stands for what was removed.
    static void GenerateSubmit(Saveable& root, JsonTable& submit);

  private:
    static std::shared_ptr<Saveable> CreateRoot(const SaveClass& rootClass, bool initBind, bool partial);
    static std::shared_ptr<Saveable> LoadRoot(const SaveClass& rootClass, JsonTable& archive, bool noInitBind,
                                              bool partial);
    static std::shared_ptr<Saveable> TakeOver(BuiltTree& tree, bool noInitBind, bool partial);
    static JsonTable ReadArchive(const std::string& file);
};

}  // namespace Vellmoor
