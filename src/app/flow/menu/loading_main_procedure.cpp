#include "app/flow/menu/loading_main_procedure.h"

#include "resource/resource_loader.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

// From the start on, the packed windows are available. Whoever comes back from a game begins anew: windows
// that remember what was chosen in them end with it.
engine::Routine LoadingMainProcedure::Load() {
    if (GameLoadingState::s_preState() == GameStatus::Start)
        ZRUIManager::Instance().Init(std::make_unique<KTUIProvider>());
    else
        ResourceLoader::PoolClearExcept({});
    co_await MakeAhead({"UIMainBackgroundPanel", "UIMainMenuPanel", "UISystemSaveOrLoadWin"});
}

}  // namespace Vellmoor
