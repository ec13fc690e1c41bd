// The world around the sect: its calendar, the places on the adventure map, and the other powers with their
// people. All of it lies in the run's data; the system only knows the rules.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "base/sign.h"

namespace Vellmoor {

class FactionSP;
class XXMapLocationSP;
enum class FactionRelation : int32_t;
enum class FactionState : int32_t;

class GameWorldSystem : public ZRGameSystem {
  public:
    // Calendar: twelve months of thirty days.
    int CurrentYear() const;
    int CurrentMonth() const;
    int CurrentDay() const;
    int XunCounter() const;
    std::string CurrentTimeChineseString() const;          // 3年12月30日
    std::string CurrentTime() const;                       // 3/12/30
    std::string GetPreTimeBeForeNowDay(int preDay) const;  // the date so many days ago
    void SetGameStartTime(int y, int m, int d);            // begins there
    void SetCurrentGameTime(int y, int m, int d);

    // Each tells the game that time went on. None carries over: whoever lets days pass says when a month is
    // over, and when a year is.
    void DayPass(int day);
    void MonthPass(int month);
    void YearPass(int year);
    void AddXunCounter(int num);

    int GameWorldLevel() const;
    void SetCurrentWorldScreenKey(std::string_view key);

    // Places. Empty for a key that no table has.
    Shared<XXMapLocationSP> GenLocation(std::string_view key);
    Shared<XXMapLocationSP> GetLocation(std::string_view key) const;

    // Factions. What exists already is left as it is; empty for a key that no table has.
    Shared<FactionSP> GenFaction(std::string_view key);
    Shared<FactionSP> GetFaction(std::string_view key) const;
    const std::vector<Shared<FactionSP>>& GetFactionList() const;
    std::vector<Shared<FactionSP>> GetFactionList(FactionState state) const;

    // Draws new people until a faction has as many as it should.
    void UpdateFactionRolesList(FactionSP& faction);
    void UpdateAllFactionRolesList();

    // An unknown faction is left out.
    void ChangeFactionRelation(std::string_view factionKey, Sign sign, int number);
    void ChangeFactionRenQing(std::string_view factionKey, Sign sign, int number);
    void ChangeFactionLevel(std::string_view factionKey, Sign sign, int number);
    void ChangeFactionStrength(std::string_view factionKey, Sign sign, int number);
    void ChangeFactionRelationShip(std::string_view factionKey, FactionRelation type);
    void ChangeFactionState(std::string_view factionKey, FactionState state);
    // -1 for an unknown faction.
    int GetFactionLocationRelation(std::string_view factionKey) const;
    int GetFactionLocationRenQing(std::string_view factionKey) const;

    void DebugAllFactionRoles() const;
};

}  // namespace Vellmoor
