// Things that the first day begins with, in the leader's own bag or in the warehouse.
#pragma once

#include "ui/framework/widgets/ui_article_item.h"
#include "ui/screens/new_game/point_select_page.h"

namespace Vellmoor {

class UIPointSelectArticlePage final : public PointSelectPage {
  public:
    COMPONENT_FIELDS(UIPointSelectArticlePage);

    void Bind(const Projects& projects) override;
    int32_t GetSpend() const override;
    void ConfirmSelect(NewGameConfig& newGame) const override;
    void Clear() override;

  private:
    void Display(bool isEquipment);
    void OnSelectLook(const UIArticleItem& item);
    void OnSelect(UIArticleItem& item, bool isOn);

    FIELD(Handle<Toggle>, equipmentToggle);
    FIELD(Handle<Toggle>, otherToggle);

    std::vector<Handle<UIArticleItem>> uiArticleList_;  // chosen
};

}  // namespace Vellmoor
