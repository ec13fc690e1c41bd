// Binds the tables' framework to a game.
#pragma once

#include <memory>

#include "persist/tables/init_helper.h"

namespace Vellmoor {

class CTFacadeEngine {
  public:
    // Once, at boot, after the framework's utilities. The helper is asked again whenever tables are loaded.
    static void ColdBind(std::shared_ptr<IInitHelper> helper);
};

}  // namespace Vellmoor
