/*
 * Opens and closes the leader's journey, and handles the days on it that nobody plays. SetOut and
 * ComeHome belong together: the trait, the map's interactions and the road book that the one sets
 * up are cleared by the other. PassOverToday and ReportTenDays work on the current date, so they
 * have to run before the calendar moves on.
 */
#include "adventure/map/days_on_the_map.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/map_period.h"
#include "adventure/map/raids.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/stories/story_calendar.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/traits/traits.h"
#include "sect/money/hallvar_books.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/calendar.h"

namespace Vellmoor::MapDays {

namespace {

constexpr char onTheRoad[] = "在路上", tenDays[] = "路上十日";

}  // namespace

void SetOut() {
    // Without a leader only the trait is left out; map and road book are set up all the same.
    if (auto leader = Leader()) XiaKeExtension::GainTrait(*leader, onTheRoad, RoleTraitPermission::Private);
    ConfigXXMapInteraction();
    BeginRoadBook();
}

void ComeHome() {
    if (auto leader = Leader()) XiaKeExtension::RemoveTrait(*leader, onTheRoad);
    ClearXiJiDatas();
    StoryCalendar::Clear();
    EndRoadBook();
}

void PassOverToday() {
    auto& map = System<XingXiaGoSystem>();
    while (auto raid = RaidOf(GameDay())) EndRaid(*raid, false);
    for (const auto& interaction : map.GetXXMapInteractions()) {
        bool isSudden = TypeOf(*interaction) == XXMapInteractionType::PassiveEvent;
        // Sudden events of today lapse; other kinds and other days keep their state.
        if (isSudden && HappensToday(*interaction))
            interaction->InteractionState = XXMapInteractionState::LoseEfficacy;
    }
    map.UpdateXXMapInteraction();
}

void ReportTenDays() {
    auto leader = Leader();
    if (!leader) return;
    std::string told;
    // On day 20 this covers days 11 to 20. Month and year are today's throughout, so it has to be
    // called on the last day of the ten.
    for (int day = GameDay() - 9; day <= GameDay(); ++day) {
        auto reports = XiaKeExtension::ReportsOfDay(*leader, GameYear(), GameMonth(), day);
        if (reports.empty()) continue;
        told += (told.empty() ? "" : "\n\n") +
                VellmoorGameUtility::TimeInfoFormatToChinese(
                    VellmoorGameUtility::TimeInfoToStringFormat(GameYear(), GameMonth(), day));
        for (const auto& report : reports) told += "\n" + XiaKeExtension::InTwoLines(*report);
    }
    auto& map = System<XingXiaGoSystem>();
    // The fixed key allows one such record at a time, so a second call adds nothing.
    if (!told.empty() && !map.GetXXMapInteractionRecord(tenDays))
        map.AddXXMapInteractionOverFeedbackRecord(tenDays, tenDays, told);
}

}  // namespace Vellmoor::MapDays
