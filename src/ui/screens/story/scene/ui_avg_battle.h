// Both who lead a fight, before it begins.
#pragma once

#include "app/core/requests/reply.h"
#include "avatar/head_avata.h"
#include "story/scenes/scene_view.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// One of them. Where there is nobody, it says so.
class UIAVGFighter final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGFighter);

    // Null is allowed and shows the empty place, without the button for details.
    void Bind(const Shared<RoleSP>& role);

  protected:
    void OnCreate() override;

  private:
    FIELD(Handle<Node>, headMask);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Node>, noneBg);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, wuliText);
    FIELD(Handle<Button>, detailBtn);

    // Kept for the details button, which may be pressed long after Bind.
    Shared<RoleSP> role_;
};

// Can be bound again for each fight. It hides itself once the player has decided.
class UIAVGBattle final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGBattle);

    void BindBattle(const DisplaySceneBattle& asked, const ReplyTo<DisplaySceneBattle>& reply);

  protected:
    void OnCreate() override;

  private:
    void Decide(bool fights);

    FIELD(Handle<UIAVGFighter>, leftFighter);
    FIELD(Handle<UIAVGFighter>, rightFighter);
    FIELD(Handle<Label>, strengthText);
    FIELD(Handle<Button>, startBtn);
    FIELD(Handle<Button>, retreatBtn);

    // Set from BindBattle until the decision, and empty otherwise. Binding again before that
    // replaces it, and the earlier reply is then not sent from here.
    std::optional<ReplyTo<DisplaySceneBattle>> reply_;
};

}  // namespace Vellmoor
