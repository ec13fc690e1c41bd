// Binds the game to a role on its server: selects it there, and makes its save tree the current one.
#pragma once

#include <functional>
#include <string>

#include "base/shared.h"

namespace Vellmoor {

class JsonTable;
class RuntimeData;

class SaveManager {
  public:
    // Calls back in any case, after a while also without an answer. There is then a new, empty save root.
    static void Init(int roleIndex, int roleId, const std::string& name, std::function<void()> callback);
    // Empty when the server has no save tree, or none that can be read.
    static void Load(int roleIndex, int roleId, std::function<void(const Shared<RuntimeData>&)> callback);

    // Sees every save tree that comes from the server before it is used.
    using Observer =
        std::function<void(int roleIndex, int roleId, const std::string& json, const JsonTable& tree)>;
    static Observer& ServerDataGotAction();
};

}  // namespace Vellmoor
