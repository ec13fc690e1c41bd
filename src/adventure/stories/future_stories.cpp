/*
 * Puts stories down for a later date in the runtime data and hands them to the calendar once they
 * are due. Plan turns a number of days into a date and adds a record. TakeThoseOfThisXun goes
 * through the records, passes the due ones to StoryCalendar and keeps the rest, so a planned story
 * reaches the calendar only through that second step.
 */
#include "adventure/stories/future_stories.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/story_calendar.h"
#include "base/format.h"
#include "base/random.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "log/game_debug.h"
#include "world/calendar.h"

namespace Vellmoor::FutureStories {

namespace {

constexpr int anyDay = -1;

struct Date {
    int year, month, day;
};

// Months have 30 days; day and month are counted from zero so that the divisions carry over. Ten
// days after day 25 of month 12, sum is 34: that gives day 5 of month 1 in the next year.
Date After(int days) {
    int sum = GameDay() + days - 1, month = GameMonth() - 1 + sum / 30;
    return {GameYear() + month / 12, month % 12 + 1, sum % 30 + 1};
}

Date NextMonth() {
    auto date = After(30);
    return {date.year, date.month, anyDay};
}

}  // namespace

void Plan(std::string_view story, std::optional<int> days) {
    auto date = days ? After(*days) : NextMonth();
    auto record = MakeShared<StoryFutureRecordSP>();
    record->StoryKey = Text(story);
    record->HappenTimes->SetTime(date.year, date.month, date.day);
    GameRuntimeData::Instance()->StoryFutureRecordList.push_back(record);
    GameDebug::Log(
        Format("添加未来事件：{0}【{1}年{2}月{3}日】触发", {story, date.year, date.month, date.day}));
}

void TakeThoseOfThisXun() {
    auto& records = GameRuntimeData::Instance()->StoryFutureRecordList;
    int today = GameDay(), last = GetEndDayMatchStartDay(today);
    std::vector<Shared<StoryFutureRecordSP>> waiting;
    for (const auto& record : records.Get()) {
        const auto& date = *record->HappenTimes;
        bool isThisMonth = date.Year == GameYear() && date.Month == GameMonth();
        // An open day is drawn from what is left of the period, so such a record falls due at the
        // first call within its month.
        int day = date.Day == anyDay ? SharedRandom().Integer(today, last) : date.Day;
        if (!isThisMonth || day < today || day > last) {
            waiting.push_back(record);
            continue;
        }
        StoryCalendar::Add(record->StoryKey.Get(), day);
        GameDebug::Log("添加匹配本旬的事件记录：" + record->StoryKey.Get() + "@" + std::to_string(day));
    }
    // Replaced after the loop, which still walks the old list.
    records = waiting;
}

}  // namespace Vellmoor::FutureStories
