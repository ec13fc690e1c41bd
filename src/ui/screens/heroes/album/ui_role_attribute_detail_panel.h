// The first page: who somebody is, what he is good at, how he feels; then his strength in battle, and the
// past that was chosen for him.
#pragma once

#include <vector>

#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

// One base attribute, with how gifted he is for it and how far it is to the next point.
class UIRoleAttributeItem final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIRoleAttributeItem);
    void BindRole(RoleSP& role, const std::string& attrName);
    bool HasBonus() const { return numberText->GetNode().IsActiveSelf(); }

  private:
    FIELD_AS("Name", Handle<Label>, nameText);
    FIELD_AS("ZiZhi", Handle<Image>, lvColor);
    FIELD_AS("ZiZhiText", Handle<Label>, lvText);
    FIELD(Handle<Label>, sumText);
    FIELD_AS("NumberText", Handle<Label>, numberText);  // "5+1"
    FIELD_AS("Fill", Handle<Slider>, expFill);
};

// A gauge that may go below zero.
class UIRoleInfoItem final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIRoleInfoItem);
    void BindRole(RoleSP& role, const std::string& infoName);

  private:
    FIELD_AS("TitleText", Handle<Label>, titleText);
    FIELD_AS("minNumber", Handle<Label>, minNumberText);
    FIELD_AS("maxNumber", Handle<Label>, maxNumberText);
    FIELD(Handle<Image>, redFill);
    FIELD_AS("TagSlider", Handle<Slider>, tagSlider);
};

class UIRoleBattleAttributeItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIRoleBattleAttributeItem);
    void SetText(const std::string& name, int32_t number, bool displyFuhao);
    void SetTextProb(const std::string& name, int32_t number, bool displyFuhao);

  private:
    FIELD_AS("Name", Handle<Label>, nameText);
    FIELD_AS("NumberText", Handle<Label>, numberText);
};

class UIRoleAttributeDetailPanel final : public HeroPage {
  public:
    COMPONENT_FIELDS(UIRoleAttributeDetailPanel);

    void Bind(const Role& role) override;

  private:
    void OnOpen() override;
    void ShowRoleAttributeDetailView(const RoleDetailPanelSecondTypeToggleIndex& chosen);
    void RefreshBattleAttribute(RoleSP& role);
    void RefreshGrowthAttr(const Role& role);

    FIELD(Handle<Label>, introduceText);
    FIELD(Handle<Label>, leftInfoText);
    FIELD(Handle<Label>, bonusHint);
    FIELD(Handle<Label>, strengthText);  // what his 武力 is made of, and what would raise it next
    FIELD(Handle<Label>, hobbyHint);     // how the player can give him what he likes
    FIELD(Handle<Label>, hobbyShops);
    FIELD(Handle<Label>, rightInfoText);
    FIELD(std::vector<Handle<UIRoleAttributeItem>>, uiRoleAttributeItems);
    FIELD(std::vector<Handle<UIRoleInfoItem>>, uiRoleInfoItems);
    FIELD(Handle<Node>, moodText);  // why its ends are others than those above and below
    FIELD(Handle<Node>, gaugeHints);
    FIELD(Handle<Label>, troubleText);  // instead of the hints: whoever is unhappy is looked at for that
    FIELD(Handle<Node>, contributionRow);
    FIELD(Handle<Label>, contributionLv);
    FIELD(Handle<Label>, contributionNumber);
    FIELD(Handle<Slider>, contributionFill);
    FIELD(Handle<Node>, battleAttributeItem);
    FIELD(Handle<Node>, battleAttributeItemContent);
    FIELD(Handle<Node>, roleAttributeViewGo);
    FIELD(Handle<Node>, battleAttributeViewGo);
    FIELD(Handle<Node>, roleGrowthViewGo);
    FIELD(Handle<Label>, experienceReportText);
    FIELD(Handle<Label>, toldText);  // later, by himself
    FIELD(Handle<Label>, noExperienceText);
};

}  // namespace Vellmoor
