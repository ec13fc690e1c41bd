// What can happen on the adventure map while its days pass: an event at a place, somebody on the way, a raid.
#pragma once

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

    static Row<XXMapInteractionTable> GetTable(std::string_view key) {
        return ConfigTable::GetOrLog<XXMapInteractionTable>(key, GameDebug::LogError,
                                                            "获取空的地图交互配置：");
    }
};

}  // namespace Vellmoor
