// Starts the framework in two stages. Between them the game registers its own services; what needs a key or
// the tables of the game comes in the second. An error in any step goes to the caller, who must not start the
// game.
#pragma once

#include <memory>

#include "base/text.h"
#include "resource/pools/pool_config.h"

namespace Vellmoor {

class IInitHelper;

class KTBootApp {
  public:
    // Each stage runs once, however often it is asked for.
    static void IceBind();
    // Without a key the data packs stay closed; without a helper there are no tables.
    static void ColdBind(const Text& desKey, std::shared_ptr<IInitHelper> helper = nullptr,
                         const std::vector<KTObjectPoolConfig>& templatePoolConfig = {});

    // From the end of the second stage on. From any thread.
    static bool Inited();
};

}  // namespace Vellmoor
