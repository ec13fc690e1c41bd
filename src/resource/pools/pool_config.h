// How many copies of a template are kept ready, and whether they are told when they come and go.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(NotificationTypeLP, None, SendMessage);

struct KTObjectPoolConfig {
    std::string Path;  // of the template
    int Cap = 0;       // 0: as many as were ever needed
    int Preload = 0;
    NotificationTypeLP NotifyType = NotificationTypeLP::None;
};

// Components of a pooled object that want to be told when it is handed out and given back.
class ISpawnDespawnReceivable {
  public:
    virtual ~ISpawnDespawnReceivable() = default;
    virtual void OnSpawn() = 0;
    virtual void OnDespawn() = 0;
};

// The settings of all pools, by the template's path and by its name.
class PoolConfigs {
  public:
    // The pool name of a template: its file without folder and extension, in small letters.
    static std::string NameOf(std::string_view path);

    // Raises an error when a path or a name comes twice; the old settings then stay.
    void Reset(const std::vector<KTObjectPoolConfig>& configs);
    const KTObjectPoolConfig* FindPath(const std::string& path) const;
    const KTObjectPoolConfig* FindName(const std::string& poolName) const;
    // In the order in which they were given, followed by those that are not among them.
    std::vector<KTObjectPoolConfig> With(const std::vector<KTObjectPoolConfig>& more) const;

  private:
    std::vector<KTObjectPoolConfig> all_;
    std::map<std::string, size_t> byPath_, byName_;
};

}  // namespace Vellmoor
