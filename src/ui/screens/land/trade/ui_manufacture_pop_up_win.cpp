/*
 * Runs the making of articles in two views, a list of recipes and a bench with the chosen
 * materials. The bench_ object holds the state: clicks change it, and ShowBench then redraws
 * boxes, product, charge and buttons from it. Bind has to set up the bench before ChooseRecipe
 * lists anything. Choosing a recipe leads to the bench view, and the cancel button leads back to
 * the list.
 */
#include "ui/screens/land/trade/ui_manufacture_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "base/format.h"
#include "resource/paths/picture_paths.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "sect/spending_points.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/cards/look_at_article.h"
#include "ui/screens/cards/slot_contents.h"

namespace Vellmoor {

using namespace VellmoorPathSetting;

namespace {

const char* WordFor(ArticleCompositionTableType craft) {
    switch (craft) {
        case ArticleCompositionTableType::Cooking:
            return "烹饪";
        case ArticleCompositionTableType::Smithing:
            return "锻造";
        case ArticleCompositionTableType::Pharmacy:
            return "制药";
        case ArticleCompositionTableType::Dressmaker:
            return "裁缝";
        default:
            return "制造";
    }
}

}  // namespace

// Without chosen the row is only for reading: its button cannot be pressed.
void UIFormulaItem::Bind(const Recipe& table, std::function<void(const Recipe&)> chosen) {
    nameText->SetText(table->compositionArticleName);
    tipsText->SetText(Format("配方：{0}+{1}　值{2}两起",
                             {table->material1, table->material2, Workbench::WorthOf(*table, 1)}));
    descText->SetText(table->desc);
    frameImage->SetSprite(FrameOf(1));
    iconImage->SetSprite(Format(ArticleIconPath, {table->Icon}));
    // Asked before the next line moves chosen away, after which its content could not be relied
    // on.
    selectBtn->SetInteractable(chosen != nullptr);
    if (chosen) WhileInUse(selectBtn->clicked, [table, chosen = std::move(chosen)] { chosen(table); });
}

void UIFormulaItem::BindStillToLearn(const Recipe& table) {
    Bind(table, nullptr);
    // Written after Bind, which has just put the recipe's own description there.
    descText->SetText(Format("还不会。得先练到【{0}】。", {Workbench::DemandsOf(*table)}));
}

void UIManufacturePopUpWin::OnOpen() {
    // One handler serves both lists: on shows what can be made now, off shows all that is known
    // and what is still to be learnt.
    WhileInUse(possibleToggle->changed, [this](bool isOn) { ShowRecipes(isOn); });
    for (size_t place = 0; place < materialBox.size(); ++place)
        WhileInUse(materialBox[place]->pressed->clicked, [this, place] { ChooseMaterial(place); });
    WhileInUse(confirmBtn->clicked, &UIManufacturePopUpWin::Make);
    WhileInUse(againBtn->clicked, [this] {
        // Make runs only if the same materials could be laid again.
        if (bench_.LayAgain()) Make();
    });
    WhileInUse(cancelBtn->clicked, &UIManufacturePopUpWin::ChooseRecipe);
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIManufacturePopUpWin::Bind(const Manufacture& asked) {
    // For the sect the default stock is used, otherwise the maker's own. The new bench also drops
    // whatever was laid on an earlier one.
    bench_ = Workbench(asked.maker, asked.type, asked.isForSect ? ArticleStock() : ArticleStock(asked.maker));
    bench_.interactionPoints = asked.points;
    bench_.moneyFactor = asked.moneyFactor;
    titleText->SetText(asked.title);
    confirmText->SetText(WordFor(asked.type));
    auto mastered = bench_.Mastered();
    infoText->SetText(asked.maker->Name() + "　掌握制造：" + (mastered.empty() ? "无" : mastered));
    // Finished articles pile up with each Make and stay when another recipe is chosen; they are
    // cleared here, for the next request.
    DestroyAllWidget<UIArticleItem>();
    ChooseRecipe();
}

// --- Recipes ---

void UIManufacturePopUpWin::ChooseRecipe() {
    bench_.Choose(nullptr);
    // The list of materials may still lie open over the bench when the player goes back.
    chooser->Close();
    recipeView->SetActive(true);
    benchView->SetActive(false);
    cancelBtn->GetNode().SetActive(false);
    confirmBtn->GetNode().SetActive(false);
    chargeText->SetText("");
    allToggle->SetOn(false);
    possibleToggle->SetOn(true);
    // Called outright, so that the list is built anew even if the toggle was on already and
    // reports no change.
    ShowRecipes(true);
}

void UIManufacturePopUpWin::ShowRecipes(bool onlyPossible) {
    DestroyAllWidget<UIFormulaItem>();
    for (const auto& recipe : onlyPossible ? bench_.Possible() : bench_.Known()) {
        auto& item = AddWidget<UIFormulaItem>(formulaPrefab, formulaContent);
        // The full list is for reading only; a recipe can be started just from the list of
        // possible ones.
        if (!onlyPossible) {
            item.Bind(recipe, nullptr);
            continue;
        }
        // The bench is filled first and drawn last, since ShowBench reads the chosen recipe and
        // the materials from it.
        item.Bind(recipe, [this](const Row<ArticleCompositionTable>& chosen) {
            bench_.Choose(chosen);
            bench_.LayCheapest();
            ShowBench();
        });
    }
    if (onlyPossible) return;
    for (const auto& recipe : bench_.StillToLearn())
        AddWidget<UIFormulaItem>(formulaPrefab, formulaContent).BindStillToLearn(recipe);
}

// --- The fire ---

void UIManufacturePopUpWin::ShowBench() {
    recipeView->SetActive(false);
    benchView->SetActive(true);
    cancelBtn->GetNode().SetActive(true);
    for (size_t place = 0; place < materialBox.size(); ++place) ShowBox(place);
    ShowProduct();
    ShowCharge();
    confirmBtn->GetNode().SetActive(bool(bench_.CanMake()));
    // Offered only when both bowls are empty, so it never competes with materials the player has
    // laid.
    againBtn->GetNode().SetActive(!bench_.Material(0) && !bench_.Material(1) && bench_.CanLayAgain());
}

void UIManufacturePopUpWin::ShowBox(size_t place) {
    auto& box = *materialBox[place];
    if (const auto& material = bench_.Material(place)) {
        auto content = ContentOf(material);
        // ContentOf returned a separate description here, so the stock and worth lines are added
        // for this box alone.
        content.desc +=
            Format("\n剩余数量：{0}　一件值{1}两", {bench_.CountOf(place), ArticleFacts::Worth(*material)});
        return box.Fill(content);
    }
    box.Clear(bench_.TagOf(place), Format("请选择一个【{0}】作为材料", {bench_.TagOf(place)}));
}

// Needs a chosen recipe, as it reads through it unchecked; ShowBench is reached only after one is
// chosen. Until the bench is ready the description is a mere question mark.
void UIManufacturePopUpWin::ShowProduct() {
    const auto& recipe = bench_.Chosen();
    productBox->Fill({.frame = FrameOf(bench_.Level()),
                      .icon = Format(ArticleIconPath, {recipe->Icon}),
                      .name = recipe->compositionArticleName,
                      .desc = bench_.IsReady() ? Format("{0}\n值{1}两上下，看谁来收。做坏了另算。",
                                                        {recipe->desc, bench_.Worth()})
                                               : "？"});
}

void UIManufacturePopUpWin::ShowCharge() {
    int money = System<HallvarSystem>().GetHallvarMoney().liang, charge = bench_.Charge();
    // No line at all where making costs nothing: a factor of 0 or less, or a ready bench with
    // charge 0. A ready bench with charge 30 and 500 in hand shows both numbers; one not ready
    // shows a question mark for the charge.
    if (bench_.moneyFactor <= 0 || (bench_.IsReady() && charge == 0)) return chargeText->SetText("");
    chargeText->SetText(bench_.IsReady() ? Format("收费：{0}   门派资金：{1}", {charge, money})
                                         : Format("收费：?   门派资金：{0}", {money}));
}

void UIManufacturePopUpWin::ChooseMaterial(size_t place) {
    chooser->Open("选择【" + bench_.TagOf(place) + "】", bench_.Candidates(place),
                  [this, place](const auto& material) {
                      bench_.Put(place, material);
                      // Redraws everything, not just this box, because product, charge and buttons
                      // are read from the same bench.
                      ShowBench();
                  });
}

void UIManufacturePopUpWin::Make() {
    // Asked again although the confirm button is hidden when making is impossible, since the
    // button for repeating calls this directly.
    if (auto verdict = bench_.CanMake(); !verdict) return UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
    // Taken before the bench works, so that the number told is the one that held at the start.
    int points = bench_.interactionPoints;
    auto product = bench_.Make();
    TellSpentPoints(points);
    auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), finishedContent);
    item.OnlyReadBind(ShownArticle(product));
    // The copy of product keeps the article alive for as long as its item can be clicked.
    item.OnInteractionCallback = [product](UIArticleItem&) { Ask(LookAtArticle{product}); };
    ShowBench();
}

}  // namespace Vellmoor
