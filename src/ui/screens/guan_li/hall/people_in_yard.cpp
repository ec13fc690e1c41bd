/*
 * Gathers those who can be seen in the yard, ranks them, and adds what is to be told of each.
 * PeopleInYard goes through the places of the sect first and then through its members, FirstByRank
 * sorts them and drops whoever is too many, and Describe fills in the texts of those who are left.
 * Nothing is kept between calls, so each call shows the moment at which it is made. The leader
 * himself is never in the list.
 */
#include "ui/screens/guan_li/hall/people_in_yard.h"

#include <algorithm>
#include <array>
#include <map>
#include <ranges>
#include <set>
#include <tuple>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "game/texts/tag_translation.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/condition/out_of_bed.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/records/role_kinds.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/role_state_line.h"
#include "role/xiake_system.h"
#include "territory/happenings/people_at_places.h"
#include "territory/happenings/seen_doing.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "ui/screens/guan_li/hall/told_at_home.h"
#include "world/birthdays.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

// Lower numbers come first, so this puts whoever has no state line of his own behind the others of
// his group.
constexpr int noPriority = 1'000'000;

constexpr int soon = 10;  // before the next period has passed

bool HasBirthdaySoon(const RoleSP& role) {
    // Guests have no birthday here. Today counts as 0 and is near, a day that is 10 days off is
    // not yet.
    return role.RoleCtrlValue == RoleControlType::Member && DaysToBirthday(role) < soon;
}

// The first to join is 0.
long PlaceAmongMembers(const Shared<RoleSP>& role) {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    // For somebody who is no member the search ends at the end of the list, and the result is the
    // number of members.
    return std::ranges::find(members, role) - members.begin();
}

// Two of them have different ways to say nothing of it.
std::string TellBirthday(const Shared<RoleSP>& role) {
    int days = DaysToBirthday(*role);
    auto text = days == 0 ? "今天是[he]的生辰。" : Format("再过{0}天，是[he]的生辰。", {days});
    auto secrets = Lines(GSText::GetText(GSTextKey::SecretBirthday));
    // The place in the list picks the line, so a member keeps his own as long as the order stays:
    // with 5 lines, place 6 gets the one at index 1. The text needs at least one line, since their
    // number is the divisor.
    auto secret = IsBirthdayKept(*role)
                      ? "[he]知道你记着。"
                      : secrets[static_cast<size_t>(PlaceAmongMembers(role)) % secrets.size()];
    return VellmoorGameUtility::TranslationDescMatchLabel(text + secret, role);
}

// Friendship, quarrels and love of the last days, as far as the player hasn't read of it on the road. Of what
// two have lived through, one of them tells.
Shared<XiaKeBehaviorReport> WhatHappenedToHim(const RoleSP& role, std::set<std::string>& told) {
    constexpr std::array tags{"友", "怨", "情"};
    // The memory is read once and kept in the lambda for all reports. An event that hasn't rested
    // for a year counts as known.
    auto isKnown = [read = LastTimes::Read()](const Text& event) {
        return !read.HasRested(event, LastTimes::year, Today());
    };
    // Goes from the back of the list and stops at the first report that passes.
    for (const auto& report : XiaKeExtension::ReportsSince(role, Today() - soon) | std::views::reverse) {
        auto event = ConfigTable::Get<BehaviorEventTable>(report->Event.Get());
        // The insert stands last on purpose: it marks the event as taken, which must not happen to
        // one that another test would still turn down. It fails when somebody before him already
        // tells of the same event.
        if (event && std::ranges::count(tags, event->tag) > 0 && !isKnown(event->key) &&
            !IsForTheNextJourney(*report) && told.insert(std::string(event->key)).second)
            return report;
    }
    return nullptr;
}

int PriorityOf(RoleSP& role) {
    auto machine = role.RoleStateMachine.Get();
    // Nobody is left out for want of a state line, he only comes later.
    if (!machine || machine->CurrentStateLineKey().empty()) return noPriority;
    auto line = RoleStateLine::GetStateLine(machine->CurrentStateLineKey());
    return line && !line->priority.empty() ? FromText<int>(line->priority) : noPriority;
}

std::vector<PersonInYard> FirstByRank(const std::vector<PersonInYard>& people) {
    // The map sorts by the tuple from left to right, and false comes before true, hence the
    // negations for guests and near birthdays. The place is negative so that the last to join
    // comes first: -7 lies before -2. Guests share one place, and equal ranks keep the order in
    // which they were found.
    std::multimap<std::tuple<bool, bool, int, long>, PersonInYard> ranked;
    for (const auto& person : people) {
        bool isGuest = person.role->RoleCtrlValue == RoleControlType::NPC;
        ranked.emplace(std::tuple(!isGuest, !HasBirthdaySoon(*person.role), PriorityOf(*person.role),
                                  -PlaceAmongMembers(person.role)),
                       person);
    }
    std::vector<PersonInYard> first;
    for (const auto& [rank, person] : ranked) {
        if (first.size() < mostPeopleInYard) first.push_back(person);
    }
    return first;
}

// Only those whom the player sees: what is told of anybody else would count as heard.
void Describe(std::vector<PersonInYard>& present) {
    // Shared by all of them, so of two who have the same event the one of higher rank tells it.
    std::set<std::string> told;
    for (auto& person : present) {
        if (HasBirthdaySoon(*person.role)) person.birthday = TellBirthday(person.role);
        person.lately = WhatHappenedToHim(*person.role, told);
        person.doing = SeenDoing(person.role->Key);
    }
}

}  // namespace

std::vector<PersonInYard> PeopleInYard() {
    std::vector<PersonInYard> people;
    auto group =
        System<GameTerritorySystem>().GetTerritoryLocationGroup(GameTerritorySystem::HALLVAR_GROUP_KEY);
    // Without the group nobody is shown, not even members who are free.
    if (!group) return people;
    auto leader = Leader();
    auto add = [&](const Shared<RoleSP>& role, const Shared<TerritoryLocationSP>& place) {
        // Refuses the leader and whoever is already in the list. The place found first therefore
        // stays, and the round through the members can't overwrite it.
        bool isThere = role == leader || std::ranges::find(people, role, &PersonInYard::role) != people.end();
        if (!isThere && IsOutOfBed(role)) people.push_back({.role = role, .place = place});
    };
    for (const auto& place : group->TerritoryMapList) {
        for (const auto& role : PeopleAt(*place)) add(role, place);
    }
    // Whoever has no duty comes by, also from the woods behind the hall.
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // Whoever works is seen only if one of the places above has him.
        if (member->BehaviorStateValue == XiaKeBehaviorState::Working) continue;
        // With no meeting that fits him he still stands in the yard, but without a place, which
        // tells the window that he can't be met there.
        bool canBeMet = GetInteractionMatchRoleKey(member->Key) != nullptr;
        add(member, canBeMet
                        ? System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(member->GlobalPos)
                        : nullptr);
    }
    auto present = FirstByRank(people);
    Describe(present);
    return present;
}

}  // namespace Vellmoor
