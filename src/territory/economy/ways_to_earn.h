// What could earn the sect money and doesn't yet: idle hands, houses without a steward, a full warehouse,
// land that nobody collects from, ruins, drawings of houses. All of it is there for whoever looks; this saves
// him the counting.
//     for (const auto& way : WaysToEarn()) Offer(way.place, way.gain);
#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"
#include "persist/tables/base_bean.h"
#include "work/exchange.h"

namespace Vellmoor {

class BuildingPlanSP;
class RoleSP;
class TerritoryBuildExtensionTable;
class TerritoryLocationSP;
class WorkProjectSP;
struct TenDaysAhead;

struct JobOpening {
    Shared<WorkProjectSP> project;  // empty when there is none
    Shared<TerritoryLocationSP> place;
    float pay = 0;  // in ten days
};
// The free place that pays a hero best.
JobOpening BestOpening(const Shared<RoleSP>& hero);

// The next steps of its tree that a house of the sect could take.
std::vector<Row<TerritoryBuildExtensionTable>> OpenExtensions(TerritoryLocationSP& house);

// What goes on by itself comes first, then what costs silver and brings it back, then what brings something
// once.
NAMED_ENUM(EarningBy, Job, Steward, Repair, House, Extension, Selling, Collecting);

struct WayToEarn {
    EarningBy by = EarningBy::Job;
    Shared<TerritoryLocationSP> place;
    int gain = 0;                                      // liang more in ten days, or once
    int cost = 0;                                      // once, before it brings anything
    Shared<RoleSP> who;                                // for a job, or as steward
    Shared<WorkProjectSP> project;                     // the job
    Row<TerritoryBuildExtensionTable> step = nullptr;  // by which the house grows, and in which of its ways
    int option = 1;
    Shared<BuildingPlanSP> house = nullptr;  // that is put up from a drawing in the store
    Exchange exchange = {};                  // by which he is free for the job

    int PeriodsToPayBack() const { return (cost + gain - 1) / gain; }
};
// Who of the free members should look after it, and what that would bring. Empty when nobody is free.
std::string TellBestSteward(const Shared<TerritoryLocationSP>& place);

// For each drawing in the store the first plot that suits it, also where the house earns nothing.
std::vector<WayToEarn> HousesToBuild();

// By kind, and of each kind what brings most first, or what is paid back soonest. Nobody is named twice, and
// no place either for the same.
std::vector<WayToEarn> WaysToEarn();
// What the books name of it, in the order in which a beginner should go: a few things of several kinds, and
// nothing after which there would be too little for the next ten days.
std::vector<WayToEarn> AdviceOfBooks(const TenDaysAhead& ahead);

}  // namespace Vellmoor
