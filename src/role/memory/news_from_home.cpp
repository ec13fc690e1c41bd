/*
 * Gathers a day's reports of the given people into news, one item for each event, and then picks
 * from them one by one, by urgency, until the day has enough. Each pick changes what the next one
 * sees: heard_ and turn_ live as long as the object, while the Read and Awaited days go into the
 * game's key-value store. One object should therefore serve the whole journey, with its days asked
 * in order.
 */
#include "role/memory/news_from_home.h"

#include <algorithm>
#include <iterator>
#include <tuple>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_event_table.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "script/flags/record_flag_list.h"
#include "util/common/day_number.h"

namespace Vellmoor {

namespace {

std::vector<std::string> WhatFollows(const BehaviorEventTable& event) {
    std::vector<std::string> keys;
    // A line may carry more after a "^"; the event's key is what stands before it.
    for (const auto& line : Lines(event.next)) keys.push_back(Split(line, "^")[0]);
    return keys;
}

// From now on the player waits for how it goes on.
void AwaitNextPart(const std::string& event, int today) {
    auto row = ConfigTable::Get<BehaviorEventTable>(event);
    if (!row) return;
    for (const auto& next : WhatFollows(*row)) LastTimes::Awaited().Remember(next, today);
}

bool IsAwaited(const std::string& event, int today) {
    // An event that was never awaited has day 0, which counts as rested, so it gives false. One
    // awaited since day 100 stays so up to day 460, and no longer on day 461.
    return !LastTimes::Awaited().HasRested(event, LastTimes::year, today);
}

// A name alone says little of somebody who has just come: "穆小七（墙头上的孩子）".
std::string Introduce(RoleSP& person) {
    bool isNew = RecordFlagList(person.GameRecordFlagList, person.Name()).CountOf("刚来") > 0;
    auto row = isNew ? ConfigTable::Get<RoleStructureTable>(person.XmlRoleKey.Get()) : nullptr;
    return row && !row->defIdentity.empty() ? Format("{0}（{1}）", {person.Name(), row->defIdentity})
                                            : person.Name();
}

// A birthday or a feast: the player knows the date, and wonders how they spend it.
bool IsOfTheCalendar(const std::string& event) {
    auto row = ConfigTable::Get<BehaviorEventTable>(event);
    return row && (row->tag == "寿" || row->tag == "节");
}

}  // namespace

std::vector<Shared<RoleSP>> PeopleAtHome() {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase(members, Leader());
    return members;
}

NewsFromHome::NewsFromHome(std::vector<Shared<RoleSP>> people) : people_(std::move(people)) {
    // Gathered once from all rows, so that WorthOf can tell a later part by a mere lookup.
    for (const auto& row : ConfigTable::GetAll<BehaviorEventTable>())
        std::ranges::move(WhatFollows(*row), std::inserter(laterParts_, laterParts_.end()));
}

std::vector<std::string> NewsFromHome::OfDay(int year, int month, int day, size_t most) {
    auto read = LastTimes::Read();
    int today = DayNumber(year, month, day);
    auto all = All(year, month, day);
    auto isReadAgain = [&](const News& news) { return read.Of(news.event).day == today; };
    // Important news stays even if it was read within the year, and so does what was read under
    // this very date, so that a day asked for again can show it.
    std::erase_if(all, [&](const News& news) {
        return !news.isImportant && !isReadAgain(news) && !read.HasRested(news.event, LastTimes::year, today);
    });
    std::vector<std::string> told;
    while (!all.empty()) {
        // Compared from left to right, the smallest first: false comes before true, and Worth goes
        // by the order of its enum. It is worked out anew for each pick, because telling one item
        // makes its people recently heard and can make another item of the same day awaited.
        auto urgency = [&](const News& news) {
            bool isShared = news.who.size() > 1;
            return std::tuple(!isReadAgain(news), WorthOf(news, today), LastHeardOf(news), !isShared);
        };
        auto next = std::ranges::min_element(all, {}, urgency);
        if (told.size() >= most && WorthOf(*next, today) != Worth::Expected) break;
        // Counted up before it is stored, so that the first turn is 1 and 0 stays free for those
        // not heard of yet.
        ++turn_;
        for (const auto& key : next->who) heard_[key] = turn_;
        // Without an event there is no key to remember, and all such reports would share one.
        if (!next->event.empty()) read.Remember(next->event, today);
        AwaitNextPart(next->event, today);
        told.push_back(next->text);
        all.erase(next);
    }
    return told;
}

// Who has missed how a story began makes nothing of its middle.
NewsFromHome::Worth NewsFromHome::WorthOf(const News& news, int today) const {
    if (IsOfTheCalendar(news.event)) return Worth::Expected;
    // Stands before the test of importance: a later part that isn't awaited sorts behind ordinary
    // news, even if its report is marked important.
    if (laterParts_.contains(news.event))
        return IsAwaited(news.event, today) ? Worth::Expected : Worth::Unconnected;
    if (!LastTimes::Read().HasRested(news.event, LastTimes::year, today)) return Worth::Worn;
    return news.isImportant ? Worth::Important : Worth::Ordinary;
}

// Whose idea it was has written first.
std::vector<NewsFromHome::News> NewsFromHome::All(int year, int month, int day) const {
    // Sorted by report id across all people, not person by person. The first report of an event
    // gives the text, and the later ones only add their writers.
    std::map<int32_t, std::pair<Shared<RoleSP>, Shared<XiaKeBehaviorReport>>> written;
    for (const auto& person : people_) {
        for (const auto& report : XiaKeExtension::ReportsOfDay(*person, year, month, day))
            written.emplace(report->Id(), std::pair(person, report));
    }
    std::vector<News> all;
    for (const auto& [id, page] : written) {
        const auto& [person, report] = page;
        auto event = report->Event.Get();
        // Reports without an event have nothing to be matched by, so each stays an item of its
        // own.
        auto known = event.empty() ? all.end() : std::ranges::find(all, std::string(event), &News::event);
        if (known == all.end()) {
            auto text = Introduce(*person) + "：" + Split(report->Desc, "\n")[0];
            known = all.insert(all.end(), {event, text, report->IsImportant, {}});
        }
        known->who.push_back(person->Key.Get());
    }
    return all;
}

int NewsFromHome::LastHeardOf(const News& news) const {
    // Starts at the highest turn there is and goes down to the earliest of those involved: people
    // heard in turns 4 and 2 give 2, and one not heard of yet makes it 0.
    int longestAgo = turn_;
    for (const auto& key : news.who) {
        auto heard = heard_.find(key);
        longestAgo = std::min(longestAgo, heard == heard_.end() ? 0 : heard->second);
    }
    return longestAgo;
}

}  // namespace Vellmoor
