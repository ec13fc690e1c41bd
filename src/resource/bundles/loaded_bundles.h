// The bundles that are open. Each is opened once, here or on another thread, and kept until it is unloaded;
// one that cannot be opened is reported once and not tried again.
#pragma once

#include <functional>
#include <future>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/scene/node.h"
#include "resource/bundles/asset_bundle.h"

namespace Vellmoor {

struct ABHot {
    AssetBundleRef AB;  // none: it could not be opened
    int RefCount = 1;
    std::vector<engine::Handle<engine::Node>> templates;  // they end with the bundle
};

class LoadedBundles {
  public:
    using FileOf = std::function<std::string(const std::string& bundleName)>;

    explicit LoadedBundles(FileOf fileOf) : fileOf_(std::move(fileOf)) {}
    const FileOf& GetFileOf() const { return fileOf_; }
    void SetFileOf(FileOf fileOf) { fileOf_ = std::move(fileOf); }

    // These give nothing when the bundle cannot be opened. One that is being opened on another thread is an
    // error.
    AssetBundleRef OpenAfresh(const std::string& name);  // and doesn't keep it
    AssetBundleRef Open(const std::string& name);

    void StartOpening(const std::string& name);  // unless it is open or on its way
    void TakeFinished();                         // those that were opened on other threads meanwhile
    // For reading alone: waits for one that is being opened.
    AssetBundleRef Await(const std::string& name);

    const ABHot* Find(const std::string& name) const;
    const std::map<std::string, ABHot>& All() const { return loaded_; }
    std::vector<std::string> Names() const;

    void AddTemplate(const std::string& name, engine::Handle<engine::Node> original);
    // With everything that was loaded from them. Gives their names.
    std::vector<std::string> UnloadAllExcept(const std::set<std::string>& needed,
                                             bool keepsTemplates = false);

  private:
    FileOf fileOf_;
    std::map<std::string, ABHot> loaded_;
    std::map<std::string, std::shared_future<AssetBundleRef>> loading_;
};

}  // namespace Vellmoor
