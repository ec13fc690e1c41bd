// How much somebody feels like doing something: what his character, his mood and his job add to its weight in
// a draw. Whoever chooses his days asks here, and whoever foretells them.
#pragma once

#include "base/text.h"
#include "game/random_element_sets.h"

namespace Vellmoor {

class BehaviorEventTable;
class BehaviorFiltrateTable;
class RoleSP;
class WorkProjectSP;

class Inclination {
  public:
    using Element = RandomElementSets::Element;

    // With the job that he has.
    explicit Inclination(const Shared<RoleSP>& role);
    // As if that were his job.
    Inclination(const Shared<RoleSP>& role, const WorkProjectSP& work) : role_(role), work_(&work) {}

    void Weigh(const Element& element, const BehaviorFiltrateTable& row) const;
    void Weigh(const Element& element, const BehaviorEventTable& row) const;

  private:
    template <class Row>
    void Weigh(const Element& element, const Row& row, const std::string& tag) const;
    int32_t OwnWeight(const Text& key, const std::string& tag) const;

    Shared<RoleSP> role_;
    const WorkProjectSP* work_ = nullptr;  // nothing changes it while somebody is asked
};

}  // namespace Vellmoor
