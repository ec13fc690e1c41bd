// Unloads, at its end, the bundles that were opened since its beginning, whoever opened them:
//     auto cleaner = SmartABCacheCleaner::NewInstance(bundles);
#pragma once

#include "resource/bundles/loaded_bundles.h"

namespace Vellmoor {

class SmartABCacheCleaner {
  public:
    static SmartABCacheCleaner NewInstance(LoadedBundles& all) { return {all, true}; }
    static SmartABCacheCleaner NewInstanceOnlyAB(LoadedBundles& all) {
        return {all, false};
    }  // templates stay
    ~SmartABCacheCleaner() { all_.UnloadAllExcept(before_, !unloadAllAssets_); }
    SmartABCacheCleaner(const SmartABCacheCleaner&) = delete;

    std::vector<std::string> Added() const {
        auto names = all_.Names();
        std::erase_if(names, [this](const auto& name) { return before_.contains(name); });
        return names;
    }

    static void UnloadNamed(LoadedBundles& all, bool unloadAllAssets) {
        all.UnloadAllExcept({}, !unloadAllAssets);
    }

  private:
    SmartABCacheCleaner(LoadedBundles& all, bool unloadAllAssets)
        : all_(all), unloadAllAssets_(unloadAllAssets) {
        for (const auto& name : all.Names()) before_.insert(name);
    }

    LoadedBundles& all_;
    const bool unloadAllAssets_;
    std::set<std::string> before_;
};

}  // namespace Vellmoor
