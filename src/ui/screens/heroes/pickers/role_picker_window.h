// What all windows share in which the player picks some of his people: the filter by post, the cards, who is
// ticked, how many may be, and who is looked at.
#pragma once

#include <deque>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"
#include "ui/framework/windows/answering_window.h"
#include "ui/screens/cards/index_of_on.h"
#include "ui/screens/cards/looked_at.h"
#include "ui/screens/cards/ui_role_frame_item.h"

namespace Vellmoor {

// In the order of the toggles. Nobody belongs to GuanShi.
NAMED_ENUM(RoleSelectFiltrateType, All, Post, GuanShi, Idle);

class RolePickerWindow : public AnsweringWindow {
  public:
    using Role = Shared<RoleSP>;
    using Roles = std::vector<Role>;

    const Roles& Chosen() const { return chosen_; }

  protected:
    void OnOpen() override;
    void OnClose() override;

    // Those who are ticked stay so, also where their cards go.
    void ShowCards(const Roles& roles);
    void ForgetChoice();
    // Before the cards are shown: they are ticked, and stand first.
    void Suggest(const Roles& suggestions, Roles& roles);
    Roles Filtered(const Roles& roles) const;

    virtual void OnFilter() = 0;                // another one is on
    virtual void OnLook(const Role& role) = 0;  // or nobody
    virtual void OnChoice() {}                  // somebody was ticked, or isn't any more
    virtual int MostChosen() const { return 1; }
    virtual void BindCard(UIRoleFrameItem& card, const Role& role);

    const Role& Looked() const { return looked_; }
    void Look(const Role& role);

    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Button>, detailButton);
    FIELD(Handle<ScrollArea>, roleList);
    FIELD(Handle<Node>, roleContent);
    FIELD(std::vector<Handle<Toggle>>, filtrateToggles);

  private:
    bool IsChosen(const Role& role) const;
    void Choose(const Role& role, bool isOn);
    void ChooseInstead(UIRoleFrameItem& card);
    void AddSomeCards(size_t count);
    void ApplyLimit();
    void ApplyLimitTo(UIRoleFrameItem& card) const;
    void OnFrame() override;

    FIELD(Handle<ToggleGroup>, lookGroup);

    std::deque<Role> waiting_;  // for their cards
    Roles chosen_;              // in the order in which they were
    Role looked_;
};

}  // namespace Vellmoor
