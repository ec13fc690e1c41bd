// Brings the game up: finds its servers, sees whether they still let this version in, loads what the whole
// game needs, and goes on to the main menu.
#pragma once

#include "app/core/status/zr_procedure_base.h"

namespace Vellmoor {

class ServerListInfo;

class GameStartLoadingProcedure final : public ZRProcedureBase {
  public:
    void OnEnter() override;

  private:
    engine::Routine StartGame();
    engine::Routine ConectServer();
    static void VersionCheck(const ServerListInfo& serverlist);
    engine::Routine OnLoadGameRes();
    engine::Routine LoadTables();
    engine::Routine OnSelectServer();
    void LoadingOver();

    void RefreshProgress(float p, const std::string& txt);
};

}  // namespace Vellmoor
