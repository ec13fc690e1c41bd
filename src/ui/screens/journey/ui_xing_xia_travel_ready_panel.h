// Before he leaves: what he takes along, how long his supplies shall last, and how much silver he carries.
#pragma once

#include "articles/article_system.h"
#include "sect/warehouse/article_stock.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

class UIXingXiaTravelReadyPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaTravelReadyPanel);

  private:
    using Article = ArticleStock::Article;

    void OnOpen() override;
    void OnClose() override;

    void InitExpenses();
    void RefreshArticleList();
    void AddArticle(const Article& article);
    std::vector<Article> Listed() const;
    void Carry(const Article& article);
    void GiveBack(const Article& article);
    void RefreshBottomInfo();
    void SetSupply(float count);
    void SetMoney(float liang);
    void FinishStar();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Toggle>, wareHouseToggle);
    FIELD(Handle<Node>, viewToggles);
    FIELD(std::vector<Handle<Toggle>>, classToggles);
    FIELD(Handle<Node>, articleContent);
    FIELD(Handle<ToggleGroup>, articleGroup);
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Label>, leftText);
    FIELD(Handle<Label>, rightText);
    FIELD(Handle<Slider>, supplySlider);
    FIELD(Handle<Button>, supplyLess);
    FIELD(Handle<Button>, supplyMore);
    FIELD(Handle<Node>, moneyGo);
    FIELD(Handle<Label>, moneyText);
    FIELD(Handle<Slider>, moneySlider);
    FIELD(Handle<Button>, moneyLess);
    FIELD(Handle<Button>, moneyMore);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Button>, finishBtn);

    size_t displyClassTag_ = 0;
    std::vector<TakenArticle> takeList_;  // whatever isn't taken along in the end lies where it was
};

}  // namespace Vellmoor
