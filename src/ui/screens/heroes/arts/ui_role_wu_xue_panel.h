// The arts that a hero fights with: one of each kind in the first place, and one that helps it; the secret
// techniques that come of them; and all that he has ever practised.
#pragma once

#include <vector>

#include "ui/screens/cards/slot_box.h"
#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

class WuXueSP;
enum class WuXueSPState : int32_t;
enum class WuXueType : int32_t;

// A technique on the page: lit while it is in use.
class UISkillTag final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UISkillTag);
    void Bind(const std::string& name, bool isUsed);

  private:
    FIELD_AS("skillToggle", Handle<Toggle>, toggle);
    FIELD_AS("skillName", std::vector<Handle<Label>>, names);
};

class UIRoleWuXuePanel final : public HeroPage {
  public:
    COMPONENT_FIELDS(UIRoleWuXuePanel);
    void Bind(const Role& role) override;

  private:
    void OnOpen() override;
    void OnClose() override;
    WuXueSPState CurrentSelectState() const;
    void RefreshWuXueBox();
    void ShowBoxes();
    void ShowList();
    void RefreshAoYiBox();

    void OnChangeWuXue(WuXueType type);
    void ConfirmChangeWuXueState(const Shared<WuXueSP>& art);
    static void LookWuXue(const std::string& key);
    void LookAoYiDetail();

    FIELD(std::vector<Handle<Toggle>>, viewToggles);
    FIELD(std::vector<Handle<SlotBox>>, wuxueBoxs);  // outer, inner and movement art
    FIELD(std::vector<Handle<Node>>, helperTags);    // a second art helps the one beside it
    FIELD(Handle<Node>, currentGo);
    FIELD(Handle<Node>, listGo);
    FIELD(Handle<Node>, wuxueListContent);
    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<Node>, secondText);  // what a second art is good for
    FIELD(Handle<Node>, aoYiGo);
    FIELD(Handle<Node>, aoYiContent);
    FIELD(Handle<Node>, aoYiTag);
    FIELD(Handle<Button>, aoYiDetailBtn);

    Role currentRole_;
};

}  // namespace Vellmoor
