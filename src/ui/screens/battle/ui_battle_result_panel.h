// A card that says what a fight has brought and what it cost. Nobody goes on before the player has read it.
#pragma once

#include "avatar/head_avata.h"
#include "battle/battle_report.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIBattleResultPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBattleResultPanel);

    // Until he has touched the button. `done`: by his own hand, in words.
    engine::Routine ShowCar(const BattleReport& report, std::string done);

  private:
    void Write(const BattleReport& report);
    void SetCourse(const BattleReport& report);
    void SetBaseText(const BattleReport& report);
    void SetRewardArticle(const BattleReport& report);
    void SetGrowInfo(const BattleReport& report);
    void SetDetailRecord(const BattleReport& report);

    FIELD(Handle<Node>, carRect);
    FIELD(Handle<Node>, winImage);
    FIELD(Handle<Node>, failureImage);
    FIELD(Handle<HeadAvata>, ours);
    FIELD(Handle<HeadAvata>, theirs);
    FIELD(Handle<Label>, courseText);
    FIELD(Handle<Label>, doneText);
    FIELD(Handle<Label>, baseInfoText);
    FIELD(Handle<Label>, articleTitle);
    FIELD(Handle<Node>, articleContent);
    FIELD(Handle<Label>, growTitle);
    FIELD(Handle<Label>, growText);
    FIELD(Handle<Label>, recordTitle);
    FIELD(Handle<Label>, detailText);
    FIELD(Handle<Button>, overBtn);
};

}  // namespace Vellmoor
