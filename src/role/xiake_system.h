// Makes roles from their templates, and knows every role there is: members of the sect, people of the world,
// gods.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class XiaKeSystem : public ZRGameSystem {
  public:
    // Neither is known to anyone yet. Empty when there is no such template.
    Shared<RoleSP> CreateRoleInstanceFromXml(std::string_view roleTemplate);
    Shared<RoleSP> CreateRoleInstanceCustom(std::string_view roleTemplate, std::string_view roleKey,
                                            std::string_view surname, std::string_view suffixName, int sex,
                                            std::string_view lihui);

    std::vector<Shared<RoleSP>> GetXiaKeMembers() const;
    // "主角" is the player's own. Empty when nobody has that key.
    Shared<RoleSP> GetGlobalXiaKeForKey(std::string_view key, bool npcFirst);
    // Into the ranks of that faction, or to those who belong to none.
    void AddXiaKeNPC(const Shared<RoleSP>& role, std::string_view factionKey);
};

}  // namespace Vellmoor
