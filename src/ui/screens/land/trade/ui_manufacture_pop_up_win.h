// A workshop: recipes that somebody knows, then the fire with two bowls for what goes in, and what comes out
// of it.
#pragma once

#include "sect/workshop/workbench.h"
#include "story/scenes/scene_windows.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/land/trade/article_views.h"

namespace Vellmoor {

// One row in the list of recipes. It keeps no recipe itself; the click handler carries a copy.
class UIFormulaItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIFormulaItem);
    using Recipe = Row<ArticleCompositionTable>;

    // An empty chosen makes a row that cannot be pressed.
    void Bind(const Recipe& table, std::function<void(const Recipe&)> chosen);
    void BindStillToLearn(const Recipe& table);

  private:
    FIELD(Handle<Image>, frameImage);
    FIELD(Handle<Image>, iconImage);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Button>, selectBtn);
};

// Two views in one window, switched by ChooseRecipe and ShowBench. What is drawn comes from
// bench_, so a change there needs a ShowBench to be seen.
class UIManufacturePopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIManufacturePopUpWin);

    void Bind(const Manufacture& asked);

  private:
    void OnOpen() override;
    // Swaps in an empty bench, so that recipe and materials do not outlast the window.
    void OnClose() override { bench_ = {}; }

    void ShowRecipes(bool onlyPossible);
    void ChooseRecipe();
    void ShowBench();
    void ShowBox(size_t place);
    void ShowProduct();
    void ShowCharge();
    void ChooseMaterial(size_t place);
    // Tells the player why if the bench refuses, and otherwise adds the product to
    // finishedContent.
    void Make();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, infoText);
    FIELD(Handle<Label>, chargeText);
    FIELD(Handle<Node>, recipeView);
    FIELD(Handle<Toggle>, possibleToggle);
    FIELD(Handle<Toggle>, allToggle);
    FIELD(Handle<Node>, formulaContent);
    FIELD(Handle<Node>, formulaPrefab);
    FIELD(Handle<Node>, benchView);
    // The index is the place on the bench; places 0 and 1 are expected.
    FIELD(std::vector<Handle<SlotBox>>, materialBox);
    FIELD(Handle<SlotBox>, productBox);
    FIELD(Handle<Node>, finishedContent);
    FIELD(Handle<ArticleChooser>, chooser);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Label>, confirmText);
    FIELD(Handle<Button>, againBtn);
    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Button>, closeBtn);

    // Replaced as a whole by each Bind.
    Workbench bench_;
};

}  // namespace Vellmoor
