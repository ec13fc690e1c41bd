/*
 * Fills the two paged menus of a scene: answers to choose from, and actions with whoever is met.
 * Each entry sets its text, colour and click, and a click goes on to GameAVGSystem. Entries come
 * from the pool of the paged menu and are used again, so a Bind has to set both states of whatever
 * it touches.
 */
#include "ui/screens/story/scene/ui_avg_menus.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "sect/spending_points.h"
#include "story/game_avg_system.h"
#include "ui/screens/story/story_sounds.h"

namespace Vellmoor {

namespace {

constexpr float faint = 0.45f;

GameAVGSystem& Scene() {
    return System<GameAVGSystem>();
}

}  // namespace

void UIAVGMenuItem::Offer(const std::string& what, bool isEnabled) {
    text->SetText(what);
    text->SetColor(isEnabled ? onColor : offColor);
    clickBtn->SetInteractable(isEnabled);
}

void UIAVGMenuItem::LookFaint() {
    text->SetColor(onColor.WithAlpha(faint));
}

void UIAVGSelectItem::OnCreate() {
    // Taken before the first Bind recolours them, since Bind goes back to these. Needs at least
    // one cost item.
    priceColor_ = priceText->GetColor();
    pointColor_ = costItems[0]->GetColor();
}

void UIAVGSelectItem::Bind(const AddSelectItem& choice) {
    bool isEnabled = choice.isEnabled;
    Offer(choice.text, isEnabled);
    // What costs no points counts as payable without asking.
    bool isTimeLeft = choice.cost <= 0 || HasInteractionPoints(choice.cost);
    if (isEnabled && !isTimeLeft) LookFaint();  // a touch still tells why
    costGo->SetActive(choice.cost > 0 || choice.price > 0 || choice.chance);
    priceText->GetNode().SetActive(choice.price > 0);
    priceText->SetText(Format("{0}两", {choice.price}));
    priceText->SetColor(isEnabled ? priceColor_ : OffColor());
    chanceText->Hide();
    if (choice.chance) chanceText->Tell(*choice.chance);
    for (size_t i = 0; i < costItems.size(); ++i) {
        // A cost of 2 shows items 0 and 1. A cost above their number shows them all.
        costItems[i]->GetNode().SetActive(static_cast<int>(i) < choice.cost);
        costItems[i]->SetColor(!isEnabled   ? OffColor()
                               : isTimeLeft ? pointColor_
                                            : pointColor_.WithAlpha(faint));
    }
}

void UIAVGDialogueMenu::AddSelectItem(const Vellmoor::AddSelectItem& choice) {
    auto& item = AddItem<UIAVGSelectItem>();
    item.Bind(choice);
    // Copies the choice, as the click comes after the caller's own may be gone.
    item.WhenClicked([choice] {
        PlaySound(StorySound::Paper);
        Scene().Choose(choice);
    });
    if (choice.cost > 0) {
        // One choice with a cost is enough. Later free ones leave it on until ClearMenu.
        hoursGo->SetActive(true);
        hoursText->SetText(PointsLeft());
    }
    // Laid out anew after each choice, because the newest becomes the last one, which stands on
    // every page.
    DisplyPaper(1);
}

void UIAVGDialogueMenu::ClearMenu() {
    // Not virtual: called through the base type, it would leave the question and the hours
    // standing.
    UIAVGPagedMenu::ClearMenu();
    SetQuestion("");
    hoursGo->SetActive(false);
}

void UIAVGDialogueMenu::SetQuestion(const std::string& words) {
    questionText->GetNode().SetActive(!words.empty());
    questionText->SetText(words);
}

void UIAVGActionItem::Bind(const OfferActions::Item& item) {
    Offer(item.text, item.isEnabled);
    newMark->SetActive(item.isNew);
    WhenClicked([action = item.action] {
        PlaySound(StorySound::Paper);
        Scene().ExecuteInteractionMenuAction(action);
    });
}

void UIAVGActionMenu::Offer(const OfferActions& asked) {
    ClearMenu();
    greetingText->GetNode().SetActive(!asked.greeting.empty());
    greetingText->SetText(asked.greeting);
    changesText->GetNode().SetActive(!asked.changes.empty());
    changesText->SetText(asked.changes);
    for (const auto& item : asked.items) {
        AddItem<UIAVGActionItem>().Bind(item);
        // Has to follow its AddItem directly, as it marks whatever was added last.
        if (item.isNew) MarkLastAsNew();
    }
    DisplyPaper(1);
}

}  // namespace Vellmoor
