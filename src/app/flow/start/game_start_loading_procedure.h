// Brings the game up: finds its servers, sees whether they still let this version in, fetches its patches,
// loads what the whole game needs, and goes on to the main menu.
#pragma once

#include "app/core/status/zr_procedure_base.h"
#include "game/saves/global_data.h"
#include "resource/patches/resource_syncer.h"

namespace Vellmoor {

class ServerListInfo;

class GameStartLoadingProcedure final : public ZRProcedureBase, private IResourceSynerContext {
  public:
    void OnEnter() override;

  private:
    engine::Routine StartGame();
    engine::Routine ConectServer();
    static GameVersionInfo& VersionCheck(ServerListInfo& serverlist);
    engine::Routine FetchPatches(GameVersionInfo& version);
    engine::Routine OnLoadGameRes();
    engine::Routine LoadTables();
    engine::Routine OnSelectServer();
    void LoadingOver();

    void RefreshProgress(float p, const std::string& txt);

    void ShowHotFixPanel(const HotFixOffer& offer) override;
    void ShowConfirmPanel(const std::string& message, Action confirm, Action cancel,
                          const std::string& confirmText, const std::string& cancelText) override;
    void ShowMessageBox(const std::string& title, const std::string& message, engine::Color color,
                        Action action, const std::string& buttonText) override;
    void StartRoutine(engine::Routine routine) override { syncing_ = Start(std::move(routine)); }
    int32_t LocalPatchVersion() const override { return GlobalData::LocalPatchVersion(); }
    void SetLocalPatchVersion(int32_t version) override;
    std::string LoadText(std::string_view key, std::string_view defaultText,
                         std::initializer_list<Value> values) override;

    std::unique_ptr<ResourceSyncer> syncer_;
    engine::RoutineHandle syncing_;  // the last one that it started
};

}  // namespace Vellmoor
