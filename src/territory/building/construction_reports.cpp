/*
 * Turns a building plan and its place into one line of text, dates it and keeps it with the place.
 * The wording depends on the kind of plan and on whether it has days left. CreateReport only fills
 * in the date and the text; GenerateConstructionReport also puts the result into the place's list,
 * so a report made by CreateReport alone is not stored here.
 */
#include "territory/building/construction_reports.h"

#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "territory/building/plan_results.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/report_message_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/territory_build_extension_table.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

std::string TextOf(const TerritoryLocationSP& location, const BuildingPlanSP& plan) {
    using namespace GSTextKey;
    // With BuildTimes 3 the text tells of work going on; with 0 or less, of work done.
    bool isFinished = plan.BuildTimes < 1;
    if (plan.PlanType == BuildingPlanType::Extension) {
        auto node = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(plan.ExtensionTableKey);
        auto name = node ? node->name : Text("");
        if (!isFinished) return GSText::GetText(TerritoryConstructionExtension, {name});
        // Only a finished extension tells its features, and an empty text picks the wording
        // without them.
        const Text& features = plan.FinishBuildFeatures;
        if (features.empty())
            return GSText::GetText(TerritoryConstructionExtensionFinish1, {name, plan.ScaleNumber});
        return GSText::GetText(TerritoryConstructionExtensionFinish2, {name, plan.ScaleNumber, features});
    }

    auto team = BuildTeamTable::GetTable(plan.BuildTeamKey);
    Values arguments{team ? team->name : Text(""), location.ShowName()};
    switch (plan.PlanType.Get()) {
        case BuildingPlanType::Build:
            // The name comes from the plan, not from what the place is called at this moment; the
            // other kinds keep ShowName.
            arguments[1] = NameOfNewBuilding(plan);
            return GSText::GetText(
                isFinished ? TerritoryConstructionBuildFinish : TerritoryConstructionBuilding, arguments);
        case BuildingPlanType::Destroy:
            return GSText::GetText(
                isFinished ? TerritoryConstructionDestroyFinish : TerritoryConstructionDestroing, arguments);
        default:
            return GSText::GetText(
                isFinished ? TerritoryConstructionRepairFinish : TerritoryConstructionRepairDoing, arguments);
    }
}

}  // namespace

Shared<ReportMessageSP> GenerateConstructionReport(TerritoryLocationSP& location,
                                                   const BuildingPlanSP& plan) {
    auto report = CreateReport(TextOf(location, plan));
    // The list and the caller hold the same report.
    location.ReportList.push_back(report);
    return report;
}

Shared<ReportMessageSP> CreateReport(const std::string& text) {
    auto report = MakeShared<ReportMessageSP>();
    report->SetReportTimeNumber(GameYear(), GameMonth(), GameDay());
    report->Desc = Text(text);
    return report;
}

}  // namespace Vellmoor
