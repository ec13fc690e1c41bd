// One follower: how he fights, and what is special about him.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/slot_box.h"
#include "ui/screens/cards/ui_battle_model_image.h"

namespace Vellmoor {

// Pressed, it tells what it is; released, it is quiet again.
class UITraitItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UITraitItem);
    void Bind(const std::string& name, const std::string& desc);

  private:
    FIELD_AS("Text", Handle<Label>, nameText);
};

class UILookSoldierDetailPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UILookSoldierDetailPanel);
    void Bind(const std::string& name, const std::string& model, const Shared<RoleSP>& role);

  private:
    void OnOpen() override;
    void OnClose() override;
    void ShowArts(const RoleSP& role);
    void ShowTraits(const RoleSP& role);
    void LookWuXue(size_t index);

    FIELD(Handle<Button>, closeBtn);
    FIELD(Handle<Label>, nameText);
    FIELD(std::vector<Handle<Label>>, attributeTexts);
    FIELD(Handle<UIBattleModelImage>, modelImage);
    FIELD(std::vector<Handle<SlotBox>>, wuxueBoxs);  // outer, inner and movement art
    FIELD(Handle<Node>, traitContent);
    FIELD(Handle<Node>, traitItem);

    Shared<RoleSP> role_;
};

}  // namespace Vellmoor
