// The table at which a contest is played: five dice against a number of points. Whoever has action points
// left can have better dice.
#pragma once

#include <memory>

#include "engine/widgets/backdrop.h"
#include "story/com_competition_system.h"
#include "story/contests/contest_window.h"
#include "ui/screens/story/contest/chance_label.h"
#include "ui/screens/story/contest/contest_side.h"
#include "ui/screens/story/contest/story_competition_dic.h"

namespace Vellmoor {

class RoleSP;

class UIRunCompetitionWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIRunCompetitionWin);

    void Bind(const PlayContest& asked);

  private:
    void OnOpen() override;
    void OnClose() override;

    void OnRollDic();
    void OnChangeLv();
    void OnOverClick();

    void CreateDices();
    std::vector<engine::Vector2> RollRandomPos(size_t count) const;
    bool CanRollDic() const;
    bool CanUseChangeLv() const;
    void ShowChances();
    void ShowReach(float seconds);
    void ShowTiers();
    void SetPower(int32_t power, int32_t maximum);
    engine::Routine WaitForDice();
    engine::Routine RollDic();
    engine::Routine CountPoints();
    engine::Routine ShowResult();
    void LightTiers();
    void LightUp();

    FIELD(Handle<engine::Backdrop>, place);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<ContestSide>, ourSide);
    FIELD(Handle<ContestSide>, targetSide);
    FIELD(Handle<Label>, targetNumber);
    FIELD(Handle<Label>, ourNumber);
    FIELD(Handle<Image>, progressFill);
    FIELD(Handle<Image>, sureFill);   // what the dice bring at least
    FIELD(Handle<Image>, reachFill);  // and at most
    FIELD(std::vector<Handle<Toggle>>, tagLvs);
    FIELD(std::vector<Handle<Label>>, tagLvText);
    FIELD(std::vector<Handle<Label>>, tagExpText);
    FIELD(Handle<Node>, menuGo);
    FIELD(Handle<Button>, rollBtn);
    FIELD(Handle<Button>, upBtn);
    FIELD(Handle<Label>, upTipsText);
    FIELD(Handle<Label>, restText);  // when the power that he spends comes back
    FIELD(Handle<ChanceLabel>, probTipsText);
    FIELD(Handle<Label>, gainedText);  // what the last effort has brought
    FIELD(Handle<Label>, goalText);    // what a victory takes
    FIELD(Handle<Label>, reachText);   // what the dice can bring; while they fall, what they have brought
    FIELD(std::vector<Handle<Toggle>>, exectionsToggles);
    FIELD(Handle<Node>, dicePanel);
    FIELD(Handle<Node>, dicTemplate);
    FIELD(Handle<Node>, diceBorderLeftTop);
    FIELD(Handle<Node>, diceBorderRightBottom);
    FIELD(Handle<Node>, handPlace);  // where the dice are shaken
    FIELD(Handle<Image>, tableLight);
    FIELD(Handle<Image>, resultImage);
    FIELD(Handle<Label>, firstWordsText);
    FIELD(Handle<Label>, resultText);
    FIELD(Handle<Image>, verdictSeal);
    FIELD(Handle<Label>, verdictText);
    FIELD(engine::Color, wonColor);
    FIELD(engine::Color, lostColor);
    FIELD(Handle<Label>, neededText);  // what was missing to a victory
    FIELD(Handle<Label>, countNumberText);
    FIELD(Handle<Button>, overBtn);

    std::shared_ptr<ComCompetitionData> data_;
    Shared<RoleSP> role_;
};

}  // namespace Vellmoor
