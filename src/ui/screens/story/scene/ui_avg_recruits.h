// Who would like to join: their cards, what is known of the one that the player looks at, and his decision.
#pragma once

#include <functional>

#include "avatar/head_avata.h"
#include "engine/loop/routine.h"
#include "ui/framework/windows/widget_pools.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

// One head among the candidates. It comes from a pool, so Bind has to set anew whatever the former
// role left on it, the click included.
class UIAVGCandidate final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIAVGCandidate);

    void Bind(const Shared<RoleSP>& role, std::function<void()> whenLookedAt);

  private:
    FIELD(Handle<Button>, lookBtn);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Label>, nameText);
};

// All that a card tells of somebody.
class UIAVGRecruitDetail final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGRecruitDetail);

    void Bind(const Shared<RoleSP>& role);

  private:
    FIELD(Handle<HeadAvata>, deatilHead);
    FIELD(Handle<Label>, nameText);
    // One icon for each grade, beginning with grade 1.
    FIELD(std::vector<Handle<Node>>, levelIcons);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, traitsText);
    FIELD(Handle<Label>, workText);
    // This list and the next two run side by side, in the order of the attribute names in Bind,
    // and need at least five entries each.
    FIELD(std::vector<Handle<Image>>, baseAttributeLvIcons);
    FIELD(std::vector<Handle<Label>>, baseAtttibuteLvTexts);
    FIELD(std::vector<Handle<Label>>, baseAtttibuteNumberTexts);
    // Bind fills the first four by position, beginning with the execution and the wage, so the
    // order in the layout matters.
    FIELD(std::vector<Handle<Label>>, otherAtttibuteNumberTexts);
};

// Shows either the heads or the card of one role, and reports a single decision for each offer.
class UIAVGRecruits final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGRecruits);

    // Calls back once: whether one of them has joined.
    void Offer(const std::vector<Shared<RoleSP>>& roles, std::function<void(bool hasJoined)> whenDecided);

  protected:
    void OnCreate() override;

  private:
    void LookRoleDetailCar(const Shared<RoleSP>& role);
    void CancelLookCar();
    engine::Routine ConfirmSelectRole(Shared<RoleSP> role);
    void Decide(bool hasJoined);

    FIELD(Handle<Node>, carGo);
    FIELD(Handle<Node>, roleContent);
    // Must carry a UIAVGCandidate: Offer casts its copies to that type by reference, and the cast
    // throws on another.
    FIELD(Handle<Node>, roleHeadItemTemplate);
    FIELD(Handle<Button>, cancelSelectBtn);
    FIELD(Handle<UIAVGRecruitDetail>, roleDetailGo);
    FIELD(Handle<Button>, lookDetailBtn);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, cancelBtn);

    WidgetPools frames_;
    // Null while the heads are shown; set as long as a card is open.
    Shared<RoleSP> currentLookRole_;
    // Empty once the decision is told.
    std::function<void(bool hasJoined)> whenDecided_;
    engine::RoutineHandle confirming_;
};

}  // namespace Vellmoor
