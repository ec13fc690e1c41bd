#include "round/system_refresh.h"

#include "base/not_built.h"

namespace Vellmoor {

void SystemRefresh() {
    for (const char* operation :
         {"GameTerritorySystem.RefreshAllLocationTriggers", "WorkerProjectSystem.RefreshWorkProjectDic",
          "VellmoorGame.RefreshAllLocationBuildTriggersMachine",
          "VellmoorGame.RefreshAllHallvarStateTriggersMachine",
          "XiaKeSystem.RefreshAllXiaKeMemberTriggerMachine", "HallvarSystem.CheackAndGenHallvarLiuPai"}) {
        NotBuilt(operation);
    }
}

}  // namespace Vellmoor
