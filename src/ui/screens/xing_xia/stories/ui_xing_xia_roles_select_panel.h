// The sect's heroes at the foot of an adventure of stories: whoever is looked at can be sent to live the one
// on the card.
#pragma once

#include "adventure/stories/adventure_messages.h"
#include "avatar/head_avata.h"
#include "role/role_messages.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// One hero's entry in the panel's list, which keeps the hero shown and whether he is the one
// looked at. Bind() takes the callback that tells of a look, so the item needs no knowledge of the
// panel.
class UIXingXiaRoleSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIXingXiaRoleSelectItem);

    void Bind(const Shared<RoleSP>& role, std::function<void()> looked);
    void Look(bool isLookedAt);  // at most at one
    void RefreshTipsInfo();
    // Refers to the item's own pointer, so copy it to keep the hero longer than the item.
    const Shared<RoleSP>& RoleData() const { return role_; }
    bool IsLookedAt() const { return isLookedAt_; }

  private:
    // Static: it sees none of the item's state, so the hero has to be handed to it.
    static void Send(const Shared<RoleSP>& worker);

    FIELD(Handle<Button>, selectButton);
    FIELD(Handle<Node>, selectBg);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Slider>, hpFill);
    FIELD(Handle<Button>, paiQianButton);
    FIELD(Handle<Button>, zhaoHuiButton);
    FIELD(std::vector<Handle<Toggle>>, exectionNumberItems);

    Shared<RoleSP> role_;
    bool isLookedAt_ = false;
};

class UIXingXiaRolesSelectPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaRolesSelectPanel);

  private:
    void OnOpen() override;
    void ShowRoles();
    // Takes a reference, so there has to be an item; with an empty list there is nothing to call
    // it with.
    void LookAt(UIXingXiaRoleSelectItem& item);
    void RefreshAll();
    void LookAtDetails();
    void ShowFiltered();

    // Members coming or going lead to ShowRoles(); the handlers below, down to OnDoingOver(), call
    // RefreshAll() instead.
    void OnMembersChange(const HallvarXiaKeChange&) { ShowRoles(); }
    // The change is not read, so one template serves whatever message type it is subscribed for.
    template <class Change>
    void OnRoleChange(const Change&) {
        RefreshAll();
    }
    void OnWorkerRefresh(const StoryWorkerSelectRefresh&) { RefreshAll(); }
    void OnConfirm(const StoryWorkerConfirmDoing&) { RefreshAll(); }
    void OnCancel(const StoryWorkerCancelDoing&) { RefreshAll(); }
    void OnDoingOver(const StoryWorkerDoingOver&) { RefreshAll(); }
    void OnStoryWorkerDialogue(const StoryWorkerDialogue& said);

    FIELD(Handle<Node>, roleSelectItem);
    FIELD(Handle<Node>, groupContent);
    FIELD(std::vector<Handle<Toggle>>, filtrateToggles);  // all, those with a post, those at leisure
    FIELD(Handle<Node>, attributeGo);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, attributeText);
    FIELD(Handle<Button>, detailButton);
    FIELD(Handle<Node>, dialogueGo);
    FIELD(Handle<Label>, dialogueText);
};

}  // namespace Vellmoor
