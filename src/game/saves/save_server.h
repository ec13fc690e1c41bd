// The game server as saves need it: it keeps texts under paths, and the save tree of each of an account's
// roles. Every call answers exactly once, on the main thread, also when there is no network.
#pragma once

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "base/text.h"

namespace Vellmoor {

class ISaveServer {
  public:
    virtual ~ISaveServer() = default;

    using Result = std::function<void(int32_t result)>;  // 0 when it is done
    using Texts = std::map<std::string, std::string>;    // by path
    using Found = std::function<void(std::optional<Texts> texts)>;

    // The slots
    virtual void SaveDataByPath(const Texts& data, const Texts& summaries, Result answer) = 0;
    virtual void LoadDataByPath(const std::vector<std::string>& paths, Found answer) = 0;
    virtual void LoadSummaryByPath(const std::vector<std::string>& paths, Found answer) = 0;

    // The roles
    virtual void SelectRole(int32_t roleIndex, int32_t roleId, const std::string& name, Result answer) = 0;
    // The save tree as JSON; missing when the server gave none.
    virtual void SyncDataNew(int32_t roleIndex, int32_t roleId,
                             std::function<void(const Text& json)> answer) = 0;
    // Goes with all later changes to that tree.
    virtual void SetRuntimeDataToken(const std::string& token) = 0;
    virtual void DeleteKeyvaluesNew(int32_t roleId, const std::string& keyList, Result answer) = 0;
};

}  // namespace Vellmoor
