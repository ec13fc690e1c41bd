/*
 * Moves the calendar in the run's current time record, and finds or adds map places in the run's
 * list. The steps of time change the date first and send GameWorldTimeChange afterwards, so that a
 * listener reads the new date. Days and months then check the flags that wait for time. No step
 * calls another, so the caller has to order them.
 */
#include "world/game_world_system.h"

#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/tables/xx_map_location_table.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "script/flags/game_record_system.h"
#include "world/world_messages.h"

namespace Vellmoor {

namespace {

// A reference into the run's data: writing through it changes the date for everybody. The run and
// its time record must exist before the calendar is used.
ScreenPlayTimeSP& Today() {
    return *GameRuntimeData::Instance()->CurrentGameTime;
}

// Some flags, and the notes on open stories, wait for days or months to pass.
void TellFlags(std::initializer_list<RecordTagKey> passed) {
    // One book carries the tags to both reads, so a month's end checks what waits for a day and
    // for a month together.
    RecordBook book;
    for (auto each : passed) book.AddRecord(each);
    System<GameRecordSystem>().ReadRecordBookToCheackAllFlagFinish(book);
    System<GameRecordSystem>().ReadRecordBookToCheackStoryNoteFlag(book);
}

}  // namespace

int GameWorldSystem::CurrentYear() const {
    return Today().Year;
}
int GameWorldSystem::CurrentMonth() const {
    return Today().Month;
}
int GameWorldSystem::CurrentDay() const {
    return Today().Day;
}
int GameWorldSystem::XunCounter() const {
    return Today().XunCounter;
}

std::string GameWorldSystem::CurrentTimeChineseString() const {
    return Today().ToString();
}

std::string GameWorldSystem::CurrentTime() const {
    return GetPreTimeBeForeNowDay(0);
}

std::string GameWorldSystem::GetPreTimeBeForeNowDay(int preDay) const {
    return Today().DaysBefore(preDay);
}

void GameWorldSystem::SetGameStartTime(int y, int m, int d) {
    // The start and the current date are set together, so a new run has no days behind it.
    GameRuntimeData::Instance()->GameStartTime->SetTime(y, m, d);
    SetCurrentGameTime(y, m, d);
}

void GameWorldSystem::SetCurrentGameTime(int y, int m, int d) {
    Today().SetTime(y, m, d);
}

void GameWorldSystem::DayPass(int day) {
    // Day 28 and 5 more give 33, until the caller lets the month pass.
    Today().Day += day;
    Tell(GameWorldTimeChange{WorldTime::Day, day});
    TellFlags({RecordTagKey::DayPass});
}

void GameWorldSystem::MonthPass(int month) {
    // Starts on the 1st whatever the day was. From month 12 this asks for month 13; the new year
    // comes with YearPass.
    SetCurrentGameTime(CurrentYear(), CurrentMonth() + month, 1);
    Tell(GameWorldTimeChange{WorldTime::Month, month});
    // The month's last day has passed with it.
    TellFlags({RecordTagKey::DayPass, RecordTagKey::MonthPass});
}

void GameWorldSystem::YearPass(int year) {
    SetCurrentGameTime(CurrentYear() + year, 1, 1);
    Tell(GameWorldTimeChange{WorldTime::Year, year});
}

void GameWorldSystem::AddXunCounter(int num) {
    Today().XunCounter += num;
}

int GameWorldSystem::GameWorldLevel() const {
    return GameRuntimeData::Instance()->GameWorldLevel();
}

void GameWorldSystem::SetCurrentWorldScreenKey(std::string_view key) {
    GameRuntimeData::Instance()->SetCurrentGameScreenPlayKey(key);
}

Shared<XXMapLocationSP> GameWorldSystem::GenLocation(std::string_view key) {
    auto row = XXMapLocationTable::GetTable(key);
    // The table is asked first, so an unknown key adds nothing to the run.
    if (!row) return nullptr;
    // A second call returns the same place and keeps what has happened to it.
    if (auto existing = GetLocation(key)) return existing;

    auto location = MakeShared<XXMapLocationSP>();
    location->Key = key;
    location->FactionRange = 0;
    location->Disply = row->displyStart;
    GameRuntimeData::Instance()->XXMapLocationList.push_back(location);
    return location;
}

Shared<XXMapLocationSP> GameWorldSystem::GetLocation(std::string_view key) const {
    // Empty while the place has not been generated; GenLocation relies on that.
    return FindByKey(GameRuntimeData::Instance()->XXMapLocationList, key);
}

}  // namespace Vellmoor
