// Five dice on the paper, against a number of points. Better dice cost strength; throwing is free.
#pragma once

#include "ui/screens/story/cards/car_page.h"
#include "ui/screens/story/contest/story_competition_dic.h"

namespace Vellmoor {

class CompetitionSystem;

// Each field here is a handle to a widget; the class declares no member for points, dice levels or
// power, so nothing of the contest is remembered in it between two calls.
class DicePage final : public CarPage {
  public:
    COMPONENT_FIELDS(DicePage);

    void Bind(const Shared<StoryCar>& car) override;

  private:
    void OnRollDic();
    void OnChangeLv();
    bool AreDiceStill() const;
    void CheckChangeBtnEnable();
    void SetPower();
    std::vector<engine::Vector2> DrawPlaces() const;
    engine::Routine WaitForDice();
    engine::Routine Roll();
    engine::Routine ShowResult();
    void LightTiers();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, targetNumber);
    FIELD(Handle<Label>, ourNumber);
    FIELD(Handle<Image>, progressFill);
    FIELD(std::vector<Handle<Toggle>>, tagLvs);
    FIELD(std::vector<Handle<Label>>, tagLvText);
    // The page holds handles to its dice, whereas the contest window creates new ones on each
    // Bind. A die is busy while its roll or change runs; RollFinish and ChangeFinish tell when it
    // lies still.
    FIELD(std::vector<Handle<StoryCompetitionDic>>, dice);
    FIELD(Handle<Rect>, dicePanel);
    FIELD(Handle<Node>, menuGo);
    FIELD(Handle<Button>, rollBtn);
    FIELD(Handle<Button>, upBtn);
    FIELD(std::vector<Handle<Toggle>>, exectionsToggles);
    FIELD(Handle<Node>, resultImage);
    FIELD(Handle<Label>, countNumberText);
    FIELD(Handle<Label>, resultText);
};

}  // namespace Vellmoor
