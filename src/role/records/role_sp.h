// One role: a member of the sect, the player's own, somebody met on the way, a god, or a fighter in one
// battle. The record only stores; ranges and rules belong to the role's operations.
#pragma once

#include "persist/save/saveable_dictionary.h"
#include "persist/save/saveable_pojo.h"
#include "role/records/role_kinds.h"

namespace Vellmoor {

class ArticleInstanceSP;
class GameRecordFlagSP;
class RoleRelationTableSP;
class RoleSoldierGroupSP;
class RoleStateMachineSP;
class RoleTraitSP;
class TransactionTableSP;
class WuXueSP;
class XiaKeBehaviorReport;
struct RoleInPlay;

class RoleSP : public SaveablePojo<RoleSP> {
  public:
    RoleSP();
    void InitBind() override;
    // Aptitudes always follow the content of today. False when the role's template is gone.
    bool SynchronizationRoleTemplateXML();

    // Who it is
    SAVED(Text, Key);
    SAVED(Text, XmlRoleKey);  // its template
    SAVED(Text, SurName);
    SAVED(Text, SuffixName);  // the given name
    std::string Name() const { return SurName + SuffixName; }
    SAVED(int32_t, GenderValue, 1);  // 1 male, 0 female
    SAVED(int32_t, Age);
    SAVED(Text, Birthday);   // month/day
    SAVED(Text, LiHuiData);  // what the portrait is put together from
    SAVED(Text, BattleModel);
    SAVED(bool, Visible);  // of a god
    SAVED(RoleGodType, RoleGodValue);
    SAVED(XiaKeBattleIdentity, XiaKeBattleIdentityValue);

    // What it does
    SAVED(RoleControlType, RoleCtrlValue);
    SAVED(RoleDriveState, RoleDriveStateValue);
    SAVED(int32_t, RoleDriveStateResetTimes, -1);  // ten-day periods until it is idle again; -1: it stays
    SAVED(XiaKeBehaviorState, BehaviorStateValue);
    SAVED(XiaKeWaitRemoveTag, XiaKeWaitRemoveTagValue);
    SAVED_CHILD(RoleStateMachineSP, RoleStateMachine);
    SAVED_LIST(XiaKeBehaviorReport, BehaviorReportList);

    // The five base attributes: talent, level, and experience toward the next level
    SAVED(int32_t, ZhiHuiAptitude);
    SAVED(int32_t, GuanLiAptitude);
    SAVED(int32_t, WaiGongAptitude);
    SAVED(int32_t, NeiGongAptitude);
    SAVED(int32_t, QingGongAptitude);
    SAVED(int32_t, WaiGongLv);
    SAVED(int32_t, NeiGongLv);
    SAVED(int32_t, QingGongLv);
    SAVED(int32_t, ZhiHuiLv);
    SAVED(int32_t, GuanLiLv);
    SAVED(float, WaiGongExp);
    SAVED(float, NeiGongExp);
    SAVED(float, QingGongExp);
    SAVED(float, ZhiHuiExp);
    SAVED(float, GuanLiExp);
    SAVED(int32_t, GrowthTemplateLv, -1);  // the level template it was made from; -1: it doesn't grow

    // How it is
    SAVED(int32_t, Hp);
    SAVED(int32_t, Exection);    // action points
    SAVED(int32_t, XiaYiValue);  // chivalry
    SAVED(int32_t, MoodValue);
    SAVED_LIST(RoleTraitSP, RoleTraitList);
    SAVED_LIST(RoleRelationTableSP, RelationTableList);

    // In the sect
    SAVED(int32_t, JoinedOn);  // a DayNumber(); 0 in old saves
    SAVED(int32_t, ContributionValue);
    SAVED(HallvarIdentityLevel, IdentityLevel);
    SAVED(XiaKeHallvarPost, HallvarPost);
    SAVED(Text, PersonalMoney, "0.0");  // liang and wen
    SAVED(Text, FixWage);               // the same, each period
    SAVED(int32_t, SoldierBattleExp);
    SAVED_LIST(RoleSoldierGroupSP, SoldierGroupList);

    // Where it is
    SAVED(Text, GlobalPos);         // the id of a territory location
    SAVED(Text, BirthPlaceEntity);  // the build entity of one
    SAVED_AS("SelfFaction", Text, LocationFaction);
    SAVED(Text, GarrisonLocation, "");        // the building that it governs
    SAVED(int32_t, GarrisonLocationRecord);   // the place's own id; 0 in old saves
    SAVED(Text, DefenseNPCStrategyNode, "");  // the node of a strategy tree that it defends

    // What it has
    SAVED_LIST(ArticleInstanceSP, ArticleList);
    SAVED_LIST(WuXueSP, WuXueList);
    SAVED(Text, CurrenUseAoYiKeys);        // joined by #
    SAVED(Text, CurrenUseConfigAoYiKeys);  // the same, chosen by its template
    SAVED_LIST(TransactionTableSP, TransactionTableList);
    SAVED_LIST(GameRecordFlagSP, GameRecordFlagList);

    SAVED_CHILD(SaveableStringDictionary, KeyValues);
    KEY_VALUE(Text, HobbyTags, "");         // tag#strength, joined by ,
    KEY_VALUE(Text, ExperienceSelect, "");  // keys, joined by #
    KEY_VALUE(Text, LearningSkill, "");
    KEY_VALUE(Text, LearningWuXue, "");
    KEY_VALUE_AS("[ExecutionRestoreCount]", int32_t, ExecutionRestoreCount, 0);
    KEY_VALUE_AS("[ExecutionRestoreNummber]", int32_t, ExecutionRestoreNummber, -1);
    KEY_VALUE_AS("[OccupyExection]:Sum", int32_t, OccupyExectionSum, 0);  // and one entry for each target
    KEY_VALUE_AS("[CanDoInteraction]", bool, CanDoInteraction, true);
    KEY_VALUE_AS("[FixMaxHpNumber]", int32_t, FixMaxHpNumber, 0);

    // What is worked out from all this, and never saved. Only the role's operations look into it.
    std::shared_ptr<RoleInPlay> inPlay;
};

}  // namespace Vellmoor
