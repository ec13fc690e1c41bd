// What is special about somebody: his talents, his skills, and the states that he is in.
#pragma once

#include "role/tables/role_trait.h"
#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

class RoleTraitSP;

class UITraitInfoItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UITraitInfoItem);
    // Safe to call only with a role that fits the trait's owner, as the description is worded for
    // him.
    void BindTrait(const RoleTraitSP& trait, const Shared<RoleSP>& role);

  private:
    // Called by BindTrait for skills only, after the name and description are set.
    void ShowSkill(const RoleTraitSP& trait, const RoleTrait& row);
    // The colour is part of a picture's file name, so it must be one that has pictures, such as
    // Blue, Red or Gray.
    void ShowColors(const std::string& color);

    FIELD_AS("NameText", Handle<Label>, nameText);
    FIELD_AS("Tips", Handle<Label>, tipsText);
    FIELD(Handle<Label>, practiceWord);
    FIELD_AS("Desc", Handle<Label>, descText);
    FIELD_AS("TitlBg", Handle<Image>, titleImage);
    FIELD_AS("Bar", Handle<Image>, barImage);
};

class UIRoleTalentDetailPanel final : public HeroPage {
  public:
    COMPONENT_FIELDS(UIRoleTalentDetailPanel);
    void Bind(const Role& role) override;

  private:
    void OnOpen() override;
    void OnClose() override;
    void SwitchTraitTypeView(const RoleDetailPanelSecondTypeToggleIndex& chosen);
    void RefreshTraitList();

    FIELD(Handle<ScrollArea>, list);
    FIELD(Handle<Node>, itemContent);
    // The original from which each card is made.
    FIELD(Handle<Node>, traitItem);

    // Null while no hero is bound; the list is then empty.
    Role role_;
    // Survives a Bind, so another hero is shown with the same type; OnOpen sets it back to Talent.
    RoleTraitType currentType_ = RoleTraitType::Talent;
};

}  // namespace Vellmoor
