/*
 * Shows one story card at a time and sends the reply when it has gone. PopuCar keeps the card and
 * its reply, binds the page for its kind and starts ComeIn. From then on the drag panel reports
 * the thumb: OnLeaned shows the answer on that side, and OnLetGo tries to give it. RemoveCar takes
 * the card off and only then replies. The texts and rights of both sides lie in sides_, which
 * OnWorkerChange fills and the thumb's methods read.
 */
#include "ui/screens/story/cards/car_manager.h"

#include "adventure/cards/answering.h"
#include "adventure/cards/purse.h"
#include "adventure/stories/adventure_messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/widgets/input.h"
#include "engine/widgets/widget_tweens.h"
#include "script/script_values.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/story/story_sounds.h"

namespace Vellmoor {

using engine::Vector2;

namespace {

using enum StoryCar::Side;

// A way of 0 counts as right, so whoever must tell a card at rest from one that leans has to test
// for 0 himself.
StoryCar::Side SideOf(float way) {
    return way < 0 ? Left : Right;
}

bool IsShop(const StoryCar& car) {
    return car.type == CarType::Shop || car.type == CarType::TravelShop;
}

}  // namespace

void CarManager::AnswerStories() {
    AnswerTo<ShowStoryCar>([](const ShowStoryCar& asked, const ReplyTo<ShowStoryCar>& reply) {
        auto& windows = ZRUIManager::Instance();
        // A window that is already open takes the next card, so the book stays on the table
        // between two cards.
        auto open = windows.GetUI<CarManager>();
        (open ? *open : windows.OpenUI<CarManager>()).PopuCar(asked.car, reply);
    });
    AnswerTo<PutStoryCarsAway>(
        [](const PutStoryCarsAway&) { ZRUIManager::Instance().CloseUI<CarManager>(); });
}

void CarManager::OnOpen() {
    WhileInUse(dragCarPanel->leaned, &CarManager::OnLeaned);
    WhileInUse(dragCarPanel->letGo, &CarManager::OnLetGo);
    WhileInUse(dragCarPanel->touched, &CarManager::OnTouched);
    // The buttons pull the card as a thumb would, instead of giving the answer themselves.
    WhileInUse(answerBtns.at(0)->clicked, [this] { dragCarPanel->PullTo(-1); });
    WhileInUse(answerBtns.at(1)->clicked, [this] { dragCarPanel->PullTo(1); });
    // Here the page has taken the answer itself, so the card leaves to the left without a call to
    // Answer.
    WhileInUse(storyPage->answered, [this] { moving_ = engine::StartRoutine(*this, RemoveCar({-1, 0})); });
    WhileInUse(dicePage->finished, [this] {
        engine::TheInput().LetBeSeen();  // he has just thrown them, and may throw once more
        dragCarPanel->SetIsCanDrag(true);
    });
    WhileInUse(&CarManager::OnWorkerChange);
}

// A reply that is still waiting is dropped and not sent. The routine stops first, so it can't go
// on with a card that is gone.
void CarManager::OnClose() {
    moving_.Stop();
    shown_ = nullptr;
    reply_.reset();
    engine::TheInput().LetBeSeen();
}

// --- A card comes, and goes ---

void CarManager::PopuCar(const Shared<StoryCar>& asked, const ReplyTo<ShowStoryCar>& reply) {
    // Card and reply are kept before anything else, for TurnTo binds shown_ and OnWorkerChange
    // returns at once without it.
    shown_ = asked;
    reply_ = reply;
    ShowTitle(*asked);
    ShowWhatHeHas();
    TurnTo(PageOf(*asked));
    OnWorkerChange({});
    engine::TheInput().LetBeSeen(carMoveDuration);
    moving_ = engine::StartRoutine(*this, ComeIn());
}

CarPage& CarManager::PageOf(const StoryCar& asked) {
    // Kinds without a page of their own go to the story page. OnWorkerChange relies on this too: a
    // card on that page is one that asks something.
    switch (asked.type) {
        case CarType::Dialogue:
            return *talkPage;
        case CarType::Competition:
            return *dicePage;
        case CarType::Shop:
            return *shopPage;
        case CarType::TravelShop:
            return *travelShopPage;
        default:
            return *storyPage;
    }
}

void CarManager::TurnTo(CarPage& page) {
    // Each page has to be in this list; one left out would not be switched on for its own card,
    // nor off for the others.
    for (CarPage* other : std::initializer_list<CarPage*>{storyPage.Get(), talkPage.Get(), dicePage.Get(),
                                                          shopPage.Get(), travelShopPage.Get()})
        other->GetNode().SetActive(other == &page);
    page.Bind(shown_);
}

// From top to bottom.
void CarManager::ShowTitle(const StoryCar& asked) {
    // Only what stands before the dash is shown, one character to a line: "江湖-2" becomes 江 above
    // 湖. It is cut by characters because one of these takes several bytes in UTF-8.
    auto title = CutAt(asked.story->bookName, '-').first;
    std::vector<std::string> letters;
    for (size_t i = 0; i < CharacterCount(title); ++i) letters.emplace_back(Characters(title, i, 1));
    bookTitle->SetText(Join(letters, "\n"));
}

engine::Routine CarManager::ComeIn() {
    dragCarPanel->SetIsCanDrag(false);
    dragCarPanel->Lean({});
    auto& rect = *Rect::Of(*car);
    auto& look = *car->Get<Group>();
    PlaySound(StorySound::Paper);
    rect.SetPosition({0, -80});
    look.SetAlpha(0);
    engine::FadeTo(look, 1, carMoveDuration / 2);
    co_await engine::MoveTo(rect, {}, carMoveDuration).With(engine::Ease::OutCirc);
    // The patience of OnFrame starts anew with each card, once it lies in its place.
    untouched_ = 0;
    // A card that can be neither answered nor let be stays fixed. A contest gets its drag back
    // when the dice page has finished.
    dragCarPanel->SetIsCanDrag(CanAnswer(*shown_, Left) || CanAnswer(*shown_, Right) ||
                               CanOnlyLetItBe(*shown_));
}

// On its way it keeps the lean that the thumb gave it.
engine::Routine CarManager::RemoveCar(Vector2 way) {
    dragCarPanel->SetIsCanDrag(false);
    PlaySound(StorySound::Paper);
    auto& rect = *Rect::Of(*car);
    engine::FadeTo(*car->Get<Group>(), 0, carRemoveDuration);
    co_await engine::MoveTo(rect, rect.Position() + way * removeDistance, carRemoveDuration);
    // Reply and card are cleared before sending, since the answer may bring the next card at once
    // through PopuCar. Clearing afterwards would wipe out what that has just set.
    auto reply = std::exchange(reply_, std::nullopt);
    shown_ = nullptr;
    if (reply) reply->Send();
}

void CarManager::ShowWhatHeHas() {
    const auto& travel = System<TravelSystem>();
    roadGo->SetActive(IsOnTheRoad());
    supplyText->SetText(std::to_string(travel.SupplyCount()));
    timeText->SetText(std::to_string(travel.TimeSpend()));
    moneyText->SetText(std::to_string(MoneyAtHand()));
}

// --- The thumb ---

// Whoever has never seen one is shown how it is done.
void CarManager::OnFrame() {
    constexpr float patience = 4;
    // Below zero means that the player has already leaned this card or has been shown how.
    if (!shown_ || moving_.IsRunning() || untouched_ < 0) return;
    untouched_ += engine::TheClock().FrameTime();
    if (untouched_ < patience) return;
    dragCarPanel->Nod();
    untouched_ = -1;
}

void CarManager::OnLeaned(float way) {
    if (!shown_) return;
    if (way != 0) untouched_ = -1;
    bookTitle->GetNode().SetActive(way > 0);  // else it lies below the card
    // The test for 0 comes first, as SideOf would take a resting card for one leaning right. Far
    // enough is not enough either: the side must also be open to an answer.
    auto isMeant = way != 0 && dragCarPanel->IsMeant(way) && sides_[static_cast<size_t>(SideOf(way))].can;
    storyPage->SelectSide(dragCarPanel->Forward(way) > 0 ? way : 0, isMeant);
    ShowAnswer(way);
}

void CarManager::ShowAnswer(float way) {
    float forward = dragCarPanel->Forward(way);
    for (size_t i = 0; i < answerStrokes.size(); ++i) {
        // One stroke at most is seen, and none for a side without text.
        bool isSeen = forward > 0 && i == static_cast<size_t>(SideOf(way)) && !sides_[i].text.empty();
        answerStrokes[i]->GetNode().SetActive(isSeen);
        seals[i]->SetActive(isSeen && dragCarPanel->IsMeant(way) && sides_[i].can);
        // The stroke starts at 0.4 so that it can be read early, and is full at 1: halfway forward
        // gives 0.4 + 0.6 * 0.5 = 0.7.
        if (isSeen) answerStrokes[i]->SetFill(0.4f + 0.6f * forward);
    }
}

void CarManager::OnLetGo(float way) {
    // Answer acts on the story, so it is called only when the card was pulled far enough. If it
    // refuses, the card springs back and stays.
    if (!dragCarPanel->IsMeant(way) || !Answer(*shown_, SideOf(way))) return dragCarPanel->SpringBack();
    moving_ = engine::StartRoutine(*this, RemoveCar({way < 0 ? -1.f : 1.f, 0}));
}

// What only has to be read goes with a touch. Beside something that can be chosen or bought it may be a slip.
void CarManager::OnTouched() {
    bool isOnlyRead = sides_[0].text.empty() && sides_[1].text.empty();
    // It goes to the right because that is the side on which OnWorkerChange lets a card be that
    // has no answer.
    isOnlyRead ? dragCarPanel->PullTo(1) : dragCarPanel->Nod();
}

// Somebody else pays other prices.
void CarManager::OnWorkerChange(const StoryWorkerSelectRefresh& /*told*/) {
    if (!shown_) return;
    bool asksSomething = &PageOf(*shown_) == storyPage.Get();
    if (asksSomething) storyPage->ShowChoices();
    for (auto side : {Left, Right}) {
        auto i = static_cast<size_t>(side);
        auto price = asksSomething ? TellPrices(*shown_, side, "　") : "";
        auto text = asksSomething ? AnswerText(*shown_, side) : IsShop(*shown_) ? "告辞" : "";
        // Letting it be is open to the right only; to the left a card needs a real answer.
        bool can = CanAnswer(*shown_, side) || (side == Right && CanOnlyLetItBe(*shown_));
        sides_[i] = {text, can};
        answerStrokes[i]->SetColor(can ? canColor : cantColor);
        answerTexts[i]->SetText(text + (price.empty() ? "" : "  <size=32>" + price + "</size>"));
    }
}

}  // namespace Vellmoor
