// What may depend on one role: who it is, how it is, and what it does.
#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "places/game_territory_system.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/flags/record_flag_list.h"
#include "sect/tables/faction_table.h"
#include "story/scenes/scene_memory.h"
#include "story/talks/talks.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/territory_build_feature.h"
#include "territory/tables/work_project_table.h"
#include "work/worker_project_system.h"
#include "world/birthdays.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Measured inward from both ends: with moods from 0 to 100, the breakdown condition compares
// against 10 and the inspiration condition against 90.
constexpr int32_t nearTheEnd = 10;  // of the range of moods

int32_t CountOf(RoleSP& role, const std::string& flag) {
    return RecordFlagList(role.GameRecordFlagList, "角色").CountOf(flag);
}

// The birthday is kept as text, month before day: "3/15" splits into "3" and "15". A part of the
// date that the line leaves open is taken from the game's current month or day.
bool IsBornOn(RoleSP& role, DatePart month, DatePart day) {
    auto birthday = Split(role.Birthday.Get(), "/");
    // The size is checked first, so a birthday that doesn't have exactly two parts is no match and
    // its pieces are not read as numbers.
    return birthday.size() == 2 && ReadInt(birthday[0]) == month.Or(GameMonth()) &&
           ReadInt(birthday[1]) == day.Or(GameDay());
}

// Something of that kind has happened to him on his own in the last days.
bool DidLately(RoleSP& role, const std::string& tag, int32_t days) {
    // One fitting report is enough, and the limit is inclusive: with today as day 100 and days at
    // 3, a report from day 97 counts and one from day 96 doesn't. No reports at all means false.
    return std::ranges::any_of(role.BehaviorReportList.Get(), [&](const auto& report) {
        auto event = ConfigTable::Get<BehaviorEventTable>(report->Event.Get());
        // A report whose event is not in the table has no tag to compare, so it is passed over.
        return event && event->tag == tag && Today() - XiaKeExtension::DayOf(*report) <= days;
    });
}

// Null when he has no work; the conditions below test for that before they look into the project.
Shared<WorkProjectSP> WorkOf(const RoleSP& role) {
    return System<WorkerProjectSystem>().GetWorkProjectSPMatchWorker(role.Key);
}

// Goes from the role to his project, from there to its location, and asks that for the feature.
// Having no work leaves the location null as well, so a single check before HasFeature covers both
// gaps.
bool WorksWhereThereIs(const RoleSP& role, const std::string& feature) {
    auto work = WorkOf(role);
    auto location =
        work ? System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(work->LocationID) : nullptr;
    return location && location->HasFeature(feature);
}

}  // namespace

std::vector<Command> RoleConditions() {
    // Shared by the learning and the behaviour condition below, which both compare
    // BehaviorStateValue and differ in name alone.
    auto isDoing = [](RoleSP& role, XiaKeBehaviorState state) { return role.BehaviorStateValue == state; };
    return {
        Command(
            "CDTHasRoleFlag",
            [](RoleSP& role, std::string flag, std::optional<int32_t> count) {
                // This form asks for at least that many, and for one when no count is written.
                return CountOf(role, flag) >= count.value_or(1);
            },
            [](RoleSP& role, std::string flag, Comparison compare, int32_t count) {
                // Here the line brings its own comparison, so it can also ask for fewer than a
                // number, which the form above can't.
                return compare(CountOf(role, flag), count);
            }),
        Command("CDTHasRoleFlagWithSb",
                [](RoleSP& role, std::string flag, Somebody other) {
                    // The flag about somebody is an ordinary flag with his key joined on. The
                    // separator and the order must stay as AddRoleFlagWithSb writes them, or flags
                    // already set would no longer be found.
                    return other && CountOf(role, flag + "·" + other.role->Key) > 0;
                }),
        Command("CDTHasBehaviorDisableTag",
                [](RoleSP& role, std::string tag) {
                    return XiaKeExtension::XiaKeAttr(role).IsBehaviorDisable(tag);
                }),
        Command("CDTXiaKeFeelBreakdown",
                [](RoleSP& role, Comparison compare) {
                    // The line's comparison gets the mood on the left and the threshold on the
                    // right, so "less than" asks whether he is within ten of his lowest mood.
                    return compare(XiaKeExtension::GetMoodFinal(role),
                                   XiaKeExtension::GetMoodMin(role) + nearTheEnd);
                }),
        Command("CDTXiaKeInspiration",
                [](RoleSP& role, Comparison compare) {
                    // The mirror of the breakdown: the threshold lies below his highest mood, and
                    // "greater than" asks whether he is close to it.
                    return compare(XiaKeExtension::GetMoodFinal(role),
                                   XiaKeExtension::GetMoodiMax(role) - nearTheEnd);
                }),
        Command("CDTXiaKeBirthdayIs", IsBornOn),
        Command("CDTXiaKeBirthdayWithin",
                [](RoleSP& role, int32_t days) { return DaysToBirthday(role) <= days; }),
        Command("CDTRoleKeyIs",
                [](RoleSP& role, RoleKey key) {
                    // "主角" is no key to be looked up: it stands for whoever the player controls,
                    // whatever that role's own key is.
                    return key == "主角" ? role.RoleCtrlValue == RoleControlType::UserRole
                                         : role.Key.Get() == key;
                }),
        Command("CDTRoleTemplateKeyIs",
                [](RoleSP& role, RowKey<RoleStructureTable> key) { return role.XmlRoleKey.Get() == key; }),
        Command("CDTRoleTemplateHasTag",
                [](RoleSP& role, std::string tag) {
                    auto row = RoleStructureTable::GetTable(role.XmlRoleKey.Get());
                    return row && row->HasLabel(tag);
                }),
        Command(
            "CDTRoleLocationFactionIs",
            [](RoleSP& role, RowKey<FactionTable> faction) { return role.LocationFaction.Get() == faction; }),
        Command("CDTRoleGodTypeIs", [](RoleSP& role, RoleGodType type) { return role.RoleGodValue == type; }),
        Command("CDTSomebodyHereIsYoungerThan",
                [](int32_t age) {
                    // Strictly younger: with 18, somebody aged 18 doesn't count. When nobody takes
                    // part the answer is false.
                    return std::ranges::any_of(WhoTakesPart(),
                                               [age](const auto& role) { return role->Age.Get() < age; });
                }),
        Command("CDTRoleIGenderIs",
                [](RoleSP& role, bool isMan) { return XiaKeExtension::IsMale(role) == isMan; }),
        Command("CDTXiaKeBattleIdentityIs",
                [](RoleSP& role, Written<"英雄|士兵"> identity) {
                    bool isHero = role.XiaKeBattleIdentityValue == XiaKeBattleIdentity::Hero;
                    // Two yes-or-no answers are compared, so whoever is not a hero passes for
                    // "士兵", whatever else his identity may be.
                    return isHero == (identity == "英雄");
                }),
        Command("CDTRoleLearningState", isDoing),
        Command("CDTRoleBehaviorState", isDoing),
        Command("CDTRoleDidLately", DidLately),
        Command("CDTTellsWhatHeDoes",
                [](Somebody speaker) { return speaker && TellsWhatHeDoes(speaker.role); }),
        Command("CDTXiaKeHallvarPostIs",
                [](RoleSP& role, XiaKeHallvarPost post) { return role.HallvarPost == post; }),
        Command("CDTRoleWorking",
                [](RoleSP& role, RowKey<WorkProjectTable> project) {
                    auto work = WorkOf(role);
                    // Compares the project's key, so this asks for one particular project; the
                    // series condition below accepts different projects that share a series.
                    return work && work->Key.Get() == project;
                }),
        Command("CDTRoleWorkingSeries",
                [](RoleSP& role, std::string series) {
                    auto work = WorkOf(role);
                    return work && WorkProjectTable::GetTable(work->Key)->series == series;
                }),
        Command("CDTRoleHasWorked",
                [](RoleSP& role, int32_t days) {
                    auto work = WorkOf(role);
                    // The count is read from his own entry in the project he works on now. Without
                    // work the answer is false, even when the line asks for 0 days.
                    return work && work->GetWorker(role.Key)->WorkTimes >= days;
                }),
        Command("CDTRoleWorksWithSb",
                [](RoleSP& role, Somebody other) {
                    return other && System<WorkerProjectSystem>().WorkInOnePlace(role, *other.role);
                }),
        Command("CDTRoleWorkLocationHasFeature",
                [](RoleSP& role, RowKey<TerritoryBuildFeature> feature) {
                    return WorksWhereThereIs(role, feature);
                }),
        Command("CDTRoleFactionRelation",
                [](RoleSP& role, Comparison compare, int32_t number) {
                    const auto& faction = role.LocationFaction.Get();
                    // Whoever stands in no faction's place fails at once. Otherwise a line such as
                    // "less than 0" would be asked about a faction that doesn't exist.
                    return !faction.empty() &&
                           compare(System<GameWorldSystem>().GetFactionLocationRelation(faction), number);
                }),
    };
}

}  // namespace Vellmoor
