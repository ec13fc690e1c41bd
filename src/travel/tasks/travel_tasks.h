// What the traveller has to do on the way. Open tasks are looked at after everything that happens to him.
#pragma once

#include "persist/tables/row_type.h"

namespace Vellmoor {

struct Journey;
class TravelTaskTable;

namespace TravelTasks {

// Those that he is given when he leaves.
void InitTravelTask(Journey& journey);
void AddTravelTask(Journey& journey, const Row<TravelTaskTable>& task);
void CheckTravelTask(Journey& journey);

}  // namespace TravelTasks

}  // namespace Vellmoor
