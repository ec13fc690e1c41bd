// The story that is told on cards: its book lies on the table, and upon it the card that waits for an answer.
// Wherever the story is lived, the land stays visible behind it.
#pragma once

#include "ui/screens/story/cards/dice_page.h"
#include "ui/screens/story/cards/drag_car_panel.h"
#include "ui/screens/story/cards/shop_page.h"
#include "ui/screens/story/cards/story_page.h"
#include "ui/screens/story/cards/talk_page.h"

namespace Vellmoor {

struct StoryWorkerSelectRefresh;

class CarManager final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(CarManager);

    static void AnswerStories();  // once, at start-up
    void PopuCar(const Shared<StoryCar>& car, const ReplyTo<ShowStoryCar>& reply);

  private:
    void OnOpen() override;
    void OnClose() override;
    void OnFrame() override;

    void TurnTo(CarPage& page);
    CarPage& PageOf(const StoryCar& car);
    void ShowTitle(const StoryCar& car);
    engine::Routine ComeIn();
    engine::Routine RemoveCar(engine::Vector2 way);

    void OnLeaned(float way);
    void OnLetGo(float way);
    void OnTouched();
    void OnWorkerChange(const StoryWorkerSelectRefresh& told);
    void ShowAnswer(float way);
    void ShowWhatHeHas();

    FIELD(Handle<DragCarPanel>, dragCarPanel);
    FIELD(Handle<Node>, car);
    FIELD(Handle<Label>, bookTitle);
    FIELD(Handle<StoryPage>, storyPage);
    FIELD(Handle<TalkPage>, talkPage);
    FIELD(Handle<DicePage>, dicePage);
    FIELD(Handle<ShopPage>, shopPage);
    FIELD(Handle<TravelShopPage>, travelShopPage);
    FIELD(std::vector<Handle<Button>>, answerBtns);  // to the left, and to the right
    FIELD(std::vector<Handle<Image>>, answerStrokes);
    FIELD(std::vector<Handle<Label>>, answerTexts);
    FIELD(std::vector<Handle<Node>>, seals);
    FIELD(Handle<Node>, roadGo);  // what only a journey has
    FIELD(Handle<Label>, supplyText);
    FIELD(Handle<Label>, timeText);
    FIELD(Handle<Label>, moneyText);
    FIELD(engine::Color, canColor);
    FIELD(engine::Color, cantColor);
    FIELD(float, carMoveDuration, 0.5f);
    FIELD(float, carRemoveDuration, 0.5f);
    FIELD(float, removeDistance, 500.f);

    Shared<StoryCar> shown_;
    std::optional<ReplyTo<ShowStoryCar>> reply_;
    engine::RoutineHandle moving_;
    struct Side {
        std::string text;
        bool can = true;
    };
    std::array<Side, 2> sides_;
    float untouched_ = 0;  // seconds
};

}  // namespace Vellmoor
