// Makes roles from their templates, and knows every role there is: members of the sect, people of the world,
// gods. It keeps none itself; all of them lie in the run's data, each list in the order in which they came.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

class HallvarLiuPaiTemplateSP;
class RoleSP;
class RoleStateLine;
class RoleStateTable;
class RoleStructureTable;
enum class RoleGodType : int32_t;
enum class XiaKeBattleIdentity : int32_t;
enum class XiaKeHallvarPost : int32_t;

class XiaKeSystem : public ZRGameSystem {
  public:
    using Role = Shared<RoleSP>;
    using Roles = std::vector<Role>;
    static constexpr char userRole[] = "主角";  // how scripts and tables call the player's own role
    static constexpr char SOLDIER_SYSTEM_TEMPLATE[] = "SoldierTemplate";

    // --- Made from a template, and known to nobody yet. Empty, with the reason in the log, when there is no
    // such template. ---

    Role CreateRoleInstanceFromXml(std::string_view roleTemplate);
    // With a name and a face of its own. It brings neither arts nor articles.
    Role CreateRoleInstanceCustom(std::string_view roleTemplate, std::string_view roleKey,
                                  std::string_view surname, std::string_view suffixName, int sex,
                                  std::string_view lihui);
    Role CreateRoleInstanceRandomCustom(std::string_view roleTemplate);

    // --- The same person at a level: the templates K, K#1, K#2 ... serve one after the other ---

    struct LevelTemplates {
        Row<RoleStructureTable> first;   // empty when there is none at all
        Row<RoleStructureTable> second;  // may lend some of its arts
    };
    LevelTemplates SelectRoleInstanceFromXmlMatchLevelTemplate(std::string_view xmlKey,
                                                               int levelTemplate) const;
    // Somebody who grows with the world.
    Role CreateRoleInstanceFromXmlGrouth(std::string_view xmlKey, int sLv);
    // Who leaves the saved role what it has, and gives it what the new one has more.
    void SynchronizationRoleXMLGrowth(RoleSP& source, RoleSP& target);
    // For one battle. Soldiers need the hero who leads them.
    Role CreateRoleInstanceFromXmlMatchLevelTemplate(std::string_view xmlKey, int levelTemplate,
                                                     XiaKeBattleIdentity identity, const Role& hero);

    // --- Soldiers of the sect's schools and those who come to help. The hero may be empty ---

    Role CreateRoleInstanceFromSoldierTemplate(const Role& hero, const HallvarLiuPaiTemplateSP& liupai,
                                               int lv);
    Role CreateRoleInstanceForSoldierSupport(std::string_view key, const Role& hero);

    // --- Who there is ---

    Roles GetXiaKeMembers() const;
    const Roles& GetRoleGods() const;
    const Roles& GetNormalRoleNPCs() const;  // those who belong to no faction
    Roles GetRoleFactionNPCs() const;
    Roles GetAlllRoleNPCs() const;

    // --- Members who ... ---

    Roles GetNoCdMembers() const;
    Roles GetCanDoInteractionMembers(int execution) const;  // have so many points left, and take part
    Roles GetCanDoWorkMembers() const;                      // do nothing else
    Roles GetLearningWuXueMembers(std::string_view wuxueKey) const;
    Roles GetXiaKesMemberNoMatchBehaviorTime(int year, int month, int day) const;  // did nothing that day

    // --- One of them; empty when there is none ---

    bool HasXiaKeMember(std::string_view key) const;
    bool HasXiaKeMemberMatchTemplate(std::string_view key) const;
    Role GetXiaKeMemberForTemplate(std::string_view roleTemplate) const;
    Role GetXiaKeMemberWithPost(XiaKeHallvarPost post) const;
    Role GetXiaKeMemberForKeyTag(std::string_view keyTag) const;  // whose key contains it
    // "主角" is the player's own. Of several with one key, a member comes first, or one of the world's
    // people.
    Role GetGlobalXiaKeForKey(std::string_view key, bool npcFirst = false) const;

    // By the name that players read. Who are equal keep their order.
    static Roles FiltrateSortRoleListFormAttribute(Roles roles, std::string_view attribute, bool descending);

    void RefreshAllXiaKeMemberTriggerMachine();

    // Into the ranks of that faction, or to those who belong to none.
    void AddXiaKeNPC(const Role& role, std::string_view factionKey);
    // Soldiers of the first school of the sect of which the member has none.
    void XiaKeGainLiuPaiSoldier(const Role& role);

    // --- What the gods think of a role ---

    Role GetGodRole(RoleGodType type) const;
    int32_t GetXiaKeGodRelationNumber(const RoleSP& role, RoleGodType type) const;
    // In a word: from the least to the most favoured.
    std::string GetXiaKeGodRelationLevel(RoleSP& role, RoleGodType type) const;

    // --- Where people stand, and what they offer there: the lines of states that they go through ---

    Role InitRoleInteractionMachine(const Role& role, std::string_view machineKey);
    void InitNpcInteractionMachine(const Role& role);  // as his row says; without one he stands nowhere
    void RefreshRoleInteractionStateLine(const Role& role);
    void ChangeRoleInteractionStateLine(const Role& role, const Row<RoleStateLine>& line, bool first);
    void ChangeRoleInteractionState(const Role& role, const Row<RoleStateTable>& targetState);
};

}  // namespace Vellmoor
