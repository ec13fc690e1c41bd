// Who follows a hero into battle. The player has schools send him more, or sends some home.
#pragma once

#include <string>
#include <vector>

#include "ui/screens/cards/ui_battle_model_image.h"
#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

// Declares the followers page and the row it is made of. A row only displays a Content and reports
// clicks, while the page owns the hero, decides which rows can be changed and writes to his
// records. The private methods split one refresh: a branch per control type, then the helpers that
// add rows and set the totals.
class RoleSoldierGroupSP;

class UIRoleSoldierItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIRoleSoldierItem);
    using Role = Shared<RoleSP>;

    // What a row shows, whatever its source: a school's group, a supporter, an NPC's team or a
    // fighter in battle.
    struct Content {
        std::string name, model;
        BattleWeaponType weapon{};
        // May be null; the attribute line is then left empty.
        Role follower;  // whose attributes are shown
        // Chooses between the two backgrounds; AddFollower turns it off for those who don't come
        // from the sect's schools.
        bool isOfSect = true;
    };
    // Comes first; then OnChange for rows that can be changed, ShowDead for the fallen, or
    // neither.
    void Bind(const Content& content);
    void ShowDead();
    // One more or one less.
    void OnChange(bool canAdd, const std::function<void(int32_t number)>& call);
    void OnDetail(const std::function<void()>& call) { WhileInUse(detailButton->clicked, call); }

  private:
    void OnSpawn() override;
    void ShowButtons(bool canAdd, bool canReduce);

    FIELD_AS("DetailBtn", Handle<Button>, detailButton);
    FIELD(Handle<Button>, AddBtn);
    FIELD(Handle<Button>, ReduceBtn);

    FIELD_AS("RoleImage", Handle<UIBattleModelImage>, modelImage);
    FIELD(Handle<Node>, DisableIcon);
    FIELD(Handle<Image>, background);
    FIELD(Handle<Label>, NameText);
    FIELD(Handle<Label>, AttributeText);
    FIELD(Handle<Button>, UpgradeBtn);
};

class UIRoleSoldierPanel final : public HeroPage {
  public:
    COMPONENT_FIELDS(UIRoleSoldierPanel);
    void Bind(const Role& role) override;

  private:
    void OnOpen() override;
    void OnClose() override;

    void RefreshUI();
    void RefreshUIMember();
    void RefreshUINPCRole();
    void RefreshUIBattleRole();
    // Names of the schools this hero has no group from.
    std::vector<std::string> SchoolsLeft() const;
    void ShowWhetherAnySchoolIsLeft();
    void ShowTotal(int32_t total);
    void ShowViews(bool hasOthers);
    // isFull describes the hero, not the group: it bars adding to any group once his total is
    // reached.
    void AddGroup(const RoleSoldierGroupSP& group, bool isFull);
    int32_t AddSupport();
    void AddFollower(const Role& follower, int32_t count, const Handle<Node>& list);

    void ChangeNumber(const std::string& groupKey, int32_t number);
    // Static, so a row's click can call it without holding on to the page.
    static void LookDetail(const std::string& name, const std::string& model, const Role& follower);
    void CollectNewSolider();

    FIELD(Handle<Label>, infoText);
    FIELD(Handle<Label>, expText);
    FIELD(Handle<Node>, viewToggles);
    FIELD(Handle<Toggle>, hallvarToggle);
    FIELD(Handle<Toggle>, otherToggle);
    FIELD(Handle<Node>, hallvarList);
    FIELD(Handle<Node>, otherList);
    FIELD(Handle<Node>, soldierRect);
    FIELD(Handle<Node>, otherSoldierRect);
    FIELD(Handle<Node>, soldierItem);
    FIELD(Handle<Button>, recruitButton);

    // Null from OnOpen until Bind, and again after OnClose.
    Role currentRole_;
};

}  // namespace Vellmoor
