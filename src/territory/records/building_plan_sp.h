// Work on a building that a team carries out. It counts its days down.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ArticleInstanceSP;

NAMED_ENUM(BuildingPlanType, Build, Destroy, Extension, Repair);

class BuildingPlanSP : public SaveablePojo<BuildingPlanSP> {
  public:
    BuildingPlanSP();

    SAVED_AS("PlanTypeVlaue", BuildingPlanType, PlanType);
    SAVED(Text, BuildEntityKey);  // what will stand there
    SAVED(Text, ExtensionTableKey);
    SAVED(Text, LocationID);
    SAVED(int32_t, LocationRecord);  // the place's own id; 0 in old saves
    SAVED(Text, BuildTeamKey);
    SAVED(int32_t, SpendMoney);  // in liang
    SAVED(int32_t, BuildTimes);  // days that are left, and the team's capacity that they take
    SAVED(int32_t, ScaleNumber);
    SAVED(int32_t, MaxExtensionCount);
    SAVED(Text, FinishBuildFeatures);  // one in each line
    SAVED(bool, FinishTag);

    Shared<ArticleInstanceSP> planArticle;  // not saved: what it is built from, until that is used up
};

}  // namespace Vellmoor
