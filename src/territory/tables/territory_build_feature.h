// What marks a place: a spring, a view, a good master at work. It brings interactions, work and effects with
// it.
#pragma once

#include "base/field_text.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

// Features of the building go with it; those of the land and of the builders stay.
NAMED_ENUM(TerritoryBuildFeatureType, Build, Terrian, BuildTeam);

class TerritoryBuildFeature : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, desc);
    FORM_FIELD("{TerritoryBuildFeatureType}", Text, type);
    FIELD(Text, changeMap);
    FORM_FIELD("{TerritoryLocationInteractionTable}\n...", Text, interactionAdd);
    FORM_FIELD("{TerritoryLocationInteractionTable}\n...", Text, interactionRemove);
    FORM_FIELD("{WorkProjectTable}#{int}#{int}#{int}\n...", Text, workAdd);  // level, duration and places
    FORM_FIELD("{WorkProjectTable}\n...", Text, workRemove);
    FORM_FIELD("{script}\n...", Text, addFeedbacks);
    FORM_FIELD("{script}\n...", Text, xunFeedbacks);
    FORM_FIELD("{effect}\n...", Text, effectTriggers);

    TerritoryBuildFeatureType FeatureType() const { return FromText<TerritoryBuildFeatureType>(type); }

    static Row<TerritoryBuildFeature> GetTerritoryBuildFeature(std::string_view key) {
        return ConfigTable::GetOrLog<TerritoryBuildFeature>(key, GameDebug::LogError,
                                                            "建筑特性XML数据为空：");
    }
};

}  // namespace Vellmoor
