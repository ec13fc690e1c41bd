// What the next ten days will bring the sect's purse and take from it, if nobody changes anything.
#pragma once

namespace Vellmoor {

struct TenDaysAhead {
    int houses = 0, work = 0;
    int wages = 0, upkeep = 0, gifts = 0;
    int debts = 0;  // that are due by then

    int Income() const { return houses + work; }
    int Outlay() const { return wages + upkeep + gifts + debts; }
    int Change() const { return Income() - Outlay(); }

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
