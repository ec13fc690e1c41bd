// What the next ten days will bring the sect's purse and take from it, if nobody changes anything.
#pragma once

#include <cmath>

#include "game/config/rounding.h"

namespace Vellmoor {

struct TenDaysAhead {
    int houses = 0, work = 0;
    int wages = 0, upkeep = 0, gifts = 0;
    int debts = 0;  // that are due by then

    int Income() const { return houses + work; }
    int Outlay() const { return wages + upkeep + gifts + debts; }
    int Change() const { return Income() - Outlay(); }

    // Nobody is in the same mood every ten days: nine times in ten, work brings no more than that above or
    // below.
    int WorkVaries() const { return Round(2.5f * std::sqrt(static_cast<float>(work))); }

    // The ten days after them: a debt is paid once.
    TenDaysAhead Later() const {
        auto later = *this;
        later.debts = 0;
        return later;
    }
};

// Houses, wages, upkeep, standing gifts and debts to the liang; what work brings, by how it goes most days.
TenDaysAhead LookTenDaysAhead();

}  // namespace Vellmoor
