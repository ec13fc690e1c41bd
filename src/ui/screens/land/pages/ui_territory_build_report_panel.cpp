/*
 * Builds the list of reports anew whenever the place is shown, going through ReportList from its
 * end so that the last report stands first.
 */
#include "ui/screens/land/pages/ui_territory_build_report_panel.h"

#include <ranges>

#include "territory/records/report_message_sp.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

void UITerritoryBuildReportPanel::ShowPlace() {
    DestroyAllWidget<UIReportMessageItem>();
    for (const auto& report : Place()->ReportList | std::views::reverse)
        AddWidget<UIReportMessageItem>(reportPrefab, reportContent).Bind(report->ToDescString(false));
}

}  // namespace Vellmoor
