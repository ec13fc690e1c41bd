// A picture, a thought of a line or three, and below it what can be answered: two answers with their prices,
// the ways of a crossroads, or whoever stands against the hero.
#pragma once

#include "avatar/head_avata.h"
#include "ui/screens/story/cards/car_page.h"

namespace Vellmoor {

// One way of a crossroads.
class CarWay final : public ReusedView {
  public:
    COMPONENT_FIELDS(CarWay);

    void Bind(const std::string& text, std::function<void()> take);

  private:
    FIELD(Handle<Button>, wayBtn);
    FIELD(Handle<Label>, wayText);
};

// One of two who measure themselves: his face, or only what he brings.
class CarOpponent final : public ReusedView {
  public:
    COMPONENT_FIELDS(CarOpponent);
    // Nobody: only what he brings is known.
    void ShowFighter(const Shared<RoleSP>& role, const std::string& name, const std::string& number);

  private:
    FIELD(Handle<Button>, detailBtn);
    FIELD(Handle<Node>, faceGo);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, numberText);
};

class StoryPage final : public CarPage {
  public:
    COMPONENT_FIELDS(StoryPage);

    void Bind(const Shared<StoryCar>& car) override;
    void ShowChoices();  // again: somebody else lives the story, and pays other prices
    // The other one steps back. Once it is meant, a seal lies where this one stood.
    void SelectSide(float way, bool isMeant);

  private:
    void ShowChoice(StoryCar::Side side, Label& text, Label& price) const;
    void ShowWays();
    void ShowSides();
    void ShowWorker();

    FIELD(Handle<Image>, pic);
    FIELD(Handle<Node>, starsGo);
    FIELD(std::vector<Handle<Toggle>>, stars);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, feedbackText);
    FIELD(Handle<Node>, choicesGo);
    FIELD(Handle<Label>, leftText);
    FIELD(Handle<Label>, leftPriceText);
    FIELD(Handle<Label>, rightText);
    FIELD(Handle<Label>, rightPriceText);
    FIELD(Handle<Group>, leftGo);
    FIELD(Handle<Group>, rightGo);
    FIELD(Handle<Node>, workerGo);
    FIELD(Handle<HeadAvata>, workerHead);
    FIELD(Handle<Node>, waysGo);
    FIELD(std::vector<Handle<CarWay>>, ways);
    FIELD(Handle<Node>, sidesGo);
    FIELD(Handle<CarOpponent>, ourSide);
    FIELD(Handle<CarOpponent>, enemySide);

    FIELD(engine::Color, canColor);
    FIELD(engine::Color, cantColor);

    Shared<StoryCar> car_;
};

// "消耗银两：60，差14"
std::string TellPrices(const StoryCar& car, StoryCar::Side side, const char* between);

}  // namespace Vellmoor
