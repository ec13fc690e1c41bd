// What both pages about building have in common: the teams that the sect can send, and a line that tells how
// far they are while one of them works here.
#pragma once

#include "ui/screens/land/building/build_team_item.h"
#include "ui/screens/land/pages/place_page.h"
#include "ui/screens/land/strip/place_in_picture.h"

namespace Vellmoor {

class BuildingPlanSP;
class BuildTeamTable;

class BuildingPage : public PlacePage {
  protected:
    using Plan = Shared<BuildingPlanSP>;
    using Team = Shared<const BuildTeamTable>;

    virtual void ShowOffers() = 0;                                         // while nobody builds here
    virtual std::string WhatIsDone(const BuildingPlanSP& plan) const = 0;  // "正在扩建茶寮......"
    // After a plan was agreed on. False, with a tip, when it can't be done.
    bool Carry(const Plan& plan);
    const Team& CurrentTeam() const { return currentTeam_; }

  private:
    void ShowPlace() final;
    void ShowTeams();
    void LookAtTeam(const Team& team);
    void ChooseTeam(const std::string& teamKey);

    FIELD(Handle<Node>, offers);
    FIELD(Handle<Node>, progress);
    FIELD(Handle<Label>, buildTips);
    FIELD(Handle<Node>, grown);  // while it is extended: what it will be in the end
    FIELD(Handle<PlaceInPicture>, whenGrown);
    FIELD(bool, alwaysInView);  // also while nobody builds
    FIELD(Handle<Node>, teamContent);
    FIELD(Handle<Node>, teamPrefab);
    FIELD(Handle<Node>, noTeamText);

    Team currentTeam_;
};

}  // namespace Vellmoor
