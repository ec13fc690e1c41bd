/*
 * Lets the player fit out a traveller before a journey with articles from the sect's stock,
 * supplies and silver, and shows the price as it changes. OnOpen sets the controls from the
 * journey that TravelSystem holds, then listens to them. The sliders write to that journey through
 * SetSupply and SetMoney, and the labels read back from it, while chosen articles wait in
 * takeList_. A change to that list ends in RefreshArticleList, which builds the shown items anew
 * from the stock or the bag. FinishStar hands takeList_ over with the payment and starts the
 * journey.
 */
#include "ui/screens/journey/ui_xing_xia_travel_ready_panel.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_lists.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "articles/tables/article_table.h"
#include "base/format.h"
#include "role/belongings/bag.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "travel/run/costs.h"
#include "travel/run/setting_out.h"
#include "travel/scene/road_pictures.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

namespace {

// Indexed by displyClassTag_, which is the index of a toggle in classToggles: both must keep the
// same order, and a new toggle needs an entry here.
constexpr ArticleList (*byClass[])(const ArticleList&) = {SortFacilityEquipmentList, SortFacilityConsumable,
                                                          SortFacilityMaterial, SortFacilityIntelligence,
                                                          SortFacilityOther};

TravelSystem& Travel() {
    return System<TravelSystem>();
}

// Intelligence of either type stays at home: it is still listed in the stock, but AddArticle
// offers no Carry for it.
bool CanTravel(const Shared<ArticleInstanceSP>& article) {
    auto type = ArticleFacts::Type(*article);
    return type != ArticleType::Intelligence && type != ArticleType::IntelligenceMsg;
}

}  // namespace

// The toggles and sliders get their first values before their handlers are attached, so setting
// them up doesn't rebuild the list or write to the journey. The list is filled once, near the end.
void UIXingXiaTravelReadyPanel::OnOpen() {
    displyClassTag_ = 0;
    classToggles.front()->SetOn(true);
    wareHouseToggle->SetOn(!Travel().Now().isPersonal);
    for (size_t i = 0; i < classToggles.size(); ++i) {
        WhileInUse(classToggles[i]->changed, [this, i](bool isOn) {
            // Switching class turns one toggle off and another on; just the one that goes on may
            // set the class.
            if (!isOn) return;
            displyClassTag_ = i;
            RefreshArticleList();
        });
    }
    WhileInUse(wareHouseToggle->changed, [this](bool) { RefreshArticleList(); });
    InitExpenses();
    WhileInUse(supplySlider->changed, &UIXingXiaTravelReadyPanel::SetSupply);
    // The buttons move the slider and not the journey itself, so a press takes the same way as a
    // drag, through SetSupply.
    WhileInUse(supplyLess->clicked, [this] { supplySlider->SetValue(supplySlider->Value() - 1); });
    WhileInUse(supplyMore->clicked, [this] { supplySlider->SetValue(supplySlider->Value() + 1); });
    WhileInUse(moneySlider->changed, &UIXingXiaTravelReadyPanel::SetMoney);
    WhileInUse(moneyLess->clicked, [this] { moneySlider->SetValue(moneySlider->Value() - 1); });
    WhileInUse(moneyMore->clicked, [this] { moneySlider->SetValue(moneySlider->Value() + 1); });
    WhileInUse(finishBtn->clicked, &UIXingXiaTravelReadyPanel::FinishStar);
    returnBtn->GetNode().SetActive(Travel().CanCallOff());
    WhileInUse(returnBtn->clicked, [this] {
        Close();
        Travel().CallOff();
    });
    RefreshArticleList();
    // While the player is still choosing, the pictures of the road are read and the windows of the
    // journey made, which shortens the wait after finishBtn.
    Start(ReadRoadPictures(&GetNode()));
    Start(MakeAhead({"UIXingXiaTravelPanel", "UIXingXiaTravelTopBarPanel"}));
}

void UIXingXiaTravelReadyPanel::OnClose() {
    DestroyAllWidget<UIArticleItem>();
    takeList_.clear();
}

// --- What he takes along ---

// In the bag lies what he owns, and what he has just been given.
std::vector<UIXingXiaTravelReadyPanel::Article> UIXingXiaTravelReadyPanel::Listed() const {
    // Callers must have checked that there is a traveller, as the bag is read through him. The
    // taken articles are added to a local copy of the bag's list: with 4 of his own and 2 taken, 6
    // are listed.
    if (wareHouseToggle->IsOn()) return ArticleStock().Articles();
    auto bag = XiaKeExtension::GetArticleList(*Travel().TravelRole());
    for (const auto& taken : takeList_) bag.push_back(taken.Get());
    return bag;
}

void UIXingXiaTravelReadyPanel::RefreshArticleList() {
    auto traveller = Travel().TravelRole();
    if (!traveller) return;
    DestroyAllWidget<UIArticleItem>();
    // The item that was selected has just been destroyed, so its description has to go as well.
    lookedAt->Clear("路上用得着的，不多。");
    titleText->SetText(Format("携带物品：{0}/{1}", {takeList_.size(), MostCarriedArticles(*traveller)}));
    for (const auto& article : byClass[displyClassTag_](Listed())) AddArticle(article);
}

void UIXingXiaTravelReadyPanel::AddArticle(const Article& article) {
    using Action = AricleItemInteractionType;
    bool isInWareHouse = wareHouseToggle->IsOn();
    bool isTaken = std::ranges::any_of(takeList_, [&](const auto& taken) { return taken.Get() == article; });
    // In the stock view, what can travel may be carried. In the bag view, just what lies in
    // takeList_ can be given back; what he owned before gets no action.
    auto action = isInWareHouse && CanTravel(article) ? Action::Carry
                  : isTaken                           ? Action::GiveBack
                                                      : Action::None;
    auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleContent);
    item.toggle->SetGroup(articleGroup);
    item.NormalBind(ShownArticle(article), action);
    // Both callbacks hold the article by value, because the list that Listed() made is gone by the
    // time the player clicks.
    item.OnSelectLookCallback = [this, article](UIArticleItem&) {
        lookedAt->Show(article);
        lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
    };
    item.OnInteractionCallback = [this, article, isInWareHouse](UIArticleItem&) {
        isInWareHouse ? Carry(article) : GiveBack(article);
    };
}

void UIXingXiaTravelReadyPanel::Carry(const Article& article) {
    // With a limit of 3, the third article is accepted while the list holds 2, and a fourth is
    // refused with a tip.
    if (std::ssize(takeList_) >= MostCarriedArticles(*Travel().TravelRole()))
        return UIUtility::OpenSystemPopUpPanelTips("已到可携带物品上限!");
    takeList_.emplace_back(ArticleStock(), article);
    // The refresh comes last, since it destroys the item whose callback brought the article here.
    RefreshArticleList();
}

void UIXingXiaTravelReadyPanel::GiveBack(const Article& article) {
    std::erase_if(takeList_, [&](const auto& taken) { return taken.Get() == article; });
    RefreshArticleList();
}

// --- What he lives on ---

void UIXingXiaTravelReadyPanel::InitExpenses() {
    const auto& now = Travel().Now();
    int32_t distance = now.CurrentConfig().GetSumDistance();
    // A fixed supply may exceed the distance: 12 on a road of 8 gives a range of 0 to 12, so the
    // slider can still show it.
    supplySlider->SetRange(0, static_cast<float>(std::max(distance, now.supplyCount)));
    for (const auto& control : {supplyLess, supplyMore}) control->SetInteractable(!now.isFixSupply);
    supplySlider->SetInteractable(!now.isFixSupply);
    // This has to come before the slider reads supplyCount back.
    if (!now.isFixSupply) Travel().ChangeSupply(Sign::Becomes, distance);
    supplySlider->SetValue(static_cast<float>(now.supplyCount));

    // On a personal journey he lives on his own things and money, so the switch to the stock, the
    // silver and the count of carried articles are hidden. OnOpen has already turned the list to
    // his bag.
    viewToggles->SetActive(!now.isPersonal);
    moneyGo->SetActive(!now.isPersonal);
    titleText->GetNode().SetActive(!now.isPersonal);
    auto most = static_cast<float>(MostCarriedMoney(now, *Travel().TravelRole()));
    // A fixed sum fills the slider to its end. The lower bound of 1 keeps the range from shrinking
    // to nothing when the fixed sum is 0.
    moneySlider->SetRange(0, now.isFixMoney ? static_cast<float>(std::max(1, now.carryMoney)) : most);
    for (const auto& control : {moneyLess, moneyMore}) control->SetInteractable(!now.isFixMoney);
    moneySlider->SetInteractable(!now.isFixMoney);
    if (!now.isFixMoney && !now.isPersonal) Travel().ChangeCarryMoney(Sign::Becomes, 0);
    moneySlider->SetValue(static_cast<float>(now.carryMoney));
    RefreshBottomInfo();
}

// The slider gives a float, and the cast drops any fraction: 7.9 would count as 7. A fixed supply
// is never written from here.
void UIXingXiaTravelReadyPanel::SetSupply(float count) {
    if (!Travel().Now().isFixSupply) Travel().ChangeSupply(Sign::Becomes, static_cast<int32_t>(count));
    RefreshBottomInfo();
}

void UIXingXiaTravelReadyPanel::SetMoney(float liang) {
    const auto& now = Travel().Now();
    if (!now.isFixMoney && !now.isPersonal)
        Travel().ChangeCarryMoney(Sign::Becomes, static_cast<int32_t>(liang));
    RefreshBottomInfo();
}

void UIXingXiaTravelReadyPanel::RefreshBottomInfo() {
    const auto& now = Travel().Now();
    auto traveller = Travel().TravelRole();
    if (!traveller) return;
    leftText->SetText(
        Format("旅途距离：{0}\n补给：{1}", {now.CurrentConfig().GetSumDistance(), now.supplyCount}));
    // Computed anew from the journey each time, so it follows the sliders without being kept
    // anywhere.
    int32_t price = ComputeSupplySumPrice(now);
    // His own purse pays here, and the line about carried silver is left alone because
    // InitExpenses has hidden it.
    if (now.isPersonal)
        return rightText->SetText(
            Format("个人资金：{0}\n花费：{1}", {XiaKeExtension::GetPersonalMoneyLiang(*traveller), price}));
    rightText->SetText(
        Format("门派资金：{0}(最大携带：{1})\n花费：{2}",
               {System<HallvarSystem>().GetHallvarMoney().liang, MostCarriedMoney(now, *traveller), price}));
    moneyText->SetText(Format("携带银两：{0}", {now.carryMoney}));
}

// If the payment fails, the reason is shown and the window stays open with takeList_ as it was, so
// the player can change something and try again. The list is emptied only once it has been paid
// for.
void UIXingXiaTravelReadyPanel::FinishStar() {
    auto paid = Travel().PayForJourney(takeList_);
    if (!paid) return UIUtility::OpenSystemPopUpPanelTips(paid.Why());
    takeList_.clear();
    Close();
    Travel().StartTravel();
}

}  // namespace Vellmoor
