// Keeps and fetches saves over the player's session with the game server.
#pragma once

#include "game/saves/save_server.h"

namespace Vellmoor {

// Has no state of its own, as the work is done by the static calls of ServerTools, so one instance
// serves as well as another. A request that takes a callback uses it for failure too; callers need
// no second way to learn of it.
class GameSaveServer final : public ISaveServer {
  public:
    void SaveDataByPath(const Texts& data, const Texts& summaries, Result answer) override;
    void LoadDataByPath(const std::vector<std::string>& paths, Found answer) override;
    void LoadSummaryByPath(const std::vector<std::string>& paths, Found answer) override;

    void SelectRole(int32_t roleIndex, int32_t roleId, const std::string& name, Result answer) override;
    void SyncDataNew(int32_t roleIndex, int32_t roleId,
                     std::function<void(const Text& json)> answer) override;
    void SetRuntimeDataToken(const std::string& token) override;
    void DeleteKeyvaluesNew(int32_t roleId, const std::string& keyList, Result answer) override;
};

}  // namespace Vellmoor
