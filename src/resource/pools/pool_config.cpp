#include "resource/pools/pool_config.h"

#include "base/errors.h"
#include "base/utf8.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {

std::string PoolConfigs::NameOf(std::string_view path) {
    return ToLower(StringExt::NameWithoutExt(path));
}

void PoolConfigs::Reset(const std::vector<KTObjectPoolConfig>& configs) {
    PoolConfigs made;
    for (const auto& config : configs) {
        size_t place = made.all_.size();
        if (!made.byPath_.emplace(config.Path, place).second ||
            !made.byName_.emplace(NameOf(config.Path), place).second) {
            throw IndexError("two pools for " + config.Path);
        }
        made.all_.push_back(config);
    }
    *this = std::move(made);
}

const KTObjectPoolConfig* PoolConfigs::FindPath(const std::string& path) const {
    auto found = byPath_.find(path);
    return found == byPath_.end() ? nullptr : &all_[found->second];
}

const KTObjectPoolConfig* PoolConfigs::FindName(const std::string& poolName) const {
    auto found = byName_.find(poolName);
    return found == byName_.end() ? nullptr : &all_[found->second];
}

std::vector<KTObjectPoolConfig> PoolConfigs::With(const std::vector<KTObjectPoolConfig>& more) const {
    auto all = all_;
    for (const auto& config : more) {
        if (FindPath(config.Path) == nullptr) all.push_back(config);
    }
    return all;
}

}  // namespace Vellmoor
