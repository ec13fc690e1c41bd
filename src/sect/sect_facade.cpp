#include "sect/sect_facade.h"

#include "base/not_built.h"
#include "sect/tables/hallvar_state_table.h"

namespace Vellmoor {

void SectFacade::RunHallvarStateLogic(DurationMode mode, int pass) {
    NotBuilt("VellmoorGame.RunHallvarStateLogic", {NameOf(mode), pass});
}

void SectFacade::CheackHallvarStateAutoHappen() {
    NotBuilt("VellmoorGame.CheackHallvarStateAutoHappen");
}

}  // namespace Vellmoor
