// What a line runs with: for whom, with whom, and what it may weigh.
#pragma once

#include "base/shared.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

class GameScript;
struct RandomElement;

class GameScriptExcuteContent {
  public:
    Shared<GameScript> gameScript;  // the line itself
    Shared<RoleSP> MainRole;        // may be empty, like all that follow
    Shared<RoleSP> TargetRole0;
    Shared<RandomElement> randomElement;  // whose weight the line may change

    // Whom the line is about: who stands behind its @, else the main role. An NPC may share a member's key.
    Shared<RoleSP> GetMainRole(bool npcFirst) const;
};

}  // namespace Vellmoor
