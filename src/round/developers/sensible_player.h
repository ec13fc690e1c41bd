// Plays the sect's days at home as somebody would who counts his money: by the operations that windows call.
// It tells a developer whether a year is hard enough, and not too hard.
#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class BuildingPlanSP;
class RoleSP;
class TerritoryLocationSP;
class TransactionTableSP;

class SensiblePlayer {
  public:
    explicit SensiblePlayer(bool onlySaves) : onlySaves_(onlySaves) {}

    // One visit. Gives what was done.
    std::vector<std::string> SpendXunAtHome();
    // What he could pay within a month, but has to do without for now. Nothing where he has all he wants.
    std::string WaitsFor() const;

    // What he earned by his own hands, which the sect's books don't tell apart.
    int collected = 0, sold = 0;
    int built = 0;  // put up or repaired
    int given = 0;  // to what a full chest is for

  private:
    using Place = Shared<TerritoryLocationSP>;
    using Plan = Shared<BuildingPlanSP>;
    struct Idea {
        Place place;
        Plan plan;
    };

    void HandOutJobs();
    void PostStewards();
    void Collect();
    void Sell();
    void Recruit();
    void Build();
    void BuyPlan();
    void Spend();
    void SpendOnFirst(std::string_view list);
    std::vector<Idea> Ideas() const;
    std::vector<Idea> Wishes() const;
    int MoneyToSpare() const;
    Shared<TransactionTableSP> Shop() const;

    bool onlySaves_;
    std::vector<std::string> done_;
    int lastRecruitMonth_ = 0;
};

}  // namespace Vellmoor
