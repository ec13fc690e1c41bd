// Values under names. The beginning of a chain in which changes would be passed on; nothing makes nodes yet,
// so every name is unknown and is logged.
#pragma once

#include <functional>
#include <map>
#include <string>

#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor {

template <class T>
class UNChainManager {
  public:
    static UNChainManager& Instance() { return ProcessWide<UNChainManager>(); }

    // Null for an unknown name.
    T* GetNode(const std::string& key) {
        auto node = nodes_.find(key);
        if (node != nodes_.end()) return &node->second;
        engine::LogError("No Such Node : " + key);
        return nullptr;
    }
    void GetNodeData(const std::string& key, const std::function<void(const T&)>& callback) {
        if (const T* data = GetNode(key)) callback(*data);
    }
    void SetNodeData(const std::string& key, T data) {
        if (T* place = GetNode(key)) *place = std::move(data);
    }

  private:
    std::map<std::string, T> nodes_;
};

}  // namespace Vellmoor
