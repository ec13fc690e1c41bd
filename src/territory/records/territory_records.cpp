// Where the records learn the classes of their children, so that their headers need none of them.
#include "articles/records/article_instance_sp.h"
#include "sect/records/transaction_table_sp.h"
#include "story/records/theater_sp.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/report_message_sp.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

// The constructors are defaulted here and not in the class bodies because the headers only
// forward-declare the classes held in their saved lists. An include above may therefore look
// unused and still be needed to complete such a class, so check the record headers before dropping
// one.
BuildingPlanSP::BuildingPlanSP() = default;
ReportMessageSP::ReportMessageSP() = default;
TerritoryLocationInteractionSP::TerritoryLocationInteractionSP() = default;
TerritoryLocationGroupSP::TerritoryLocationGroupSP() = default;
TerritoryLocationSceneSP::TerritoryLocationSceneSP() = default;
TerritoryBuildFeatureSP::TerritoryBuildFeatureSP() = default;
TerritoryLocationSP::TerritoryLocationSP() = default;
WorkerBox::WorkerBox() = default;
WorkProjectSP::WorkProjectSP() = default;

// Looks the row up by InteractionTableKey at each call and keeps nothing in the record. An unknown
// key leaves a line in the log.
Row<TerritoryLocationInteractionTable> TerritoryLocationInteractionSP::Table() const {
    return TerritoryLocationInteractionTable::GetTable(InteractionTableKey);
}

}  // namespace Vellmoor
