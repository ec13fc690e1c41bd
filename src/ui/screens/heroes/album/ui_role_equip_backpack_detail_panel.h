// What somebody wears, and what he carries in his bag.
#pragma once

#include <vector>

#include "articles/tables/article_table.h"
#include "ui/screens/cards/looked_at.h"
#include "ui/screens/cards/slot_box.h"
#include "ui/screens/heroes/album/hero_page.h"

namespace Vellmoor {

class UIArticleItem;
struct ExitAVG;

class UIRoleEquipBackpackDetailPanel final : public HeroPage {
  public:
    COMPONENT_FIELDS(UIRoleEquipBackpackDetailPanel);
    using Article = Shared<ArticleInstanceSP>;
    void Bind(const Role& role) override;

  private:
    void OnOpen() override;
    void OnClose() override;
    // Index 0 is the worn view and 1 the bag. Both are filled by Bind, so switching redraws
    // nothing.
    void SwitchView(const RoleDetailPanelSecondTypeToggleIndex& chosen);

    // What he wears
    void RefreshCurrentEquip();
    void OnPressSlot(ArticleType type);

    // His bag
    void RefreshBackPack();
    // Null is allowed: it clears the card and hides both buttons.
    void OnSelectLookArticle(const Article& article);
    void OnUseArticle(const Article& article);
    void ChongGongClick();

    void OnExitAVG(const ExitAVG& told);  // a scene may have given him something
    // Made for the hero shown at the moment of the call, so take a new one for each pop-up instead
    // of keeping it.
    std::function<void()> AfterChangeRefresh();

    FIELD(Handle<SlotBox>, weaponBox);
    FIELD(Handle<SlotBox>, armorBox);
    FIELD(Handle<SlotBox>, jewelryBox);
    FIELD(Handle<SlotBox>, sundriesBox);
    FIELD(Handle<Node>, currentEquipGo);
    FIELD(Handle<Node>, backPackGo);
    FIELD(Handle<Node>, itemListContent);
    FIELD(Handle<ToggleGroup>, toggleGroup);
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Label>, personnelMoneyText);
    FIELD(Handle<Button>, lookDetailButton);
    FIELD(Handle<Button>, chonggongButton);

    // Null from OnOpen until Bind, and again after OnClose.
    Role currentRole_;
    // Reset by each rebuild of the bag, and so null while the bag is empty.
    Article currentSelectArticle_;
};

}  // namespace Vellmoor
