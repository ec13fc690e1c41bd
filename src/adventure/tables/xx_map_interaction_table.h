// What can happen on the adventure map while its days pass: an event at a place, somebody on the way, a raid.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(XXMapInteractionType, Error = 0, Event = 0, Role, PassiveEvent);
NAMED_ENUM(XXMapInteractionMode, Error = 0, Event = 0, Role, Team, Battle);

class XXMapInteractionTable : public KeyedPojo {
  public:
    FORM_FIELD("{XXMapInteractionType}", Text, type);
    FIELD(Text, title);
    FIELD(Text, desc);
    FORM_FIELD("镖队|强盗|商人|事件|通缉|侠客|袭击|行商", Text, typeIcon);
    FIELD(Text, icon);
    FORM_FIELD("{script}\n...", Text, weightScripts);
    FORM_FIELD("{condition}\n...", Text, extractConditions);
    FORM_FIELD("{condition}\n...", Text, interactionConditions);
    FIELD(Text, disableInteracionTips);
    FORM_FIELD(
        "(Level:(+|=),{int}|Execution:{int}|Duration:{int}|DispatchWorkersCount:{int}"
        "|(StartLocation|EndLocation):({XXMapLocationTable}|Type#{text})"
        "|InteractionTarget:({RoleStructureTable}|Faction#{FactionTable}#{int})"
        "|OverTimeTargetDriverState:{RoleDriveState}|PreBattleConfig:{text}|LifeType:{text})\n...",
        Text, attributes);
    FORM_FIELD("Event|Role|Team", Text, interactionMode);  // Battle has no window, and the days would stop
    FORM_FIELD(
        "([MenuItem]#{text}#{script}|[ConditionMenuItem]#{text}#{script}#({condition}&...)(#{text})?"
        "|{script})\n...",
        Text, interactionScripts);
    FIELD(Text, overFeedbackTitle);
    FORM_FIELD("{script}\n...", Text, overFeedbacks);  // when its time has run out
    FIELD(Text, overTips);

    // What its attributes say.
    std::string LevelMode() const { return Attributes().Argument("Level", 0, "="); }
    int Level() const { return Attributes().Number("Level", 1, 1); }
    int Execution() const { return Attributes().Number("Execution", 0); }  // that each one pays who is sent
    int Duration() const { return Attributes().Number("Duration", 0); }    // days
    int DispatchWorkersCount() const { return Attributes().Number("DispatchWorkersCount", 0); }
    // A place, or "Type#" and what kind of place it may be.
    std::string StartLocation() const { return Attributes().Argument("StartLocation", 0); }
    std::string EndLocation() const { return Attributes().Argument("EndLocation", 0); }
    // Whom it is about: nobody, a role, or "Faction#", its key, "#" and how many of its people.
    std::string InteractionTarget() const { return Attributes().Argument("InteractionTarget", 0); }
    std::string OverTimeTargetDriverState() const {
        return Attributes().Argument("OverTimeTargetDriverState", 0);
    }
    std::string PreBattleConfig() const { return Attributes().Argument("PreBattleConfig", 0); }
    std::string LifeType() const { return Attributes().Argument("LifeType", 0, "Once"); }

    static Row<XXMapInteractionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<XXMapInteractionTable>(key, GameDebug::LogError,
                                                            "获取空的地图交互配置：");
    }

  private:
    AttributeLines Attributes() const { return AttributeLines(attributes); }
};

}  // namespace Vellmoor
