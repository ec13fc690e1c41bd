// What day it is and how the sect stands, over the courtyard. A touch unrolls all of it, on the purse the
// books, and the next rolls it up.
#pragma once

#include "engine/loop/routine.h"
#include "sect/sect_messages.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/guan_li/hall/stability_gauge.h"
#include "ui/screens/guan_li/hall/ui_hallvar_state_popu_win.h"

namespace Vellmoor {

// Holds the labels of the bar and the one sheet below it. Money, fame and stability each have a
// message of their own, and all three lead to the same full Refresh, so a new value on the bar
// needs its line there and a handler for its message.
class UIGuanLiHallvarTopBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiHallvarTopBarPanel);

    void Refresh(const Values& args = {}) override;
    // Does nothing while the sheet is down or sliding, even if it shows the books.
    void DisplyHallvarState() { Unroll(UIHallvarStatePopuWin::State); }

  private:
    void OnCreate() override;
    void OnOpen() override;
    void OnShow() override;
    void Unroll(UIHallvarStatePopuWin::Page page);
    void UnrollOrRollUp(UIHallvarStatePopuWin::Page page);

    engine::Routine UnrollBooks();

    void OnAutoDisplyHallvarStateWin(const AutoDisplyHallvarStateWin&) {
        engine::StartRoutine(*this, UnrollBooks());
    }
    void OnMoneyChange(const HallvarMoneyChange&) { Refresh(); }
    void OnShengWangChange(const HallvarShengWangChange&) { Refresh(); }
    void OnWenDingChange(const HallvarWenDingChange&) { Refresh(); }

    FIELD(Handle<Label>, dayTimeText);
    FIELD(Handle<Label>, moneyWord);
    FIELD(Handle<Label>, moneyText);
    FIELD(engine::Color, owned);
    FIELD(engine::Color, owed);
    FIELD(Handle<Label>, shengwangText);
    FIELD(Handle<Image>, shengwangIcon);
    FIELD(Handle<StabilityGauge>, stability);
    FIELD(Handle<Label>, wendingNumberText);
    FIELD(Handle<Label>, hallvarName);
    FIELD(Handle<Button>, hallvarButton);
    FIELD(Handle<Button>, purseButton);
    FIELD(Handle<Button>, unrollButton);
    FIELD(Handle<Node>, hallvarStateRect);
    // Heights of the sheet, not of the bar: it starts and is put away at the first and comes to
    // rest at the second.
    FIELD(float, sPosY, 1500.f);  // out of sight
    FIELD(float, ePosY);

    // Null until OnCreate has copied the template.
    Handle<UIHallvarStatePopuWin> hallvarStateUi_;
};

}  // namespace Vellmoor
