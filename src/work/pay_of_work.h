// What a job can be expected to pay, before anybody has tried it. What may come of a day at it is gathered
// once for all who might take it:
//     PayOfWork pay(project);
//     for (const auto& hero : heroes) Offer(hero, pay.InTenDays(hero));
#pragma once

#include <map>
#include <string>
#include <utility>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class WorkProjectSP;

class PayOfWork {
  public:
    explicit PayOfWork(const WorkProjectSP& project);

    // In liang; some of the ten days he spends on himself. Nothing for the leader, who is on the road.
    float InTenDays(const Shared<RoleSP>& worker) const;
    // The same of all who do it now.
    float OfItsWorkers() const;

  private:
    // How often a day brings a payment, which depends on an attribute of the worker, by a factor.
    using Payments = std::map<std::pair<std::string, float>, float>;

    static void Gather(const std::string& behavior, float often, Payments& payments);
    float OnADay(const RoleSP& worker) const;

    const WorkProjectSP& project_;
    int level_;
    std::string skill_;
    std::vector<Payments> waysToWork_;
};

// Whoever is free and earns most, or is best at it where it earns nothing. Not the leader.
Shared<RoleSP> WhoSuits(const WorkProjectSP& project);

}  // namespace Vellmoor
