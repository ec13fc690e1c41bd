// The album of the player's people: a row of faces to choose from, the tabs of a hero's pages, and below them
// who he is and what he can do. Each page is a window of its own, and one of them is open.
#pragma once

#include <array>
#include <deque>
#include <vector>

#include "avatar/head_avata.h"
#include "role/role_messages.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

class UIRoleDetailPanel;

// The paper behind the album.
class UIRoleDetailBgPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIRoleDetailBgPanel);
};

class UIRoleSelectListHeadItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIRoleSelectListHeadItem);
    void Bind(const Shared<RoleSP>& role, UIRoleDetailPanel& ui);
    void MarkLooked(const Shared<RoleSP>& role) { mark->SetActive(role == role_); }

  private:
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Button>, selectButton);
    FIELD(Handle<Node>, mark);

    Shared<RoleSP> role_;
};

class UIRoleDetailPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIRoleDetailPanel);
    using Role = Shared<RoleSP>;

    void Bind(const LookAtRoles& asked) { BindRoleList(asked.roles, asked.showBag); }
    // Those who are there. With none left, the album closes.
    void BindRoleList(const std::vector<Role>& roles, bool showBag);
    void OnSelectLookRole(const Role& role);
    static void ReturnUI();

  private:
    enum Page { Attribute, Talent, WuXue, Equipment, Team, Behavior, pageCount };

    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override { AddSomeFaces(1); }
    void AddSomeFaces(size_t count);
    template <class Change>
    void OnRoleChange(const Change& change) {
        if (currentLookRole_.Get() == &change.role) RefreshBottomInfo(currentLookRole_);
    }
    void TurnTo(Page page, int view = 0);
    HeroPage& OpenPage(Page page);
    void ShowViews(Page page, int view);
    void RefreshBottomInfo(const Role& role);

    std::array<Handle<Toggle>, pageCount> Tabs() const;
    const std::vector<Handle<Toggle>>* ViewsOf(Page page) const;  // null for a page that has only one

    FIELD(Handle<Button>, returnButton);
    FIELD(Handle<Toggle>, ToggleAttribute);
    FIELD(Handle<Toggle>, ToggleTalent);
    FIELD(Handle<Toggle>, ToggleWuXue);
    FIELD(Handle<Toggle>, ToggleEquipment);
    FIELD(Handle<Toggle>, ToggleTeam);
    FIELD(Handle<Toggle>, ToggleBehavior);
    FIELD(std::vector<Handle<Toggle>>, AttributeViewToggles);
    FIELD(std::vector<Handle<Toggle>>, TraitViewToggles);
    FIELD(std::vector<Handle<Toggle>>, BehaviorViewToggles);
    FIELD(std::vector<Handle<Toggle>>, BackpackViewToggles);
    FIELD(std::vector<Handle<Label>>, AttributeNumberTexts);
    FIELD(std::vector<Handle<Label>>, XingXiaAttributeTexts);
    FIELD(Handle<Node>, baseNumbers);
    FIELD(Handle<Node>, pointsMeaning);  // in their place on the page that tells them in full
    FIELD(Handle<HeadAvata>, haeadAvata);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, restText);
    FIELD(Handle<ScrollArea>, roleSelectList);
    FIELD(Handle<Rect>, roleSelectItemContent);
    FIELD(Handle<Node>, roleSelectItem);
    FIELD(Handle<Button>, scrollTips);

    std::deque<Role> waitingFaces_;
    Role currentLookRole_;
    Handle<HeroPage> currentOpenDetailPanel_;
    Page page_ = Attribute;
};

}  // namespace Vellmoor
