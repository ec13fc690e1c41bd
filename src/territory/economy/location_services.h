// What the sect does with a place: it posts a steward, puts money into it, and collects what grows there.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"
#include "base/verdict.h"
#include "game/random_element_sets.h"
#include "places/game_territory_system.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;

// Whether somebody can be its steward at all.
Verdict CanHaveRegulator(TerritoryLocationSP& location);
// Members who look after nothing yet and hold no other office.
std::vector<Shared<RoleSP>> FreeForSteward();
// He leaves the place that he had, and so does his predecessor.
void SetLocationRegulator(TerritoryLocationSP& location, RoleSP& role);
void RemoveLocationRegulator(TerritoryLocationSP& location);
void RemoveLocationRegulator(RoleSP& role);

// False when the place takes no money, or the sect has less.
bool DoInvestment(TerritoryLocationSP& location, int liang);

// Nothing grows there, but hands are wanted.
bool IsInTown(const TerritoryLocationSP& location);
// Whether anything can be collected there at this time of the year.
Verdict CanCollectResources(TerritoryLocationSP& location);
// Where that is so, and nobody has been in these ten days: to which of them one can go on from the first, as
// far as the points reach. A night market, which has points of its own, lies on no way.
GameTerritorySystem::Locations OthersOnTheWay(const Shared<TerritoryLocationSP>& first);
GameTerritorySystem::Locations RoundFrom(const Shared<TerritoryLocationSP>& first);  // it and those
// "江鱼、粗麻": what can be found there this month. Empty when there is nothing.
std::string NamesOfCollectResources(TerritoryLocationSP& location);
// What was found, one line each. Each further time within ten days leaves the place smaller. The role only
// helps; what the two lived through comes first.
std::vector<std::string> CollectResources(TerritoryLocationSP& location,
                                          const Shared<RoleSP>& role = nullptr);
// The same at each of these places, for a point each.
std::vector<std::string> GoCollecting(const GameTerritorySystem::Locations& places,
                                      const Shared<RoleSP>& role = nullptr);
// Empty when there is nothing.
RandomElementSets GetCollectResourcesSets(TerritoryLocationSP& location);

}  // namespace Vellmoor
