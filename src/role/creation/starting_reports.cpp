// What happened to somebody before the player met him.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "game/texts/tag_translation.h"
#include "log/game_debug.h"
#include "role/creation/template_steps.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/simple_behavior_event_table.h"
#include "script/game_script_system.h"

namespace Vellmoor {

namespace {

using Event = Row<SimpleBehaviorEventTable>;

// "Event,落榜" names it, "Sets,往事" a set to draw it from.
Event FindEvent(const std::vector<std::string>& source) {
    // The result is null for any other kind of source and for a set that yields nothing. The
    // caller skips such a line.
    if (source[0] == "Event") return ConfigTable::Get<SimpleBehaviorEventTable>(source.at(1));
    if (source[0] != "Sets") return nullptr;
    auto drawn = RandomElementSets::CreateRandomElementSetsForElementSets(source.at(1)).PopupElement();
    return drawn ? ConfigTable::Get<SimpleBehaviorEventTable>(drawn->key) : nullptr;
}

// What it left behind, and what the player reads of that.
std::string RunFeedbacks(const SimpleBehaviorEventTable& event, const Shared<RoleSP>& role) {
    // The scripts really run, with the role as their main role, so making a report also changes
    // him. Each result is read right after its own script, before the next one runs.
    auto& scripts = System<GameScriptSystem>();
    std::vector<std::string> effects;
    for (const auto& line : Split(event.feedbacks, "\n")) {
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
        content.MainRole = role;
        scripts.ExcuteGameScript(content);
        effects.push_back(scripts.CurrentExcuteResult()->GetEffectDesc());
    }
    return XiaKeExtension::ColourEffects(Join(effects, "\n"));
}

// The report covers a single moment, so it ends when it starts. With daysAgo 30 that is thirty
// days before the current game time, which must already be set when roles are made.
Shared<XiaKeBehaviorReport> MakeReport(const Shared<RoleSP>& role, const SimpleBehaviorEventTable& event,
                                       int daysAgo) {
    auto report = MakeShared<XiaKeBehaviorReport>();
    report->InitBind();
    report->XiaKeBehaviorType = XiaKeBehavior::Init;
    report->StartTime = Text(GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(daysAgo));
    report->EndTime = report->StartTime;
    // The description is worded before the feedbacks run, so it shows the role as he was before
    // their effects. The effects are added below it, and without feedbacks there is no extra line.
    auto desc = VellmoorGameUtility::TranslationDescMatchLabel(event.desc, role);
    if (!event.feedbacks.empty()) desc += "\n" + RunFeedbacks(event, role);
    report->Desc = Text(desc);
    return report;
}

}  // namespace

// A line such as "30:Event,落榜" gives a report from thirty days ago. The feedbacks run in the order
// of the template, but the reports are added in reverse: lines for 5 and then 30 days ago are
// stored as 30, 5. The reports are therefore gathered first and handed to the role only when all
// are made.
void GenRoleTemlateInitBehaviors(const Shared<RoleSP>& role, const RoleStructureTable& row) {
    if (row.initBehaviorEvents.empty()) return;
    std::vector<Shared<XiaKeBehaviorReport>> reports;
    for (const auto& line : Split(row.initBehaviorEvents, "\n")) {
        auto parts = Split(line, ":");
        auto event = FindEvent(Split(parts.at(1), ","));
        // An event that can't be found leaves no report and no gap in the numbering of the log.
        if (!event) continue;
        reports.push_back(MakeReport(role, *event, FromText<int32_t>(parts[0])));
        // The first number logged counts from 0 in template order, so it is not the report's place
        // in the role's list.
        GameDebug::Log(Format("生成角色初始行为事件：{0}:{1}：{2}:{3}",
                              {reports.size() - 1, role->Key, event->key, reports.back()->StartTime}));
    }
    // The template tells the latest first.
    for (auto report = reports.rbegin(); report != reports.rend(); ++report)
        role->BehaviorReportList.push_back(*report);
}

}  // namespace Vellmoor
