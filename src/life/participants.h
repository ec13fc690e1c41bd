// Who takes part in the behaviour under way. Lines of content know them as "[$BehaviorSponsor]" and
// "[$BehaviorMember1]" to 3; with this object they are forgotten.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

class Participants {
  public:
    static constexpr char sponsorKey[] = "[$BehaviorSponsor]";

    explicit Participants(const Shared<RoleSP>& sponsor);
    ~Participants();
    Participants(const Participants&) = delete;
    Participants& operator=(const Participants&) = delete;

    const Shared<RoleSP>& Sponsor() const { return sponsor_; }
    const std::vector<Shared<RoleSP>>& Members() const { return members_; }

    void AddMember(const Shared<RoleSP>& role);
    void RemoveLastMember();
    void RemoveMembers();

  private:
    Shared<RoleSP> sponsor_;
    std::vector<Shared<RoleSP>> members_;
};

}  // namespace Vellmoor
