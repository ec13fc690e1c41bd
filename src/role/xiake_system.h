// Makes roles from their templates, and knows every role there is: members of the sect, people of the world,
// gods. It keeps none itself; all of them lie in the run's data, each list in the order in which they came.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class XiaKeSystem : public ZRGameSystem {
  public:
    using Roles = std::vector<Shared<RoleSP>>;
    static constexpr char userRole[] = "主角";  // how scripts and tables call the player's own role

    // --- Made from a template, and known to nobody yet. Empty, with the reason in the log, when there is no
    // such template. ---

    Shared<RoleSP> CreateRoleInstanceFromXml(std::string_view roleTemplate);
    // With a name and a face of its own.
    Shared<RoleSP> CreateRoleInstanceCustom(std::string_view roleTemplate, std::string_view roleKey,
                                            std::string_view surname, std::string_view suffixName, int sex,
                                            std::string_view lihui);

    // --- Who there is ---

    Roles GetXiaKeMembers() const;
    const Roles& GetRoleGods() const;
    const Roles& GetNormalRoleNPCs() const;  // those who belong to no faction
    Roles GetRoleFactionNPCs() const;
    Roles GetAlllRoleNPCs() const;

    // --- One of them; empty when there is none ---

    bool HasXiaKeMember(std::string_view key) const;
    Shared<RoleSP> GetXiaKeMemberForKeyTag(std::string_view keyTag) const;  // whose key contains it
    // "主角" is the player's own. Of several with one key, a member comes first, or one of the world's
    // people.
    Shared<RoleSP> GetGlobalXiaKeForKey(std::string_view key, bool npcFirst) const;

    // Into the ranks of that faction, or to those who belong to none.
    void AddXiaKeNPC(const Shared<RoleSP>& role, std::string_view factionKey);
};

}  // namespace Vellmoor
